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

    /// <summary>The leaf that is seen turning, while the next page is there already.</summary>
    [Required] public Animator leaf = null!;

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
        WhileEnabled(nextUiItem.Clicked, () => Turn(CurrentPage + 1, "next"));
        WhileEnabled(previousUiItem.Clicked, () => Turn(CurrentPage - 1, "previous"));
    }

    protected override void OnObjectEnable() => RefreshPage();

    private void Turn(int page, string movement)
    {
        SwitchPage(page);
        leaf.Play(movement);
    }

    private void RefreshPage()
    {
        NextButton.State = CurrentPage < PageCount - 1 ? ButtonState.Enable : ButtonState.Hidden;
        PreviousButton.State = CurrentPage > 0 ? ButtonState.Enable : ButtonState.Hidden;
        ShowPage();
    }
}
