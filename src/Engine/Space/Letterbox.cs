using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Fits the view into a window of any shape: centred and as large as possible, with bars on two sides. Window coordinates are pixels
/// from the upper left corner; view coordinates start in the centre, with y up.
/// </summary>
public readonly record struct Letterbox(int WindowWidth, int WindowHeight)
{
    /// <summary>Pixels per unit of the view.</summary>
    public float Scale => MathF.Max(0.01f, MathF.Min(WindowWidth / Camera.ViewSize.X, WindowHeight / Camera.ViewSize.Y));

    private Vector2 Middle => new(WindowWidth / 2f, WindowHeight / 2f);

    public Vector2 ToView(Vector2 pixel) => (pixel - Middle) * new Vector2(1, -1) / Scale;

    public Vector2 ToWindow(Vector2 point) => point * new Vector2(1, -1) * Scale + Middle;
}
