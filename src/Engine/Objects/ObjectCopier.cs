using System.Collections;

namespace Marigold.Engine;

/// <summary>
/// Copies object trees. Components are created anew and get the values that content can set. References to objects in the tree lead to
/// their copies; everything outside the tree is shared.
/// </summary>
internal sealed class ObjectCopier
{
    /// <summary>Reused, because the table for a whole area is so large that allocating it each time causes full garbage collections.</summary>
    [ThreadStatic]
    private static ObjectCopier? ofThread;

    private readonly Dictionary<Instance, Instance> copies = [];

    /// <param name="special">Types that replace their base types among the outermost object's components: an item becomes food.</param>
    public static SceneObject Copy(SceneObject original, IReadOnlyList<Type>? special = null)
    {
        var copying = ofThread ??= new ObjectCopier();
        try
        {
            var copy = copying.CopyTree(original, special ?? []);
            foreach (var (from, to) in copying.copies)
            {
                if (from is Component)
                {
                    copying.CopyMembers(from, to);
                }
            }
            return copy;
        }
        finally
        {
            copying.copies.Clear();
        }
    }

    private SceneObject CopyTree(SceneObject original, IReadOnlyList<Type> special)
    {
        var copy = new SceneObject(original.Name)
        {
            Tag = original.Tag,
            Layer = original.Layer,
            LocalPosition = original.LocalPosition,
            LocalTurn = original.LocalTurn,
            LocalScale = original.LocalScale,
        };
        copy.SetActive(original.IsActiveSelf);
        copies.Add(original, copy);
        foreach (var component in original.Components)
        {
            var kind = special.Aggregate(component.GetType(), static (known, other) => known.IsAssignableFrom(other) ? other : known);
            copies.Add(component, copy.Add((Component)Reflected.Make(kind)));
        }
        foreach (var child in original.Children)
        {
            CopyTree(child, []).SetParent(copy, keepWorldPlacement: false);
        }
        return copy;
    }

    private void CopyMembers(object from, object to)
    {
        foreach (var member in RecordType.Of(from.GetType()).Members)
        {
            object? value = member.Get(from);
            member.Set(to, member.Type.IsValueType ? value : CopyValue(value));
        }
    }

    private object? CopyValue(object? value) => value switch
    {
        null or string => value,
        Instance instance => copies.GetValueOrDefault(instance, instance),
        Array { Length: 0 } => value, // can't be changed, so it is shared
        IList list => CopyList(list),
        IDictionary map => CopyMap(map),
        _ when value.GetType() is { IsClass: true } type && RecordType.IsRecord(type) => CopyRecord(value),
        _ => value,
    };

    private object CopyRecord(object record)
    {
        object copy = Reflected.Make(record.GetType());
        CopyMembers(record, copy);
        return copy;
    }

    private IDictionary CopyMap(IDictionary from)
    {
        var to = (IDictionary)Reflected.Make(from.GetType());
        foreach (DictionaryEntry entry in from)
        {
            to.Add(entry.Key, CopyValue(entry.Value));
        }
        return to;
    }

    private IList CopyList(IList from)
    {
        var to = Reflected.MakeList(from.GetType(), from);
        for (int i = 0; i < to.Count; i++)
        {
            to[i] = CopyValue(to[i]);
        }
        return to;
    }
}
