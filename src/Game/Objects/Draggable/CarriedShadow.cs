using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The shadow on the ground below a carried or falling object. The higher the object is, the smaller and paler it gets.</summary>
public sealed class CarriedShadow : Component
{
    /// <summary>Above this height the shadow doesn't change any more.</summary>
    private const float MaxHeight = 600;

    [OwnPart] public Sprite sprite = null!;

    /// <summary>The shadow that the object has while it stands. This one fades out as that one fades in.</summary>
    public Sprite? standing;

    private DraggableObject? thing;
    private float width;

    /// <summary>The shadow's opacity before the standing one is taken into account.</summary>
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
        bool isInDock = thing!.DraggableMode == DraggableMode.Collect;
        bool isInTheAir = !thing.IsNoGravity || (thing.IsTouching && (thing.IsDragging || IsStanding));
        if (isInTheAir && !isInDock)
        {
            FollowThing();
        }
        else if (alpha > 0)
        {
            FadeOut();
        }
    }

    private void FollowThing()
    {
        var foot = thing!.GetBasePosition();
        float ground = Floor.FindHeightBelow(Stage, foot.X, foot.Y) ?? foot.Y;
        float height = Math.Clamp((foot.Y - ground) / MaxHeight, 0, 1);
        Object.Position = new(foot.X, ground, Floor.DepthAt(ground) + 1);
        Object.Turn = 0; // lies flat, even if the object above it is turned
        Object.LocalScale = new(width * (1 - height * 0.5f), 1 - height * 0.5f);
        Show(0.9f - height * 0.5f);
    }

    private void FadeOut()
    {
        var foot = thing!.GetBasePosition();
        Object.Position = new(foot.X, foot.Y, Floor.DepthAt(foot.Y) + 1);
        Show(IsStanding && standing!.color.A < 1 ? alpha : 0);
    }

    /// <summary>Limits the opacity, so that both shadows together are no darker than one.</summary>
    private void Show(float alpha)
    {
        this.alpha = alpha;
        sprite.color = Color.White.WithAlpha(IsStanding ? MathF.Min(alpha, 1 - standing!.color.A) : alpha);
    }
}
