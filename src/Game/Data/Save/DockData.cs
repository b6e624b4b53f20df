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
                case CatalogueKind.Human: Replace(HumanCharacters, ids); break;
                case CatalogueKind.Animal: Replace(AnimalCharacters, ids); break;
                case CatalogueKind.Spirit: Replace(SpiritCharacters, ids); break;
            }
        }

        private static void Replace<T>(List<T> list, IEnumerable<int> by) where T : Whereabouts, new()
        {
            list.Clear();
            list.AddRange(by.Select(static id => new T { CharacterId = id }));
        }

        public sealed class HumanCharacterData : Whereabouts;

        public sealed class AnimalCharacterData : Whereabouts;

        public sealed class SpiritCharacterData : Whereabouts;
    }
}
