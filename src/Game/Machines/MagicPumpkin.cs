using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tap, and for a while it is a carriage.</summary>
public sealed class MagicPumpkin : LockableMachine
{
    [Required] public MagicCarriage magicCarriage = null!;

    /// <summary>So many seconds the carriage stays.</summary>
    public float transformDuration = 30;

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
        base.OnObjectAwake();
        WhileEnabled(uiItem.Clicked, TransformToCarriage);
    }

    private void Return(MagicCarriage carriage)
    {
        carriage.OnSummonTimeOut.Remove(Return);
        Object.SetActive(true);
    }
}
