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

/// <summary>How each crop looks while it grows, how thirsty it is, and what it bears.</summary>
public sealed class PlantConfig : Configuration<PlantConfig>
{
    [KeyedBy(typeof(CropType))] public List<CropConfig> crops = [];

    public static List<CropConfig> Crops => Instance.crops;

    public sealed class CropConfig
    {
        [KeyedBy(typeof(CropState))] public List<StateConfig> Stages { get; init; } = [];
        public ItemData ProduceData { get; init; } = new();

        /// <summary>How the produce hangs, in degrees.</summary>
        public float ProduceRotation { get; init; }
        public float ProduceScale { get; init; } = 1;

        /// <summary>The ripe crop goes on bearing. Otherwise it is itself what one picks.</summary>
        public bool ContinueToProduce { get; init; }
    }

    public sealed class StateConfig
    {
        [Main] public Texture2dString Image { get; init; } = new();
        public int RequireWaterTimes { get; init; } = 1;
        public bool AllowAnimate { get; init; } = true;

        /// <summary>The share of its size from which the picture grows when this state begins.</summary>
        public float AnimateFromScale { get; init; } = 0.75f;
    }
}
