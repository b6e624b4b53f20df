using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How a hat, glasses or wings sit on whoever wears them.</summary>
public abstract class WearSettings
{
    /// <summary>Another picture of it; if nothing is said, the one whose name ends with "_Worn", if there is one.</summary>
    public Texture2dString? wearingImage;

    /// <summary>Beside the place at which its drawing says that it belongs.</summary>
    public Vector2 wearingOffset;

    /// <summary>In degrees to the left.</summary>
    public float wearingRotation;
    public float wearingScale = 1;

    /// <summary>Is only there meanwhile.</summary>
    public SceneObject? wearingActivateObject;

    /// <summary>So many layers before or behind (below 0) what is usually worn there.</summary>
    public int sortingOrderOffset;
}

/// <summary>On people and on dummies.</summary>
public sealed class HumanWearSettings : WearSettings
{
    /// <summary>Hair for which there is no room below it.</summary>
    public bool hideTopFront;
    public bool hideTopMidFront;
    public bool hideTopMidBack;
    public bool hideTopBack;
}

/// <summary>On animals, and on which.</summary>
public sealed class AnimalWearSettings : WearSettings
{
    public AllowMode allowAnimalMode;
    public List<AnimalType> customAllowAnimalTypes = [];
    public List<AnimalData> customAllowAnimals = [];
}
