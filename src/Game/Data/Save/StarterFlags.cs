namespace Marigold.Game;

/// <summary>Whether the first people, animals and spirits of a place have moved in. They do so only once.</summary>
public abstract class StarterFlags
{
    public bool IsSetStarterHuman;
    public bool IsSetStarterAnimal;
    public bool IsSetStarterSpirit;
}
