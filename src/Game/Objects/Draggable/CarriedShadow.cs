using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Lies on the ground below a thing that is carried through the air, smaller and paler the higher it is.</summary>
public sealed class CarriedShadow : Component
{
    /// <summary>From here on it gets no paler.</summary>
    private const float Highest = 600;

    [OwnPart] public Sprite sprite = null!;

    /// <summary>The shadow that the thing has while it stands. This one fades as that one appears.</summary>
    public Sprite? standing;

    private DraggableObject? thing;
    private float width;

    protected override void OnAwake()
    {
        thing = Object.GetInParents<DraggableObject>();
        width = (standing?.Object ?? Object).LocalScale.X;
        sprite.color = Color.Clear;
    }

    protected override void OnUpdate()
    {
        bool isInTheAir = thing!.IsTouching || !thing.IsNoGravity;
        if (isInTheAir)
        {
            FollowThing();
        }
        else if (sprite.color.A > 0)
        {
            GiveWay();
        }
    }

    private void FollowThing()
    {
        var foot = thing!.GetBasePosition();
        float ground = Floor.Below(Stage, foot.X, foot.Y) ?? foot.Y;
        float height = Math.Clamp((foot.Y - ground) / Highest, 0, 1);
        Object.Position = new(foot.X, ground, Floor.DepthAt(ground) + 1);
        Object.LocalTurn = 0;
        Object.LocalScale = new(width * (1 - height * 0.5f), 1 - height * 0.5f);
        sprite.color = Color.White.WithAlpha(0.9f - height * 0.5f);
    }

    private void GiveWay()
    {
        var foot = thing!.GetBasePosition();
        Object.Position = new(foot.X, foot.Y, Floor.DepthAt(foot.Y) + 1);
        bool isTakenOver = standing is null || !standing.Object.IsActive;
        sprite.color = Color.White.WithAlpha(isTakenOver ? 0 : MathF.Min(sprite.color.A, 1 - standing!.color.A));
    }
}
