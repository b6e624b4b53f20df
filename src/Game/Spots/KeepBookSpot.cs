using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A bookshelf. Its books stand side by side from the left, and close gaps whenever one is added or tapped.</summary>
public sealed class KeepBookSpot : HoldingSpot
{
    [Required] public BoxCollider keepSpace = null!;
    public Vector2 maxBookSize = new(100);
    public int maxChildBook = 5;

    protected override BoxCollider Space => keepSpace;
    protected override int Capacity => maxChildBook;

    protected override ObjectState StateOf(DraggableObject thing) => ObjectState.Custom;

    protected override bool Accepts(DraggableObject thing) =>
        thing is Item_Book { allowKeep: true, IsUsable: true, IsOnDisplay: false } book
        && IsSmallEnough(book, maxBookSize)
        && WidthLeftOf(book) + book.bookThickness <= keepSpace.Size.X;

    protected override Vector3 PositionInSpace(DraggableObject thing, BoxCollider space)
    {
        var book = (Item_Book)thing;
        var spine = book.DrawnBox;
        float middle = WidthLeftOf(book) + book.bookThickness / 2;
        return new(middle - spine.Center.X - space.Size.X / 2, -spine.Min.Y - space.Size.Y / 2, DepthInRow(thing));
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        OnAddChild.Add((book, playAnimate) => CloseUp(book, playAnimate));
    }

    public override void PutBack(DraggableObject held)
    {
        base.PutBack(held);
        CloseUp(held, playAnimate: true);
    }

    private void CloseUp(DraggableObject newcomer, bool playAnimate)
    {
        foreach (var book in ChildObjects)
        {
            if (book != newcomer)
            {
                OrganizeChild(book, playAnimate);
            }
        }
    }

    /// <summary>The total width of the books to the left of this one, or of all books if it isn't on the shelf yet.</summary>
    private float WidthLeftOf(DraggableObject thing) =>
        ChildObjects.TakeWhile(book => book != thing).Sum(book => ((Item_Book)book).bookThickness);
}
