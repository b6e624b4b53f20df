using System.Net.NetworkInformation;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Tells whether the device is on a network. Nothing is sent for that.</summary>
public static class Reachability
{
    /// <summary>What the check answers; null asks the system.</summary>
    public static bool? Answer { get; set; } = GameConfig.App.IsConnected;

    /// <summary>A check is done; the flag tells whether there is a network.</summary>
    public static Event<bool> OnComplete { get; } = new();

    public static void Check() => OnComplete.Raise(Answer ?? NetworkInterface.GetIsNetworkAvailable());
}
