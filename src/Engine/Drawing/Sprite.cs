namespace Marigold.Engine;

/// <summary>Shows a picture where its object stands.</summary>
public sealed class Sprite : Drawable
{
    private bool isVisible;
    private string? collection;

    /// <summary>None shows nothing.</summary>
    public Picture? picture;

    /// <summary>Multiplied with the picture's own colours.</summary>
    public Color color = Color.White;

    /// <summary>The name of its picture within the collection; "blank" when there is none.</summary>
    public string PictureName => picture?.Name ?? PictureLibrary.Blank;

    /// <summary>Shows another picture of the same collection.</summary>
    public void ShowPicture(string name)
    {
        collection = picture?.Collection ?? collection;
        picture = collection is null ? null : Stage.Pictures?.Find(collection, name);
    }

    internal override void Draw(in DrawingPass pass)
    {
        bool seen = picture is not null && color.A > 0 && pass.Sees(pass.InView(picture.Bounds, Object.ToWorld));
        if (seen)
        {
            picture!.AddTo(pass.List, Object.ToWorld * pass.WorldToView, color.Packed());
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
}
