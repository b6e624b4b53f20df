using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A thought bubble over an item that briefly shows what the item needs.</summary>
public sealed class ItemThought : Component
{
    private const float ThinkTime = 2.5f;

    [Required] public Sprite wanted = null!;

    public void Show(Picture? picture)
    {
        wanted.picture = picture;
        Object.SetActive(true);
        CancelInvoke(Hide); // restart the time
        Invoke(Hide, ThinkTime);
    }

    public void Hide()
    {
        CancelInvoke(Hide);
        Object.SetActive(false);
    }
}
