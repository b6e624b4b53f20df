using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A floor at which the tower can stop.</summary>
public sealed class TowerFloorData
{
    /// <summary>The tower's position at this floor.</summary>
    public Vector3 position;

    /// <summary>Objects that are there only while the tower stands at this floor.</summary>
    public List<SceneObject?> childObjects = [];

    /// <summary>The picture of the switch at this floor, if there is a switch.</summary>
    public Texture2dString switchImage = new();
}

/// <summary>A tower that moves from one floor to another.</summary>
public abstract class Tower : Puzzle
{
    /// <summary>How far the tower sinks for a moment when it stops.</summary>
    private static readonly Vector2 Dip = new(0, -7);
    private const float DipTime = 0.28f;

    [Required] public SceneObject towerObject = null!;
    [Required] public List<TowerFloorData> towerFloors = [];
    public ParticleEffect? towerMoveBeginEffect;
    public Sound? towerMoveBeginShotSound;
    public ParticleEffect? towerMoveCompleteEffect;
    public Sound? towerMoveCompleteShotSound;
    public float towerMoveDelay = 1;
    public float towerMoveDuration = 1;

    private readonly TimedAct moving = new();

    /// <summary>The lights of the tower, which are off while it moves: they would shine on whatever covers them.</summary>
    private readonly List<Light> lights = [];

    protected int Floor { get; private set; }

    protected bool IsMoving => moving.IsBusy;

    protected void StandAt(int floor)
    {
        Floor = floor;
        towerObject.LocalPosition = towerFloors[floor].position;
        ShowFloor();
    }

    /// <param name="wait">Seconds to wait in addition to towerMoveDelay.</param>
    protected void MoveTo(int floor, float wait)
    {
        Floor = floor;
        moving.Begin(this, wait + towerMoveDelay, Move, towerMoveDuration, Arrive);
    }

    protected virtual void OnArrive()
    {
    }

    private void Move()
    {
        towerFloors[Floor].childObjects.ForEach(thing => thing?.SetActive(true));
        towerObject.GetAllInChildren(lights);
        lights.ForEach(light => light.Enabled = false);
        PlayEffect(towerMoveBeginEffect, loop: false);
        PlayShotSound(towerMoveBeginShotSound);
        Stage.Tweens.MoveLocal(towerObject, towerFloors[Floor].position, towerMoveDuration, DelayedCall).With(Ease.Gentle);
    }

    private void Arrive()
    {
        ShowFloor();
        lights.ForEach(light => light.Enabled = true);
        lights.Clear();
        Stage.Tweens.Punch(towerObject, Dip, DipTime, DelayedCall, swings: 1);
        OnArrive();
        PlayEffect(towerMoveCompleteEffect, loop: false);
        PlayShotSound(towerMoveCompleteShotSound);
    }

    private void ShowFloor()
    {
        foreach (var floor in towerFloors)
        {
            floor.childObjects.ForEach(thing => thing?.SetActive(floor == towerFloors[Floor]));
        }
    }
}
