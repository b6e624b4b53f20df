namespace Marigold.Game;

/// <summary>Hats, glasses, earrings and capes.</summary>
public sealed class HumanAccessory
{
    public Item? starterHead;
    public Item? starterEye;
    public Item? starterLeftEar;
    public Item? starterRightEar;
    public Item? starterBack;
}
