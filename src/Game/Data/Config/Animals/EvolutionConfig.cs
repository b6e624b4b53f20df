using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How animals evolve from stage to stage, by experience or with an evolution stone.</summary>
public sealed class EvolutionConfig
{
    public List<LineConfig> Lines { get; init; } = [];

    /// <summary>The stone that takes any evolved animal back one stage.</summary>
    public ItemData RollBackStoneData { get; init; } = new();

    /// <summary>The index of the first line that contains the animal, or -1.</summary>
    public int GetLineIndex(AnimalData animal) => Lines.FindIndex(line => line.StageOf(animal) >= 0);

    /// <summary>The animal's stage in that line, or -1.</summary>
    public int GetStageIndex(AnimalData animal) => Lines.Find(line => line.StageOf(animal) >= 0)?.StageOf(animal) ?? -1;

    public sealed class LineConfig
    {
        [Main] public List<StateConfig> Stages { get; init; } = [];
        public string FinalStageEnhanceEffectKey { get; init; } = "FinalEvolution";
        public TemplateRef? FinalStageEnhanceEffect { get; init; }
        public ItemData EvolutionStoneData { get; init; } = new();

        internal int StageOf(AnimalData animal) => Stages.FindIndex(stage => stage.AnimalData == animal);
    }

    public sealed class StateConfig
    {
        [Main] public AnimalData AnimalData { get; init; } = new();

        /// <summary>The experience at which the animal evolves by itself.</summary>
        public int RequireExp { get; init; } = 5;
    }
}
