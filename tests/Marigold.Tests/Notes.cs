using Xunit.Abstractions;
using Xunit.Sdk;

namespace Marigold.Tests;

/// <summary>Messages that a test run shows even when all tests pass.</summary>
public sealed class Notes(IMessageSink sink)
{
    public void ReportMissingPictures(IEnumerable<string> names)
    {
        if (names.Any())
        {
            sink.OnMessage(new DiagnosticMessage($"still to be drawn: {string.Join(", ", names.Order())}"));
        }
    }
}
