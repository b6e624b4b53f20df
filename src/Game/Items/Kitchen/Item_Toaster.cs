namespace Marigold.Game;

/// <summary>Toasts what is put into it.</summary>
public sealed class Item_Toaster : Cookware
{
    protected override ItemTransformationTrigger Trigger => ItemTransformationTrigger.OnToast;
}
