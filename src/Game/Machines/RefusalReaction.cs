using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Plays actions when a spot of a machine refuses something.</summary>
public sealed class RefusalReaction : Component
{
    /// <summary>The machine's mouth, or the hook for its key.</summary>
    [Required] public HoldingSpot spot = null!;
    public List<ActionData> actions = [];

    protected override void OnAwake()
    {
        var player = new ActionPlayer(Object.Get<FixedObject>()!, Object);
        WhileEnabled(spot.OnRefuse, _ => player.Play(actions));
    }
}
