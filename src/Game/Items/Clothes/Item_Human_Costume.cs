using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A garment that nobody wears: its layers, laid out as they lie on somebody who stands still.</summary>
public sealed class Item_Human_Costume : Wearable
{
    /// <summary>Capes, wings and the backs of skirts lie behind a dummy.</summary>
    private const int BehindBody = -20;
    private const float Depth = 10;

    private readonly List<Sprite> backs = [];

    /// <summary>What it covers of the body, counted from the wearer's middle.</summary>
    private Box? onBody;

    public AgeGroup AgeGroup => (AgeGroup)data.subtypeId;
    public CostumeType Kind => (CostumeType)data.subtype2Id;

    private Garment? Look => HumanConfig.Costume.Get((int)AgeGroup, Kind, data.templateId);

    /// <summary>Its middle, seen from the wearer's.</summary>
    internal Vector3 PlaceOnBody => new(OnBody.Center, 0);

    protected override Vector3 OwnSize => objectSize == default ? new(OnBody.Size, Depth) : objectSize;

    private Box OnBody => onBody ??= Measure();

    /// <summary>The layers of a person of that age whom it would cover, and what is seen there.</summary>
    private IEnumerable<(string Name, Sprite Layer, Picture Picture)> Parts =>
        from part in GameTemplates.All.Find<Human>(AgeGroup.ToString())!.costumes.LayersOf(Kind)
        let picture = GameContent.Pictures.Find(Look?.PartImage(part.Name) ?? Texture2dString.Blank)
        where part.Sprite is not null && picture is not null
        select (part.Name, part.Sprite, picture);

    /// <summary>Whether such a body could put it on at all.</summary>
    public bool Fits(AgeGroup age) =>
        CanBeWorn && IsEnableDestroyCommand && AgeGroup == age && Look is not null;

    /// <summary>Somebody wears it now: there is no thing any more, nor does another one come in its place.</summary>
    public void PutOn()
    {
        ClearOnRecycle();
        Remove();
    }

    /// <summary>One piece leaves no room for two, and nobody wears trousers with a skirt.</summary>
    public static bool Replaces(CostumeType put, CostumeType worn) => put == worn || put switch
    {
        CostumeType.Onesie => worn is CostumeType.Shirt or CostumeType.Pant or CostumeType.Skirt,
        CostumeType.Shirt => worn == CostumeType.Onesie,
        CostumeType.Pant => worn is CostumeType.Onesie or CostumeType.Skirt,
        CostumeType.Skirt => worn is CostumeType.Onesie or CostumeType.Pant,
        _ => false,
    };

    internal override bool Replaces(Wearable other) => other is Item_Human_Costume worn && Replaces(Kind, worn.Kind);

    internal override void OnFit(bool isInPlace)
    {
        foreach (var back in backs)
        {
            back.Object.SetActive(false);
            back.apart = isInPlace;
            back.Object.SetActive(true);
        }
    }

    protected override void InitObject()
    {
        if (!IsInitObject)
        {
            foreach (var (name, layer, picture) in Parts)
            {
                LayOut(name, layer, picture);
            }
        }
        base.InitObject();
    }

    protected override void InitItem()
    {
        base.InitItem();
        if (voice is null && Look is { } look)
        {
            voice = look.VoiceOf(data.templateId);
            joy = look.JoyOf(data.templateId)?.Find<ParticleEffect>();
            moves = look.Moves.Count > 0 ? [.. look.Moves] : moves;
        }
    }

    private void LayOut(string name, Sprite layer, Picture picture)
    {
        var part = Stage.Create(name, sprite.Object);
        part.LocalPosition = new(layer.Object.Position.AsVector2() - OnBody.Center, 0);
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
