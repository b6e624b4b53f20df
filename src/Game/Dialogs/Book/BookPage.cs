using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tab of the book, through which one leafs.</summary>
public abstract class BookPage : UiObject
{
    [Required] public TouchItem nextUiItem = null!;

    /// <summary>What is seen of the button, while there is a next page.</summary>
    [Required] public SceneObject nextButton = null!;
    [Required] public TouchItem previousUiItem = null!;
    [Required] public SceneObject previousButton = null!;

    public int CurrentPage { get; private set; }

    protected abstract int PageCount { get; }

    private StateButton NextButton => field ??= new(nextUiItem, nextButton);

    private StateButton PreviousButton => field ??= new(previousUiItem, previousButton);

    /// <summary>Turns to a page; one that doesn't exist is the first. A closed book is filled when it is opened.</summary>
    public void SwitchPage(int page)
    {
        CurrentPage = page >= 0 && page < PageCount ? page : 0;
        if (IsEnabled)
        {
            RefreshPage();
        }
    }

    protected abstract void ShowPage();

    protected override void OnObjectAwake()
    {
        WhileEnabled(nextUiItem.Clicked, () => SwitchPage(CurrentPage + 1));
        WhileEnabled(previousUiItem.Clicked, () => SwitchPage(CurrentPage - 1));
    }

    protected override void OnObjectEnable() => RefreshPage();

    private void RefreshPage()
    {
        NextButton.State = CurrentPage < PageCount - 1 ? ButtonState.Enable : ButtonState.Hidden;
        PreviousButton.State = CurrentPage > 0 ? ButtonState.Enable : ButtonState.Hidden;
        ShowPage();
    }
}
