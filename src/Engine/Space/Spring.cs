namespace Marigold.Engine;

/// <summary>A value that is pulled towards another one and swings about it for a while.</summary>
public sealed class Spring(float stiffness, float damping)
{
    private const int Pieces = 4;

    private float speed;

    public float Value { get; private set; }

    public bool IsAtRest => MathF.Abs(Value) < 1e-3f && MathF.Abs(speed) < 1e-2f;

    public void Push(float change) => speed += change;

    public void Stretch(float change) => Value += change;

    public void Follow(float target, float seconds)
    {
        // In small pieces, so that a stiff spring stays calm at 30 frames a second.
        float piece = seconds / Pieces;
        for (int i = 0; i < Pieces; i++)
        {
            speed += ((target - Value) * stiffness - speed * damping) * piece;
            Value += speed * piece;
        }
    }
}
