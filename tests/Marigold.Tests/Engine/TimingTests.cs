/*
 * Checks the order and the lifetime of what a stage runs over time: steps, updates, tweens,
 * delayed calls, repeated invocations and routines. The tests move time by hand, one frame per
 * call of stage.Advance, and compare what was written to a list of events. Clockwork is the
 * component that writes there, provided that a test gives it the shared list, and its Act lets a
 * test run code inside an update. Errors thrown on purpose are looked for in the log.
 */
using Marigold.Engine;

namespace Marigold.Tests;

public class TimingTests
{
    private readonly Stage stage = new();
    private readonly List<string> events = [];

    [Fact]
    public void Delayed_calls_run_after_the_next_update_in_order()
    {
        var clockwork = stage.Create("clockwork").Add<Clockwork>();
        clockwork.Events = events;
        // The calls are made during the update of the first frame, so they are due in the second.
        // There "a" comes before "b" in spite of its longer delay, because it was added first.
        clockwork.Act = () =>
        {
            stage.Tweens.Delay(FrameClock.StepTime, 7, () => events.Add("a"));
            stage.Tweens.Delay(0, 7, () => events.Add("b"));
        };
        stage.Advance();
        Assert.DoesNotContain("a", events);
        events.Clear();
        stage.Advance();
        Assert.Equal("step, step, update, a, b", string.Join(", ", events));
    }

    [Fact]
    public void Killing_a_tag_stops_all_its_tweens_where_they_are()
    {
        var moved = stage.Create("moved");
        stage.Tweens.MoveLocalX(moved, 100, 1, 7).Then(() => events.Add("arrived"));
        // This tween would start at 0.5 s, but the tag is killed at 0.4 s, so y must stay 0.
        stage.Tweens.MoveLocalY(moved, 100, 1, 7).After(0.5f);
        // The tag has the same number but also a name, which makes it another tag that Kill(7)
        // leaves running.
        stage.Tweens.Delay(0.2f, new(7, "other"), () => events.Add("other"));
        Advance(0.4);
        stage.Tweens.Kill(7);
        float x = moved.LocalPosition.X;
        Advance(2);
        Assert.Equal(["other"], events);
        Assert.InRange(x, 40, 90);
        Assert.Equal(new(x, 0, 0), moved.LocalPosition);
        Assert.False(stage.Tweens.IsRunning(7));
    }

    [Fact]
    public void A_tween_reads_its_start_after_the_delay_and_can_jump_to_its_end()
    {
        var moved = stage.Create("moved");
        stage.Tweens.TurnLocal(moved, 350, 1, 1).After(0.5f).With(Ease.Linear);
        // Set after the tween was made but before its delay is over, so the turn must start from
        // 10 and not from 0.
        moved.LocalTurn = 10;
        Advance(1);
        // Half of the turn is done. From 10 to 350 the shorter way is 20 degrees back through 0,
        // so the middle is 0 and not 180.
        Assert.Equal(0, moved.LocalTurn, 0.5f);
        stage.Tweens.Kill(1, complete: true);
        Assert.Equal(350, moved.LocalTurn);
    }

    [Fact]
    public void Hiding_stops_routines_but_not_invocations()
    {
        var owner = stage.Create("owner").Add<Clockwork>();
        owner.Events = events;
        owner.Begin();
        Advance(0.15);
        owner.Object.SetActive(false);
        Advance(0.5);
        // Rings are due at 0.1, 0.22, 0.34, 0.46 and 0.58 s, which makes five before the frames
        // end at about 0.63 s. The routine would have gone on after 0.4 s, but its owner was
        // hidden by then.
        Assert.Equal("first part, ring, ring, ring, ring, ring", string.Join(", ", events.Where(line => line is not ("step" or "update"))));
        owner.End();
        events.Clear();
        Advance(0.5);
        Assert.Empty(events);
    }

    [Fact]
    public void A_routine_resumes_next_frame_and_ends_if_it_fails_or_is_hidden()
    {
        var log = Log.Listen();
        var clumsy = stage.Create("clumsy").Add<Clockwork>();
        var shy = stage.Create("shy").Add<Clockwork>();
        clumsy.Act = () => clumsy.Begin(Fail());
        shy.Act = () => shy.Begin(Hide());
        Advance(0.5);
        Assert.Equal(["frame 1", "frame 2"], events);
        Assert.Contains(log, line => line.Contains("clumsy") && line.Contains("ouch"));

        // Fails inside the condition it waits for, not in its own body; that must end the routine
        // as well.
        IEnumerator<Wait> Fail()
        {
            events.Add($"frame {stage.Clock.Frame}");
            yield return Wait.Frame;
            events.Add($"frame {stage.Clock.Frame}");
            yield return Wait.Until(() => throw new InvalidOperationException("ouch"));
            events.Add("never");
        }

        // Hides its own object while it is running, so it gets as far as the yield and isn't
        // resumed.
        IEnumerator<Wait> Hide()
        {
            shy.Object.SetActive(false);
            yield return Wait.Frame;
            events.Add("never");
        }
    }

    [Fact]
    public void An_error_in_a_tween_an_invocation_or_an_event_does_not_stop_the_others()
    {
        var log = Log.Listen();
        stage.Tweens.Delay(0.1f, 1, () => throw new InvalidOperationException("tween"));
        stage.Tweens.Delay(0.1f, 1, () => events.Add("next tween"));
        var bell = new Event();
        bell.Add(() => throw new InvalidOperationException("handler"));
        bell.Add(() => events.Add("next handler"));
        bell.Raise();
        // This owner keeps its own list of events, so its steps and rings don't mix with the two
        // entries expected below.
        var owner = stage.Create("owner").Add<Clockwork>();
        owner.Rang = () => throw new InvalidOperationException("invocation");
        owner.Begin();
        Advance(0.5);
        Assert.Equal(["next handler", "next tween"], events);
        Assert.All(["tween", "handler", "invocation"], message => Assert.Contains(log, line => line.StartsWith("ERROR") && line.Contains(message)));
    }

    private void Advance(double seconds)
    {
        // A frame is a thirtieth of a second. Times are rounded to whole frames: 0.5 s is 15, and
        // 0.15 s is 4.
        for (int i = 0; i < Math.Round(seconds * 30); i++)
        {
            stage.Advance();
        }
    }

    private sealed class Clockwork : Component
    {
        public List<string> Events { get; set; } = [];
        public Action? Act { get; set; }
        public Action? Rang { get; set; }

        public void Begin()
        {
            InvokeRepeating(Ring, 0.1f, 0.12f);
            StartRoutine(Work());
        }

        public void Begin(IEnumerator<Wait> work) => StartRoutine(work);

        public void End() => CancelInvoke(Ring);

        protected override void OnStep() => Events.Add("step");

        protected override void OnUpdate()
        {
            Events.Add("update");
            Act?.Invoke();
            // Cleared after the call, so that an action runs in one update and isn't repeated in
            // the next.
            Act = null;
        }

        private void Ring()
        {
            Events.Add("ring");
            Rang?.Invoke();
        }

        private IEnumerator<Wait> Work()
        {
            Events.Add("first part");
            yield return Wait.Seconds(0.4f);
            Events.Add("never");
        }
    }
}
