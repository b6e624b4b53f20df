namespace Marigold.Game;

/// <summary>A piece of a jigsaw. Hung up in the theatre it brings on its scene.</summary>
public sealed class Item_JigsawKey : Item
{
    /// <summary>The number of that scene; 0 is the empty stage.</summary>
    public int KeyId { get; set; }
}
