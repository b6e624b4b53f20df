/*
 * Draws the templates of a table as a grid in one picture. Both public methods pass the private
 * Save a function that puts one template on the stage and returns the object to show. SaveWorn
 * also passes a filter, and pairs each entry with a second template, one of them being the
 * character and the other the thing that Dress puts on it.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

/// <summary>Shows all templates of a table in a single picture, as large as possible.</summary>
internal static class TableSheet
{
    public static int Save(string table, string file) =>
        Save(table, file, (stage, template) =>
        {
            var copy = stage.Copy(template, null, Vector3.Zero, 0);
            // Time passes before the picture is taken, and a copy that isn't fixed could fall
            // meanwhile.
            copy.Get<DraggableObject>()?.FixedMode();
            return copy;
        });

    /// <summary>Shows a character in each garment of a table, or each character of a table in the same garment.</summary>
    public static int SaveWorn(string table, string other, ObjectState state, string file)
    {
        if (GameTemplates.All.Find(other) is not { } template)
        {
            Console.Error.WriteLine($"There is no template {other}.");
            return 1;
        }
        return Save(table, file, (stage, entry) =>
        {
            // Either side may be the character. With "HeadGear Rosa" the entries have no Resident,
            // so Rosa wears each of them; with "Cat ChefHat" each entry is a character and wears
            // the hat.
            var (wearer, thing) = entry.Get<Resident>() is null ? (template, entry) : (entry, template);
            // The copy stays inactive until Dress has filled in the clothes, so the character
            // already has them when it starts. It enters its state only once it is active.
            var character = stage.CopyInactive(wearer, stage.Create("home")).Get<Resident>()!;
            Dress(character, thing);
            character.Object.SetActive(true);
            character.FixedMode();
            character.Enter(state, false);
            return character.Object;
        }, entry => entry.Get<Resident>() is not null || entry.Get<Wearable>() is not null);
    }

    private static int Save(string table, string file, Func<Stage, SceneObject, SceneObject> show, Func<SceneObject, bool>? filter = null)
    {
        // The slash ends the table's name, so a table whose name merely begins alike doesn't
        // match. Without a filter the comparison is null != false, which lets each name pass.
        var names = GameTemplates.All.Names.Where(name => name.StartsWith(table + "/") && filter?.Invoke(GameTemplates.All.Find(name)!) != false).ToList();
        if (names.Count == 0)
        {
            Console.Error.WriteLine($"There is no table {table}.");
            return 1;
        }
        var copies = new List<(SceneObject Object, Vector2 Size)>();
        var stage = GameStage.Open();
        foreach (string name in names)
        {
            var copy = show(stage, GameTemplates.All.Find(name)!);
            copies.Add((copy, copy.Get<DraggableObject>()?.GetSize() is { } size ? new Vector2(size.X, size.Y) : new(150)));
        }
        // Width and height are maximized separately and may come from different copies.
        var largest = new Vector2(copies.Max(copy => copy.Size.X), copies.Max(copy => copy.Size.Y)) * 1.3f;
        int columns = 1;
        // The left side is the height of a row times the number of rows. For a view of 1600 by 900
        // and 10 copies in cells of 200 by 300, five columns need 2 rows of 480, which is too
        // high; six need 2 rows of 400, and fit. The scale is then 267 / 200 = 1.33.
        while (Camera.ViewSize.X / columns / largest.X * largest.Y * Math.Ceiling(copies.Count / (float)columns) > Camera.ViewSize.Y)
        {
            columns++;
        }
        float cell = Camera.ViewSize.X / columns;
        float scale = cell / largest.X;
        for (int i = 0; i < copies.Count; i++)
        {
            var place = new Vector2((i % columns + 0.5f) * cell, (i / columns + 0.5f) * largest.Y * scale);
            copies[i].Object.LocalPosition = new((place - Camera.ViewSize / 2) * new Vector2(1, -1), 0);
            copies[i].Object.LocalScale = new(scale);
        }
        var player = new Player(stage);
        player.Wait(0.5); // until they have taken their poses
        SoftwareRenderer.Save(player.Picture, file);
        return 0;
    }

    private static void Dress(Resident character, SceneObject thing)
    {
        if (thing.Get<Item_Human_Costume>() is { } garment && character is Human dressed)
        {
            // IdOf returns a reference, so this writes into the slot for that kind of garment.
            dressed.costumes.IdOf(garment.Kind) = garment.data.templateId;
        }
        if (thing.Get<Item_Accessory>() is not { } accessory)
        {
            return;
        }
        // An animal wears just this one accessory: the other two places are cleared. Gear for
        // neither eyes nor body goes on the head.
        if (character is Animal animal)
        {
            (animal.accessories.starterHead, animal.accessories.starterEye, animal.accessories.starterBody) = accessory.Gear switch
            {
                AccessoryGearType.EyeGear => (null, accessory, null),
                AccessoryGearType.BodyGear => (null, null, accessory),
                _ => (accessory, (Item_Accessory?)null, (Item_Accessory?)null),
            };
            return;
        }
        // A character that is no Animal has to be Human here, or the cast throws. Other starter
        // accessories stay on, unlike with animals.
        var worn = ((Human)character).accessories;
        switch (accessory.Gear)
        {
            case AccessoryGearType.EyeGear: worn.starterEye = accessory; break;
            case AccessoryGearType.EarGear: worn.starterLeftEar = worn.starterRightEar = accessory; break;
            case AccessoryGearType.BackGear: worn.starterBack = accessory; break;
            default: worn.starterHead = accessory; break;
        }
    }
}
