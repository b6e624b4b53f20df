namespace Marigold.Game;

// What tools do to hair and make-up.
public sealed partial class Human
{
    public Detector? headDetector;

    protected override IEnumerable<Detector?> SpecialDetectors => [.. base.SpecialDetectors, headDetector];

    protected override Detector? HairDetector => headDetector;

    protected override Action? StrokeBy(AbilityType tool, Detector part) =>
        tool == AbilityType.HairBrush && part == headDetector ? Care.Brush : base.StrokeBy(tool, part);

    /// <summary>Adds the dryer, which restores the original hairstyle, and the sponge, which restores the original make-up.</summary>
    protected override Action? ChangeBy(AbilityType tool, Detector part)
    {
        if (tool == AbilityType.Dryer && part == headDetector)
        {
            return styles.hairstyleId != styles.DefaultHairstyleId ? ResetHairStyle : null;
        }
        if (tool != AbilityType.Cleaner || part != mouthDetector)
        {
            return base.ChangeBy(tool, part);
        }
        Action? clean = styles.cheekId != styles.DefaultCheekId ? ResetCheek : null;
        return styles.mouthId != styles.DefaultMouthId ? clean + ResetMouth : clean;
    }
}
