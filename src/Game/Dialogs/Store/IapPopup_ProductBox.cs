using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A product in the row. A tap shows all of it.</summary>
public sealed class IapPopup_ProductBox : IapPopup_Product
{
    [OwnPart] public TouchItem uiItem = null!;

    /// <summary>What is bought costs nothing any more.</summary>
    [Required] public SceneObject price = null!;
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

    protected override void RefreshProduct()
    {
        base.RefreshProduct();
        price.SetActive(!IsPurchased);
    }
}
