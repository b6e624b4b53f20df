using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Gives a person a random new look when it is held against their head or mouth.</summary>
public abstract class StylingTool : Item_Tool
{
    private const float StylingTime = 1;

    /// <summary>Effect and sound played while the tool works.</summary>
    public ParticleEffect? stylingEffect;
    public Sound? stylingShotSound;

    /// <summary>What the tool changes, such as the hairstyle.</summary>
    internal abstract StyleType Kind { get; }

    /// <summary>Picks one of the looks that the tool offers to this person, or 0 if there is none.</summary>
    internal int PickStyleFor(Human person)
    {
        var offered = LooksFor((int)person.data.Gender, (int)person.AgeGroup);
        int count = offered?.Count ?? HumanConfig.Style.GetStyleCount((int)person.AgeGroup, (int)Kind) - 1;
        int chosen = Stage.Random.Range(0, Math.Max(count, 1));
        return offered is null ? chosen + 1 : offered.ElementAtOrDefault(chosen);
    }

    internal void ShowStyling()
    {
        if (Work.Begin(this, StylingTime))
        {
            anim?.Play("shake_soft");
            PlayEffect(stylingEffect, loop: false);
            PlayShotSound(stylingShotSound);
        }
    }

    /// <summary>The looks chosen by content, or null if the tool offers all.</summary>
    protected abstract List<int>? LooksFor(int gender, int age);
}

/// <summary>A hair clip, which changes the hairstyle.</summary>
public sealed class Item_HairStylingTool : StylingTool
{
    [KeyedBy(typeof(Gender))] public List<HairStyleData> hairStyles = [new(), new()];

    internal override StyleType Kind => StyleType.HairStyle;

    protected override List<int>? LooksFor(int gender, int age) => hairStyles[gender].Of(age);
}

/// <summary>A make-up brush, which changes the cheeks.</summary>
public sealed class Item_CheekStylingTool : StylingTool
{
    [KeyedBy(typeof(Gender))] public List<CheekStyleData> cheekStyles = [new(), new()];

    internal override StyleType Kind => StyleType.Cheek;

    protected override List<int>? LooksFor(int gender, int age) => cheekStyles[gender].Of(age);
}

/// <summary>A lipstick, which changes the mouth.</summary>
public sealed class Item_MouthStylingTool : StylingTool
{
    [KeyedBy(typeof(Gender))] public List<MouthStyleData> mouthStyles = [new(), new()];

    internal override StyleType Kind => StyleType.Mouth;

    protected override List<int>? LooksFor(int gender, int age) => mouthStyles[gender].Of(age);
}
