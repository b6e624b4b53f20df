using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Somebody drawn in one piece, with another picture for another state: animals and spirits.</summary>
public abstract class Creature : Character
{
    /// <summary>The body.</summary>
    [Required] public Sprite sprite = null!;
    public DrawnFace? face;

    /// <summary>Its size is that of its drawing.</summary>
    protected Creature()
    {
        objectSize = default;
    }

    protected override Sprite? Drawing => sprite;

    protected override void OnImage(Sprite drawing) => face?.LieOn(drawing);
}
