namespace Marigold.Game;

/// <summary>Everything that can happen when an object is tapped.</summary>
public enum ActionType
{
    None,
    SetActivateObject,
    SwitchActivateObject,
    SetSpriteColor,
    SwitchSpriteColor,
    SetSpriteImage,
    SwitchSpriteImage,
    SetPosition,
    SwitchPosition,
    SetAnimatorBool,
    SwitchAnimatorBool,
    PlayAnimation,
    SwitchAnimation,
    PlayShotEffect,
    PlayMultiShotEffect,
    PlayEffect,
    StopEffect,
    SwitchEffect,
    PlayShotSound,
    PlayMultiShotSound,
    PlaySound,
    StopSound,
    SwitchSound,
    CreateObject,
    CreateMultiObject,
    DestroyObject,
    Bounce,
    Move,
    Flip,
    ActionEvent,
}

public enum TargetType
{
    Self,
    Custom,
}

/// <summary>Which coordinates a position action sets; the others stay.</summary>
public enum SetPositionMode
{
    XYZ,
    XY,
    X,
    Y,
    Z,
}
