namespace Marigold.Engine;

/// <summary>Two overlapping colliders, the older one first.</summary>
internal readonly struct Contact : IEquatable<Contact>, IComparable<Contact>
{
    public readonly Collider First;
    public readonly Collider Second;

    public Contact(Collider a, Collider b) => (First, Second) = a.Id < b.Id ? (a, b) : (b, a);

    public bool HasChanged => First.HasChanged || Second.HasChanged;

    /// <summary>Whether the two still overlap, and neither has been switched off in between.</summary>
    public bool Lasts => First.IsOn && Second.IsOn && !First.HasBeenOff && !Second.HasBeenOff
        && CanMeet(First, Second) && First.Shape.Meets(Second.Shape);

    /// <summary>Whether one of the two is a trigger and they belong to different bodies. Two colliders without a body never meet.</summary>
    public static bool CanMeet(Collider a, Collider b) => (a.IsTrigger || b.IsTrigger) && a.Body != b.Body;

    public bool Equals(Contact other) => First == other.First && Second == other.Second;

    public int CompareTo(Contact other) => (First.Id, Second.Id).CompareTo((other.First.Id, other.Second.Id));

    public override bool Equals(object? other) => other is Contact contact && Equals(contact);

    public override int GetHashCode() => First.Id * 31 + Second.Id;
}
