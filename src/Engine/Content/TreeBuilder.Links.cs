/*
 * Turns a built tree into a linked one: components get the parts that they need on their own
 * object, and objects are tied by name to components above them. Finish runs once, after Build,
 * and its steps rely on each other: own parts, links by name, values put off during reading,
 * deferred positions and orders, then the check. The collections filled during Build tell what the
 * file mentions (written) or adds (added) from what came with a template.
 */
using System.Numerics;

namespace Marigold.Engine;

// Links the components of a finished tree to each other.
internal sealed partial class TreeBuilder
{
    /// <summary>
    /// The object that was matched by name to each link during this build. It tells a second
    /// candidate, which is a mistake, from a link that was already set.
    /// </summary>
    private readonly Dictionary<(Component, Link), SceneObject> linked = [];
    private ILookup<string, SceneObject>? byName;

    /// <summary>Does everything that needs the complete tree, or other templates.</summary>
    public void Finish()
    {
        // Counts by index because LinkOwnParts appends the parts that it makes to the list; these
        // then get their own parts in turn.
        for (int i = 0; i < fills.Count; i++)
        {
            LinkOwnParts(fills[i].Component);
        }
        foreach (var thing in written.Keys)
        {
            LinkToAncestor(thing);
        }
        // The loop above only covers objects that the file mentions. A new component may also need
        // unmentioned ones from a template.
        foreach (var component in addedComponents)
        {
            LinkInherited(component.Object);
        }
        foreach (var (_, reading) in fills)
        {
            reading.Finish();
        }
        // Runs after the own parts are made, since SetOrder looks for something drawable on the
        // object, which may be one of them.
        deferred.ForEach(action => action());
        if (templates.IsChecking)
        {
            Check();
        }
    }

    /// <summary>Writes the values of a component on the same object. If they need another type of component, it is replaced.</summary>
    public void WriteOwnPart(object record, RecordMember member, Node node, Component owner)
    {
        var thing = owner.Object;
        var part = thing.Get(member.Type);
        // An existing part is kept unless it is one of the member's listed kinds and can't take
        // what is written. Without listed kinds it is never exchanged.
        if (part is null || (member.OwnPart!.Kinds.Contains(part.GetType()) && !Fits(part.GetType(), node)))
        {
            var old = part;
            part = MakeOwnPart(thing, member, node);
            Replace(thing, old, part);
        }
        member.Set(record, part);
        if (part is not null)
        {
            Fill(part, node);
        }
    }

    /// <summary>Finds an object by name: the nearest one that this file mentions, or else one that came with a template.</summary>
    public SceneObject? FindThing(Node node, string path, SceneObject from)
    {
        // Computed on the first call and not refreshed, so the tree must be complete by then.
        byName ??= written.Keys.ToLookup(thing => thing.Name);
        string[] names = path.Split('/');
        var found = byName[names[0]].ToList();
        if (found.Count == 0)
        {
            FindBelow(root, names[0], found);
        }
        // Widens the search upwards from the starting object and stops at the first ancestor with
        // a candidate below it. Of two objects named "Cup", the one that shares the closer
        // ancestor wins.
        for (var around = from; found.Count > 1 && around is not null; around = around.Parent)
        {
            if (found.FindAll(thing => thing.IsBelow(around)) is [_, ..] near)
            {
                found = near;
                break;
            }
        }
        if (found.Count > 1)
        {
            reader.Problems.Add(node, $"\"{path}\" could be {string.Join(" or ", found)}.");
        }
        // After an ambiguity the first candidate is still used. In "Table/Cup" only "Table" is
        // searched for as above; "Cup" is then looked up from it. Nothing found gives null,
        // without a report.
        return names.Skip(1).Aggregate(found.FirstOrDefault(), (thing, name) => thing?.Find(name));
    }

    public string HintFor(string name) => Spelling.Hint(name, written.Keys.Select(thing => thing.Name));

    private static Component? MakeOwnPart(SceneObject thing, RecordMember member, Node? node)
    {
        var kinds = member.OwnPart!.Kinds is [_, ..] named ? named : [member.Type];
        // Without a node, or if no kind fits it, the first kind is taken. An abstract one can't be
        // created, so the result is then null.
        var kind = kinds.FirstOrDefault(kind => node is not null && Fits(kind, node)) ?? kinds[0];
        return kind.IsAbstract ? null : thing.Add((Component)Reflected.Make(kind));
    }

