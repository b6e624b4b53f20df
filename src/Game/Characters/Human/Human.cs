using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A person: an adult, a child or a baby. Content defines their name and traits, their looks and their clothes.</summary>
public sealed partial class Human : Resident, IAged
{
    /// <summary>Animates the hair separately from the body.</summary>
    [Required] public Animator hairAnim = null!;

    public HumanEvent humanEvents = new();
    public HumanInfo data = new();
    public HumanWant wants = new();
    public HumanPoint points = new();
    public HumanStyle styles = new();
    public HumanCostume costumes = new();
    public HumanAccessory accessories = new();
    public HumanCarryAnimal carryAnimals = new();
    public HumanCarryItem carryItems = new();
    public HumanLoopEffect loopEffects = new();
    public HumanLoopSound loopSounds = new();
    public HumanShotEffect shotEffects = new();
    public HumanShotSound shotSounds = new();

    private Gaze? gaze;

    /// <summary>The belly relative to the point of the body, which moves and turns with it.</summary>
    private Vector3 bellyInBody;

    /// <summary>Lets every person be put into the dock.</summary>
    public Human()
    {
        AllowCollect = true;
    }

    public AgeGroup AgeGroup => data.AgeGroup;
    public HumanState CurrentState => (HumanState)State;
    public bool IsInitHuman => IsInitObject;

    public override CatalogueTarget? Target => CatalogueTarget.Of(CatalogueKind.Human, data.HumanCharacterId);

    protected override string KindTag => "Human";
    protected override CharacterEvent Events => humanEvents;
    protected override IEnumerable<Animator> Animators => [anim, hairAnim, faceAnim!];
    protected override HumanShots<TemplateRef> EffectsOfKind => HumanConfig.ShotEffect;
    protected override HumanShots<Sound> SoundsOfKind => HumanConfig.ShotSound;
    protected override HumanShots<ParticleEffect>? OwnEffects => shotEffects.useGlobalSettings ? null : shotEffects;
    protected override HumanShots<Sound>? OwnSounds => shotSounds.useGlobalSettings ? null : shotSounds;
    internal override Gaze Gaze => gaze ??= new(points.face!, (styles.eyeSprite, 1), (styles.browSprite, 0.9f), (styles.noseSprite, 0.9f),
        (styles.mouthSprite, 0.7f), (styles.mustacheSprite, 0.8f), (styles.cheekSprite, 0.5f));
    internal override HumanInfo Info => data;
    internal override HumanWant Wants => wants;
    internal override HumanPoint Points => points;
    internal override CareConfig CareConfig => HumanConfig.Data;
    internal override StatusConfig StatusConfig => HumanConfig.Status;
    internal override HumanMindIcons MindIcons => HumanConfig.Mind.Icon;
    internal override SceneObject? BrushedPart => points.head;
    internal override Vector3 Belly => points.body?.ToWorldPoint(bellyInBody) ?? base.Belly;
    protected override IEnumerable<ParticleEffect?> LoopEffects => loopEffects.All;

    public override float GetStateScale() => State == ObjectState.Collect ? 0.9f : 1;

    /// <summary>Lays a sleeping person on their back, whichever way they face.</summary>
    public override float GetStateRotation(bool ignoreFlip)
    {
        if (State != ObjectState.Sleep)
        {
            return 0;
        }
        return IsMirrored && !ignoreFlip ? 270 : 90;
    }

    public override Vector3 GetSize() => objectSize * GetStateScale();

    /// <summary>Whether the head is drawn at this point of the world.</summary>
    internal bool HasHeadAt(Vector2 point) => styles.headSprite?.IsNear(point, 0) == true;

    public override void RefreshAnimator(bool playAnimate)
    {
        base.RefreshAnimator(playAnimate);
        hairAnim.SetBool("isIdleState", true);
        SetBool("isHairDrying", false); // also for the face
        if (!playAnimate)
        {
            hairAnim.SkipBlending();
        }
    }

    protected override Box GetExtents(bool ignoreFlip) => Box.Around(Vector2.Zero, GetSize().AsVector2());

    protected override void InitCharacter()
    {
        base.InitCharacter();
        bellyInBody = points.body?.ToLocalPoint(base.Belly) ?? default;
        SetUpStarterStyle();
        SetUpStarterCostume();
        SetUpAccessories();
        SetUpHands();
        ListenForStylingTools();
    }

    protected override ParticleEffect? GetCurrentLoopEffect() => Current(loopEffects);

    /// <summary>Plays the effect of a change in clothes or style, and makes the person happy.</summary>
    private void ShowChange(Shot change, SceneObject? point)
    {
        EmotionDisplay(Emotion.Happy, false);
        Show(change, point);
    }

    /// <summary>Puts the pictures of a look on its layers. Layers without a picture are deactivated.</summary>
    private static void ShowLook((string Name, Sprite? Sprite)[] layers, LayeredLook? look)
    {
        foreach (var (name, layer) in layers)
        {
            if (layer is not null)
            {
                layer.picture = look is null ? null : PictureOf(look.PartImage(name));
                layer.Object.SetActive(layer.picture is not null);
            }
        }
    }

    private static Picture? PictureOf(string image) => GameContent.Pictures.Find(image);
}
