namespace Marigold.Game;

/// <summary>How something locked is obtained. What needs nothing is the player's from the start.</summary>
public enum UnlockMethod
{
    None,
    Buy,
    WatchVideo,
    UnlockGame,
    Special,
}

/// <summary>
/// Somebody or something that the player can own, and on which terms. Its place in the catalogue is the
/// number that saved games keep.
/// </summary>
public abstract class CatalogueEntry
{
    /// <summary>The name under which content writes the entry; it is also that of the template.</summary>
    public string Name { get; private set; } = "";

    /// <summary>What it is a copy of.</summary>
    public abstract TemplateRef? Template { get; }

    public UnlockMethod UnlockMethod { get; init; }
    public Currency CurrencyType { get; init; }
    public int PriceValue { get; init; } = 1;

    /// <summary>Watched videos after which the entry is the player's for good.</summary>
    public int AmountToUnlock { get; init; } = 5;
    public bool StartInDock { get; init; }

    /// <summary>Whether the secret shop sells the entry instead of the ordinary one.</summary>
    public bool IsSecret { get; protected init; }

    /// <summary>Returns false when nothing of that name is known.</summary>
    internal bool TakeName(string name)
    {
        Name = name;
        return FindTemplate(name);
    }

    private protected abstract bool FindTemplate(string name);
}
