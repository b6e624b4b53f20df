using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What animals produce, and on which events.</summary>
public sealed class ProduceConfig : Configuration<ProduceConfig>
{
    public Dictionary<AnimalData, Dictionary<AnimalProduceEvent, Produce>> produces = [];

    public static Produce? Of(AnimalData animal, AnimalProduceEvent produceEvent) =>
        Instance.produces.GetValueOrDefault(animal)?.GetValueOrDefault(produceEvent);

    public sealed class Produce
    {
        [Main] public ItemData produceData = new();

        /// <summary>In percent.</summary>
        public float produceChance = 100;

        /// <summary>Seconds after producing this during which the animal produces nothing more.</summary>
        public float produceCooldown = 60;
    }
}
