using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Marigold.Art;

/// <summary>Short hashes that tell whether something has changed.</summary>
internal static class Fingerprint
{
    public static UInt128 Of(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt128BigEndian(SHA256.HashData(bytes));

    public static UInt128 Of(string text) => Of(Encoding.UTF8.GetBytes(text));
}
