using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A product in the list. A tap opens its page.</summary>
public sealed class IapPopup_ProductBox : IapPopup_Product
{
    [OwnPart] public TouchItem uiItem = null!;

    public Vector2 boxSize = new(500, 660);

    private IapPopup_ProductPage page = null!;
    private int index;

    protected override IReadOnlyList<string> Labels { get; } = [" ", " ", " ", " ", ""];

    internal void InitBox(IapPopup_ProductPage page, int index)
    {
        (this.page, this.index) = (page, index);
        Display(index);
    }

    protected override void OnObjectAwake() => WhileEnabled(uiItem.Clicked, () => page.DisplayProduct(index));
}
