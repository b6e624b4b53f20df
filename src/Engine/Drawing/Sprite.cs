using System.Numerics;

namespace Marigold.Engine;

/// <summary>Shows a picture at the position of its object.</summary>
public sealed class Sprite : Drawable
{
    private bool isVisible;
    private List<SpriteOverride>? overrides;
    private Picture? lastShown;
    private Event<Picture>? replaced;

    /// <summary>The picture to show, if any.</summary>
    public Picture? picture;

    /// <summary>Multiplied with the colours of the picture.</summary>
    public Color color = Color.White;

    /// <summary>Whether the sprite is hidden unless a motion shows it.</summary>
    public bool hidden;

    /// <summary>The name of the picture within its collection, or "blank" without a picture.</summary>
    public string PictureName => picture?.Name ?? PictureLibrary.Blank;

    /// <summary>Raised with the previous picture when <see cref="ShowPicture"/> has replaced it.</summary>
    public Event<Picture> Replaced => replaced ??= new();

    /// <summary>Shows another picture of the same collection. "_Sleep" means the sleeping variant of the current one.</summary>
    public void ShowPicture(string name)
    {
        var before = picture;
        lastShown = before ?? lastShown;
        picture = lastShown?.FindSibling(name);
        if (before is not null && picture is not null && picture != before)
        {
            replaced?.Raise(before);
        }
    }

    /// <summary>Whether a point of the world is on the drawing, not counting its transparent corners, or at most this far from it.</summary>
    public bool IsNear(Vector2 point, float distance)
    {
        if (picture is null)
        {
            return false;
        }
        var outline = ColliderShape.Polygon(picture.Outline);
        outline.Place(Object.ToWorld, default);
        return outline.IsWithin(point, distance);
    }

    /// <summary>Lets a motion change how the sprite looks.</summary>
    internal void Add(SpriteOverride change) => (overrides ??= []).Add(change);

    internal void Remove(SpriteOverride change) => overrides?.Remove(change);

    /// <summary>Notifies the object's components that the sprite has come into view or left it.</summary>
    internal void NotifyVisibility()
    {
        foreach (var component in Object.Components)
        {
            if (component.Kind.HandlesVisibility && component.IsEnabled)
            {
                component.Send(isVisible ? Message.Visible : Message.Invisible);
            }
        }
    }

    internal override void Draw(in DrawingPass pass)
    {
        var (shown, tint) = overrides is null ? (hidden ? null : picture, color) : ApplyOverrides(overrides);
        bool seen = shown is not null && tint.A > 0 && pass.Sees(shown, Object.ToWorld);
        if (seen)
        {
            shown!.AddTo(pass.List, Object.ToWorld * pass.WorldToView, tint.Packed());
        }
        if (seen != isVisible)
        {
            isVisible = seen;
            Stage.Drawing.AddVisibilityChange(this);
        }
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        if (isVisible)
        {
            isVisible = false;
            NotifyVisibility();
        }
    }

    private (Picture? Picture, Color Color) ApplyOverrides(List<SpriteOverride> overrides)
    {
        var (shown, tint, isShown) = (picture, color, !hidden);
        foreach (var change in overrides)
        {
            shown = shown is null ? null : change.ReplacementFor(shown);
            tint *= change.Tint;
            isShown = change.IsShown ?? isShown;
        }
        return (isShown ? shown : null, tint);
    }
}
