using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tab of the book: a catalogue in pages of a few boxes each, through which one leafs.</summary>
/// <typeparam name="TBox">What shows one entry.</typeparam>
public abstract class BookPage<TBox> : UiObject where TBox : Component
{
    [Required] public TouchItem nextUiItem = null!;

    /// <summary>What is seen of the button, while there is a next page.</summary>
    [Required] public SceneObject nextButton = null!;
    [Required] public TouchItem previousUiItem = null!;
    [Required] public SceneObject previousButton = null!;
    [Required] public Text pageText = null!;
    public int boxAmountPerPage = 4;

    /// <summary>The boxes of a page, as one reads them.</summary>
    public List<TBox> infoBoxes = [];

    private int currentPage;

    /// <summary>How many entries the catalogue has.</summary>
    protected abstract int EntryCount { get; }

    private int PageCount => (EntryCount + boxAmountPerPage - 1) / boxAmountPerPage;

    /// <summary>Turns to a page; one that doesn't exist is the first.</summary>
    public void SwitchPage(int page)
    {
        currentPage = page >= 0 && page < PageCount ? page : 0;
        RefreshPage();
    }

    /// <summary>Turns to the page on which an entry stands.</summary>
    protected void DisplayData(int index)
    {
        int page = index / boxAmountPerPage;
        if (index >= 0 && index < EntryCount && page != currentPage)
        {
            SwitchPage(page);
        }
    }

    /// <summary>Fills a box anew; the last page asks for entries that don't exist, too.</summary>
    protected abstract void DisplayInfoBox(TBox box, int entry);

    protected override void OnAwake()
    {
        WhileEnabled(nextUiItem.Clicked, () => SwitchPage(currentPage + 1));
        WhileEnabled(previousUiItem.Clicked, () => SwitchPage(currentPage - 1));
        base.OnAwake();
    }

    protected override void OnEnable()
    {
        RefreshPage();
        base.OnEnable();
    }

    private void RefreshPage()
    {
        Allow(nextUiItem, nextButton, currentPage < PageCount - 1);
        Allow(previousUiItem, previousButton, currentPage > 0);
        pageText.text = string.Create(CultureInfo.InvariantCulture, $"{currentPage + 1} / {PageCount}");
        if (!Object.IsActive)
        {
            return; // it is filled when it is opened
        }
        for (int i = 0; i < infoBoxes.Count; i++)
        {
            DisplayInfoBox(infoBoxes[i], i + boxAmountPerPage * currentPage);
        }
    }

    private static void Allow(TouchItem item, SceneObject look, bool isAllowed)
    {
        item.Enabled = isAllowed;
        look.SetActive(isAllowed);
    }
}
