namespace Marigold.Art;

/// <summary>Something wrong with a drawing or recipe. All of them are collected, so that an artist can mend them at once.</summary>
public sealed record Complaint(string File, int Line, string What)
{
    public override string ToString() => $"{Path.GetRelativePath(".", File).Replace('\\', '/')}({Line}): {What}";
}
