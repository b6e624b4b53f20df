using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A perch or a branch for one animal that can hold on to it.</summary>
public sealed class ClingSpot : GuestSpot
{
    [Required] public SceneObject clingPoint = null!;

    public ClingSpot()
    {
        allowHuman = false;
    }

    protected override SceneObject Point => clingPoint;
    public override ObjectState GuestState => ObjectState.Cling;

    protected override bool Suits(Animal animal) => animal.AllowCling;
}
