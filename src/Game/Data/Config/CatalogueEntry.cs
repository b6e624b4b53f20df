namespace Marigold.Game;

/// <summary>How the player unlocks an entry. With <c>None</c>, it is unlocked from the start.</summary>
public enum UnlockMethod
{
    None,
    Buy,
    WatchVideo,
    UnlockGame,
    Special,
}

/// <summary>A character or an item that the player can own. Saved games identify it by its index in the catalogue.</summary>
public abstract class CatalogueEntry
{
    /// <summary>The entry's key in content, which is also the name of its template.</summary>
    public string Name { get; private set; } = "";

    public abstract TemplateRef? Template { get; }

    public UnlockMethod UnlockMethod { get; init; }
    public Currency CurrencyType { get; init; }
    public int PriceValue { get; init; } = 1;

    /// <summary>Number of videos to watch until the entry is permanently unlocked.</summary>
    public int AmountToUnlock { get; init; } = 5;
    public bool StartInDock { get; init; }

    /// <summary>Whether the secret shop sells the entry instead of the ordinary one.</summary>
    public bool IsSecret { get; protected init; }

    /// <summary>Sets the name and finds what it refers to. Returns false if the name is unknown.</summary>
    internal bool TrySetName(string name)
    {
        Name = name;
        return FindTemplate(name);
    }

    private protected abstract bool FindTemplate(string name);
}
