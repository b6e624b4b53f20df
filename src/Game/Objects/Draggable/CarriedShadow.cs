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

    /// <summary>How dark it is, but for what the other one covers.</summary>
    private float alpha;

    private bool IsStanding => standing.Exists() && standing.Object.IsActive;

    protected override void OnAwake()
    {
        thing = Object.GetInParents<DraggableObject>();
        width = (standing?.Object ?? Object).LocalScale.X;
        sprite.color = Color.Clear;
    }

    protected override void OnUpdate()
    {
        bool isInTheAir = !thing!.IsNoGravity || (thing.IsTouching && (thing.IsCarried || IsStanding));
        if (isInTheAir)
        {
            FollowThing();
        }
        else if (alpha > 0)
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
        Object.Turn = 0; // also below somebody who was lying
        Object.LocalScale = new(width * (1 - height * 0.5f), 1 - height * 0.5f);
        Show(0.9f - height * 0.5f);
    }

    private void GiveWay()
    {
        var foot = thing!.GetBasePosition();
        Object.Position = new(foot.X, foot.Y, Floor.DepthAt(foot.Y) + 1);
        Show(IsStanding && standing!.color.A < 1 ? alpha : 0);
    }

    /// <summary>Two shadows are no darker than one.</summary>
    private void Show(float alpha)
    {
        this.alpha = alpha;
        sprite.color = Color.White.WithAlpha(IsStanding ? MathF.Min(alpha, 1 - standing!.color.A) : alpha);
    }
}
