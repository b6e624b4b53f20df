using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Soil for one crop, which is sown, grows when it is watered, and can be harvested when ripe or removed with a shovel.</summary>
public sealed partial class CropSpot : HoldingSpot
{
    /// <summary>Seconds until seeds, water or a shovel have their effect, and how long the crop takes to grow in size.</summary>
    private const float WorkTime = 0.5f;

    /// <summary>The point at which the crop comes out of the soil. The image is below it in the hierarchy.</summary>
    [Required] public SceneObject cropPoint = null!;
    [Required] public Sprite cropImage = null!;

    /// <summary>The touch area for pulling out a ripe plant.</summary>
    [Required] public TouchItem uiItem = null!;

    /// <summary>The crop at the start, and how far it has grown.</summary>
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

    /// <summary>Unlimited: Accepts alone decides.</summary>
    protected override int Capacity => int.MaxValue;

    /// <summary>Sows the seeds, if nothing grows here.</summary>
    public void AddSeed(Item_Seed seed, bool playAnimate)
    {
        bool isAtHand = seed.State is ObjectState.Idle or ObjectState.Keep or ObjectState.Hang or ObjectState.Hold;
        if (CurrentCrop != CropType.None || !isAtHand || !seed.IsUsable)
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
        if (DeferUntilInit(ref starterCrop, crop))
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

    /// <summary>Waters the crop, which grows when it has had enough water.</summary>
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
        OnOrganizeChildComplete.Add(OnPlanted);
        OnRemoveChild.Add(OnProduceRemoved);
        WhileEnabled(uiItem.Pressed, PullOut);
        WhileEnabled(detector.OnDetectorTriggerEnter, OnSeedEnter);
        WhileEnabled(detector.OnDetectorTriggerExit, OnSeedExit);
        WhenTouchedByTool(detector, OnAbility);
        SetCropState(CropState.Seed, playAnimate: false);
    }

    protected override void OnObjectStart()
    {
        base.OnObjectStart();
        AddCrop(starterCrop, starterCropState, playAnimate: false);
    }

    /// <summary>Objects that get onto empty soil without a finger aren't pushed away.</summary>
    protected override void OnEnteredWithoutFinger(DraggableObject entered)
    {
        if (CurrentCrop != CropType.None)
        {
            base.OnEnteredWithoutFinger(entered);
        }
    }

    protected override bool Accepts(DraggableObject thing) => produces.Contains(thing)
        || (CurrentCrop == CropType.None && ChildObjects.Count == 0
            && thing is Item_Plant { Crop: not CropType.None, IsUsable: true, IsOnDisplay: false });

    protected override ObjectState StateOf(DraggableObject thing) => produces.Contains(thing) ? ObjectState.Hang : ObjectState.Custom;

    /// <summary>Returns the centre, because the player aims with the flower and not with the roots.</summary>
    protected override Vector3 DropPointOf(DraggableObject thing) => thing.Position;

    /// <summary>Turns a plant that was put into the soil into a crop.</summary>
    private void OnPlanted(DraggableObject thing, bool playAnimate)
    {
        if (thing is not Item_Plant { IsTouching: false } plant || produces.Contains(thing))
        {
            return;
        }
        if (CurrentCrop != CropType.None)
        {
            DropChild(plant, playAnimate); // seeds were sown meanwhile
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
            GrowProduce(playAnimate);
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
