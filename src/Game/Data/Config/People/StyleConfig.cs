using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How people can look. A look's number is its place in the list of its kind and age.</summary>
public sealed class StyleConfig : ByAge<StyleAgeConfig>
{
    /// <summary>Which layers each piece of hair covers.</summary>
    public Dictionary<string, List<string>> HairPieces { get; init; } = [];

    public LayeredLook? GetHairStyle(int ageGroup, int index) => Of(ageGroup)?.HairStyle.ElementAtOrDefault(index);
    public HairColorConfig? GetHairColor(int ageGroup, int index) => Of(ageGroup)?.HairColor.ElementAtOrDefault(index);
    public SkinColorConfig? GetSkinColor(int ageGroup, int index) => Of(ageGroup)?.SkinColor.ElementAtOrDefault(index);
    public FacePartConfig? GetBrow(int ageGroup, int index) => Of(ageGroup)?.Brow.ElementAtOrDefault(index);
    public FacePartConfig? GetEye(int ageGroup, int index) => Of(ageGroup)?.Eye.ElementAtOrDefault(index);
    public FacePartConfig? GetNose(int ageGroup, int index) => Of(ageGroup)?.Nose.ElementAtOrDefault(index);
    public FacePartConfig? GetCheek(int ageGroup, int index) => Of(ageGroup)?.Cheek.ElementAtOrDefault(index);
    public FacePartConfig? GetMustache(int ageGroup, int index) => Of(ageGroup)?.Mustache.ElementAtOrDefault(index);
    public FacePartConfig? GetMouth(int ageGroup, int index) => Of(ageGroup)?.Mouth.ElementAtOrDefault(index);

    /// <summary>How many there are to choose from; 0 for an age or a kind that doesn't exist.</summary>
    public int GetStyleCount(int ageGroup, int styleType) => Of(ageGroup)?.Count((StyleType)styleType) ?? 0;

    /// <summary>Children and babies have the hair and skin colours of adults, unless content says otherwise.</summary>
    internal void Complete(Action<string, string> report)
    {
        foreach (var age in Ages)
        {
            LayeredLook.FindImages(age.HairStyle, HairPieces, (_, piece) => $"hair/{piece}", report);
            age.HairColor = age.HairColor.Count > 0 ? age.HairColor : Adult.HairColor;
            age.SkinColor = age.SkinColor.Count > 0 ? age.SkinColor : Adult.SkinColor;
        }
    }
}

/// <summary>The looks of one age. Place 0 is what somebody has who chose nothing.</summary>
public sealed class StyleAgeConfig : AgedConfig
{
    [KeyedBy("HairStyle")] public List<LayeredLook> HairStyle { get; init; } = [];
    [KeyedBy("HairColor")] public List<HairColorConfig> HairColor { get; set; } = [];
    [KeyedBy("SkinColor")] public List<SkinColorConfig> SkinColor { get; set; } = [];
    [KeyedBy("Brow")] public List<FacePartConfig> Brow { get; init; } = [];
    [KeyedBy("Eye")] public List<FacePartConfig> Eye { get; init; } = [];
    [KeyedBy("Nose")] public List<FacePartConfig> Nose { get; init; } = [];
    [KeyedBy("Cheek")] public List<FacePartConfig> Cheek { get; init; } = [];
    [KeyedBy("Mustache")] public List<FacePartConfig> Mustache { get; init; } = [];
    [KeyedBy("Mouth")] public List<FacePartConfig> Mouth { get; init; } = [];

    internal int Count(StyleType type) => type switch
    {
        StyleType.HairStyle => HairStyle.Count,
        StyleType.HairColor => HairColor.Count,
        StyleType.SkinColor => SkinColor.Count,
        StyleType.Brow => Brow.Count,
        StyleType.Eye => Eye.Count,
        StyleType.Nose => Nose.Count,
        StyleType.Cheek => Cheek.Count,
        StyleType.Mustache => Mustache.Count,
        StyleType.Mouth => Mouth.Count,
        _ => 0,
    };
}
