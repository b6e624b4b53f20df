using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An icon that stands for people, animals, spirits or items.</summary>
public sealed class KindIcon : Component
{
    [OwnPart] public Sprite sprite = null!;
    [KeyedBy(typeof(CatalogueKind))] public List<Texture2dString> icons = [];

    public void Show(CatalogueKind kind) => sprite.picture = icons[(int)kind].Picture;
}
