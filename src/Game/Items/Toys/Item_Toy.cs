using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A toy has its tricks. Which, is a matter of content: a tap plays one of them, wherever it lies or stands.</summary>
public class Item_Toy : Item
{
    /// <summary>What can happen then.</summary>
    [Required] public List<ToyEffect> toyEffectsData = [];

    /// <summary>For so many seconds after a tap the next one does nothing.</summary>
    public float toyEffectCooldown = 1;

    private ActionPlayer? player;
    private bool isResting;

    [Operation]
    public void Play()
    {
        if (IsDoingSomething || isResting)
        {
            return;
        }
        if (Stage.Random.Draw(toyEffectsData, static effect => effect.chance) is { } effect)
        {
            player ??= new(new DraggableActionHost(this, Object));
            player.Play(effect.actions);
        }
        isResting = true;
        Invoke(EndCooldown, toyEffectCooldown);
    }

    public override void CancelActions()
    {
        base.CancelActions();
        isResting = false;
    }

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (State is ObjectState.Idle or ObjectState.Keep)
        {
            Play();
        }
    }

    private void EndCooldown() => isResting = false;
}
