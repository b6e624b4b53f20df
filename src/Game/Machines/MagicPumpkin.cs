using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A pumpkin that turns into a carriage for a while when it is tapped.</summary>
public sealed class MagicPumpkin : LockableMachine
{
    [Required] public MagicCarriage magicCarriage = null!;

    /// <summary>Seconds that the carriage stays.</summary>
    public float transformDuration = 30;

    /// <summary>Replaces the pumpkin with the carriage, unless it is locked or the carriage is still there.</summary>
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
        base.OnObjectAwake();
        WhileEnabled(uiItem.Clicked, TransformToCarriage);
    }

    private void Return(MagicCarriage carriage)
    {
        carriage.OnSummonTimeOut.Remove(Return);
        Object.SetActive(true);
    }
}
