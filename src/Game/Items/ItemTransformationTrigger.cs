namespace Marigold.Game;

/// <summary>What can make another thing of a thing.</summary>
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
