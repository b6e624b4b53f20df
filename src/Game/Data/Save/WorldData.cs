using System.Collections;

namespace Marigold.Game;

public static partial class GameData
{
    /// <summary>The palace as it was left.</summary>
    public sealed class WorldData
    {
        public bool IsSet;
        public DayNightCycle Cycle;

        /// <summary>One record for each <see cref="AreaId"/>.</summary>
        public readonly List<AreaData> Areas = [];

        /// <summary>Who was where in an area.</summary>
        public sealed class AreaData : StarterFlags
        {
            public readonly List<HumanCharacterData> HumanCharacters = [];
            public readonly List<AnimalCharacterData> AnimalCharacters = [];
            public readonly List<SpiritCharacterData> SpiritCharacters = [];

            /// <summary>From this moment on the area counts as locked again.</summary>
            public DateTime LockTime;

            /// <summary>Who of a kind was here, in the order in which they came. Things are not remembered.</summary>
            public IList this[CatalogueKind kind] => kind switch
            {
                CatalogueKind.Human => HumanCharacters,
                CatalogueKind.Animal => AnimalCharacters,
                CatalogueKind.Spirit => SpiritCharacters,
                _ => Array.Empty<Placement>(),
            };

            public Placement? Find(CatalogueTarget who) => this[who.Kind].Cast<Placement>().FirstOrDefault(placement => placement.CharacterId == who.Index);

            /// <summary>The place of somebody who may be new here.</summary>
            public Placement Note(CatalogueTarget who)
            {
                if (Find(who) is { } known)
                {
                    return known;
                }
                Placement noted = who.Kind switch
                {
                    CatalogueKind.Human => new HumanCharacterData(),
                    CatalogueKind.Animal => new AnimalCharacterData(),
                    _ => new SpiritCharacterData(),
                };
                noted.CharacterId = who.Index;
                this[who.Kind].Add(noted);
                return noted;
            }

            public void Forget(CatalogueTarget who)
            {
                if (Find(who) is { } placement)
                {
                    this[who.Kind].Remove(placement);
                }
            }

            public sealed class HumanCharacterData : BodyPlacement;

            public sealed class AnimalCharacterData : BodyPlacement
            {
                public int ClingSpotId = -1;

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
