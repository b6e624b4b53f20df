/*
 * Holds the settings that content gives an animal and hands them to the behaviour inherited from
 * Resident, mostly through overrides that return a field or a part of AnimalConfig. InitCharacter
 * fits the body to its drawing, puts on the starter accessories and then prepares growth. The
 * class's other methods work on the same fields: they move the points, adjust the offsets and run
 * the two countdowns. StopDoingSomething cancels a change of stage that is under way.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An animal, from hen to dragon. Content defines their name and traits, their looks, and where they can be put.</summary>
public partial class Animal : Resident, IChecked
{
    /// <summary>The body.</summary>
    [Required] public Sprite sprite = null!;
    public AnimalEvent animalEvents = new();
    public AnimalInfo data = new();
    public AnimalWant wants = new();
    public AnimalPoint points = new();
    public AnimalAccessory accessories = new();
    public AnimalImage images = new();
    /// <summary>
    /// Partly overwritten at run time: FitToHolder sets the sleeping offset, the swimming one in
    /// water, and the X of sitting and clinging to centre the feet.
    /// </summary>
    public AnimalOffset offsets = new();
    public AnimalRotation rotations = new();
    public AnimalScale scales = new();
    public AnimalActivateObject activateObjects = new();
    public AnimalLoopEffect loopEffects = new();
    public AnimalLoopSound loopSounds = new();
    public AnimalShotEffect shotEffects = new();
    public AnimalShotSound shotSounds = new();

    /// <summary>Whether the animal can be put on seats, into beds, into water, on ropes, or into a person's hand.</summary>
    public bool AllowSit { get; set; }
    public bool AllowSleep { get; set; }
    public bool AllowSwim { get; set; }
    public bool AllowCling { get; set; }
    /// <summary>
    /// Checked again after a change of stage: a new stage that doesn't allow it is dropped from the
    /// hand.
    /// </summary>
    public bool AllowHold { get; set; }

    private Gaze? gaze;

    public Animal()
    {
        // The countdowns need this animal as their owner, which a field initializer can't pass.
        changeTimer = new(this, "_change");
        produceCooldown = new(this, "_produce-cooldown");
    }

    /// <summary>
    /// The cast keeps the number, so both enums must give the same states the same values.
    /// </summary>
    public AnimalState CurrentState => (AnimalState)State;

    public override CatalogueTarget? Target => CatalogueTarget.Of(CatalogueKind.Animal, data.AnimalCharacterId);

    protected override string KindTag => "Animal";
    protected override CharacterEvent Events => animalEvents;
    protected override AnimalShots<TemplateRef> EffectsOfKind => AnimalConfig.ShotEffect;
    protected override AnimalShots<Sound> SoundsOfKind => AnimalConfig.ShotSound;
    protected override AnimalShots<ParticleEffect>? OwnEffects => shotEffects.useGlobalSettings ? null : shotEffects;
    protected override AnimalShots<Sound>? OwnSounds => shotSounds.useGlobalSettings ? null : shotSounds;
    protected internal override Sprite? Drawing => sprite;
    protected override float AttachedEffectScale => data.enhanceEffectScale;
    /// <summary>
    /// Made on first use and then kept. The face must exist by then.
    /// </summary>
    internal override Gaze Gaze => gaze ??= new(face!.Object, (face.eyeSprite, 0.6f), (face.mouthSprite, 0.4f));
    internal override AnimalInfo Info => data;
    internal override AnimalWant Wants => wants;
    internal override AnimalPoint Points => points;
    internal override CareConfig CareConfig => AnimalConfig.Data;
    internal override StatusConfig StatusConfig => AnimalConfig.Status;
    internal override AnimalMindIcons MindIcons => AnimalConfig.Mind.Icon;
    internal override SceneObject? BrushedPart => points.body;
    internal override bool NeedsNoToilet => true;
    protected override StateLooks? Looks => new StateLooks(images, offsets, rotations, scales, activateObjects, loopEffects, loopSounds);

    public IEnumerable<string> FindProblems() => ActionData.FindMissingImages(sprite, images.All);

    /// <summary>Animals that sit or are held move as they do on the ground. On a branch, they hold on even while they sleep.</summary>
    protected override ObjectState BodyState => State switch
    {
        ObjectState.Preview or ObjectState.Sit or ObjectState.Hold or ObjectState.Custom => ObjectState.Idle,
        ObjectState.Sleep when Holder is ClingSpot => ObjectState.Cling,
        _ => State,
    };

    protected override void InitCharacter()
    {
        base.InitCharacter();
        RefreshImage(); // places the points for accessories
        WearAt(points.head, 100, accessories.starterHead, AccessoryGearType.HelmGear, AccessoryGearType.HeadGear);
        WearAt(points.eye, 75, accessories.starterEye, AccessoryGearType.EyeGear);
        if (WearAt(points.breast, 75, accessories.starterBody, AccessoryGearType.BodyGear) is { } breast)
        {
            // A bow can be let go anywhere near the body, not just at the breast. A body of 200 by
            // 120 gives a reach of 100; one of 100 by 60 gets the minimum of 80.
            TakeNear(points.body ?? Axis, BodyReach, breast);
        }
        FindSpots(Object);
        SetUpGrowth();
    }

    protected override bool CanWear(Item_Accessory accessory) => accessory.allowAnimal && accessory.VerifyAllowAnimalWear(this);

    protected override Action? StrokeBy(AbilityType tool, Detector part) =>
        tool == AbilityType.PetBrush && part == bodyDetector ? Care.Brush : base.StrokeBy(tool, part);

    /// <summary>Lets actions replace the animal even while they sit or sleep.</summary>
    protected override void RefreshCommands()
    {
        base.RefreshCommands();
        // CanChange and UseStone both check IsEnableDestroyCommand, because a new stage replaces
        // the animal.
        if (State is not (ObjectState.Preview or ObjectState.Collect))
        {
            EnableDestroyCommand();
        }
    }

    protected override void StopDoingSomething()
    {
        base.StopDoingSomething();
        // Stopped along with clearing step, because Change would otherwise still run with a step
        // of 0 and replace the animal with one of its present stage.
        changeTimer.Stop();
        (step, isChanging, isForceStopEvolution) = (0, false, false);
    }
}
