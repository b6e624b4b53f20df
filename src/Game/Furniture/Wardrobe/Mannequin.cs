using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A mannequin as large as people of its age. It wears and holds the same items as they do, and each can be taken off with a finger. Items
/// that content puts below it are worn from the start.
/// </summary>
public sealed class Mannequin : ControlSpot, IAged
{
    private const float ClothesReach = 75;
    private const float HandReach = 150;

    /// <summary>The depth of each kind of garment in front of the mannequin: trousers over shoes, the shirt over both.</summary>
    private static readonly (float Depth, CostumeType[] Kinds)[] Garments =
    [
        (-0.01f, [CostumeType.Shoe]),
        (-0.02f, [CostumeType.Pant, CostumeType.Skirt]),
        (-0.03f, [CostumeType.Shirt]),
        (-0.04f, [CostumeType.Onesie]),
    ];

    public AgeGroup AgeGroup { get; set; }

    /// <summary>Whether it wears clothes, and where it wears accessories and holds items.</summary>
    public bool allowWearCostume;
    public bool allowWearInHead;
    public bool allowWearInEye;
    public bool allowWearInLeftEar;
    public bool allowWearInRightEar;
    public bool allowWearInBack;
    public bool allowCarryInLeftHand;
    public bool allowCarryInRightHand;

    /// <summary>Whether it wears random clothes, different ones each time the game starts.</summary>
    public bool randomCostumeOnInit;

    /// <summary>The largest size of an item that it can hold.</summary>
    public Vector2 maxItemSize = new(100);
    public ParticleEffect? changeCostumeShotEffect;
    public Sound? changeCostumeShotSound;
    public ParticleEffect? wearAccessoryShotEffect;
    public Sound? wearAccessoryShotSound;
    public ParticleEffect? holdItemShotEffect;
    public Sound? holdItemShotSound;

    private readonly List<HeldPoint> heldPoints = [];
    private readonly BodyParts parts = new();

    protected override IEnumerable<DraggableObject> Held => heldPoints.Select(point => point.Thing).OfType<DraggableObject>();

    protected override void OnObjectAwake()
    {
        var starters = Object.Children.Select(child => child.Get<Item>()).OfType<Item>().ToList();
        if (randomCostumeOnInit && allowWearCostume)
        {
            starters.AddRange(ChooseRandomCostume());
        }
        CreateHeldPoints(GameTemplates.All.Find<Human>(AgeGroup.ToString())!);
        WhenDroppedOn(detector, OnDropped, pushOut.OnEnteredWithoutFinger);
        foreach (var starter in starters)
        {
            starter.Init();
            var free = heldPoints.Find(point => point.Thing is null && (point is not WearPoint wear || wear.Suits(starter)));
            starter.Position = (free ?? heldPoints[^1]).Point.Position;
            starter.MoveToArea();
            OnDropped(starter);
        }
        BecomeReady();
    }

    /// <summary>Makes a onesie, or a shirt with trousers or a skirt. Shoes may be missing.</summary>
    private IEnumerable<Item> ChooseRandomCostume()
    {
        CostumeType[] kinds = Stage.Random.Happens(50) ? [CostumeType.Onesie]
            : [CostumeType.Shirt, Stage.Random.Happens(50) ? CostumeType.Pant : CostumeType.Skirt];
        foreach (var kind in kinds.Append(CostumeType.Shoe))
        {
            int first = kind == CostumeType.Shoe ? 0 : 1;
            int chosen = Stage.Random.Range(first, HumanConfig.Costume.GetCostumeCount((int)AgeGroup, (int)kind));
            if (ItemConfig.Prefab.GetPrefab((int)ItemType.Human_Costume, (int)AgeGroup, (int)kind, chosen)?.Find() is { } template)
            {
                yield return Stage.Copy(template, Object, Position, 0).Get<Item>()!;
            }
        }
    }

