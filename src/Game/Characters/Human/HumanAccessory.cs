namespace Marigold.Game;

/// <summary>Hats, glasses, earrings and capes.</summary>
public sealed class HumanAccessory
{
    public Item_Accessory? starterHead;
    public Item_Accessory? starterEye;
    public Item_Accessory? starterLeftEar;
    public Item_Accessory? starterRightEar;
    public Item_Accessory? starterBack;
}
