using System.Globalization;
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>All entries of one catalogue, several to a page.</summary>
public sealed class BookPopup_InfoTab : BookPage
{
    [Main] public CatalogueKind kind;
    [Required] public Text pageText = null!;

    /// <summary>The template of the boxes.</summary>
    [Required] public BookPopup_InfoBox infoBox = null!;

    /// <summary>Positions of the boxes on a page, in reading order.</summary>
    public List<Vector2> places = [];

    private List<BookPopup_InfoBox> boxes = [];

    protected override int PageCount => (CatalogueTarget.Records(kind).Count + places.Count - 1) / places.Count;

    /// <summary>Turns to the page of an entry.</summary>
    internal void Display(int index)
    {
        if (new CatalogueTarget(kind, index).IsListed && index / places.Count != CurrentPage)
        {
            SwitchPage(index / places.Count);
        }
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        boxes = places.ConvertAll(place => Stage.CopyInto(infoBox.Object, Object, new(place, 0)).Get<BookPopup_InfoBox>()!);
    }

    protected override void ShowPage()
    {
        pageText.text = string.Create(CultureInfo.InvariantCulture, $"{CurrentPage + 1} / {PageCount}");
        for (int i = 0; i < boxes.Count; i++)
        {
            boxes[i].Display(new(kind, i + places.Count * CurrentPage));
        }
    }
}
