using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What animals give, and when.</summary>
public sealed class ProduceConfig : Configuration<ProduceConfig>
{
    public Dictionary<AnimalData, Dictionary<AnimalProduceEvent, Produce>> produces = [];

    public static Produce? Of(AnimalData animal, AnimalProduceEvent moment) =>
        Instance.produces.GetValueOrDefault(animal)?.GetValueOrDefault(moment);

    public sealed class Produce
    {
        [Main] public ItemData produceData = new();

        /// <summary>In percent.</summary>
        public float produceChance = 100;

        /// <summary>For so many seconds it gives nothing more, whatever happens.</summary>
        public float produceCooldown = 60;
    }
}
