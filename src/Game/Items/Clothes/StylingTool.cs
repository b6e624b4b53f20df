using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Held against somebody's head or mouth it gives her a new look; chance chooses which.</summary>
public abstract class StylingTool : Item_Tool
{
    private const float StylingTime = 1;

    /// <summary>What is seen and heard while it works.</summary>
    public ParticleEffect? stylingEffect;
    public Sound? stylingShotSound;

    /// <summary>What it changes.</summary>
    internal abstract StyleType Kind { get; }

    /// <summary>One of the looks that it can do for her; 0 if there is none.</summary>
    internal int ChooseFor(Human who)
    {
        var own = LooksFor((int)who.data.Gender, (int)who.AgeGroup);
        int count = own?.Count ?? HumanConfig.Style.GetStyleCount((int)who.AgeGroup, (int)Kind) - 1;
        int chosen = Stage.Random.Range(0, Math.Max(count, 1));
        return own is null ? chosen + 1 : own.ElementAtOrDefault(chosen);
    }

    internal void ShowStyling()
    {
        if (Work.Begin(this, StylingTime, () => { }))
        {
            anim?.Play("shake_soft");
            PlayEffect(stylingEffect, loop: false);
            PlayShotSound(stylingShotSound);
        }
    }

    /// <summary>The looks that content has chosen; none if it can do all that there are.</summary>
    protected abstract List<int>? LooksFor(int gender, int age);
}

/// <summary>A clip, and the hair stands quite differently.</summary>
public sealed class Item_HairStylingTool : StylingTool
{
    [KeyedBy(typeof(Gender))] public List<HairStyleData> hairStyles = [new(), new()];

    internal override StyleType Kind => StyleType.HairStyle;

    protected override List<int>? LooksFor(int gender, int age) => hairStyles[gender].Of(age);
}

/// <summary>A brush with something colourful on it.</summary>
public sealed class Item_CheekStylingTool : StylingTool
{
    [KeyedBy(typeof(Gender))] public List<CheekStyleData> cheekStyles = [new(), new()];

    internal override StyleType Kind => StyleType.Cheek;

    protected override List<int>? LooksFor(int gender, int age) => cheekStyles[gender].Of(age);
}

/// <summary>A lipstick.</summary>
public sealed class Item_MouthStylingTool : StylingTool
{
    [KeyedBy(typeof(Gender))] public List<MouthStyleData> mouthStyles = [new(), new()];

    internal override StyleType Kind => StyleType.Mouth;

    protected override List<int>? LooksFor(int gender, int age) => mouthStyles[gender].Of(age);
}
