using Marigold.Engine;

namespace Marigold.Game;

public enum CropType
{
    None,
    Lily,
    Sunflower,
    Rose,
    Lemon,
    Strawberry,
    Grape,
    Tomato,
    Fancy,
    Tulip,
    Blueberry,
    FairyFlower,
    RainbowFlower,
    RainbowTree,
}

public enum CropState
{
    Seed,
    Sapling,
    Grown,
    Mature,
    Harvest,
}

/// <summary>The crops: their pictures in each stage, how much water they need, and what they produce.</summary>
public sealed class PlantConfig : Configuration<PlantConfig>
{
    [KeyedBy(typeof(CropType))] public List<CropConfig> crops = [];

    public static List<CropConfig> Crops => Instance.crops;

    public sealed class CropConfig
    {
        [KeyedBy(typeof(CropState))] public List<StateConfig> Stages { get; init; } = [];
        public ItemData ProduceData { get; init; } = new();

        /// <summary>Rotation of the produce on the plant, in degrees.</summary>
        public float ProduceRotation { get; init; }
        public float ProduceScale { get; init; } = 1;

        /// <summary>Whether the ripe crop keeps producing. Otherwise the crop itself is harvested.</summary>
        public bool ContinueToProduce { get; init; }
    }

    public sealed class StateConfig
    {
        [Main] public Texture2dString Image { get; init; } = new();
        public int RequireWaterTimes { get; init; } = 1;
        public bool AllowAnimate { get; init; } = true;

        /// <summary>The scale from which the picture grows to full size when this stage begins.</summary>
        public float AnimateFromScale { get; init; } = 0.75f;
    }
}
