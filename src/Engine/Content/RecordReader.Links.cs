namespace Marigold.Engine;

// Readers for references to objects, components and operations.
public sealed partial class RecordReader
{
    private const string None = "none";

    private ValueReader LinkReader(Type type) => (node, ref value, target) =>
    {
        if (node.Text is null)
        {
            return Refuse(node, $"\"{target.Name}\" must be a name, not {node.Quoted}.");
        }
        if (node.Text == None)
        {
            value = null;
            return true;
        }
        if (!TryFindThing(node, node.Text, target, out var thing))
        {
            return false;
        }
        if (type == typeof(SceneObject))
        {
            value = thing;
            return true;
        }
        return TryFindPart(node, thing!, type, out value);
    };

    /// <summary>Finds an object by name. Lower-case names refer to objects in the same file, capitalised ones to templates.</summary>
    private bool TryFindThing(Node node, string name, ValueTarget target, out SceneObject? thing)
    {
        if (name == "" || !char.IsUpper(name[0]))
        {
            thing = target.Reading.Tree?.FindThing(node, name, ((Component)target.Reading.Owner).Object);
            return thing is not null || Refuse(node, $"there is nothing called \"{name}\" here.{target.Reading.Tree?.HintFor(name)}");
        }
        thing = null;
        return Templates?.TryFind(node, name, out thing) ?? Refuse(node, "no templates are known here.");
    }

    /// <summary>Finds a component of this type on the object itself, or else the only one that its components refer to.</summary>
    private bool TryFindPart(Node node, SceneObject thing, Type type, out object? part)
    {
        part = thing.Get(type);
        if (part is not null)
        {
            return true;
        }
        var inside = thing.Components
            .SelectMany(component => LinkTable.Of(component.GetType()).All.Select(link => link.Get(component)))
            .Where(type.IsInstanceOfType)
            .Distinct()
            .ToList();
        part = inside.FirstOrDefault();
        return inside.Count switch
        {
            1 => true,
            0 => Refuse(node, $"\"{node.Text}\" has no {type.Name}."),
            _ => Refuse(node, $"\"{node.Text}\" has several components of type {type.Name}; write \"{node.Text}/\" and the name of one."),
        };
    }

    /// <summary>"Open" is an operation of the object itself, "drawer.Open" one of another object.</summary>
    private bool ReadCallback(Node node, ref object? value, ValueTarget target)
    {
        string text = node.Text ?? "";
        int dot = text.LastIndexOf('.');
        var thing = (target.Reading.Owner as Component)?.Object;
        if (dot > 0 && !TryFindThing(node, text[..dot], target, out thing))
        {
            return false;
        }
        string operation = text[(dot + 1)..];
        value = thing is null ? null : Callback.Find(operation, thing);
        return value is not null || Refuse(node, $"there is no operation \"{text}\".{Spelling.Hint(operation, thing is null ? [] : Callback.NamesFor(thing))}");
    }
}
