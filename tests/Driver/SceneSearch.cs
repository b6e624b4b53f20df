using Marigold.Engine;

namespace Marigold.Driver;

public static class SceneSearch
{
    /// <summary>Finds all components of this kind on the object and below it, including inactive ones.</summary>
    public static List<T> FindAll<T>(this SceneObject top) where T : class
    {
        var found = new List<T>();
        top.GetAllInChildren(found);
        return found;
    }
}
