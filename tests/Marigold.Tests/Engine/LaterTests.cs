/*
 * Tests work that a stage does later: tweens and delays, repeated invocations and routines. A
 * Clockwork component writes down what happens in a list, and the tests compare its order after
 * advancing the stage by whole frames. A frame brings two steps, then the update, then the tweens
 * that are due.
 */
using Marigold.Engine;

namespace Marigold.Tests;

public class LaterTests
{
    private readonly Stage stage = new();
    private readonly List<string> told = [];

    [Fact]
    public void A_call_one_step_later_comes_after_a_whole_step_and_in_order()
    {
        var clockwork = stage.Create("clockwork").Add<Clockwork>();
        clockwork.Told = told;
        clockwork.Act = () =>
        {
            // Both calls wait for the next frame and keep the order in which they were made,
            // although b has the shorter delay.
            stage.Tweens.Delay(FrameClock.StepTime, 7, () => told.Add("a"));
            stage.Tweens.Delay(0, 7, () => told.Add("b"));
        };
        stage.Advance();
        Assert.DoesNotContain("a", told);
        told.Clear();
        stage.Advance();
        Assert.Equal("step, step, update, a, b", string.Join(", ", told));
    }

    [Fact]
    public void A_tag_is_shared_and_stops_all_without_completing_them()
    {
        var moved = stage.Create("moved");
        stage.Tweens.MoveLocalX(moved, 100, 1, 7).Then(() => told.Add("arrived"));
        stage.Tweens.MoveLocalY(moved, 100, 1, 7).After(0.5f);
        // This tag has a name besides the 7, yet its call comes at 0.2, before the kill at 0.4.
        stage.Tweens.Delay(0.2f, new(7, "other"), () => told.Add("other"));
        Advance(0.4);
        stage.Tweens.Kill(7);
        float x = moved.LocalPosition.X;
        Advance(2);
        Assert.Equal(["other"], told);
        Assert.InRange(x, 40, 90);
        // The move along x stops where it was, and the one along y never began, as its delay lasts
        // until 0.5.
        Assert.Equal(new(x, 0, 0), moved.LocalPosition);
        Assert.False(stage.Tweens.IsRunning(7));
    }

    [Fact]
    public void The_start_is_read_when_the_delay_is_over_and_completing_jumps_to_the_end()
    {
        var moved = stage.Create("moved");
        stage.Tweens.TurnLocal(moved, 350, 1, 1).After(0.5f).With(Ease.Linear);
        // The turn is set after the tween was made but before its delay ends, so it must start
        // from 10.
        moved.LocalTurn = 10;
        Advance(1);
        // From 10 to 350 the short way is 20 degrees back, so halfway is 0. The long way would
        // give 180, and a start read too early -5.
        Assert.Equal(0, moved.LocalTurn, 0.5f);
        stage.Tweens.Kill(1, complete: true);
        Assert.Equal(350, moved.LocalTurn);
    }

    [Fact]
    public void Invocations_survive_hiding_and_routines_do_not()
    {
        var owner = stage.Create("owner").Add<Clockwork>();
        owner.Told = told;
        owner.Begin();
        Advance(0.15);
        owner.Object.SetActive(false);
        Advance(0.5);
        // Rings are due at 0.1, 0.22, 0.34, 0.46 and 0.58, four of them after hiding. The routine
        // would have gone on at about 0.4, but hiding ended it.
        Assert.Equal("first part, ring, ring, ring, ring, ring", string.Join(", ", told.Where(line => line is not ("step" or "update"))));
        owner.End();
        told.Clear();
        Advance(0.5);
        Assert.Empty(told);
    }

    [Fact]
    public void A_routine_goes_on_in_the_next_frame_and_ends_when_it_fails_or_hides_itself()
    {
        var log = Log.Listen();
        // These two keep their own Told lists, so their steps and updates stay out of the shared
        // one.
        var clumsy = stage.Create("clumsy").Add<Clockwork>();
        var shy = stage.Create("shy").Add<Clockwork>();
        clumsy.Act = () => clumsy.Begin(Fail());
        shy.Act = () => shy.Begin(Hide());
        Advance(0.5);
        // A routine runs to its first yield at once, in frame 1, and the exception in frame 2 ends
        // it with a log entry.
        Assert.Equal(["frame 1", "frame 2"], told);
        Assert.Contains(log, line => line.Contains("clumsy") && line.Contains("ouch"));

        IEnumerator<Wait> Fail()
        {
            told.Add($"frame {stage.Clock.Frame}");
            yield return Wait.Frame;
            told.Add($"frame {stage.Clock.Frame}");
            yield return Wait.Until(() => throw new InvalidOperationException("ouch"));
            told.Add("never");
        }

        IEnumerator<Wait> Hide()
        {
            shy.Object.SetActive(false);
            yield return Wait.Frame;
            told.Add("never");
        }
    }

    private void Advance(double seconds)
    {
        // A frame lasts 1/30 second. Halves round to even, so 0.15 seconds, or 4.5 frames, become
        // 4.
        for (int i = 0; i < Math.Round(seconds * 30); i++)
        {
            stage.Advance();
        }
    }

    private sealed class Clockwork : Component
    {
        public List<string> Told { get; set; } = [];
        public Action? Act { get; set; }

        public void Begin()
        {
            InvokeRepeating(Ring, 0.1f, 0.12f);
            StartRoutine(Work());
        }

        public void Begin(IEnumerator<Wait> work) => StartRoutine(work);

        public void End() => CancelInvoke(Ring);

        protected override void OnStep() => Told.Add("step");

        protected override void OnUpdate()
        {
            Told.Add("update");
            Act?.Invoke();
            // Cleared after one call, so that a test's action does not start anew in each frame.
            Act = null;
        }

        private void Ring() => Told.Add("ring");

        private IEnumerator<Wait> Work()
        {
            Told.Add("first part");
            yield return Wait.Seconds(0.4f);
            Told.Add("never");
        }
    }
}
