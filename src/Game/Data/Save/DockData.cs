/*
 * Keeps the dock's characters as one list per kind, where an entry is little more than a catalogue
 * index. GetIds copies a kind's indexes into a new list, and Keep rebuilds the entries from such
 * indexes. DockKeys visits these same lists in place, along with the starter flags from the base
 * class.
 */
namespace Marigold.Game;

public static partial class GameData
{
    /// <summary>The characters in the dock, in the order of its boxes.</summary>
    public sealed class DockData : StarterFlags
    {
        public readonly List<HumanCharacterData> HumanCharacters = [];
        public readonly List<AnimalCharacterData> AnimalCharacters = [];
        public readonly List<SpiritCharacterData> SpiritCharacters = [];

        /// <summary>The catalogue indexes of the characters of a kind in the dock.</summary>
        public List<int> GetIds(CatalogueKind kind) => kind switch
        {
            CatalogueKind.Human => HumanCharacters.ConvertAll(static entry => entry.CharacterId),
            CatalogueKind.Animal => AnimalCharacters.ConvertAll(static entry => entry.CharacterId),
            _ => SpiritCharacters.ConvertAll(static entry => entry.CharacterId),
        };

        /// <summary>Replaces the characters of a kind in the dock.</summary>
        public void Keep(CatalogueKind kind, IEnumerable<int> ids)
        {
            // Any other kind, such as Item, leaves the dock unchanged.
            switch (kind)
            {
                case CatalogueKind.Human: Replace(HumanCharacters, ids); break;
                case CatalogueKind.Animal: Replace(AnimalCharacters, ids); break;
                case CatalogueKind.Spirit: Replace(SpiritCharacters, ids); break;
            }
        }

        private static void Replace<T>(List<T> list, IEnumerable<int> ids) where T : CharacterReference, new()
        {
            // The ids are read only after the list is emptied, so a lazy query over this same list
            // would yield nothing. Pass a separate list, as GetIds returns.
            list.Clear();
            list.AddRange(ids.Select(static id => new T { CharacterId = id }));
        }

        public sealed class HumanCharacterData : CharacterReference;

        public sealed class AnimalCharacterData : CharacterReference;

        public sealed class SpiritCharacterData : CharacterReference;
    }
}
