using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Somebody who lives in the palace. Whoever holds a character says in which state it is, and everything that is seen of it follows.
/// </summary>
public abstract partial class Character : DraggableObject
{
    /// <summary>Moves the body. Everything that goes with it hangs below, such as hats and effects.</summary>
    [Required] public Animator anim = null!;

    /// <summary>Moves the face, unless the body's motion does.</summary>
    public Animator? faceAnim;

    /// <summary>The face of somebody drawn in one piece.</summary>
    public DrawnFace? face;

    /// <summary>Tells when it comes into view: nobody is animated while unseen.</summary>
    [Required] public RendererDetector rendererDetector = null!;

    /// <summary>The size of who is drawn in one piece is that of the drawing.</summary>
    protected Character()
    {
        objectSize = default;
    }

    public override SceneObject Axis => anim.Object;

    /// <summary>The tag by which others recognise its kind.</summary>
    protected abstract string KindTag { get; }

    /// <summary>The events by which it tells what happens to it.</summary>
    protected abstract CharacterEvent Events { get; }

    protected virtual IEnumerable<Animator> Animators => faceAnim is null ? [anim] : [anim, faceAnim];

    /// <summary>Takes on its first looks.</summary>
    protected virtual void InitCharacter()
    {
    }

    protected override void OnImage(Sprite drawing) => face?.LieOn(drawing);

    protected override void OnAwake()
    {
        WhileEnabled(rendererDetector.OnRendererBecameVisible, ComeIntoView);
        WhileEnabled(rendererDetector.OnRendererBecameInvisible, GoOutOfView);
        base.OnAwake();
    }

    protected override void OnObjectTouchStart()
    {
        base.OnObjectTouchStart();
        Events.TriggerOnTouchStart(this);
    }

    protected override void OnObjectDragStart()
    {
        base.OnObjectDragStart();
        Events.TriggerOnDragStart(this);
    }

    protected override void OnObjectDragEnd()
    {
        base.OnObjectDragEnd();
        Events.TriggerOnDragEnd(this);
    }

    protected override void OnObjectClick() => Events.TriggerOnClick(this);

    protected override void OnObjectTouchEnd()
    {
        base.OnObjectTouchEnd();
        Events.TriggerOnTouchEnd(this);
    }

    protected override void InitObject()
    {
        base.InitObject();
        Object.Tag = KindTag;
        foreach (var animator in Animators)
        {
            animator.keepsStateWhenHidden = true;
            animator.Enabled = false;
        }
        InitCharacter();
        IdleState(false);
    }

    private void ComeIntoView()
    {
        foreach (var animator in Animators)
        {
            animator.Enabled = true;
        }
        RefreshAnimator(false);
    }

    private void GoOutOfView()
    {
        foreach (var animator in Animators)
        {
            animator.Enabled = false;
        }
    }
}
