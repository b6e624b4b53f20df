using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Lets an animator continue where it stopped when its object is shown again.</summary>
public sealed class AnimatorPlugin_KeepStateOnDisable : Component
{
    [OwnPart] public Animator animator = null!;

    protected override void OnAwake() => animator.keepsStateWhenHidden = true;
}
