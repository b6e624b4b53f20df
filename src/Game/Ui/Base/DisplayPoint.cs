using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows somebody or something alive in a dialog: standing on the point, out of reach, and never larger than there is room.</summary>
public sealed class DisplayPoint : Component
{
    /// <summary>How wide and high the one who is shown may be.</summary>
    [Main] public Vector2 room = new(300, 300);

    /// <summary>Small ones are shown up to so many times as large as they are.</summary>
    public float magnifies = 1;

    /// <summary>Who is there whenever the point is.</summary>
    public SceneObject? template;

    /// <summary>Whoever is shown answers a tap, but can't be carried away.</summary>
    public bool isTouchable;

    private Vector3? home;

    public DraggableObject? Model { get; private set; }

    /// <summary>What is known of who is shown; nothing of a thing.</summary>
    public CharacterInfo? Character => Model switch
    {
        Resident resident => resident.Info,
        Spirit spirit => spirit.data,
        _ => null,
    };

    /// <summary>Tells how rare somebody is.</summary>
    public Picture? RaritySign => Character is { } character ? HumanConfig.Data.RarityLevel.Icons[(int)character.RarityLevel].Picture : null;

    /// <summary>Shows a copy in place of the present one; without a template nobody.</summary>
    public void Show(SceneObject? shown)
    {
        Clear();
        if (shown?.Get<DraggableObject>() is not { } original)
        {
            return;
        }
        Model = Stage.SpawnFromPool(original, Object, Position, 0);
        Model.SwitchMode(isTouchable ? DraggableMode.Fixed : DraggableMode.Lock);
        Model.Enter(ObjectState.Preview, playAnimate: false);
        Model.LocalPosition = Vector3.Zero;
        Model.Flip(1, false); // it looks where its point looks
        Fit(Model);
    }

    public void Clear()
    {
        if (Model.Exists())
        {
            Model.ReturnToPool();
        }
        Model = null;
    }

    protected override void OnEnable()
    {
        if (template is not null)
        {
            Show(template);
        }
    }

    protected override void OnDisable()
    {
        if (template is not null)
        {
            Clear();
        }
    }

    /// <summary>The point itself moves, so that who is shown stands where content has put it.</summary>
    private void Fit(DraggableObject model)
    {
        home ??= LocalPosition;
        float width = model.GetLeftExtents(false) + model.GetRightExtents(false);
        float height = model.GetTopExtents(false) + model.GetBottomExtents(false);
        float scale = MathF.Min(magnifies, MathF.Min(room.X / width, room.Y / height));
        Object.LocalScale = new(scale);
        LocalPosition = home.Value + new Vector3(0, model.GetBottomExtents(false) * scale, 0);
    }
}
