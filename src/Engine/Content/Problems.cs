using System.Collections.Concurrent;

namespace Marigold.Engine;

/// <summary>Collects all mistakes in the content, so that one run reports them all.</summary>
public sealed class Problems
{
    private readonly ConcurrentDictionary<(string File, int Line, string Text), bool> found = [];

    /// <summary>Called for each new problem immediately, on the thread that found it.</summary>
    public Action<string>? Listener { get; set; }

    public int Count => found.Count;

    public void Add(Node where, string text) => Add(where.File, where.Line, text);

    public void Add(string file, int line, string text)
    {
        if (found.TryAdd((file, line, text), true))
        {
            Listener?.Invoke(Format(file, line, text));
        }
    }

    /// <summary>One line for each problem, "file(line): text", sorted by file and line.</summary>
    public IReadOnlyList<string> Lines() =>
    [
        .. found.Keys
            .OrderBy(problem => problem.File, StringComparer.Ordinal)
            .ThenBy(problem => problem.Line)
            .ThenBy(problem => problem.Text, StringComparer.Ordinal)
            .Select(problem => Format(problem.File, problem.Line, problem.Text)),
    ];

    public override string ToString() => string.Join('\n', Lines());

    private static string Format(string file, int line, string text) => $"{file}({line}): {text}";
}
