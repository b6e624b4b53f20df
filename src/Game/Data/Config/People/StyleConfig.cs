using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The looks that people can have. A look's number is its index in the list of its kind and age group.</summary>
public sealed class StyleConfig : ByAge<StyleAgeConfig>
{
    /// <summary>The layers that each piece of hair covers.</summary>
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

    /// <summary>Number of looks of a kind; 0 for an unknown age group or kind.</summary>
    public int GetStyleCount(int ageGroup, int styleType) => Of(ageGroup)?.Count((StyleType)styleType) ?? 0;

    /// <summary>Finds the pictures of the hairstyles. By default, children and babies have the hair and skin colours of adults.</summary>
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

/// <summary>The looks of one age group. Index 0 is the default.</summary>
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
