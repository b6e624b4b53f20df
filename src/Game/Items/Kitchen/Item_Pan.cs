namespace Marigold.Game;

/// <summary>Fries what is put into it while the stove is on.</summary>
public sealed class Item_Pan : HeatedCookware
{
    protected override ItemTransformationTrigger Trigger => ItemTransformationTrigger.OnFried;
}
