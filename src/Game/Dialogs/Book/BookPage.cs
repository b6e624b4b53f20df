using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tab of the book that has several pages.</summary>
public abstract class BookPage : UiObject
{
    [Required] public TouchItem nextUiItem = null!;

    /// <summary>The visible part of the button, shown if there is a next page.</summary>
    [Required] public SceneObject nextButton = null!;
    [Required] public TouchItem previousUiItem = null!;
    [Required] public SceneObject previousButton = null!;

    /// <summary>Animates a turning page over the content of the new one.</summary>
    [Required] public Animator leaf = null!;

    public int CurrentPage { get; private set; }

    protected abstract int PageCount { get; }

    private StateButton NextButton => field ??= new(nextUiItem, nextButton);

    private StateButton PreviousButton => field ??= new(previousUiItem, previousButton);

    /// <summary>Turns to a page, or to the first one if it doesn't exist. A closed book is filled when it opens.</summary>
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
