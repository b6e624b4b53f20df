/*
 * Holds who is where in the palace: a world has areas, and an area has one list of placements for
 * each kind of character. The indexer by kind picks the list, and finding, adding and removing all
 * go through it, so they share one code path. It returns the non-generic IList because the lists
 * have different element types. The placement classes nested here hide the unlock records of the
 * same names in GameData.
 */
using System.Collections;

namespace Marigold.Game;

public static partial class GameData
{
    /// <summary>The saved state of the palace.</summary>
    public sealed class WorldData
    {
        public bool IsSet;
        public DayNightCycle Cycle;

        /// <summary>One record for each <see cref="AreaId"/>.</summary>
        public readonly List<AreaData> Areas = [];

        /// <summary>Which characters are in an area, and when it locks.</summary>
        public sealed class AreaData : StarterFlags
        {
            public readonly List<HumanCharacterData> HumanCharacters = [];
            public readonly List<AnimalCharacterData> AnimalCharacters = [];
            public readonly List<SpiritCharacterData> SpiritCharacters = [];

            /// <summary>When the area locks again.</summary>
            public DateTime LockTime;

            /// <summary>The characters of a kind, in the order in which they arrived. Items aren't saved.</summary>
            public IList this[CatalogueKind kind] => kind switch
            {
                CatalogueKind.Human => HumanCharacters,
                CatalogueKind.Animal => AnimalCharacters,
                CatalogueKind.Spirit => SpiritCharacters,
                _ => Array.Empty<Placement>(),
            };

            /// <summary>
            /// Compares only the index, since the list already fixes the kind. Null means that the
            /// character isn't in this area.
            /// </summary>
            public Placement? Find(CatalogueTarget character) =>
                this[character.Kind].Cast<Placement>().FirstOrDefault(placement => placement.CharacterId == character.Index);

            /// <summary>Returns the placement of a character, and adds one if the character is new in the area.</summary>
            public Placement GetOrAdd(CatalogueTarget character)
            {
                if (Find(character) is { } existing)
                {
                    return existing;
                }
                // The type must match the list chosen by the indexer, as a non-generic Add throws
                // for a wrong one. The kind must be human, animal or spirit: others get the empty
                // array, which can't grow.
                Placement added = character.Kind switch
                {
                    CatalogueKind.Human => new HumanCharacterData(),
                    CatalogueKind.Animal => new AnimalCharacterData(),
                    _ => new SpiritCharacterData(),
                };
                added.CharacterId = character.Index;
                this[character.Kind].Add(added);
                return added;
            }

            /// <summary>
            /// Does nothing if the character isn't in the area.
            /// </summary>
            public void Remove(CatalogueTarget character)
            {
                if (Find(character) is { } placement)
                {
                    this[character.Kind].Remove(placement);
                }
            }

            public sealed class HumanCharacterData : BodyPlacement;

            public sealed class AnimalCharacterData : BodyPlacement
            {
                public int ClingSpotId = -1;

                /// <summary>
                /// Handles clinging here and passes other states down to BodyPlacement, then
                /// Placement. A state that none of them knows reads as -1, and setting it changes
                /// nothing.
                /// </summary>
                public override int this[ObjectState state]
                {
                    get => state == ObjectState.Cling ? ClingSpotId : base[state];
                    set
                    {
                        if (state == ObjectState.Cling)
                        {
                            ClingSpotId = value;
                        }
                        else
                        {
                            base[state] = value;
                        }
                    }
                }
            }

            public sealed class SpiritCharacterData : Placement;
        }
    }
}
