using System.Net.NetworkInformation;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Checks whether the device is on a network, without sending anything.</summary>
public static class Reachability
{
    /// <summary>A fixed result for the check; null asks the system.</summary>
    public static bool? FixedResult { get; set; } = GameConfig.App.IsConnected;

    /// <summary>Raised after each check. The argument is whether there is a network.</summary>
    public static Event<bool> OnComplete { get; } = new();

    public static void Check() => OnComplete.Raise(FixedResult ?? NetworkInterface.GetIsNetworkAvailable());
}
