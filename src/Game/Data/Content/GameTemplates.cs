using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The game's templates by name: characters, items, furniture, areas.</summary>
public static class GameTemplates
{
    private static readonly Lazy<Templates> templates = new(() => Open(GameContent.Reader));

    public static Templates All => templates.Value;

    /// <summary>Opens the templates in a folder of content.</summary>
    public static Templates Open(RecordReader reader)
    {
        var templates = new Templates(reader, typeof(GameTemplates).Assembly)
        {
            IsPlanned = IsNamed,
            NeedsPicture = static thing => thing.Get<Item>() is not null,
            OnBuilt = Identify,
            ImpliedEntries = Garments,
        };
        templates.SetPositioning<Area>(PositionFromFeet);
        return templates;
    }

    /// <summary>
    /// Converts a position in an area, which content gives for the object's feet. Objects that stand lower are nearer. Furniture along the
    /// wall is always behind everything that lies on the floor; otherwise a ball could disappear behind it.
    /// </summary>
    public static Vector3 PositionFromFeet(SceneObject thing, Vector3 at, bool hasDepth)
    {
        float ground = at.Y;
        if (thing.Get<DraggableObject>() is { } loose)
        {
            at.Y += loose.GetBottomExtents(false);
        }
        else if (ground > Floor.Line - Floor.WallStrip)
        {
            ground = MathF.Max(ground, Floor.Wall);
        }
        return hasDepth ? at : at with { Z = Floor.DepthAt(ground) };
    }

    /// <summary>Builds the templates of characters and special items in the background, before the player has to wait for them.</summary>
    public static Task ReadAhead() => Task.Run(() =>
    {
        CatalogueEntry[] entries =
            [.. HumanConfig.HumanCharacters, .. AnimalConfig.AnimalCharacters, .. SpiritConfig.SpiritCharacters, .. ItemConfig.SpecialItems];
        Array.ForEach(entries, static entry => entry.Template?.Find());
    });

    /// <summary>Every garment is also an item, without an entry in content.</summary>
    private static IEnumerable<string> Garments(string file) => file == "items/Clothes" ? ItemKinds.Garments : [];

    private static void Identify(SceneObject thing, string name)
    {
        if (thing.Get<Item>() is { } item && ItemKinds.Find(name) is { } data)
        {
            (item.data.typeId, item.data.subtypeId) = (data.TypeId, data.SubtypeId);
            (item.data.subtype2Id, item.data.templateId) = (data.Subtype2Id, data.PrefabId);
            if (item.data.name == ItemInfo.Nameless)
            {
                item.data.name = ReadableName(name);
            }
        }
    }

    /// <summary>Derives an item's name from its template: "Toy/BearDoll_01" becomes "Bear Doll".</summary>
    private static string ReadableName(string template)
    {
        string name = template[(template.LastIndexOf('/') + 1)..].Split('_')[0].TrimEnd("0123456789".ToCharArray());
        return string.Concat(name.Select((letter, i) => i > 0 && char.IsUpper(letter) ? $" {letter}" : $"{letter}"));
    }

    /// <summary>Whether the template is in a list of names. If so, it is planned, even if it doesn't exist yet.</summary>
    private static bool IsNamed(string template)
    {
        string name = template[(template.LastIndexOf('/') + 1)..];
        NameFile[] files = [GameContent.ItemNames, GameContent.AnimalNames, GameContent.SpiritNames, GameContent.PeopleNames];
        return files.Any(file => file.Lists.Values.Any(list => list.Table.TryFind(name, out _)));
    }
}
