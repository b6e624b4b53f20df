namespace Marigold.Game;

/// <summary>Whether the first people, animals and spirits of a place have moved in. They do so only once.</summary>
public abstract class StarterFlags
{
    public bool IsSetStarterHuman;
    public bool IsSetStarterAnimal;
    public bool IsSetStarterSpirit;

    public bool IsSet(CatalogueKind kind) => kind switch
    {
        CatalogueKind.Human => IsSetStarterHuman,
        CatalogueKind.Animal => IsSetStarterAnimal,
        _ => IsSetStarterSpirit,
    };

    public void Set(CatalogueKind kind)
    {
        IsSetStarterHuman |= kind == CatalogueKind.Human;
        IsSetStarterAnimal |= kind == CatalogueKind.Animal;
        IsSetStarterSpirit |= kind == CatalogueKind.Spirit;
    }
}
