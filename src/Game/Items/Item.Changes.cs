using Marigold.Engine;

namespace Marigold.Game;

// Turns an item into another one: when it is tapped, heated or cooked, or when it is mixed with an item dropped onto it.
public partial class Item
{
    private const float AbilityDelay = 0.5f;
    private const float MadeAnnouncementDelay = 1;

    private Func<AbilityType, bool>? abilityHandler;

    /// <summary>Whether tools and dropped items affect the item. They don't while its holder is carried, or in a supply basket.</summary>
    private bool isReceptive = true;

    /// <summary>Raised after the item has turned into another one, with the trigger and the new item.</summary>
    public Event<ItemTransformationTrigger, Item> OnTransformation { get; } = new();

    /// <summary>Whether the item can be used up now.</summary>
    internal bool IsAvailable => IsEnableDestroyCommand && IsUsable;

    /// <summary>Whether the trigger turns the item into another one.</summary>
    public bool VerifyTransformation(ItemTransformationTrigger trigger) => ItemChanges.ResultOf(trigger, data.ToItemData()) is not null;

    /// <summary>Replaces the item with what the trigger turns it into, if anything.</summary>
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
        var made = ReplaceWith(template, playAnimate);
        made.AnnounceMade();
        OnTransformation.Raise(trigger, made);
    }

    /// <summary>Replaces this item and the one dropped onto it with their mixture. Returns false if they can't be mixed.</summary>
    public bool MixUpItem(Item added, bool playAnimate)
    {
        if (!IsAvailable || !added.IsAvailable
            || TemplateOf(ItemChanges.MixtureOf(data.ToItemData(), added.data.ToItemData())) is not { } template)
        {
            return false;
        }
        if (playAnimate)
        {
            PlayShotEffect(GetMixUpShotEffect());
            PlayShotSound(GetMixUpShotSound());
        }
        added.Remove();
        ReplaceWith(template, playAnimate).AnnounceMade();
        return true;
    }

    /// <summary>The item's entry in the book, if it has one.</summary>
    protected virtual CatalogueTarget? Discovery => Target;

    /// <summary>Announces the item as a discovery if it was made for the first time.</summary>
    public void AnnounceMade() => Discoveries.Announce(this, Discovery, MadeAnnouncementDelay);

    /// <summary>Handles a tool held against the item. Returns whether the tool counts as used.</summary>
    protected virtual bool OnAbility(AbilityType ability)
    {
        if (ability is not (AbilityType.Fire or AbilityType.Water))
        {
            return false;
        }
        var trigger = ability == AbilityType.Fire ? ItemTransformationTrigger.OnTouchFire : ItemTransformationTrigger.OnTouchWater;
        Stage.Tweens.Delay(AbilityDelay, DelayedCall, () => Transformation(trigger, true));
        return true;
    }

    protected override void OnTriggerEnter(Collider collider)
    {
        if (isReceptive && !IsOnDisplay)
        {
            AbilityPoint.Use(collider, abilityHandler ??= OnAbility);
        }
    }

    protected override void EnableSpecialDetectors()
    {
        if (!isReceptive)
        {
            isReceptive = true;
            RefreshObjectCollider(); // it may have been put down on a flame
        }
    }

    protected override void DisableSpecialDetectors() => isReceptive = false;

    private static Item? TemplateOf(ItemData? item) => item is null ? null : ItemConfig.Prefab.GetPrefab(item)?.Find<Item>();
}
