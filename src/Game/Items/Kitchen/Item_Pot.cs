namespace Marigold.Game;

/// <summary>Boils what is put into it while the stove is on.</summary>
public sealed class Item_Pot : HeatedCookware
{
    protected override ItemTransformationTrigger Trigger => ItemTransformationTrigger.OnBoil;
}
