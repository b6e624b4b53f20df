using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What is done for a character: feeding, brushing, washing, toilet and bed. Only one of these happens at a time, and after a want was
/// fulfilled, the same care isn't possible again for some seconds.
/// </summary>
public sealed class Care(Resident resident)
{
    private const float EatTime = 2;
    private const float StrokeTime = 0.1f;

    /// <summary>Seconds from the start to the poo, and again from there to the end.</summary>
    private const float ExcreteTime = 1;

    private readonly Countdown careTimer = new(resident, "_care");

    /// <summary>One for each want. While it runs, the character refuses that kind of care.</summary>
    private readonly Countdown[] cooldowns = [.. Enum.GetNames<Want>().Select(name => new Countdown(resident, $"_{name}-cooldown"))];

    /// <summary>What happens at the end of the current act; null if there is none.</summary>
    private Action? finish;
    private Toilet? usingToilet;

    /// <summary>Meals since the character was last full.</summary>
    private int eatCount;

    public bool IsBusy => finish is not null;
    public bool IsUsingToilet => usingToilet is not null;
    public bool IsUsingBed { get; private set; }

    /// <summary>Whether the character has had enough to eat for now.</summary>
    internal bool IsFull => CooldownOf(Want.Food).IsRunning;

    /// <summary>Starts an act that takes some seconds. Only the removal of the character ends it early.</summary>
    internal void Begin(float seconds, Action onFinish)
    {
        finish = onFinish;
        resident.Mind.RefreshMind();
        careTimer.Start(seconds, Finish);
    }

    internal void Stop()
    {
        careTimer.Stop();
        finish = null;
        resident.SetBool("isEating", false);
    }

    /// <summary>Ends the cooldown, so that a new want can be fulfilled at once.</summary>
    internal void StopCooldown(Want kind) => CooldownOf(kind).Stop();

    internal void StopTimers() => Array.ForEach(cooldowns, cooldown => cooldown.Stop());

    /// <summary>Eats food that was held in front of the mouth, or drops it if the character can't eat now.</summary>
    public void Eat(Item_Food food)
    {
        if (!food.IsAvailable || IsFull || resident.IsDoingSomething || resident.Ailments.IsHelpless || resident.Ailments.IsSickStatus)
        {
            resident.PutDown(food);
            if (food.IsAvailable && IsFull)
            {
                resident.EmotionDisplay(Emotion.Sad, true);
            }
            return;
        }
        var dish = food.data.ToItemData(); // the food is gone before the meal ends
        resident.SetBool("isEating", true);
        food.Consumed(resident);
        if (food.drinkShotSound is { } drinkSound)
        {
            resident.PlayShotSound(drinkSound);
        }
        else
        {
            resident.Show(Shot.Eat, resident.Points.mouth);
        }
        Begin(EatTime, () => FinishEat(dish));
    }

    /// <summary>Called for each stroke of a comb or a pet brush.</summary>
    public void Brush() => Stroke(Want.Brush, Shot.Brush, resident.BrushedPart, resident.Info.BrushCooldown);

    public void BrushTeeth() => Stroke(Want.BrushTeeth, Shot.BrushTeeth, resident.Points.mouth, resident.Info.brushTeethCooldown);

    public void RubSoap() => Stroke(Want.RubSoap, Shot.RubSoap, resident.Points.body, resident.Info.rubSoapCooldown);

    public void StartUseToilet(Toilet toilet) => usingToilet = toilet;

    public void StopUseToilet() => usingToilet = null;

    public void StartUseBed() => IsUsingBed = true;

    public void StopUseBed() => IsUsingBed = false;

    /// <summary>Makes a character in a bed fall asleep, unless they are unwell.</summary>
    public void DeepSleep()
    {
        if (!IsUsingBed || !resident.Ailments.IsWell)
        {
            return;
        }
        resident.SleepState(true);
        resident.Show(Shot.DeepSleep, resident.Points.head);
        if (resident.Mind.CurrentWant == Want.Bed)
        {
            resident.Mind.Fulfil(resident.Wants.bed);
        }
    }

    /// <summary>Lets the character relieve themselves: on the toilet, or anywhere if they are an animal.</summary>
    /// <param name="force">Whether the player asked for it.</param>
    public void Excrete(bool force)
    {
        if (IsRefused(Want.Toilet) || !(IsUsingToilet || resident.NeedsNoToilet))
        {
            return;
        }
        resident.Show(Shot.Excrete, resident.Points.ass);
        resident.faceAnim?.Play("pressing");
        Begin(ExcreteTime, () =>
        {
            DropPoo();
            Begin(ExcreteTime, () => FinishExcrete(force));
        });
    }

