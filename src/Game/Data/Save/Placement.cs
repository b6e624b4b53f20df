using System.Numerics;

namespace Marigold.Game;

/// <summary>A character by catalogue index; -1 is none.</summary>
public abstract class CharacterReference
{
    public int CharacterId = -1;
}

/// <summary>Where in an area a character was left, and the index of the spot that held them; -1 is none.</summary>
public abstract class Placement : CharacterReference
{
    public Vector3 AreaPosition;
    public int IdleSpotId = -1;

    /// <summary>The index of the spot that held the character in this state.</summary>
    public virtual int this[ObjectState state]
    {
        get => state == ObjectState.Idle ? IdleSpotId : -1;
        set
        {
            if (state == ObjectState.Idle)
            {
                IdleSpotId = value;
            }
        }
    }
}

/// <summary>The placement of a person or an animal, who can also sit, sleep and swim.</summary>
public abstract class BodyPlacement : Placement
{
    public int SitSpotId = -1;
    public int SleepSpotId = -1;
    public int WaterAreaId = -1;

    public override int this[ObjectState state]
    {
        get => state switch
        {
            ObjectState.Sit => SitSpotId,
            ObjectState.Sleep => SleepSpotId,
            ObjectState.Swim => WaterAreaId,
            _ => base[state],
        };
        set
        {
            switch (state)
            {
                case ObjectState.Sit: SitSpotId = value; break;
                case ObjectState.Sleep: SleepSpotId = value; break;
                case ObjectState.Swim: WaterAreaId = value; break;
                default: base[state] = value; break;
            }
        }
    }
}
