using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Announces what was found or unlocked. Callers name the find, then show the dialog; it hides by itself.
/// </summary>
public sealed class DiscoveriesDialog : UiDialog
{
    /// <summary>It was closed, or went by itself.</summary>
    public Event OnComplete { get; } = new();

    public void ClearEvent() => OnComplete.Clear();

    public void DiscoveryHuman(int index) => Discover(index);

    public void DiscoveryAnimal(int index) => Discover(index);

    public void DiscoverySpirit(int index) => Discover(index);

    /// <summary>A special item.</summary>
    public void DiscoveryItem(int index) => Discover(index);

    /// <summary>A special food.</summary>
    public void DiscoveryFood(int index) => Discover(index);

    public void DiscoverySticker(int collection, int sticker) => Discover(collection, sticker);

    private void Discover(int index, int sticker = -1)
    {
    }
}
