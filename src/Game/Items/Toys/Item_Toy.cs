using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A toy that plays one of its effects when it is tapped.</summary>
public class Item_Toy : Item
{
    /// <summary>One of these is picked at random.</summary>
    [Required] public List<ToyEffect> toyEffectsData = [];

    /// <summary>Seconds until the next effect can start.</summary>
    public float toyEffectCooldown = 1;

    private ActionPlayer? player;
    private bool isCoolingDown;

    [Operation]
    public void Play()
    {
        if (IsDoingSomething || isCoolingDown)
        {
            return;
        }
        if (Stage.Random.Draw(toyEffectsData, static effect => effect.chance) is { } effect)
        {
            player ??= new(this, Object);
            player.Play(effect.actions);
        }
        isCoolingDown = true;
        Invoke(EndCooldown, toyEffectCooldown);
    }

    /// <summary>Also checks the effects that come from the toy's template, because its own picture may lack their variants.</summary>
    public override IEnumerable<string> FindProblems() => base.FindProblems().Concat(
        from effect in toyEffectsData
        from action in effect.actions
        where action.Missing is null
        from problem in action.FindProblems()
        select problem);

    public override void CancelActions()
    {
        base.CancelActions();
        isCoolingDown = false;
    }

    /// <summary>Lets the toy move by itself only where it lies loose, and not in a spot such as a cloud.</summary>
    protected override void OnStateChanged(bool playAnimate)
    {
        base.OnStateChanged(playAnimate);
        if (IsHasParent)
        {
            DisableMovementCommand();
        }
    }

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (State is ObjectState.Idle or ObjectState.Keep)
        {
            Play();
        }
    }

    private void EndCooldown() => isCoolingDown = false;
}
