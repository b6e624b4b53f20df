namespace Marigold.Game;

/// <summary>Bread comes in from above and pops up as toast.</summary>
public sealed class Item_Toaster : CookingWare
{
    protected override ItemTransformationTrigger Trigger => ItemTransformationTrigger.OnToast;
}
