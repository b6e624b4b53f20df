/*
 * InitIconPopup starts a punch, a delayed flight and the return to the pool, all tagged with the
 * object's id.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A star, heart or diamond that flies to the money panel.</summary>
public sealed class MoneyPanel_IconPopup : UiObject
{
    private const float PunchTime = 0.25f;

    [Required] public Sprite moneyIcon = null!;
    public float lifeDuration = 1;
    public float moveDuration = 0.5f;
    public float moveDelay = 0.5f;

    public void InitIconPopup(Currency currency, SceneObject target)
    {
        var start = Position;
        moneyIcon.picture = GameConfig.Currency.Icons[(int)currency].Picture;
        // Ends tweens left over from an earlier use of this pooled object.
        Stage.Tweens.Kill(Object.Id);
        // By default the flight runs from 0.5 to 1 second, ending just as lifeDuration does.
        Stage.Tweens.Value(0, 1, moveDuration, Object.Id, progress => FlyTo(target, start, progress)).After(moveDelay);
        Stage.Tweens.PunchScale(Object, new(0.5f), PunchTime, Object.Id, swings: 1);
        Stage.Tweens.Delay(lifeDuration, Object.Id, this.ReturnToPool);
    }

    /// <summary>Accelerates towards the target.</summary>
    private void FlyTo(SceneObject target, Vector3 start, float progress)
    {
        if (target.Exists())
        {
            // Halfway through the time, a quarter of the distance is covered. The target's
            // position is read at each step, so a moving target is still reached.
            Position = Vector3.Lerp(start, target.Position - Vector3.UnitZ, progress * progress);
        }
    }
}
