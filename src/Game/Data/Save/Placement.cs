using System.Numerics;

namespace Marigold.Game;

/// <summary>One character that is kept somewhere; -1 is nobody.</summary>
public abstract class Whereabouts
{
    public int CharacterId = -1;
}

/// <summary>Where in an area a character was left, and which idle spot held it there; -1 is none.</summary>
public abstract class Placement : Whereabouts
{
    public Vector3 AreaPosition;
    public int IdleSpotId = -1;

    /// <summary>The spot in which it was in this state.</summary>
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

/// <summary>People and animals also sit, sleep and swim.</summary>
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
