namespace Marigold.Game;

/// <summary>Whether the first people, animals and spirits of an area or the dock have been placed, which happens only once.</summary>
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
