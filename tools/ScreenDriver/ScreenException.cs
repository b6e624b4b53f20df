namespace Marigold.ScreenDriver;

/// <summary>An error whose message is printed without a stack trace.</summary>
internal sealed class ScreenException(string message) : Exception(message);
