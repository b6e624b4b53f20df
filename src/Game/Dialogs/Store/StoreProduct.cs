using System.Globalization;

namespace Marigold.Game;

/// <summary>A product as the store offers it, with the store's own title and the local price.</summary>
public sealed record StoreProduct(string Id, string Title, string Currency, float Price, bool IsAvailable)
{
    public string PriceText => string.Create(CultureInfo.InvariantCulture, $"{Currency} {Price:0.00}");
}
