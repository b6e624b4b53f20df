using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The objects of the game by name: people, animals, things, rooms.</summary>
public static class GameTemplates
{
    private static readonly Lazy<Templates> templates = new(() => Open(GameContent.Reader));

    public static Templates All => templates.Value;

    /// <summary>Opens the objects of some folder of content.</summary>
    public static Templates Open(RecordReader reader)
    {
        var templates = new Templates(reader, typeof(GameTemplates).Assembly) { IsPlanned = IsNamed, Named = Identify, Unwritten = Garments };
        templates.PlaceIn<Area>(StandingAt);
        return templates;
    }

    /// <summary>
    /// In an area content says where the feet are; the lower they stand, the nearer it is. Furniture along the wall stands behind all
    /// that lies on the floor: else a ball that falls there would be gone for ever.
    /// </summary>
    public static Vector3 StandingAt(SceneObject thing, Vector3 at, bool hasDepth)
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

    /// <summary>Builds all who can wait in the dock on an idle processor, so that nobody has to wait for them later.</summary>
    public static Task ReadAhead() => Task.Run(() =>
    {
        CatalogueEntry[] entries = [.. HumanConfig.HumanCharacters, .. AnimalConfig.AnimalCharacters, .. SpiritConfig.SpiritCharacters, .. ItemConfig.SpecialItems];
        Array.ForEach(entries, static entry => entry.Template?.Find());
    });

    /// <summary>All that people can wear is a thing, too, when nobody wears it.</summary>
    private static IEnumerable<string> Garments(string file) => file == "items/Clothes" ? ItemKinds.Garments : [];

    private static void Identify(SceneObject thing, string name)
    {
        if (thing.Get<Item>() is { } item && ItemKinds.Find(name) is { } data)
        {
            (item.data.typeId, item.data.subtypeId, item.data.subtype2Id, item.data.templateId) = (data.TypeId, data.SubtypeId, data.Subtype2Id, data.PrefabId);
            if (item.data.name == ItemInfo.Nameless)
            {
                item.data.name = InWords(name);
            }
        }
    }

    /// <summary>"Toy/BearDoll_01" is a Bear Doll, if content gives it no name of its own.</summary>
    private static string InWords(string template)
    {
        string name = template[(template.LastIndexOf('/') + 1)..].Split('_')[0].TrimEnd("0123456789".ToCharArray());
        return string.Concat(name.Select((letter, i) => i > 0 && char.IsUpper(letter) ? $" {letter}" : $"{letter}"));
    }

    /// <summary>Whether a catalogue names it: then it will be drawn one day.</summary>
    private static bool IsNamed(string template)
    {
        string name = template[(template.LastIndexOf('/') + 1)..];
        NameFile[] files = [GameContent.ItemNames, GameContent.AnimalNames, GameContent.SpiritNames, GameContent.PeopleNames];
        return files.Any(file => file.Lists.Values.Any(list => list.Table.TryFind(name, out _)));
    }
}
