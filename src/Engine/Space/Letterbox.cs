using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// How the view fits into a window of any shape: as large as it can be, in the middle, with bars at two sides. Pixels count from
/// the window's upper left corner, the view from its middle with y up.
/// </summary>
public readonly record struct Letterbox(int WindowWidth, int WindowHeight)
{
    /// <summary>Pixels for a unit of the view.</summary>
    public float Scale => MathF.Max(0.01f, MathF.Min(WindowWidth / Camera.ViewSize.X, WindowHeight / Camera.ViewSize.Y));

    private Vector2 Middle => new(WindowWidth / 2f, WindowHeight / 2f);

    public Vector2 ToView(Vector2 pixel) => (pixel - Middle) * new Vector2(1, -1) / Scale;

    public Vector2 ToWindow(Vector2 point) => point * new Vector2(1, -1) * Scale + Middle;
}
