using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How animals grow up, stage by stage, by experience or by a stone.</summary>
public sealed class EvolutionConfig
{
    public List<LineConfig> Lines { get; init; } = [];

    /// <summary>Takes any grown animal one stage back.</summary>
    public ItemData RollBackStoneData { get; init; } = new();

    /// <summary>The first line in which the animal stands, or -1.</summary>
    public int GetLineIndex(AnimalData animal) => Lines.FindIndex(line => line.StageOf(animal) >= 0);

    /// <summary>The animal's stage within that line, or -1.</summary>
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

        /// <summary>The experience after which the animal grows by itself.</summary>
        public int RequireExp { get; init; } = 5;
    }
}
