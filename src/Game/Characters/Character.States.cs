namespace Marigold.Game;

// How each state moves the body and the face, and what actions may do with the character meanwhile.
public abstract partial class Character
{
    /// <summary>The animator parameters of the body's states, in the order of ObjectState.</summary>
    private static readonly string[] StateParameters =
        ["isIdleState", "isPreviewState", "isCollectState", "isSitState", "isSleepState", "isSwimState", "isClingState"];

    protected override bool CastsShadow => State == ObjectState.Idle;

    /// <summary>The state whose animation the body plays.</summary>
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

    /// <summary>Changes the animations of body and face to the current state, gradually or at once.</summary>
    public virtual void RefreshAnimator(bool playAnimate)
    {
        anim.SetBool("isTouching", IsTouching);
        ShowFall();
        for (int i = 0; i < StateParameters.Length; i++)
        {
            anim.SetBool(StateParameters[i], i == (int)BodyState);
        }
        bool isAsleep = State == ObjectState.Sleep;
        faceAnim?.SetBool("isIdleState", !isAsleep);
        faceAnim?.SetBool("isSleepState", isAsleep);
        if (!playAnimate)
        {
            anim.SkipBlending();
            faceAnim?.SkipBlending();
        }
        if (State == ObjectState.Preview)
        {
            faceAnim?.Play("happy");
        }
    }

    /// <summary>Lets a character be moved or removed by actions only while they are idle.</summary>
    protected virtual void RefreshCommands()
    {
        if (State == ObjectState.Idle)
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
        base.Enter(next, playAnimate);
        RefreshCommands();
        Events.TriggerOnStateChange(this, playAnimate);
    }

    private void ShowFall() => anim.SetBool("isFalling", !IsTouching && !IsNoGravity);
}