    private void FinishEat(ItemData dish)
    {
        eatCount++;
        resident.SetBool("isEating", false);
        if (Hates(dish))
        {
            resident.EmotionDisplay(Emotion.Anger, true);
            StartCooldown(Want.Food, resident.Info.eatCooldown);
            resident.Mind.Pause(resident.Info.eatCooldown);
        }
        else if (resident.Mind.CurrentWant == Want.Food)
        {
            Enjoy(dish);
        }
        else
        {
            if (eatCount >= resident.Info.maxEatTimes)
            {
                eatCount = 0;
                resident.EmotionDisplay(Emotion.Sad, true);
                StartCooldown(Want.Food, resident.Info.eatCooldown);
            }
            resident.Mind.Pause(2);
            resident.OnCared(Want.Food, CareResult.None);
        }
    }

    /// <summary>Rewards the player for feeding a character that wants food, and more for the dish that they want.</summary>
    private void Enjoy(ItemData dish)
    {
        var reward = resident.Wants.food;
        bool isMatch = IsSame(resident.Mind.RequireFood!, dish);
        if (isMatch)
        {
            resident.EmotionDisplay(Emotion.VeryHappy, true);
            for (int i = 1; i <= reward.matchRewardTimes; i++)
            {
                resident.Stage.Tweens.Delay(i * FoodWant.RewardInterval, "thanks", () =>
                {
                    resident.PlayShotSound(resident.SoundOf(Shot.VeryHappy));
                    resident.GiveReward(reward.matchRewardCurrencyType, reward.matchRewardValue);
                });
            }
        }
        else
        {
            resident.EmotionDisplay(Emotion.Happy, true);
            resident.GiveReward(reward.normalRewardCurrencyType, reward.normalRewardValue);
        }
        resident.Mind.SetWant(Want.None);
        resident.OnCared(Want.Food, isMatch ? CareResult.Fulfilled : CareResult.Partly);
    }

    private bool Hates(ItemData dish) => resident.Info.HateFoodsData.Exists(food => IsSame(food, dish));

    private static bool IsSame(FoodData food, ItemData dish) =>
        (food.TypeId, food.SubtypeId, food.Subtype2Id, food.PrefabId) == (dish.TypeId, dish.SubtypeId, dish.Subtype2Id, dish.PrefabId);

    private void FinishExcrete(bool force)
    {
        var want = resident.Mind.CurrentWant;
        if (want is not (Want.Excrete or Want.Toilet))
        {
            resident.Mind.Pause(2);
        }
        else if (IsUsingToilet || !resident.NeedsNoToilet || (force && want == Want.Excrete))
        {
            resident.Mind.Fulfil(resident.Wants.RewardFor(want));
        }
        else
        {
            resident.Mind.SetWant(Want.None);
        }
        StartCooldown(Want.Toilet, resident.Info.excreteCooldown);
    }

    private void DropPoo()
    {
        if (!resident.IsInArea || ItemConfig.Prefab.GetPrefab(resident.Info.PooData)?.Find<Item>() is not { } template)
        {
            return;
        }
        var from = (resident.Points.ass ?? resident.Object).Position;
        var poo = resident.Stage.SpawnFromPool(template, resident.GetAreaParent()?.DraggableObjectParent, from, 0);
        poo.GrowIn();
        if (usingToilet is not null)
        {
            usingToilet.DropPoo(poo);
        }
        else
        {
            resident.PutDown(poo);
        }
    }

    private void Stroke(Want kind, Shot shot, SceneObject? point, float cooldown)
    {
        if (IsRefused(kind))
        {
            return;
        }
        resident.Show(shot, point, point == resident.Points.body ? resident.SomewhereOnBody() : default);
        if (kind != Want.BrushTeeth) // which needs an open mouth
        {
            resident.faceAnim?.Play("enjoying");
        }
        Begin(StrokeTime, () =>
        {
            if (resident.Mind.CountStroke(kind))
            {
                StartCooldown(kind, cooldown);
            }
        });
    }

    private bool IsRefused(Want kind) => resident.IsDoingSomething || !resident.Ailments.IsWell || CooldownOf(kind).IsRunning;

    private void StartCooldown(Want kind, float seconds) => CooldownOf(kind).Start(seconds);

    private Countdown CooldownOf(Want kind) => cooldowns[(int)(kind == Want.Excrete ? Want.Toilet : kind)];

    private void Finish()
    {
        var last = finish;
        finish = null;
        last?.Invoke();
        resident.Mind.RefreshMind();
    }
}
