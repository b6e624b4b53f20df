namespace Marigold.Game;

// The states. Entering one applies everything again, whatever the state was before.
public abstract partial class Character
{
    /// <summary>The parameters by which a body is asked for what it does in its states.</summary>
    private static readonly string[] BodyMotions =
        ["isIdleState", "isPreviewState", "isCollectState", "isSitState", "isSleepState", "isSwimState", "isClingState"];

    public override ObjectState State => state;
    private ObjectState state;
    protected ObjectState PreviousState { get; private set; }

    protected override bool IsIdle => State == ObjectState.Idle;

    /// <summary>The state whose motion the body shows.</summary>
    protected virtual ObjectState BodyState => State;

    public void IdleState(bool playAnimate) => Enter(ObjectState.Idle, playAnimate);

    public void PreviewState(bool playAnimate) => Enter(ObjectState.Preview, playAnimate);

    public void CollectState(bool playAnimate) => Enter(ObjectState.Collect, playAnimate);

    public void SitState(bool playAnimate) => Enter(ObjectState.Sit, playAnimate);

    public void SleepState(bool playAnimate) => Enter(ObjectState.Sleep, playAnimate);

    public override void RefreshState(bool playAnimate)
    {
        RefreshAnimator(playAnimate);
        base.RefreshState(playAnimate);
    }

    /// <summary>Lets the body and the face go over to what they do in this state, or jump there.</summary>
    public virtual void RefreshAnimator(bool playAnimate)
    {
        anim.SetBool("isTouching", IsTouching);
        ShowFall();
        for (int i = 0; i < BodyMotions.Length; i++)
        {
            anim.SetBool(BodyMotions[i], i == (int)BodyState);
        }
        bool isAsleep = State == ObjectState.Sleep;
        faceAnim?.SetBool("isIdleState", !isAsleep);
        faceAnim?.SetBool("isSleepState", isAsleep);
        if (!playAnimate)
        {
            anim.Settle();
            faceAnim?.Settle();
        }
        if (State == ObjectState.Preview)
        {
            faceAnim?.Play("happy");
        }
    }

    /// <summary>Only who is free can be moved by their own actions, or be used up.</summary>
    protected virtual void RefreshCommands()
    {
        if (IsIdle)
        {
            EnableMovementCommand();
            EnableDestroyCommand();
        }
        else
        {
            DisableMovementCommand();
            DisableDestroyCommand();
        }
    }

    protected override void OnGravityChanged() => ShowFall();

    public override void Enter(ObjectState next, bool playAnimate)
    {
        (PreviousState, state) = (State, next);
        RefreshCommands();
        RefreshState(playAnimate);
        Events.TriggerOnStateChange(this, playAnimate);
    }

    private void ShowFall() => anim.SetBool("isFalling", !IsTouching && !IsNoGravity);
}
