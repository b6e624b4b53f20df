using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows a live character or item in a dialog, standing on this point and scaled to fit. It can't be carried away.</summary>
public sealed class DisplayPoint : Component
{
    /// <summary>The maximum size of the object.</summary>
    [Main] public Vector2 maxSize = new(300, 300);

    /// <summary>The maximum scale for small objects.</summary>
    public float maxScale = 1;

    /// <summary>The object to show whenever the point is active.</summary>
    public SceneObject? template;

    /// <summary>Whether the object responds to taps.</summary>
    public bool isTouchable;

    private Vector3? home;

    public DraggableObject? Model { get; private set; }

    /// <summary>The data of the character; null for items.</summary>
    public CharacterInfo? Character => Model switch
    {
        Resident resident => resident.Info,
        Spirit spirit => spirit.data,
        _ => null,
    };

    /// <summary>The icon for the character's rarity; null for items.</summary>
    public Picture? RarityIcon => Character is { } character ? HumanConfig.Data.RarityLevel.Icons[(int)character.RarityLevel].Picture : null;

    /// <summary>Shows a copy of an object instead of the current one; null clears the point.</summary>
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
        Model.Flip(1, false); // it faces the same way as the point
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

    /// <summary>Scales the object to fit, and moves the point so that the object's feet stay where content put them.</summary>
    private void Fit(DraggableObject model)
    {
        home ??= LocalPosition;
        float width = model.GetLeftExtents(false) + model.GetRightExtents(false);
        float height = model.GetTopExtents(false) + model.GetBottomExtents(false);
        float scale = MathF.Min(maxScale, MathF.Min(maxSize.X / width, maxSize.Y / height));
        Object.LocalScale = new(scale);
        LocalPosition = home.Value + new Vector3(0, model.GetBottomExtents(false) * scale, 0);
    }
}
