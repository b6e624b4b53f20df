using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Says what a machine thinks of whatever doesn't belong in it.</summary>
public sealed class Refusal : Component
{
    /// <summary>Its mouth, or the hook for its key.</summary>
    [Required] public HoldingSpot spot = null!;
    public List<ActionData> actions = [];

    protected override void OnAwake()
    {
        var player = new ActionPlayer(new FixedActionHost(Object.Get<FixedObject>()!, Object));
        WhileEnabled(spot.OnRefuse, _ => player.Play(actions));
    }
}
