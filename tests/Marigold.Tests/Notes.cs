using Xunit.Abstractions;
using Xunit.Sdk;

namespace Marigold.Tests;

/// <summary>What a run of the tests tells even when nothing is wrong.</summary>
public sealed class Notes(IMessageSink sink)
{
    public void ToBeDrawn(IEnumerable<string> names)
    {
        if (names.Any())
        {
            sink.OnMessage(new DiagnosticMessage($"still to be drawn: {string.Join(", ", names.Order())}"));
        }
    }
}
