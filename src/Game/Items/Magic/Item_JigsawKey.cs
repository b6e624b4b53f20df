namespace Marigold.Game;

/// <summary>A jigsaw piece. Hung up in the magic cabinet, it selects the scene.</summary>
public sealed class Item_JigsawKey : Item
{
    /// <summary>The number of the scene; 0 is the empty stage.</summary>
    public int KeyId { get; set; }
}
