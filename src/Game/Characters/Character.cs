using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A person, an animal or a spirit. Whatever holds a character sets their state, and the state determines how they look.</summary>
public abstract partial class Character : DraggableObject
{
    /// <summary>Animates the body. Its object is the parent of everything that moves along, such as hats and effects.</summary>
    [Required] public Animator anim = null!;

    /// <summary>Animates the face, unless the body's animator does.</summary>
    public Animator? faceAnim;

    /// <summary>The face of a character whose body is a single sprite.</summary>
    public DrawnFace? face;

    /// <summary>Tells when the character comes into view or leaves it. Nothing is animated out of view.</summary>
    [Required] public RendererDetector rendererDetector = null!;

    /// <summary>Clears the default size, so that a character made of a single sprite gets the size of that sprite.</summary>
    protected Character()
    {
        objectSize = default;
    }

    public override SceneObject Axis => anim.Object;

    /// <summary>The object tag of this kind of character.</summary>
    protected abstract string KindTag { get; }

    protected abstract CharacterEvent Events { get; }

    protected virtual IEnumerable<Animator> Animators => faceAnim is null ? [anim] : [anim, faceAnim];

    /// <summary>Sets up the character before they enter their first state.</summary>
    protected virtual void InitCharacter()
    {
    }

    protected override void FitToPicture(Sprite drawing) => face?.PlaceOn(drawing);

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
