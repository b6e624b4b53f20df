using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What is done to somebody: brushing, washing, toilet and bed. One thing at a time; meanwhile nobody takes anything else. What a wish
/// asked for can't be repeated at once.
/// </summary>
public sealed class Care(Resident who)
{
    private const float EatTime = 2;
    private const float StrokeTime = 0.1f;

    /// <summary>From the first effort to the result, and from there to relief.</summary>
    private const float ExcreteTime = 1;

    private readonly Countdown act = new(who, "_care");

    /// <summary>For whom the same thing would be too much now.</summary>
    private readonly Countdown[] cooldowns = [.. Enum.GetNames<Want>().Select(name => new Countdown(who, $"_{name}-cooldown"))];

    /// <summary>What the act under way ends with.</summary>
    private Action? finish;
    private Toilet? usingToilet;

    /// <summary>Meals since it was enough last time.</summary>
    private int eatCount;

    public bool IsBusy => finish is not null;
    public bool IsUsingToilet => usingToilet is not null;
    public bool IsUsingBed { get; private set; }

    /// <summary>Has had enough to eat for now.</summary>
    internal bool IsFull => CooldownOf(Want.Food).IsRunning;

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
        who.SetBool("isEating", false);
    }

    /// <summary>What somebody wants can be given at once.</summary>
    internal void StopCooldown(Want kind) => CooldownOf(kind).Stop();

    internal void StopTimers() => Array.ForEach(cooldowns, cooldown => cooldown.Stop());

    /// <summary>Eats what was held before the mouth, or lets it fall. Who has had enough is sad about it.</summary>
    public void Eat(Item_Food food)
    {
        if (!food.IsAvailable || IsFull || who.IsDoingSomething || who.Ailments.IsHelpless || who.Ailments.IsSickStatus)
        {
            who.PutDown(food);
            if (food.IsAvailable && IsFull)
            {
                who.EmotionDisplay(Emotion.Sad, true);
            }
            return;
        }
        var dish = food.data.ToItemData(); // it is gone before the last bite
        who.SetBool("isEating", true);
        food.Consumed(who);
        if (food.drinkShotSound is { } gulps)
        {
            who.PlayShotSound(gulps);
        }
        else
        {
            who.Show(Shot.Eat, who.Points.mouth);
        }
        Begin(EatTime, () => FinishEat(dish));
    }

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
        who.faceAnim?.Play("pressing");
        Begin(ExcreteTime, () =>
        {
            DropPoo();
            Begin(ExcreteTime, () => FinishExcrete(force));
        });
    }

    private void FinishEat(ItemData dish)
    {
        eatCount++;
        who.SetBool("isEating", false);
        if (Hates(dish))
        {
            who.EmotionDisplay(Emotion.Anger, true);
            StartCooldown(Want.Food, who.Info.eatCooldown);
            who.Mind.Pause(who.Info.eatCooldown);
        }
        else if (who.Mind.CurrentWant == Want.Food)
        {
            Enjoy(dish);
        }
        else
        {
            if (eatCount >= who.Info.maxEatTimes)
            {
                eatCount = 0;
                who.EmotionDisplay(Emotion.Sad, true);
                StartCooldown(Want.Food, who.Info.eatCooldown);
            }
            who.Mind.Pause(2);
            who.OnCared(Want.Food, Wish.None);
        }
    }

    /// <summary>Food was wanted: perhaps even this.</summary>
    private void Enjoy(ItemData dish)
    {
        var reward = who.Wants.food;
        bool isMatch = IsSame(who.Mind.RequireFood!, dish);
        if (isMatch)
        {
            who.EmotionDisplay(Emotion.VeryHappy, true);
            for (int i = 1; i <= reward.matchRewardTimes; i++)
            {
                who.Stage.Tweens.Delay(i * 0.2f, "thanks", () =>
                {
                    who.PlayShotSound(who.SoundOf(Shot.VeryHappy));
                    who.Thank(reward.matchRewardCurrencyType, reward.matchRewardValue);
                });
            }
        }
        else
        {
            who.EmotionDisplay(Emotion.Happy, true);
            who.Thank(reward.normalRewardCurrencyType, reward.normalRewardValue);
        }
        who.Mind.SetWant(Want.None);
        who.OnCared(Want.Food, isMatch ? Wish.Fulfilled : Wish.Partly);
    }

    private bool Hates(ItemData dish) => who.Info.HateFoodsData.Exists(food => IsSame(food, dish));

    private static bool IsSame(FoodData food, ItemData dish) =>
        (food.TypeId, food.SubtypeId, food.Subtype2Id, food.PrefabId) == (dish.TypeId, dish.SubtypeId, dish.Subtype2Id, dish.PrefabId);

    private void FinishExcrete(bool force)
    {
        var want = who.Mind.CurrentWant;
        if (want is not (Want.Excrete or Want.Toilet))
        {
            who.Mind.Pause(2);
        }
        else if (IsUsingToilet || !who.GoesAnywhere || (force && want == Want.Excrete))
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
        poo.Emerge();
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
        if (kind != Want.BrushTeeth) // for that the mouth stays open
        {
            who.faceAnim?.Play("enjoying");
        }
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
