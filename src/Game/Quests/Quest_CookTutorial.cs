/*
 * Leads the player through four steps: reaching the kitchen section, baking, frying and the
 * celebration. SetupQuest shuts and locks what could distract and attaches the handlers that clear
 * the cooking spots, CreateQuestRoutine then walks through the steps, and Restore lifts the locks.
 * Progress decides which parts run, so a routine that starts at Fry lays out no ingredients and
 * goes straight to the fireplace. The items in tutorMaterials and tutorSummonEgg are shared with
 * the cooking steps.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows how to use the magic stove and fry an egg. Everything else that opens or cooks is locked during the quest.</summary>
public sealed partial class Quest_CookTutorial : GuidedQuest
{
    /// <summary>
    /// The steps in playing order. Their values must keep rising, because checks such as Progress
    /// &lt;= Bake cover all earlier steps, and StepCount is the last value plus one.
    /// </summary>
    private const int Arrive = 0;
    private const int Bake = 1;
    private const int Fry = 2;
    private const int Celebration = 3;

    /// <summary>How far to the left of the stove the view is centred, so that the ingredients are visible.</summary>
    private const float BesideStove = 250;

    /// <summary>Blocks touches on everything that isn't needed for baking.</summary>
    [Required] public SceneObject tutorLockArea = null!;
    [Required] public SceneObject tutorSummonEggPoint = null!;
    [Required] public List<TutorMagicStoveMaterialData> tutorMagicStoveMaterialsData = [];
    [Required] public MagicJuicer magicJuicer = null!;
    [Required] public MagicStove magicStove = null!;
    [Required] public Door_Swing magicStoveDoor = null!;
    [Required] public KeepSpot magicStoveKeepSpot = null!;

    /// <summary>Where the hand taps the stove.</summary>
    [Required] public SceneObject magicStoveUiItem = null!;
    [Required] public PropLight cookAreaFire = null!;
    [Required] public StickerSpot cookAreaStickerSpot = null!;
    [Required] public KeepSpot cookAreaStoveKeepSpot = null!;
    [Required] public KeepSpot longTableKeepSpot = null!;
    [Required] public Item_Pan pan = null!;
    [Required] public KeepSpot panKeepSpot = null!;
    [Required] public Drawer cabinetDrawer = null!;
    [Required] public Door_Swing refrigeratorDoor = null!;
    public ItemData tutorSummonEggData = new();
    public StickerData tutorRewardStickerData = new();

    private readonly List<Item> tutorMaterials = [];
    /// <summary>
    /// Null until FryEgg lays out the egg, which it does only once.
    /// </summary>
    private Item? tutorSummonEgg;

    protected override int StepCount => 4;

    protected override void SetupQuest()
    {
        cookAreaStickerSpot.Object.SetActive(false);
        foreach (var opening in new Opening[] { cabinetDrawer, refrigeratorDoor })
        {
            // Unlocked first, because a locked door can ignore the call and keep its state.
            opening.Unlock();
            opening.Shut();
            opening.Lock();
        }
        magicJuicer.Lock();
        // These handlers only catch what is added from now on. BakeInStove and FryEgg clear the
        // spots once more when they begin, for things that were already inside.
        magicStoveKeepSpot.OnAddChild.Add((_, _) => ClearMagicStove());
        cookAreaStoveKeepSpot.OnAddChild.Add((_, _) => ClearFireplace());
        panKeepSpot.OnAddChild.Add((_, _) => ClearFireplace());
    }

    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        magicStove.Lock();
        magicStoveDoor.Unlock();
        // The door stands open for the ingredients, unless the stove is already cooking. It is
        // locked afterwards so that it keeps this state.
        magicStoveDoor.SetDoorState(!magicStove.IsCooking, playAnimate: false);
        magicStoveDoor.Lock();
        yield return Wait.Step; // the spots for the ingredients aren't ready before
        // Includes Arrive, so the ingredients are already in place when the player scrolls to the
        // stove.
        if (Progress <= Bake)
        {
            LayOutMaterials();
            tutorLockArea.SetActive(true);
        }
        while (Progress == Arrive)
        {
            if (Play.GetScreenSection() >= targetAreaSection)
            {
                Finish(Arrive);
            }
            yield return Wait.Step;
        }
        LockScrolling();
        yield return Do(CloseMenu());
        if (Progress == Bake)
        {
            // With the stove at 1000, the view stops at 750.
            yield return Do(GlideTo(magicStove.Position.X - BesideStove));
            yield return Do(BakeInStove());
        }
        yield return Do(GlideTo(cookAreaFire.Position.X));
        if (Progress == Fry)
        {
            yield return Do(FryEgg());
        }
        if (Progress == Celebration)
        {
            yield return Do(Celebrate(Celebration, 2.5f));
        }
    }

    protected override void Reward()
    {
        // Marked before the event is raised, so that listeners already find the sticker
        // discovered. Without a dialog it still counts.
        tutorRewardStickerData.Record.IsDiscovered = true;
        GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        Play.discoveriesDialog?.DiscoverySticker((int)tutorRewardStickerData.stickerCollection, tutorRewardStickerData.stickerId);
        Play.discoveriesDialog?.Show(playAnimate: false);
    }

    /// <summary>
    /// Undoes the locks of both SetupQuest and the routine. Doors and the drawer are only unlocked,
    /// not moved.
    /// </summary>
    protected override void Restore()
    {
        tutorLockArea.SetActive(false);
        cookAreaStickerSpot.Object.SetActive(true);
        cabinetDrawer.Unlock();
        refrigeratorDoor.Unlock();
        magicJuicer.Unlock();
        magicStove.Unlock();
        magicStoveDoor.Unlock();
    }

    /// <summary>An ingredient for the stove, and where it appears.</summary>
    public sealed class TutorMagicStoveMaterialData
    {
        public ItemData itemData = new();
        [Required] public SceneObject spawnPoint = null!;
        [Required] public KeepSpot spawnKeepSpot = null!;
    }
}
