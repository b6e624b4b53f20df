namespace Marigold.ScreenDriver;

/// <summary>Something went wrong that its message explains in full.</summary>
internal sealed class ScreenException(string message) : Exception(message);
