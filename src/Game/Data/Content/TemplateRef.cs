using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An object template by its name: "Rosa", "Dog/PugDog" or "Food/Apple". It may still wait to be drawn.</summary>
public sealed record TemplateRef(string Name)
{
    /// <summary>The object to be copied; null as long as it isn't drawn.</summary>
    public SceneObject? Find() => GameTemplates.All.Find(Name);

    /// <summary>One of its components; null as long as it isn't drawn.</summary>
    public T? Find<T>() where T : Component => GameTemplates.All.Find<T>(Name);

    public override string ToString() => Name;
}