    private static bool Fits(Type kind, Node node)
    {
        var type = RecordType.Of(kind);
        // A map fits if the kind has a member for each key, so {} fits any kind. Any other value
        // goes to the main member: a list such as [1, 2] needs a Vector2 there, a plain text any
        // other type.
        return node.IsMap
            ? node.Entries.All(entry => type.Find(entry.Key) is not null)
            : type.Main is not null && node.IsList == (type.Main.Type == typeof(Vector2));
    }

    private static void Replace(SceneObject thing, Component? old, Component? part)
    {
        if (old is null || part is null)
        {
            return;
        }
        thing.Remove(old);
        // Other components of the object may still point to the removed part, so their links are
        // moved to the new one.
        foreach (var component in thing.Components)
        {
            foreach (var link in LinkTable.Of(component.GetType()).OwnParts.Where(link => link.Get(component) == old))
            {
                link.Set(component, part);
            }
        }
    }

    private void LinkOwnParts(Component component)
    {
        foreach (var link in LinkTable.Of(component.GetType()).OwnParts)
        {
            if (link.Get(component) is not null)
            {
                continue;
            }
            var part = component.Object.Get(link.Member.Type);
            if (part is null && MakeOwnPart(component.Object, link.Member, null) is { } made)
            {
                part = made;
                fills.Add((made, new ReadingContext(made, this)));
            }
            if (part is not null)
            {
                link.Set(component, part);
            }
        }
    }

    /// <summary>Links an object to the nearest component above it that has a member of its name and type.</summary>
    private void LinkToAncestor(SceneObject thing)
    {
        bool isLinked = false;
        // Stops climbing after the first ancestor that accepts the object. All components of that
        // ancestor are still tried, so several of them can link to it.
        for (var ancestor = thing.Parent; ancestor is not null && !isLinked; ancestor = ancestor.Parent)
        {
            foreach (var component in ancestor.Components)
            {
                foreach (var link in LinkTable.Of(component.GetType()).Named(thing.Name))
                {
                    isLinked |= TryLink(component, link, thing);
                }
            }
        }
    }

    /// <summary>Links objects that came with a template to the components that this file adds above them.</summary>
    private void LinkInherited(SceneObject ancestor)
    {
        // Children that the file mentions are left out, because Finish has already linked them.
        foreach (var child in ancestor.Children.Where(child => !written.ContainsKey(child)))
        {
            LinkToAncestor(child);
            LinkInherited(child);
        }
    }

    /// <summary>
    /// Also returns true if the link was already set. The object then counts as claimed, and no
    /// component further up gets it.
    /// </summary>
    private bool TryLink(Component component, Link link, SceneObject thing)
    {
        if (link.Offer(thing) is not { } part)
        {
            return false;
        }
        if (linked.TryGetValue((component, link), out var first))
        {
            string kind = component.GetType().Name;
            // An object from a template may have no node in this file, so the problem is then
            // reported at the root's.
            reader.Problems.Add(written.GetValueOrDefault(thing, written[root]), $"{first} and {thing} could both be {link} of {kind}; give one of them another name.");
        }
        else if (link.Get(component) is null)
        {
            linked.Add((component, link), thing);
            link.Set(component, part);
            if (part is ParticleEffect effect)
            {
                effect.playWhenShown = false; // the component starts it
            }
        }
        return true;
    }

    private void Check()
    {
        foreach (var (thing, node) in written)
        {
            // Only the root of a base template is exempt; other objects that its file mentions are
            // still checked.
            if (thing != root || !templates.IsBase(root.Name))
            {
                Check(thing, node);
            }
        }
    }

    private void Check(SceneObject thing, Node node)
    {
        foreach (var component in thing.Components)
        {
            reader.CheckRequired(component, node, name => ExplainMissing(component, name));
        }
        // Unmentioned objects are reported at the node of the nearest mentioned object above them.
        foreach (var child in thing.Children.Where(child => !written.ContainsKey(child)))
        {
            Check(child, node);
        }
    }

    /// <summary>Explains a missing link if a nearer component has taken the object with that name.</summary>
    private static string ExplainMissing(Component lacking, string name)
    {
        // Climbs from the object's parent up to and including the lacking component's own object,
        // since another component there may have claimed the name too.
        for (var at = lacking.Object.Find(name)?.Parent; at is not null && at != lacking.Object.Parent; at = at.Parent)
        {
            foreach (var owner in at.Components.Where(other => other != lacking))
            {
                if (LinkTable.Of(owner.GetType()).Named(name).Any(link => link.Get(owner) is not null))
                {
                    return $" The one below it belongs to {owner.GetType().Name}, which is nearer: write {lacking.GetType().Name}: {{{name}: ...}}";
                }
            }
        }
        return "";
    }
}
