/*
 * Maps every short and full name to the templates that answer to it, filled in the constructor and
 * only read afterwards. A table file yields one template per entry, any other file a single one.
 * Find returns all matches, and Templates builds a result only if there is exactly one, so an
 * ambiguous name can be reported.
 */
namespace Marigold.Engine;

/// <summary>All templates by their short names, such as "Apple", and their full names, such as "Food/Apple".</summary>
internal sealed class TemplateIndex
{
    private readonly Dictionary<string, List<Template>> byName = [];
    private readonly Problems problems;

    /// <param name="impliedEntries">Returns the entries that a file has without listing them, such as "AdultShirt/Shirt_001".</param>
    public TemplateIndex(ContentFolder content, IEnumerable<string> files, Func<string, IEnumerable<string>> impliedEntries)
    {
        problems = content.Problems;
        foreach (string file in files)
        {
            var keys = content.FindTopLevelKeys(file).ToList();
            if (keys.Remove(RecordReader.Each))
            {
                string[] others = [.. impliedEntries(file)];
                // A listed entry that is also implied, such as "AdultShirt/Shirt_001", is left to
                // the loop below, so that it isn't indexed twice.
                keys.Except(others).ToList().ForEach(key => Add(new(content, file, key, isEntry: true)));
                foreach (string[] path in others.Select(path => path.Split('/')))
                {
                    var template = new Template(content, file, path[1], isEntry: true, path[0]);
                    All.Add(template);
                    // Only the full name is registered, so an implied entry can't be found by its
                    // short name.
                    Add(template.ToString(), template);
                }
            }
            else
            {
                Add(new(content, file, Path.GetFileName(file), isEntry: false));
            }
        }
    }

    public List<Template> All { get; } = [];
    public IEnumerable<string> Names => byName.Keys;

    public IReadOnlyList<Template> Find(string name) => byName.TryGetValue(name, out var templates) ? templates : [];

    private void Add(Template template)
    {
        // A second template with the same full name is reported and dropped. Equal short names are
        // allowed: "Food/Apple" and "Tree/Apple" give two results for "Apple".
        if (Find(template.ToString()) is [var first])
        {
            problems.Add(template.Node, $"there is already a template \"{template}\", in {first.Node.File}.");
            return;
        }
        All.Add(template);
        Add(template.Name, template);
        Add(template.ToString(), template);
    }

    private void Add(string name, Template template)
    {
        if (!byName.TryGetValue(name, out var same))
        {
            byName.Add(name, same = []);
        }
        same.Add(template);
    }
}
