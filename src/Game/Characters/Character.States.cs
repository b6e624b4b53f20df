namespace Marigold.Game;

// The states. Entering one applies everything again, whatever the state was before.
public abstract partial class Character
{
    /// <summary>What a body does in its states: the clips, and the parameters that ask for them.</summary>
    private static readonly (string Clip, string Parameter)[] BodyMotions =
    [
        ("idle", "isIdleState"),
        ("preview", "isPreviewState"),
        ("collect", "isCollectState"),
        ("sit", "isSitState"),
        ("sleep", "isSleepState"),
        ("swim", "isSwimState"),
    ];

    public override CharacterState State => state;
    private CharacterState state;
    protected CharacterState PreviousState { get; private set; }

    protected override bool IsIdle => State == CharacterState.Idle;

    /// <summary>The state whose motion the body shows.</summary>
    protected virtual CharacterState BodyState => State;

    public void IdleState(bool playAnimate) => Enter(CharacterState.Idle, playAnimate);

    public void PreviewState(bool playAnimate) => Enter(CharacterState.Preview, playAnimate);

    public void CollectState(bool playAnimate) => Enter(CharacterState.Collect, playAnimate);

    public void SitState(bool playAnimate) => Enter(CharacterState.Sit, playAnimate);

    public void SleepState(bool playAnimate) => Enter(CharacterState.Sleep, playAnimate);

    public void SwimState(bool playAnimate) => Enter(CharacterState.Swim, playAnimate);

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
            anim.SetBool(BodyMotions[i].Parameter, i == (int)BodyState);
        }
        bool isAsleep = State == CharacterState.Sleep;
        faceAnim?.SetBool("isIdleState", !isAsleep);
        faceAnim?.SetBool("isSleepState", isAsleep);
        if (State == CharacterState.Preview)
        {
            faceAnim?.Play("happy");
        }
        if (!playAnimate)
        {
            anim.Play(BodyMotions[(int)BodyState].Clip);
            faceAnim?.Play(isAsleep ? "sleep" : "idle");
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

    public override void Enter(CharacterState next, bool playAnimate)
    {
        (PreviousState, state) = (State, next);
        RefreshCommands();
        RefreshState(playAnimate);
        Events.TriggerOnStateChange(this, playAnimate);
    }

    private void ShowFall() => anim.SetBool("isFalling", !IsTouching && !IsNoGravity);
}
