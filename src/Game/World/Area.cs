using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An area of the palace with everything in it. It can be wider than the screen.</summary>
public sealed partial class Area : GameListener
{
    /// <summary>Seconds between two checks for objects that are completely hidden.</summary>
    private const float CheckInterval = 0.25f;

    /// <summary>How many objects are checked in a frame, so that hundreds of them on one heap don't hold up the game.</summary>
    private const int ChecksPerFrame = 50;

    /// <summary>The width of the area: movable objects stay between 0 and this.</summary>
    public float AreaLength { get; set; } = 2000;
    public AreaId AreaId { get; set; } = (AreaId)(-1);
    public Sound? dayMusic;
    public Sound? nightMusic;

    /// <summary>The parent of the effects in the area.</summary>
    [Required] public SceneObject EffectParent { get; set; } = null!;
    [Required] public SceneObject EnvironmentParent { get; set; } = null!;

    /// <summary>The parent of all movable objects. Positions in the area are relative to it.</summary>
    [Required] public SceneObject DraggableObjectParent { get; set; } = null!;

    public bool IsInParent(SceneObject child) => child.IsBelow(Object);

    public Sound? GetMusic() => World.IsNight ? nightMusic : dayMusic;

    protected override void OnAwake()
    {
        WhileListening(GameEvent.SwitchTimeCycle, () => RefreshTimeCycle(playAnimate: true));
        InitArea();
    }

    protected override void OnEnable()
    {
        RefreshTimeCycle(playAnimate: false);
        StartRoutine(BringOutHiddenObjects());
    }

    private IEnumerator<Wait> BringOutHiddenObjects()
    {
        while (true)
        {
            yield return Wait.Seconds(CheckInterval);
            var things = DraggableObjectParent.Children;
            for (int i = 0; i < things.Count; i++)
            {
                things[i].Get<DraggableObject>()?.ComeOut();
                if (i % ChecksPerFrame == ChecksPerFrame - 1)
                {
                    yield return Wait.Frame;
                }
            }
        }
    }
}
