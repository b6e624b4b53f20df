using System.Numerics;

namespace Marigold.Game;

/// <summary>One character that is kept somewhere; -1 is nobody.</summary>
public abstract class Whereabouts(int character = -1)
{
    public int CharacterId = character;
}

/// <summary>Where in an area a character was left, and which idle spot held it there; -1 is none.</summary>
public abstract class Placement(int character = -1, Vector3 position = default, int idleSpot = -1) : Whereabouts(character)
{
    public Vector3 AreaPosition = position;
    public int IdleSpotId = idleSpot;
}

/// <summary>People and animals also sit, sleep and swim.</summary>
public abstract class BodyPlacement(int character = -1, Vector3 position = default, int idleSpot = -1) : Placement(character, position, idleSpot)
{
    public int SitSpotId = -1;
    public int SleepSpotId = -1;
    public int WaterAreaId = -1;
}
