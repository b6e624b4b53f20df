namespace Marigold.Game;

/// <summary>An object template by its name: "Rosa", "Dog/PugDog" or "Food/Apple". It may still wait to be drawn.</summary>
public sealed record TemplateRef(string Name)
{
    public override string ToString() => Name;
}
