using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What is done to somebody: brushing, washing, toilet and bed. One thing at a time; meanwhile nobody takes anything else. What a wish
/// asked for can't be repeated at once.
/// </summary>
public sealed class Care(Resident who)
{
    private const float StrokeTime = 0.1f;

    /// <summary>From the first effort to the result, and from there to relief.</summary>
    private const float ExcreteTime = 1;

    private readonly Countdown act = new(who, "_care");

    /// <summary>For whom the same thing would be too much now.</summary>
    private readonly Countdown[] cooldowns = [.. Enum.GetNames<Want>().Select(name => new Countdown(who, $"_{name}-cooldown"))];

    /// <summary>What the act under way ends with.</summary>
    private Action? finish;
    private Toilet? usingToilet;

    public bool IsBusy => finish is not null;
    public bool IsUsingToilet => usingToilet is not null;
    public bool IsUsingBed { get; private set; }

    /// <summary>Does something that takes a while. Only leaving the world ends it early.</summary>
    internal void Begin(float seconds, Action finishing)
    {
        finish = finishing;
        who.Mind.RefreshMind();
        act.Start(seconds, Finish);
    }

    internal void Stop()
    {
        act.Stop();
        finish = null;
    }

    /// <summary>What somebody wants can be given at once.</summary>
    internal void StopCooldown(Want kind) => CooldownOf(kind).Stop();

    internal void StopTimers() => Array.ForEach(cooldowns, cooldown => cooldown.Stop());

    /// <summary>A comb or a pet brush has gone over the hair.</summary>
    public void Brush() => Stroke(Want.Brush, Shot.Brush, who.BrushedPart, who.Info.BrushCooldown);

    public void BrushTeeth() => Stroke(Want.BrushTeeth, Shot.BrushTeeth, who.Points.mouth, who.Info.brushTeethCooldown);

    public void RubSoap() => Stroke(Want.RubSoap, Shot.RubSoap, who.Points.body, who.Info.rubSoapCooldown);

    public void StartUseToilet(Toilet toilet) => usingToilet = toilet;

    public void StopUseToilet() => usingToilet = null;

    public void StartUseBed() => IsUsingBed = true;

    public void StopUseBed() => IsUsingBed = false;

    /// <summary>Falls fast asleep in a bed.</summary>
    public void DeepSleep()
    {
        if (!IsUsingBed || !who.Ailments.IsWell)
        {
            return;
        }
        who.SleepState(true);
        who.Show(Shot.DeepSleep, who.Points.head);
        if (who.Mind.CurrentWant == Want.Bed)
        {
            who.Mind.Fulfil(who.Wants.bed);
        }
    }

    /// <summary>On the toilet, or where an animal just is.</summary>
    /// <param name="force">The player asked for it.</param>
    public void Excrete(bool force)
    {
        if (IsRefused(Want.Toilet) || !(IsUsingToilet || who.GoesAnywhere))
        {
            return;
        }
        who.Show(Shot.Excrete, who.Points.ass);
        Begin(ExcreteTime, () =>
        {
            DropPoo();
            Begin(ExcreteTime, () => FinishExcrete(force));
        });
    }

    private void FinishExcrete(bool force)
    {
        var want = who.Mind.CurrentWant;
        if (want is not (Want.Excrete or Want.Toilet))
        {
            who.Mind.Pause(2);
        }
        else if (IsUsingToilet || (force && want == Want.Excrete))
        {
            who.Mind.Fulfil(who.Wants.RewardFor(want));
        }
        else
        {
            who.Mind.SetWant(Want.None);
        }
        StartCooldown(Want.Toilet, who.Info.excreteCooldown);
    }

    private void DropPoo()
    {
        if (ItemConfig.Prefab.GetPrefab(who.Info.PooData)?.Find<Item>() is not { } template)
        {
            return;
        }
        var from = (who.Points.ass ?? who.Object).Position;
        var poo = who.Stage.SpawnFromPool(template, who.GetAreaParent()?.DraggableObjectParent, from, 0);
        if (usingToilet is not null)
        {
            usingToilet.DropPoo(poo);
        }
        else
        {
            who.PutDown(poo);
        }
    }

    private void Stroke(Want kind, Shot shot, SceneObject? where, float cooldown)
    {
        if (IsRefused(kind))
        {
            return;
        }
        who.Show(shot, where, where == who.Points.body ? who.SomewhereOnBody() : default);
        Begin(StrokeTime, () =>
        {
            if (who.Mind.CountStroke(kind))
            {
                StartCooldown(kind, cooldown);
            }
        });
    }

    private bool IsRefused(Want kind) => who.IsDoingSomething || !who.Ailments.IsWell || CooldownOf(kind).IsRunning;

    private void StartCooldown(Want kind, float seconds) => CooldownOf(kind).Start(seconds, () => { });

    private Countdown CooldownOf(Want kind) => cooldowns[(int)(kind == Want.Excrete ? Want.Toilet : kind)];

    private void Finish()
    {
        var last = finish;
        finish = null;
        last?.Invoke();
        who.Mind.RefreshMind();
    }
}
