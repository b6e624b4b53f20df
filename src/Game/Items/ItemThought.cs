using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A bubble over a thing that can't do without something: for a moment it thinks of that.</summary>
public sealed class ItemThought : Component
{
    private const float ThinkTime = 2.5f;

    [Required] public Sprite wanted = null!;

    public void ThinkOf(Picture? picture)
    {
        wanted.picture = picture;
        Object.SetActive(true);
        CancelInvoke(Forget); // who asks again sees it as long again
        Invoke(Forget, ThinkTime);
    }

    public void Forget()
    {
        CancelInvoke(Forget);
        Object.SetActive(false);
    }
}
