using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A pet of the palace, from the hen to the dragon. Content says who it is, what it looks like and where it likes to be.</summary>
public partial class Animal : Resident
{
    /// <summary>The body.</summary>
    [Required] public Sprite sprite = null!;
    public AnimalEvent animalEvents = new();
    public AnimalInfo data = new();
    public AnimalWant wants = new();
    public AnimalPoint points = new();
    public AnimalAccessory accessories = new();
    public AnimalImage images = new();
    public AnimalOffset offsets = new();
    public AnimalRotation rotations = new();
    public AnimalScale scales = new();
    public AnimalActivateObject activateObjects = new();
    public AnimalLoopEffect loopEffects = new();
    public AnimalLoopSound loopSounds = new();
    public AnimalShotEffect shotEffects = new();
    public AnimalShotSound shotSounds = new();

    /// <summary>Where it lets itself be put: on seats, into beds, into water, on ropes, into somebody's hand.</summary>
    public bool AllowSit { get; set; }
    public bool AllowSleep { get; set; }
    public bool AllowSwim { get; set; }
    public bool AllowCling { get; set; }
    public bool AllowHold { get; set; }

    private Gaze? gaze;

    public Animal()
    {
        change = new(this, "_change");
        produceCooldown = new(this, "_produce-cooldown");
    }

    public AnimalState CurrentState => (AnimalState)State;

    public override CatalogueTarget? Target => CatalogueTarget.Of(CatalogueKind.Animal, data.AnimalCharacterId);

    protected override string KindTag => "Animal";
    protected override CharacterEvent Events => animalEvents;
    protected override AnimalShots<TemplateRef> EffectsOfKind => AnimalConfig.ShotEffect;
    protected override AnimalShots<Sound> SoundsOfKind => AnimalConfig.ShotSound;
    protected override AnimalShots<ParticleEffect>? OwnEffects => shotEffects.useGlobalSettings ? null : shotEffects;
    protected override AnimalShots<Sound>? OwnSounds => shotSounds.useGlobalSettings ? null : shotSounds;
    protected internal override Sprite? Drawing => sprite;
    protected override float LastingScale => data.enhanceEffectScale;
    internal override Gaze Gaze => gaze ??= new(face!.Object, (face.eyeSprite, 0.6f), (face.mouthSprite, 0.4f));
    internal override AnimalInfo Info => data;
    internal override AnimalWant Wants => wants;
    internal override AnimalPoint Points => points;
    internal override CareConfig CareConfig => AnimalConfig.Data;
    internal override StatusConfig StatusConfig => AnimalConfig.Status;
    internal override AnimalMindIcons MindIcons => AnimalConfig.Mind.Icon;
    internal override SceneObject? BrushedPart => points.body;
    internal override bool GoesAnywhere => true;
    protected override StateLooks? Looks => new StateLooks(images, offsets, rotations, scales, activateObjects, loopEffects, loopSounds);

    /// <summary>Whoever sits or is carried moves as it does on the ground. On a branch one holds on, also asleep.</summary>
    protected override ObjectState BodyState => State switch
    {
        ObjectState.Preview or ObjectState.Sit or ObjectState.Hold or ObjectState.Custom => ObjectState.Idle,
        ObjectState.Sleep when Holder is ClingSpot => ObjectState.Cling,
        _ => State,
    };

    public override void Enter(ObjectState next, bool playAnimate)
    {
        base.Enter(next, playAnimate);
        GoOnChanging();
    }

    protected override void InitCharacter()
    {
        base.InitCharacter();
        RefreshImage(); // a hat has to know where the eyes are
        float half = OwnSize.Y / 2; // a hat for a horse may be let go anywhere on the horse
        WearAt(points.head, MathF.Max(100, half), accessories.starterHead, AccessoryGearType.HelmGear, AccessoryGearType.HeadGear);
        WearAt(points.eye, MathF.Max(75, half * 0.8f), accessories.starterEye, AccessoryGearType.EyeGear);
        WearAt(points.breast, MathF.Max(75, half), accessories.starterBody, AccessoryGearType.BodyGear);
        FindSpots(Object);
        SetUpGrowth();
    }

    protected override bool CanWear(Item_Accessory accessory) => accessory.allowAnimal && accessory.VerifyAllowAnimalWear(this);

    /// <summary>Where it sits or sleeps it may still be turned into another one.</summary>
    protected override void RefreshCommands()
    {
        base.RefreshCommands();
        if (State is not (ObjectState.Preview or ObjectState.Collect))
        {
            EnableDestroyCommand();
        }
    }

    protected override void OnObjectEnable()
    {
        base.OnObjectEnable();
        GoOnChanging();
    }

    protected override void OnObjectDisable()
    {
        base.OnObjectDisable();
        GoOnChanging();
    }

    protected override void StopDoingSomething()
    {
        base.StopDoingSomething();
        change.Stop();
        (step, isChanging, isForceStopEvolution) = (0, false, false);
    }
}
