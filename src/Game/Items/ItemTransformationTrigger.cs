namespace Marigold.Game;

/// <summary>What can turn an item into another one.</summary>
public enum ItemTransformationTrigger
{
    OnClick,
    OnTouchFire,
    OnTouchWater,
    OnFried,
    OnBoil,
    OnGrill,
    OnToast,
}