    /// <summary>Makes the points where it wears and holds items, in the same positions as on a standing person of its age.</summary>
    private void CreateHeldPoints(Human person)
    {
        var middle = Stage.Create("middle", Object);
        middle.LocalPosition = new(0, person.GetSize().Y / 2, 0);
        foreach (var (depth, kinds) in Garments)
        {
            var point = new WearPoint(this, middle, heldPoints, thing =>
                thing is Item_Human_Costume garment && garment.Fits(AgeGroup) && kinds.Contains(garment.Kind))
            {
                PositionOf = thing => ((Item_Human_Costume)thing).OffsetFromWearer + new Vector3(0, 0, depth),
            };
            Add(point, ClothesReach, thing => allowWearCostume && point.Suits(thing), changeCostumeShotEffect, changeCostumeShotSound,
                thing => middle.ToWorldPoint(point.PositionOf(thing)));
        }
        WearAt(person.points.head, allowWearInHead, 100, AccessoryGearType.HelmGear, AccessoryGearType.HeadGear);
        WearAt(person.points.eye, allowWearInEye, 75, AccessoryGearType.EyeGear);
        WearAt(person.points.leftEar, allowWearInLeftEar, 50, AccessoryGearType.EarGear);
        WearAt(person.points.rightEar, allowWearInRightEar, 50, AccessoryGearType.EarGear);
        WearAt(person.points.back, allowWearInBack, 75, AccessoryGearType.BackGear);
        HoldAt(person.points.leftHand, allowCarryInLeftHand);
        HoldAt(person.points.rightHand, allowCarryInRightHand);

        void WearAt(SceneObject? bodyPoint, bool isAllowed, float reach, params AccessoryGearType[] gears)
        {
            var point = new WearPoint(this, CopyPoint(bodyPoint!, middle), heldPoints, thing =>
                thing is Item_Accessory { allowHuman: true } accessory && gears.Contains(accessory.Gear));
            Add(point, reach, thing => isAllowed && point.Suits(thing), wearAccessoryShotEffect, wearAccessoryShotSound);
        }

        void HoldAt(SceneObject? bodyPoint, bool isAllowed)
        {
            var hand = CopyPoint(bodyPoint!, middle);
            var point = new HeldPoint(this, hand, ObjectState.Hold);
            Add(point, HandReach, thing => isAllowed && CanHold(thing) && IsHandVisible(hand), holdItemShotEffect, holdItemShotSound);
        }
    }

    private SceneObject CopyPoint(SceneObject point, SceneObject middle)
    {
        var made = Stage.Create(point.Name, middle);
        made.LocalPosition = new(point.Position.AsVector2(), 0);
        made.LocalScale = point.Scale;
        made.Add<SortingGroup>().order = point.Get<SortingGroup>()?.order ?? 0;
        return made;
    }

    private void Add(HeldPoint point, float reach, Func<DraggableObject, bool> suits, ParticleEffect? effect, Sound? sound,
        Func<DraggableObject, Vector3>? targetPosition = null)
    {
        heldPoints.Add(point);
        parts.Add(new(point.Point, reach, suits, thing => point.Take(thing, IsReady))
        {
            HasPriority = point is WearPoint,
            TargetPosition = targetPosition,
        });
        point.OnSettled.Add((thing, playAnimate) =>
        {
            BringToMode(thing);
            if (playAnimate)
            {
                PlayShotEffect(effect, point.Point, point.Point.Position);
                PlayShotSound(sound);
            }
        });
    }

    /// <summary>Whether a hand isn't hidden by a shut leaf of the wardrobe's door.</summary>
    private bool IsHandVisible(SceneObject hand) => !IsReady || !DoubleDoor.IsCoveredByLeaf(Object, hand.Position.AsVector2());

    private bool CanHold(DraggableObject thing) =>
        thing is Item { allowHold: true, IsOnDisplay: false, IsDoingSomething: false } && thing.FitsInto(maxItemSize, ObjectState.Hold);

    private void OnDropped(DraggableObject thing)
    {
        if (parts.For(thing) is { } part)
        {
            part.Take(thing);
        }
        else
        {
            pushOut.BlockObject(thing);
        }
    }
}
