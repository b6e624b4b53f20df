using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The stickers of one place.</summary>
public sealed class BookPopup_CollectionPage : Component
{
    /// <summary>New stickers sparkle in front of the page.</summary>
    [Required] public SceneObject effectPoint = null!;

    /// <summary>In the order of the collection.</summary>
    public List<Sprite> stickerImages = [];
}
