namespace Marigold.Game;

public static partial class GameData
{
    /// <summary>Who waits in the dock, in the order of its boxes.</summary>
    public sealed class DockData : StarterFlags
    {
        public readonly List<HumanCharacterData> HumanCharacters = [];
        public readonly List<AnimalCharacterData> AnimalCharacters = [];
        public readonly List<SpiritCharacterData> SpiritCharacters = [];

        /// <summary>The numbers of those of a kind.</summary>
        public List<int> Kept(CatalogueKind kind) => kind switch
        {
            CatalogueKind.Human => HumanCharacters.ConvertAll(static who => who.CharacterId),
            CatalogueKind.Animal => AnimalCharacters.ConvertAll(static who => who.CharacterId),
            _ => SpiritCharacters.ConvertAll(static who => who.CharacterId),
        };

        /// <summary>From now on these wait in the dock, and nobody else of their kind.</summary>
        public void Keep(CatalogueKind kind, IEnumerable<int> ids)
        {
            switch (kind)
            {
                case CatalogueKind.Human: Replace(HumanCharacters, ids.Select(static id => new HumanCharacterData(id))); break;
                case CatalogueKind.Animal: Replace(AnimalCharacters, ids.Select(static id => new AnimalCharacterData(id))); break;
                case CatalogueKind.Spirit: Replace(SpiritCharacters, ids.Select(static id => new SpiritCharacterData(id))); break;
            }
        }

        private static void Replace<T>(List<T> list, IEnumerable<T> by)
        {
            list.Clear();
            list.AddRange(by);
        }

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
