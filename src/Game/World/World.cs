using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The nine areas, one of which is shown.</summary>
public sealed partial class World : Component
{
    /// <summary>Seconds that a change between day and night takes.</summary>
    public const float DayNightTransitionTime = 2;

    private static World? instance;

    /// <summary>In the order of their ids.</summary>
    [KeyedBy(typeof(AreaId))] public List<Area?> areas = [];
    public AreaId starterArea;

    /// <summary>The place in that area to show first: 0 is the left edge, 1 the right.</summary>
    public float starterAreaSection;
    public DayNightCycle starterCycle;

    private static World? Live => instance.Exists() ? instance : null;

    public static Area? CurrentArea => Live is { } world ? world.areas.ElementAtOrDefault((int)world.CurrentWorldArea) : null;

    public static bool IsNight => GameData.World.Cycle == DayNightCycle.Night;

    public AreaId CurrentWorldArea { get; private set; }

    private static DockPanel? Dock => GameManager.GetPlayScreen()?.dockPanel;

    /// <summary>The number of areas that can be locked, whether or not they are now.</summary>
    public static int GetLockAreaCount() => Live?.areas.Count(static area => area is { lockArea: true }) ?? 0;

    /// <summary>The area that an object is in. Objects outside of all areas belong to the current one.</summary>
    public static Area? GetAreaParent(SceneObject child) => child.GetInParents<Area>() ?? CurrentArea;

    public void InitWorld()
    {
        instance = this;
        cacheObjectParent.SetActive(false);
        areas.ForEach(area => area?.InitData());
        if (!GameData.World.IsSet)
        {
            GameData.World.Cycle = starterCycle;
            GameData.World.IsSet = true;
        }
    }

    public void SwitchArea(AreaId area)
    {
        CurrentArea?.MemoAll();
        CurrentWorldArea = area;
        GameManager.TriggerEvent(GameEvent.SwitchArea);
        HideAllArea();
        UpdateCache();

        // A step later, so that everything that listens to the event is finished while no area is shown.
        Stage.Tweens.Delay(FrameClock.StepTime, TagOf("_delayed-call"), ShowCurrentArea);
    }

    public void HideAllArea() => areas.ForEach(static area => area?.Object.SetActive(false));

    public void SwitchTimeCycle(DayNightCycle cycle)
    {
        GameData.World.Cycle = cycle;
        GameManager.TriggerEvent(GameEvent.SwitchTimeCycle);
    }

    private void ShowCurrentArea()
    {
        if (CurrentArea is { } area)
        {
            area.Object.SetActive(true);
            Statistics.Count(
                "World_SwitchArea", ("Area", area.AreaId), ("UnlockArea", !area.IsLocked()), ("UnlockGame", GameData.Player.UnlockGame));
        }
    }
}
