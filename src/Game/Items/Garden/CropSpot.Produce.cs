using Marigold.Engine;

namespace Marigold.Game;

// What one has of a ripe crop. Fruit hangs at the points of its picture, and grows again when the crop is watered. A flower is pulled
// out as it stands.
public sealed partial class CropSpot
{
    /// <summary>Fruit hangs a little before the leaves.</summary>
    private const float Before = 0.001f;

    private readonly List<SceneObject> branches = [];

    /// <summary>One for each branch; what was picked has left its place empty.</summary>
    private readonly List<Item?> produces = [];

    public IReadOnlyList<Item?> Produces => produces;

    /// <summary>Lets one fruit fall in front of the bed.</summary>
    public void DropProduce(int branch, bool playAnimate)
    {
        if (produces[branch] is { } fruit)
        {
            DropChild(fruit, playAnimate);
        }
    }

    /// <summary>Shakes one branch; perhaps there is nothing on it.</summary>
    public void RandomDropProduce(bool playAnimate)
    {
        if (produces.Count > 0)
        {
            DropProduce(Stage.Random.Range(0, produces.Count), playAnimate);
        }
    }

    protected override HeldPlace PlaceOf(DraggableObject thing) => produces.IndexOf(thing as Item) is >= 0 and var branch
        ? new(branches[branch], new(0, -thing.GetSize().Y / 2, -Before))
        : base.PlaceOf(thing);

    /// <summary>Fruit that is tapped falls down.</summary>
    protected override void PutBack(DraggableObject held)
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

    /// <summary>Fruit grows on all branches that have none.</summary>
    private void BearProduce(bool playAnimate)
    {
        if (Template(Crop) is not { } template || cropImage.picture is not { } picture)
        {
            return;
        }
        int count = GrowBranches(picture);
        for (int i = 0; i < count; i++)
        {
            if (produces[i] is null)
            {
                var fruit = Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, branches[i].Position, 0);
                produces[i] = fruit;
                AddChild(fruit, playAnimate: false);
                if (playAnimate)
                {
                    fruit.Emerge(DraggableObject.Seed);
                }
            }
        }
    }

    /// <summary>They are as large as the fruit is to look, and turned as it hangs.</summary>
    private int GrowBranches(Picture picture)
    {
        var points = picture.Points.Where(point => point.Key.StartsWith("produce")).ToList();
        while (branches.Count < points.Count)
        {
            branches.Add(Stage.Create("branch", cropImage.Object));
            produces.Add(null);
        }
        for (int i = 0; i < points.Count; i++)
        {
            branches[i].LocalPosition = new(points[i].Value, -Before);
            branches[i].LocalTurn = Crop.ProduceRotation;
            branches[i].LocalScale = new(Crop.ProduceScale);
        }
        return points.Count;
    }

    private void RemoveAllProduce() => produces.ToList().ForEach(fruit => fruit?.Remove());

    private void ForgetProduce(DraggableObject thing, bool playAnimate)
    {
        if (produces.IndexOf(thing as Item) is >= 0 and var branch)
        {
            produces[branch] = null;
        }
    }

    /// <summary>A finger has taken hold of a ripe plant: it comes out of the soil, and is in the hand.</summary>
    private void PullOut()
    {
        if (uiItem.Finger is { } finger && Template(Crop) is { } template)
        {
            var place = cropImage.Object.ToWorldPoint(cropImage.picture!.Bounds.Center);
            RemoveCrop(playAnimate: true);
            var plant = Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, new(place, Position.Z), 0);
            plant.UiItem.TakeOver(finger);
        }
    }

    /// <summary>Only a plant that is pulled out as a whole feels fingers.</summary>
    private void RefreshTouchTarget()
    {
        bool isRipe = CurrentCrop != CropType.None && CurrentCropState == CropState.Harvest;
        uiItem.area.Enabled = isRipe && !Crop.ContinueToProduce && ControlSpotMode != ControlSpotMode.Lock;
    }

    private static Item? Template(PlantConfig.CropConfig crop) => ItemConfig.Prefab.GetPrefab(crop.ProduceData)?.Find<Item>();
}
