namespace Marigold.Engine;

/// <summary>Shows a picture where its object stands.</summary>
public sealed class Sprite : Drawable
{
    private bool isVisible;
    private List<Look>? looks;
    private Picture? last;
    private Event<Picture>? replaced;

    /// <summary>None shows nothing.</summary>
    public Picture? picture;

    /// <summary>Multiplied with the picture's own colours.</summary>
    public Color color = Color.White;

    /// <summary>Only shown while a motion shows it.</summary>
    public bool hidden;

    /// <summary>The name of its picture within the collection; "blank" when there is none.</summary>
    public string PictureName => picture?.Name ?? PictureLibrary.Blank;

    /// <summary>Another picture has taken the place of this one.</summary>
    public Event<Picture> Replaced => replaced ??= new();

    /// <summary>Shows another picture of the same collection; with "_Sleep" one of the same thing.</summary>
    public void ShowPicture(string name)
    {
        var before = picture;
        last = before ?? last;
        picture = last?.Beside(name);
        if (before is not null && picture is not null && picture != before)
        {
            replaced?.Raise(before);
        }
    }

    /// <summary>Lays what a motion shows over the sprite's own look.</summary>
    internal void Add(Look look) => (looks ??= []).Add(look);

    internal void Remove(Look look) => looks?.Remove(look);

    /// <summary>Lets the object know that it came into view or went out of it.</summary>
    internal void TellVisibility()
    {
        foreach (var component in Object.Components)
        {
            if (component.Kind.HearsVisibility && component.IsEnabled)
            {
                component.Send(isVisible ? Message.Visible : Message.Invisible);
            }
        }
    }

    internal override void Draw(in DrawingPass pass)
    {
        var (shown, tint) = looks is null ? (hidden ? null : picture, color) : LookNow(looks);
        bool seen = shown is not null && tint.A > 0 && pass.Sees(shown, Object.ToWorld);
        if (seen)
        {
            shown!.AddTo(pass.List, Object.ToWorld * pass.WorldToView, tint.Packed());
        }
        if (seen != isVisible)
        {
            isVisible = seen;
            Stage.Drawing.NoteVisibility(this);
        }
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        if (isVisible)
        {
            isVisible = false;
            TellVisibility();
        }
    }

    private (Picture? Picture, Color Color) LookNow(List<Look> looks)
    {
        var (shown, tint, isShown) = (picture, color, !hidden);
        foreach (var look in looks)
        {
            shown = shown is null ? null : look.Over(shown);
            tint *= look.Tint;
            isShown = look.IsShown ?? isShown;
        }
        return (isShown ? shown : null, tint);
    }
}
