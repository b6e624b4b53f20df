using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Tells by a picture whether it is about people, animals, spirits or things.</summary>
public sealed class KindSign : Component
{
    [OwnPart] public Sprite sprite = null!;
    [KeyedBy(typeof(CatalogueKind))] public List<Texture2dString> icons = [];

    public void Show(CatalogueKind kind) => sprite.picture = icons[(int)kind].Picture;
}
