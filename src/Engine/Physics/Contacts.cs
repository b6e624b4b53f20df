namespace Marigold.Engine;

/// <summary>
/// Keeps track of overlapping colliders. Each step first finds all contacts that have ended or begun, then notifies the objects: exits
/// before enters, older colliders first. Changes that the handlers make take effect in the next step.
/// </summary>
internal sealed class Contacts(ColliderTable colliders)
{
    private readonly HashSet<Contact> lasting = [];
    private readonly List<Contact> ended = [];
    private readonly List<Contact> begun = [];
    private readonly List<Collider> near = [];

    public void Find(List<Collider> changed)
    {
        FindEnded();
        foreach (var collider in changed)
        {
            if (collider.IsOn)
            {
                FindBegun(collider);
            }
        }
        ended.Sort();
        begun.Sort();
    }

    public void Notify()
    {
        foreach (var contact in ended)
        {
            NotifyExit(contact.First.Object, contact.Second);
            NotifyExit(contact.Second.Object, contact.First);
        }
        ended.Clear();
        foreach (var contact in begun)
        {
            NotifyBegun(contact);
        }
        begun.Clear();
    }

    private void FindEnded()
    {
        foreach (var contact in lasting)
        {
            if (contact.HasChanged && !contact.Lasts)
            {
                ended.Add(contact);
            }
        }
        foreach (var contact in ended)
        {
            lasting.Remove(contact);
        }
    }

    private void FindBegun(Collider collider)
    {
        colliders.Find(collider.Shape.Bounds, near);
        foreach (var other in near)
        {
            // If both have changed, only the one in the lower slot checks the pair.
            bool isCheckedByOther = other.HasChanged && other.Slot <= collider.Slot;
            if (isCheckedByOther || !Contact.CanMeet(collider, other))
            {
                continue;
            }
            var contact = new Contact(collider, other);
            if (!lasting.Contains(contact) && collider.Shape.Meets(other.Shape))
            {
                lasting.Add(contact);
                begun.Add(contact);
            }
        }
    }

    /// <summary>Notifies both objects, unless a handler has destroyed one of the colliders.</summary>
    private void NotifyBegun(Contact contact)
    {
        var (first, second) = (contact.First, contact.Second);
        if (!first.Exists() || !second.Exists())
        {
            lasting.Remove(contact);
            return;
        }
        NotifyEnter(first.Object, second);
        if (!first.Exists())
        {
            lasting.Remove(contact);
        }
        else if (second.Exists())
        {
            NotifyEnter(second.Object, first);
        }
    }

    private static void NotifyEnter(SceneObject listener, Collider other) =>
        Notify(listener, other, static (component, collider) => component.OnTriggerEnter(collider));

    private static void NotifyExit(SceneObject listener, Collider other) =>
        Notify(listener, other, static (component, collider) => component.OnTriggerExit(collider));

    private static void Notify(SceneObject listener, Collider other, Action<Component, Collider> message)
    {
        // Not a foreach loop, as a handler may add components to the object.
        for (int i = 0; i < listener.Components.Count; i++)
        {
            var component = listener.Components[i];
            if (component.IsDestroyed)
            {
                continue;
            }
            try
            {
                message(component, other);
            }
            catch (Exception exception)
            {
                Log.Error(component, $"meeting or leaving {other.Object.Path}", exception);
            }
        }
    }
}
