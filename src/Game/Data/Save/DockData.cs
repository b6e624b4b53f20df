namespace Marigold.Game;

public static partial class GameData
{
    /// <summary>Who waits in the dock, in the order of its boxes.</summary>
    public sealed class DockData : StarterFlags
    {
        public readonly List<HumanCharacterData> HumanCharacters = [];
        public readonly List<AnimalCharacterData> AnimalCharacters = [];
        public readonly List<SpiritCharacterData> SpiritCharacters = [];

        public sealed class HumanCharacterData(int humancharacterid) : Whereabouts(humancharacterid)
        {
            public HumanCharacterData() : this(-1)
            {
            }

            public int HumanCharacterId { get => CharacterId; set => CharacterId = value; }
        }

        public sealed class AnimalCharacterData(int animalcharacterid) : Whereabouts(animalcharacterid)
        {
            public AnimalCharacterData() : this(-1)
            {
            }

            public int AnimalCharacterId { get => CharacterId; set => CharacterId = value; }
        }

        public sealed class SpiritCharacterData(int spiritcharacterid) : Whereabouts(spiritcharacterid)
        {
            public SpiritCharacterData() : this(-1)
            {
            }

            public int SpiritCharacterId { get => CharacterId; set => CharacterId = value; }
        }
    }
}
