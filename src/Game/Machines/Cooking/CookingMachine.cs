using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A machine that cooks what is put into its mouth when it is tapped. Its face then shows whether the dish is good.</summary>
public abstract class CookingMachine : LockableMachine
{
    /// <summary>Seconds for which taps are ignored when a dish is ready, so that an impatient child doesn't cook it again.</summary>
    private const float PresentTime = 2;

    /// <summary>The mouth, which accepts food and all other ingredients of the recipes.</summary>
    [Required] public KeepSpot keepSpot = null!;
    [OwnPart] public Door_Swing door = null!;
    [OwnPart] public Animator animator = null!;

    public float cookDuration = 5;

    /// <summary>Played while the machine works.</summary>
    public ParticleEffect? cookLoopEffect;
    public Sound? cookLoopSound;

    /// <summary>Played when the dish is good; the smoke appears around the dish.</summary>
    public ParticleEffect? successEffect;
    public Sound? successShotSound;
    public ParticleEffect? smokeLightShotEffect;

    /// <summary>Played when the dish is bad.</summary>
    public ParticleEffect? failEffect;
    public Sound? failShotSound;
    public ParticleEffect? smokeDarkShotEffect;

    private readonly TimedAct work = new();
    private readonly TimedAct presentation = new();

    public bool IsCooking => work.IsBusy;

    protected abstract CookMethod Method { get; }

    /// <summary>Cooks what is in the mouth.</summary>
    public void Cook()
    {
        var food = keepSpot.ChildObjects.OfType<Item>().ToList();
        if (IsLocked || IsCooking || food.Count == 0)
        {
            return;
        }
        var materials = food.SelectMany(Unstack).Select(item => item.data.ToItemData()).ToList();
        var result = FoodConfig.Cook.GetCookResult((int)Method, materials, Stage.Random);
        if (result is null || ItemConfig.Prefab.GetPrefab(result)?.Find<Item>() is not { } dish)
        {
            return; // keep the ingredients if the dish has no template
        }
        Blend(materials);
        ShowWork(true);
        food.ForEach(item => item.Remove());
        work.Begin(this, cookDuration, () => Serve(dish, result));
    }

    /// <summary>Shows the ingredients while the machine works.</summary>
    protected virtual void Blend(IEnumerable<ItemData> materials)
    {
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        keepSpot.itemFilter = new() { allowItemMode = AllowMode.CustomItem, customAllowItems = [.. FindIngredients()] };
        animator.keepsStateWhenHidden = true;
        door.Open(playAnimate: false);
        WhileEnabled(uiItem.Clicked, OnTapped);
        keepSpot.OnRemoveChild.Add((_, _) => presentation.Stop());
    }

    private void OnTapped()
    {
        if (!presentation.IsBusy)
        {
            Cook();
        }
    }

    /// <summary>Returns an item and everything stacked on it, the topmost first.</summary>
    private static IEnumerable<Item> Unstack(Item item) => item.StackItem is { } upper ? [.. Unstack(upper), item] : [item];

    /// <summary>Returns all food and all ingredients of the recipes, so that nothing else, such as a key, is accepted.</summary>
    private IEnumerable<ItemData> FindIngredients()
    {
        var recipes = FoodConfig.Cook.Methods[(int)Method].Recipes;
        return Enumerable.Range(1, GameContent.ItemNames["Food"].Count - 1).Select(food => new ItemData((int)ItemType.Food, 0, 0, food))
            .Union(recipes.SelectMany(recipe => recipe.MaterialsData));
    }

    private void Serve(Item dish, ItemData result)
    {
        bool isGood = result != FoodConfig.Cook.Methods[(int)Method].WasteData;
        ShowWork(false);
        presentation.Begin(this, PresentTime);
        var made = Spawn(dish, keepSpot.GetChildParent().Position, playAnimate: false);
        keepSpot.AddChild(made, playAnimate: false);
        animator.Play($"{Method.ToString().ToLowerInvariant()}-{(isGood ? "success" : "fail")}");
        PlayEffect(isGood ? successEffect : failEffect, loop: false);
        PlayShotSound(isGood ? successShotSound : failShotSound);
        made.PlayShotEffect(isGood ? smokeLightShotEffect : smokeDarkShotEffect, made.Axis);
        if (isGood)
        {
            made.AnnounceMade();
        }
        if (GetAreaParent() is { } area)
        {
            Statistics.Count($"World_Use{GetType().Name}", ("Area", area.AreaId), ("Result", result.GetItemName()), ("CookResult", isGood ? "Success" : "Fail"));
        }
    }

    /// <summary>Starts or ends the effects of working, during which the mouth is locked.</summary>
    private void ShowWork(bool isWorking)
    {
        uiItem.Enabled = !isWorking;
        animator.SetBool($"is{Method}", isWorking);
        door.Unlock();
        door.SetDoorState(!isWorking, playAnimate: true);
        if (isWorking)
        {
            door.Lock();
        }
        SetLoop(cookLoopEffect, cookLoopSound, isWorking);
    }
}
