using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Soil for one crop, in a bed or in a pot. It grows from seeds, and by watering only; a shovel digs it up. What is ripe can be picked,
/// and a whole plant can be put back.
/// </summary>
public sealed partial class CropSpot : HoldingSpot
{
    /// <summary>So long seeds are held over the soil before they are poured, and so long everything takes to do its work.</summary>
    private const float WorkTime = 0.5f;

    /// <summary>The crop grows out of this point. Its image is below it.</summary>
    [Required] public SceneObject cropPoint = null!;
    [Required] public Sprite cropImage = null!;

    /// <summary>Here a ripe plant is pulled out.</summary>
    [Required] public TouchItem uiItem = null!;

    /// <summary>What grows there from the start, and how far it has come.</summary>
    public CropType starterCrop;
    public CropState starterCropState;

    public ParticleEffect? addCropShotEffect;
    public Sound? addCropShotSound;
    public ParticleEffect? removeCropShotEffect;
    public Sound? removeCropShotSound;
    public ParticleEffect? waterCropShotEffect;
    public Sound? waterCropShotSound;
    public ParticleEffect? cropGrowShotEffect;
    public Sound? cropGrowShotSound;

    private int waterTimesLeft;

    public CropType CurrentCrop { get; private set; }
    public CropState CurrentCropState { get; private set; }

    private PlantConfig.CropConfig Crop => PlantConfig.Crops[(int)CurrentCrop];

    private Tag GrowthTween => TagOf("_animate-crop");

    protected override SceneObject Point => cropPoint;

    /// <summary>What is accepted says it all.</summary>
    protected override int Capacity => int.MaxValue;

    /// <summary>Pours seeds into the soil, if nothing grows there.</summary>
    public void AddSeed(Item_Seed seed, bool playAnimate)
    {
        bool isAtHand = seed.State is ObjectState.Idle or ObjectState.Keep or ObjectState.Hang or ObjectState.Hold;
        if (CurrentCrop != CropType.None || !isAtHand || seed.IsStackParent || seed.IsDoingSomething)
        {
            return;
        }
        if (!playAnimate)
        {
            AddCrop(seed.Crop, CropState.Seed, playAnimate);
            return;
        }
        seed.PourSeedAnimate();
        Stage.Tweens.Delay(WorkTime, DelayedCall, () => AddCrop(seed.Crop, CropState.Seed, playAnimate));
    }

    public void AddCrop(CropType crop, CropState state, bool playAnimate)
    {
        if (IsTooEarly(ref starterCrop, crop))
        {
            starterCropState = state;
            return;
        }
        if (CurrentCrop == CropType.None && crop != CropType.None)
        {
            CurrentCrop = crop;
            SetCropState(state, playAnimate);
            Show(addCropShotEffect, addCropShotSound, playAnimate);
        }
    }

    public void RemoveCrop(bool playAnimate)
    {
        if (CurrentCrop != CropType.None)
        {
            CurrentCrop = CropType.None;
            SetCropState(CropState.Seed, playAnimate: false);
            Show(removeCropShotEffect, removeCropShotSound, playAnimate);
        }
    }

    /// <summary>Whoever has had enough water grows.</summary>
    public void WaterCrop(bool playAnimate)
    {
        if (CurrentCrop == CropType.None)
        {
            return;
        }
        if (waterTimesLeft > 0 && --waterTimesLeft == 0)
        {
            GrowCrop(playAnimate);
        }
        Show(waterCropShotEffect, waterCropShotSound, playAnimate);
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        OnSwitchControlSpotMode.Add(_ => RefreshTouchTarget());
        OnOrganizeChildComplete.Add(TakeRoot);
        OnRemoveChild.Add(ForgetProduce);
        WhileEnabled(uiItem.Pressed, PullOut);
        WhileEnabled(detector.OnDetectorTriggerEnter, MeetSeeds);
        WhileEnabled(detector.OnDetectorTriggerExit, LoseSeeds);
        WhenDroppedOn(detector, TellSeeds);
        WhenTreated(detector, Treat);
        SetCropState(CropState.Seed, playAnimate: false);
    }

    protected override void OnObjectStart()
    {
        base.OnObjectStart();
        AddCrop(starterCrop, starterCropState, playAnimate: false);
    }

    /// <summary>Empty soil is walked over.</summary>
    protected override void Meet(DraggableObject strayed)
    {
        if (CurrentCrop != CropType.None)
        {
            base.Meet(strayed);
        }
    }

    protected override bool Accepts(DraggableObject thing) => produces.Contains(thing)
        || (CurrentCrop == CropType.None && ChildObjects.Count == 0
            && thing is Item_Plant { Crop: not CropType.None, IsStackParent: false, IsDoingSomething: false, IsOnDisplay: false });

    protected override ObjectState StateOf(DraggableObject thing) => produces.Contains(thing) ? ObjectState.Hang : ObjectState.Custom;

    /// <summary>A plant is held by its flower.</summary>
    protected override Vector3 GripOf(DraggableObject thing) => thing.Position;

    /// <summary>A plant has come down to the soil. From now on it is a crop.</summary>
    private void TakeRoot(DraggableObject thing, bool playAnimate)
    {
        if (thing is not Item_Plant plant || produces.Contains(thing))
        {
            return;
        }
        if (CurrentCrop != CropType.None)
        {
            DropChild(plant, playAnimate); // seeds were quicker
            return;
        }
        plant.ClearOnRecycle();
        plant.Remove();
        AddCrop(plant.Crop, CropState.Harvest, playAnimate);
    }

    private void GrowCrop(bool playAnimate)
    {
        if (CurrentCropState < CropState.Harvest)
        {
            SetCropState(CurrentCropState + 1, playAnimate);
        }
        else if (Crop.ContinueToProduce)
        {
            SetCropState(CropState.Harvest, playAnimate);
        }
        Show(cropGrowShotEffect, cropGrowShotSound, playAnimate);
    }

    private void SetCropState(CropState state, bool playAnimate)
    {
        var stage = CurrentCrop == CropType.None ? null : Crop.Stages[(int)state];
        CurrentCropState = state;
        cropImage.picture = stage?.Image.Picture;
        waterTimesLeft = stage?.RequireWaterTimes ?? 0;
        playAnimate &= stage?.AllowAnimate ?? false;
        if (stage is not null && state == CropState.Harvest && Crop.ContinueToProduce)
        {
            BearProduce(playAnimate);
        }
        else
        {
            RemoveAllProduce();
            Stage.Tweens.Kill(GrowthTween);
            cropPoint.LocalScale = Vector2.One;
            if (playAnimate)
            {
                cropPoint.LocalScale = new(stage!.AnimateFromScale);
                Stage.Tweens.Scale(cropPoint, Vector2.One, WorkTime, GrowthTween);
            }
        }
        RefreshTouchTarget();
    }

    private void Show(ParticleEffect? effect, Sound? sound, bool playAnimate)
    {
        if (playAnimate)
        {
            PlayShotEffect(effect, Object, cropPoint.Position);
            PlayShotSound(sound);
        }
    }
}
