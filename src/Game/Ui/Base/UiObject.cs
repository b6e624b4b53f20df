using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A part of the interface. When hidden, it moves out of view, but stays active and keeps handling events.</summary>
public class UiObject : PlayObject
{
    protected const float SlideTime = 0.25f;

    /// <summary>By default, the position from content.</summary>
    public Vector3? showPosition;

    /// <summary>By default, above the view.</summary>
    public Vector3? hidePosition;

    /// <summary>Keeps everything in it together in the drawing order. Parts that content lists later are in front.</summary>
    [OwnPart] public SortingGroup sortingGroup = null!;

    /// <summary>Whether the part is shown or sliding in. Parts are shown initially.</summary>
    public bool IsDisplaying { get; private set; } = true;

    public Vector3 ShowPosition => showPosition ??= LocalPosition;
    public Vector3 HidePosition => hidePosition ?? ShowPosition + new Vector3(0, Engine.Camera.ViewSize.Y + 40, 0);

    protected override int ObjectLayer => GameLayers.Ui;
    protected override SceneObject? EffectParent => GameManager.GetEffectParent();

    public virtual void Show(bool playAnimate)
    {
        Slide(ShowPosition, true, playAnimate);
        OnObjectShown(playAnimate);
    }

    public virtual void Hide(bool playAnimate)
    {
        _ = ShowPosition; // remembers the position before the first move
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

        // An interrupted pulse may have left another scale.
        Object.LocalScale = Vector2.One;
    }
}
