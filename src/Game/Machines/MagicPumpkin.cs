using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tap, and for a while it is a carriage.</summary>
public sealed class MagicPumpkin : FixedObject
{
    [OwnPart] public TouchItem uiItem = null!;
    [Required] public MagicCarriage magicCarriage = null!;

    /// <summary>So many seconds the carriage stays.</summary>
    public float transformDuration = 30;
    public bool starterLockState;

    public bool IsLocked { get; private set; }

    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    /// <summary>It goes only if the carriage has come.</summary>
    public void TransformToCarriage()
    {
        if (!IsLocked && Object.IsActive && magicCarriage.StartSummon(transformDuration))
        {
            magicCarriage.OnSummonTimeOut.Add(Return);
            Object.SetActive(false);
        }
    }

    protected override void OnObjectAwake()
    {
        IsLocked = starterLockState;
        WhileEnabled(uiItem.Clicked, TransformToCarriage);
    }

    private void SetLocked(bool locked)
    {
        if (!IsTooEarly(ref starterLockState, locked))
        {
            IsLocked = locked;
        }
    }

    private void Return(MagicCarriage carriage)
    {
        carriage.OnSummonTimeOut.Remove(Return);
        Object.SetActive(true);
    }
}
