using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A reference to a template: "Rosa", "Dog/PugDog" or "Food/Apple". The template may not exist yet.</summary>
public sealed record TemplateRef(string Name)
{
    /// <summary>Returns the template, or null if it doesn't exist yet.</summary>
    public SceneObject? Find() => GameTemplates.All.Find(Name);

    /// <summary>Returns a component of the template, or null if the template doesn't exist yet.</summary>
    public T? Find<T>() where T : Component => GameTemplates.All.Find<T>(Name);

    public override string ToString() => Name;
}
