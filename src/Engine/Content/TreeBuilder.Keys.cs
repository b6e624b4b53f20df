using System.Numerics;

namespace Marigold.Engine;

// Keys that set an object's own properties, such as position, picture and order.
internal sealed partial class TreeBuilder
{
    /// <summary>Gives a table entry the picture with the same name, unless the entry names one itself.</summary>
    public void ShowPictureOfName(SceneObject target, Template template)
    {
        if (template.Node.Text is not null || template.Node.Find("picture") is not null || reader.Pictures is not { } pictures)
        {
            return;
        }
        if (target.Get<Layers>() is not null || (target.Components.Count > 0 && FindSprite(target) is null))
        {
            return; // made of layers, or an effect or a light
        }
        if ((pictures.Find(template.Table!.ToLowerInvariant(), template.Name) ?? pictures.FindAnywhere(template.Name)) is { } picture)
        {
            Show(target, picture);
        }
        else if (template.Each!.Find("picture") is null && (target.Children.Count == 0 || templates.NeedsPicture(target)))
        {
            templates.AddUndrawn($"the picture of {template}");
        }
    }

    private void WriteKey(SceneObject target, RecordMember key, Node node)
    {
        var keys = new ObjectKeys(target);
        reader.FillMember(keys, key, node, new ReadingContext(keys));
        switch (key.Name)
        {
            case "at":
                deferred.Add(() => Place(target, keys.At, node.Items.Count > 2));
                break;
            case "picture":
                Show(target, keys.Picture);
                break;
            case "order":
                deferred.Add(() => SetOrder(target, keys.Order, node));
                break;
        }
    }

    private void Place(SceneObject thing, Vector3 at, bool hasDepth)
    {
        var positioning = templates.FindPositioning(root);
        thing.LocalPosition = positioning is null ? at : positioning(thing, at, hasDepth);
    }

    private void Show(SceneObject target, Picture? picture) => (FindSprite(target) ?? target.Add<Sprite>()).picture = picture;

    private void SetOrder(SceneObject target, int order, Node node)
    {
        if ((target.Get<SortingGroup>() ?? target.Get<Drawable>() ?? FindSprite(target)) is { } drawn)
        {
            drawn.order = order;
        }
        else
        {
            reader.Problems.Add(node, $"\"{target.Name}\" draws nothing, so it can't have an order.");
        }
    }

    /// <summary>The object's own sprite, or the first one below it that came with its template.</summary>
    private Sprite? FindSprite(SceneObject target)
    {
        if (target.Get<Sprite>() is { } own)
        {
            return own;
        }
        foreach (var child in target.Children)
        {
            if (!added.Contains(child) && FindSprite(child) is { } inside)
            {
                return inside;
            }
        }
        return null;
    }
}
