using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A machine with a face: it is fed, a tap lets it shut its mouth and work, and then it shows proudly or ashamed what came of it.</summary>
public abstract class CookingMachine : LockableMachine
{
    /// <summary>So long its mouth takes to shut.</summary>
    private const float ShutTime = 0.3f;

    /// <summary>Its mouth, which takes food and whatever else its recipes need.</summary>
    [Required] public KeepSpot keepSpot = null!;
    [OwnPart] public Door_Swing door = null!;
    [OwnPart] public Animator animator = null!;

    public float cookDuration = 5;

    /// <summary>What is seen and heard of it while it works ...</summary>
    public ParticleEffect? cookLoopEffect;
    public Sound? cookLoopSound;

    /// <summary>... when it has made something good, with a smoke of its own around the dish ...</summary>
    public ParticleEffect? successEffect;
    public Sound? successShotSound;
    public ParticleEffect? smokeLightShotEffect;

    /// <summary>... and when it hasn't.</summary>
    public ParticleEffect? failEffect;
    public Sound? failShotSound;
    public ParticleEffect? smokeDarkShotEffect;

    private readonly TimedAct work = new();

    /// <summary>What it has made last. As long as nothing else comes to it, it isn't cooked again by who taps on.</summary>
    private Item? served;

    public bool IsCooking => work.IsBusy;

    protected abstract CookMethod Method { get; }

    /// <summary>Makes something of what is in it.</summary>
    public void Cook()
    {
        var food = keepSpot.ChildObjects.OfType<Item>().ToList();
        if (IsLocked || IsCooking || food.TrueForAll(item => item == served))
        {
            return;
        }
        var materials = food.SelectMany(Pile).Select(item => item.data.ToItemData()).ToList();
        var result = FoodConfig.Cook.GetCookResult((int)Method, materials, Stage.Random);
        if (result is null || ItemConfig.Prefab.GetPrefab(result)?.Find<Item>() is not { } dish)
        {
            return; // better nothing than an empty mouth
        }
        Blend(materials);
        ShowWork(true);
        work.Begin(this, ShutTime, () => food.ForEach(item => item.Remove()), cookDuration - ShutTime, () => Serve(dish, result));
    }

    /// <summary>What is seen of the food while it works.</summary>
    protected virtual void Blend(IEnumerable<ItemData> materials)
    {
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        keepSpot.allowItemMode = AllowMode.CustomItem;
        keepSpot.customAllowItems = [.. Edible()];
        animator.keepsStateWhenHidden = true;
        door.Open(playAnimate: false);
        WhileEnabled(uiItem.Clicked, Cook);
        keepSpot.OnAddChild.Add((food, _) => food.objectEvents.OnClick.Add(CookTapped));
        keepSpot.OnRemoveChild.Add((food, _) => food.objectEvents.OnClick.Remove(CookTapped));
    }

    /// <summary>Many a child taps the fruit in the glass, not the face below it.</summary>
    private void CookTapped(DraggableObject food) => Cook();

    /// <summary>What stands on a thing goes in with it, the topmost first.</summary>
    private static IEnumerable<Item> Pile(Item item) => item.StackItem is { } upper ? [.. Pile(upper), item] : [item];

    /// <summary>Keys, tools and seeds are safe here.</summary>
    private IEnumerable<ItemData> Edible()
    {
        var recipes = FoodConfig.Cook.Methods[(int)Method].Recipes;
        return Enumerable.Range(1, GameContent.ItemNames["Food"].Count - 1).Select(food => new ItemData((int)ItemType.Food, 0, 0, food))
            .Union(recipes.SelectMany(recipe => recipe.MaterialsData));
    }

    private void Serve(Item dish, ItemData result)
    {
        bool isGood = result != FoodConfig.Cook.Methods[(int)Method].WasteData;
        ShowWork(false);
        var made = BringOut(dish, keepSpot.GetChildParent().Position, playAnimate: false);
        served = made;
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

    /// <summary>As long as it works nobody gets its mouth open.</summary>
    private void ShowWork(bool isWorking)
    {
        uiItem.Enabled = !isWorking;
        animator.SetBool($"is{Method}", isWorking);
        door.Unlock();
        door.SetDoorState(!isWorking, playAnimate: true);
        if (isWorking)
        {
            door.Lock();
            PlayEffect(cookLoopEffect, loop: true);
            PlaySound(cookLoopSound, loop: true);
        }
        else
        {
            StopEffect(cookLoopEffect, clear: false);
            StopSound();
        }
    }
}
