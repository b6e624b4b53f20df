using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One page of stickers.</summary>
public sealed class BookPopup_CollectionPage : Component
{
    /// <summary>Parent of the effects that new stickers play in front of the page.</summary>
    [Required] public SceneObject effectPoint = null!;

    /// <summary>In the order of the collection.</summary>
    public List<Sprite> stickerImages = [];
}
