namespace Marigold.Game;

/// <summary>The accessories that a person wears from the start.</summary>
public sealed class HumanAccessory
{
    public Item_Accessory? starterHead;
    public Item_Accessory? starterEye;
    public Item_Accessory? starterLeftEar;
    public Item_Accessory? starterRightEar;
    public Item_Accessory? starterBack;
}
