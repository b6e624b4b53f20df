namespace Marigold.Game;

/// <summary>The accessories that an animal wears from the start.</summary>
public sealed class AnimalAccessory
{
    public Item_Accessory? starterHead;
    public Item_Accessory? starterEye;
    public Item_Accessory? starterBody;
}
