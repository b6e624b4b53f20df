using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A piece of the interface. Hidden it is not gone: it waits at a place out of view, and goes on listening.
/// </summary>
public class UiObject : PlayObject
{
    protected const float SlideTime = 0.25f;

    /// <summary>If nothing is said, where content puts it.</summary>
    public Vector3? showPosition;

    /// <summary>If nothing is said, so high above that it is out of view.</summary>
    public Vector3? hidePosition;

    /// <summary>A piece is drawn as one, and what is written later lies over it.</summary>
    [OwnPart] public SortingGroup sortingGroup = null!;

    /// <summary>Shown or on its way there; a piece that nobody ever hid is shown.</summary>
    public bool IsDisplaying { get; private set; } = true;

    public Vector3 ShowPosition => showPosition ??= LocalPosition;
    public Vector3 HidePosition => hidePosition ?? ShowPosition + new Vector3(0, Engine.Camera.ViewSize.Y + 40, 0);

    protected override int HomeLayer => GameLayers.Ui;
    protected override SceneObject? EffectHome => GameManager.GetEffectParent();

    public virtual void Show(bool playAnimate)
    {
        Slide(ShowPosition, true, playAnimate);
        OnObjectShown(playAnimate);
    }

    public virtual void Hide(bool playAnimate)
    {
        _ = ShowPosition; // before it leaves that place for the first time
        Slide(HidePosition, false, playAnimate);
        OnObjectHidden(playAnimate);
    }

    protected virtual void OnObjectShown(bool playAnimate)
    {
    }

    protected virtual void OnObjectHidden(bool playAnimate)
    {
    }

    private void Slide(Vector3 to, bool displaying, bool playAnimate)
    {
        IsDisplaying = displaying;
        Stage.Tweens.Kill(Object.Id);
        if (playAnimate)
        {
            Stage.Tweens.MoveLocal(Object, to, SlideTime, Object.Id);
        }
        else
        {
            LocalPosition = to;
        }

        // Ends a pulse that was under way, too.
        Object.LocalScale = Vector2.One;
    }
}
