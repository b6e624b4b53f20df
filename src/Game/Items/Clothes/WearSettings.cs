using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How an accessory is placed and drawn on its wearer.</summary>
public abstract class WearSettings
{
    /// <summary>The picture while worn. If not set, it is the one whose name ends with "_Worn", if there is one.</summary>
    public Texture2dString? wearingImage;

    /// <summary>Offset from the position that the drawing's point "worn" gives it.</summary>
    public Vector2 wearingOffset;

    /// <summary>In degrees, counterclockwise.</summary>
    public float wearingRotation;
    public float wearingScale = 1;

    /// <summary>An object that is visible only while the item is worn.</summary>
    public SceneObject? wearingActivateObject;

    /// <summary>Added to the sorting order of the point where it is worn.</summary>
    public int sortingOrderOffset;
}

/// <summary>How it is worn by people and mannequins.</summary>
public sealed class HumanWearSettings : WearSettings
{
    /// <summary>Whether to hide these layers of the wearer's hair.</summary>
    public bool hideTopFront;
    public bool hideTopMidFront;
    public bool hideTopMidBack;
    public bool hideTopBack;
}

/// <summary>How it is worn by animals, and by which.</summary>
public sealed class AnimalWearSettings : WearSettings
{
    [Inline] public AnimalFilter animalFilter = new();
}
