using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Harvesting. Fruit hangs at the points of the crop's picture and grows again when the crop is watered. Other crops are pulled out whole.
public sealed partial class CropSpot
{
    /// <summary>How far fruit is in front of the leaves.</summary>
    private const float FruitDepth = 0.001f;

    private readonly List<SceneObject> branches = [];

    /// <summary>The fruit on each branch; null where it was picked.</summary>
    private readonly List<Item?> produces = [];

    public IReadOnlyList<Item?> Produces => produces;

    /// <summary>Drops the fruit of a branch in front of the bed.</summary>
    public void DropProduce(int branch, bool playAnimate)
    {
        if (produces[branch] is { } fruit)
        {
            DropChild(fruit, playAnimate);
        }
    }

    /// <summary>Drops the fruit of a random branch, which may be empty.</summary>
    public void RandomDropProduce(bool playAnimate)
    {
        if (produces.Count > 0)
        {
            DropProduce(Stage.Random.Range(0, produces.Count), playAnimate);
        }
    }

    protected override HeldPlace PlaceOf(DraggableObject thing) => produces.IndexOf(thing as Item) is >= 0 and var branch
        ? new(branches[branch], new(0, -thing.GetSize().Y / 2, -FruitDepth))
        : base.PlaceOf(thing);

    /// <summary>Drops fruit that was tapped.</summary>
    public override void PutBack(DraggableObject held)
    {
        if (produces.Contains(held))
        {
            DropChild(held, playAnimate: true);
        }
        else
        {
            base.PutBack(held);
        }
    }

    /// <summary>Grows fruit on all empty branches.</summary>
    private void GrowProduce(bool playAnimate)
    {
        if (FindProduce(Crop) is not { } template || cropImage.picture is not { } picture)
        {
            return;
        }
        int count = PlaceBranches(picture);
        for (int i = 0; i < count; i++)
        {
            if (produces[i] is null)
            {
                var fruit = Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, branches[i].Position, 0);
                produces[i] = fruit;
                AddChild(fruit, playAnimate: false);
                if (playAnimate)
                {
                    fruit.Object.LocalScale = new(DraggableObject.SpawnScale);
                    Stage.Tweens.Scale(fruit.Object, Vector2.One, WorkTime, fruit.Object.Id);
                }
            }
        }
    }

    /// <summary>Places a branch at each fruit point of the picture, scaled and turned for the fruit. Returns their number.</summary>
    private int PlaceBranches(Picture picture)
    {
        var points = picture.Points.Where(point => point.Key.StartsWith("produce")).ToList();
        while (branches.Count < points.Count)
        {
            branches.Add(Stage.Create("branch", cropImage.Object));
            produces.Add(null);
        }
        for (int i = 0; i < points.Count; i++)
        {
            branches[i].LocalPosition = new(points[i].Value, -FruitDepth);
            branches[i].LocalTurn = Crop.ProduceRotation;
            branches[i].LocalScale = new(Crop.ProduceScale);
        }
        return points.Count;
    }

    private void RemoveAllProduce() => produces.ToList().ForEach(fruit => fruit?.Remove());

    private void OnProduceRemoved(DraggableObject thing, bool playAnimate)
    {
        if (produces.IndexOf(thing as Item) is >= 0 and var branch)
        {
            produces[branch] = null;
        }
    }

    /// <summary>Gives a ripe plant to the finger that touches it. The soil holds the plant until the finger has carried it away.</summary>
    private void PullOut()
    {
        if (uiItem.Finger is { } finger && FindProduce(Crop) is { } template)
        {
            var center = cropImage.Object.ToWorldPoint(cropImage.picture!.Bounds.Center);
            RemoveCrop(playAnimate: true);
            var plant = Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, new(center, Position.Z), 0);
            AddChild(plant, playAnimate: true);
            plant.UiItem.TakeOver(finger);
        }
    }

    /// <summary>Enables the touch area only for ripe plants that are pulled out whole.</summary>
    private void RefreshTouchTarget()
    {
        bool isRipe = CurrentCrop != CropType.None && CurrentCropState == CropState.Harvest;
        uiItem.area.Enabled = isRipe && !Crop.ContinueToProduce && ControlSpotMode != ControlSpotMode.Lock;
    }

    private static Item? FindProduce(PlantConfig.CropConfig crop) => ItemConfig.Prefab.GetPrefab(crop.ProduceData)?.Find<Item>();
}
