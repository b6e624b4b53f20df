using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A garment that isn't being worn. Its layers are arranged as on a person who stands still.</summary>
public sealed class Item_Human_Costume : Wearable
{
    /// <summary>Added to the sorting order of back layers, such as capes, so that a mannequin stands in front of them.</summary>
    private const int BehindBody = -20;
    private const float Depth = 10;

    private readonly List<Sprite> backs = [];

    /// <summary>The area that the garment covers, relative to the centre of the wearer.</summary>
    private Box? coveredArea;

    public AgeGroup AgeGroup => (AgeGroup)data.subtypeId;
    public CostumeType Kind => (CostumeType)data.subtype2Id;

    private Garment? Garment => HumanConfig.Costume.Get((int)AgeGroup, Kind, data.templateId);

    /// <summary>The centre of the garment, relative to the centre of the wearer.</summary>
    internal Vector3 OffsetFromWearer => new(CoveredArea.Center, 0);

    protected override Vector3 OwnSize => objectSize == default ? new(CoveredArea.Size, Depth) : objectSize;

    private Box CoveredArea => coveredArea ??= Measure();

    /// <summary>The layers of a person of the right age that the garment covers, with the picture for each.</summary>
    private IEnumerable<(string Name, Sprite Layer, Picture Picture)> Parts =>
        from part in GameTemplates.All.Find<Human>(AgeGroup.ToString())!.costumes.LayersOf(Kind)
        let picture = GameContent.Pictures.Find(Garment?.PartImage(part.Name) ?? Texture2dString.Blank)
        where part.Sprite is not null && picture is not null
        select (part.Name, part.Sprite, picture);

    /// <summary>Whether a person of this age can put it on now.</summary>
    public bool Fits(AgeGroup age) =>
        CanBeWorn && IsEnableDestroyCommand && AgeGroup == age && Garment is not null;

    /// <summary>Removes the item for good, because a person wears it now.</summary>
    public void PutOn()
    {
        ClearOnRecycle();
        Remove();
    }

    /// <summary>Whether putting on one kind of clothes takes off the other, as a onesie does with trousers.</summary>
    public static bool Replaces(CostumeType put, CostumeType worn) => put == worn || put switch
    {
        CostumeType.Onesie => worn is CostumeType.Shirt or CostumeType.Pant or CostumeType.Skirt,
        CostumeType.Shirt => worn == CostumeType.Onesie,
        CostumeType.Pant => worn is CostumeType.Onesie or CostumeType.Skirt,
        CostumeType.Skirt => worn is CostumeType.Onesie or CostumeType.Pant,
        _ => false,
    };

    internal override bool Replaces(Wearable other) => other is Item_Human_Costume worn && Replaces(Kind, worn.Kind);

    internal override void OnWornChanged(bool isWorn)
    {
        foreach (var back in backs)
        {
            back.Object.SetActive(false);
            back.outsideGroup = isWorn;
            back.Object.SetActive(true);
        }
    }

    protected override void InitObject()
    {
        if (!IsInitObject)
        {
            foreach (var (name, layer, picture) in Parts)
            {
                AddLayer(name, layer, picture);
            }
        }
        base.InitObject();
    }

    protected override void InitItem()
    {
        base.InitItem();
        if (tapSound is null && Garment is { } garment)
        {
            tapSound = garment.TapSound(data.templateId);
            tapEffect = garment.TapEffect(data.templateId)?.Find<ParticleEffect>();
            tapAnimations = garment.TapAnimations.Count > 0 ? [.. garment.TapAnimations] : tapAnimations;
        }
    }

    private void AddLayer(string name, Sprite layer, Picture picture)
    {
        var part = Stage.Create(name, sprite.Object);
        part.LocalPosition = new(layer.Object.Position.AsVector2() - CoveredArea.Center, 0);
        part.LocalTurn = layer.Object.Turn;
        part.LocalScale = layer.Object.Scale;
        var drawn = part.Add<Sprite>();
        drawn.picture = picture;
        drawn.order = layer.order;
        if (name.EndsWith("CenterBack"))
        {
            drawn.order += BehindBody;
            backs.Add(drawn);
        }
    }

    private Box Measure()
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var (_, layer, picture) in Parts)
        {
            var (low, high) = picture.Bounds;
            foreach (var corner in (ReadOnlySpan<Vector2>)[low, high, new(low.X, high.Y), new(high.X, low.Y)])
            {
                var point = layer.Object.ToWorldPoint(corner);
                (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
            }
        }
        return min.X > max.X ? default : new(min, max);
    }
}
