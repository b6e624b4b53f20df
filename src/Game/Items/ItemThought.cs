using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A thought bubble over an item that briefly shows what the item needs.</summary>
public sealed class ItemThought : Component
{
    private const float ThinkTime = 2.5f;

    [Required] public Sprite wanted = null!;

    public void ThinkOf(Picture? picture)
    {
        wanted.picture = picture;
        Object.SetActive(true);
        CancelInvoke(Forget); // restart the time
        Invoke(Forget, ThinkTime);
    }

    public void Forget()
    {
        CancelInvoke(Forget);
        Object.SetActive(false);
    }
}
