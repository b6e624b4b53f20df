using Marigold.Engine;

namespace Marigold.Game;

// A thing becomes another one: by itself when something is done with it, or together with what is dropped onto it.
public partial class Item
{
    private const float TimeToWork = 0.5f;
    private const float AnnounceDelay = 1;

    private Func<AbilityType, bool>? treated;

    /// <summary>Something was made of it: by what, and what.</summary>
    public Event<ItemTransformationTrigger, Item> OnTransformation { get; } = new();

    /// <summary>It can be used up now.</summary>
    internal bool IsAvailable => IsEnableDestroyCommand && !IsDoingSomething && !IsStackParent;

    /// <summary>Whether something becomes of it by this.</summary>
    public bool VerifyTransformation(ItemTransformationTrigger trigger) => ItemChanges.ResultOf(trigger, data.ToItemData()) is not null;

    /// <summary>Makes of it what this makes of it, if anything.</summary>
    public void Transformation(ItemTransformationTrigger trigger, bool playAnimate)
    {
        if (!IsAvailable || TemplateOf(ItemChanges.ResultOf(trigger, data.ToItemData())) is not { } template)
        {
            return;
        }
        if (playAnimate)
        {
            PlayShotEffect(GetTransformationShotEffect());
            PlayShotSound(GetTransformationShotSound());
        }
        var made = GiveWayTo(template, playAnimate);
        made.AnnounceMade();
        OnTransformation.Raise(trigger, made);
    }

    /// <summary>Makes one thing of this and what was dropped onto it, if the two go together.</summary>
    public bool MixUpItem(Item material, bool playAnimate)
    {
        if (!IsAvailable || !material.IsAvailable || TemplateOf(ItemChanges.MixtureOf(data.ToItemData(), material.data.ToItemData())) is not { } template)
        {
            return false;
        }
        if (playAnimate)
        {
            PlayShotEffect(GetMixUpShotEffect());
            PlayShotSound(GetMixUpShotSound());
        }
        material.Remove();
        GiveWayTo(template, playAnimate).AnnounceMade();
        return true;
    }

    /// <summary>Its line in the book, if the book knows it.</summary>
    protected virtual CatalogueTarget? Discovery => Target;

    /// <summary>It has just been made of other things. The first time that is announced.</summary>
    public void AnnounceMade() => Discoveries.Announce(this, Discovery, AnnounceDelay);

    /// <summary>A tool is held against it. Returns whether that is of use.</summary>
    protected virtual bool OnAbility(AbilityType ability)
    {
        if (ability is not (AbilityType.Fire or AbilityType.Water))
        {
            return false;
        }
        var trigger = ability == AbilityType.Fire ? ItemTransformationTrigger.OnTouchFire : ItemTransformationTrigger.OnTouchWater;
        Stage.Tweens.Delay(TimeToWork, DelayedCall, () => Transformation(trigger, true));
        return true;
    }

    protected override void OnTriggerEnter(Collider met)
    {
        if (!IsOnDisplay)
        {
            AbilityPoint.Use(met, treated ??= OnAbility);
        }
    }

    private static Item? TemplateOf(ItemData? item) => item is null ? null : ItemConfig.Prefab.GetPrefab(item)?.Find<Item>();
}
