using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A book. A tap opens or closes it on the floor or a table, and moving it closes it.</summary>
public class Item_Book : OpenableItem
{
    /// <summary>Width of the book in a row of books.</summary>
    public float bookThickness = 20;

    /// <summary>The spine, which is the picture of the book on a shelf.</summary>
    public Texture2dString? shelvedImage;

    protected override IEnumerable<Texture2dString?> AllImages => base.AllImages.Append(shelvedImage);

    /// <summary>The box that the current picture covers, relative to the book's position.</summary>
    internal Box DrawnBox
    {
        get
        {
            var (min, max) = GetPictureBounds(sprite);
            var at = sprite.Object.LocalPosition.AsVector2();
            return new(min + at, max + at);
        }
    }

    private bool isShelved;

    /// <summary>In a row, the touch area is no wider than the book, so that it doesn't cover the next one.</summary>
    protected override float MinTouchSize => isShelved ? bookThickness : base.MinTouchSize;

    protected override bool OpensOnTap => State is ObjectState.Idle or ObjectState.Keep;

    protected override void OnStateChanged(bool playAnimate)
    {
        base.OnStateChanged(playAnimate);
        if (shelvedImage is not null && isShelved != (State == ObjectState.Custom))
        {
            isShelved = !isShelved;
            SetSpecialLook(new(Image: shelvedImage), isShelved);
        }
    }

    /// <summary>Leaves the book open on the floor while it is busy.</summary>
    protected override void CloseWhenMoved()
    {
        if (State != ObjectState.Idle || !Work.IsBusy)
        {
            base.CloseWhenMoved();
        }
    }
}
