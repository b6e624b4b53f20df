using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A floor at which a tower can stop.</summary>
public sealed class TowerFloorData
{
    /// <summary>Where the tower is then.</summary>
    public Vector3 position;

    /// <summary>Seen only from here; and what is in reach only from here.</summary>
    public List<SceneObject?> childObjects = [];
    public Behind behind = new();

    /// <summary>How the switch shows it, if there is one.</summary>
    public Texture2dString switchImage = new();
}

/// <summary>Something that moves from one floor to another, and takes its time.</summary>
public abstract class Tower : Riddle
{
    /// <summary>Something this heavy sinks a little before it stands still.</summary>
    private static readonly Vector2 Settling = new(0, -7);
    private const float SettlingTime = 0.28f;

    [Required] public SceneObject towerObject = null!;
    [Required] public List<TowerFloorData> towerFloors = [];
    public ParticleEffect? towerMoveBeginEffect;
    public Sound? towerMoveBeginShotSound;
    public ParticleEffect? towerMoveCompleteEffect;
    public Sound? towerMoveCompleteShotSound;
    public float towerMoveDelay = 1;
    public float towerMoveDuration = 1;

    private readonly TimedAct moving = new();

    protected int Floor { get; private set; }

    protected bool IsMoving => moving.IsBusy;

    protected void StandAt(int floor)
    {
        Floor = floor;
        towerObject.LocalPosition = towerFloors[floor].position;
        ShowFloor();
    }

    /// <param name="wait">Seconds until it begins to move.</param>
    protected void MoveTo(int floor, float wait)
    {
        towerFloors[Floor].behind.Cover();
        Floor = floor;
        moving.Begin(this, wait + towerMoveDelay, Move, towerMoveDuration, Arrive);
    }

    protected virtual void OnArrive()
    {
    }

    private void Move()
    {
        towerFloors[Floor].childObjects.ForEach(thing => thing?.SetActive(true));
        PlayEffect(towerMoveBeginEffect, loop: false);
        PlayShotSound(towerMoveBeginShotSound);
        Stage.Tweens.MoveLocal(towerObject, towerFloors[Floor].position, towerMoveDuration, DelayedCall).With(Ease.Gentle);
    }

    private void Arrive()
    {
        ShowFloor();
        Stage.Tweens.Punch(towerObject, Settling, SettlingTime, DelayedCall, swings: 1);
        OnArrive();
        PlayEffect(towerMoveCompleteEffect, loop: false);
        PlayShotSound(towerMoveCompleteShotSound);
    }

    private void ShowFloor()
    {
        foreach (var floor in towerFloors)
        {
            bool isHere = floor == towerFloors[Floor];
            floor.childObjects.ForEach(thing => thing?.SetActive(isHere));
            if (isHere)
            {
                floor.behind.Uncover();
            }
            else
            {
                floor.behind.Cover();
            }
        }
    }
}
