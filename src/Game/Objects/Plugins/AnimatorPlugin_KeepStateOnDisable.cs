using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Lets an animator go on where it was when its object is shown again.</summary>
public sealed class AnimatorPlugin_KeepStateOnDisable : Component
{
    [Main] public Animator? animator;

    protected override void OnAwake()
    {
        if (animator is not null)
        {
            animator.keepsStateWhenHidden = true;
        }
    }
}
