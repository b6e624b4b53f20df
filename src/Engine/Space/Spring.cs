namespace Marigold.Engine;

/// <summary>A damped spring. Its value is pulled towards a target and swings around it before it settles.</summary>
public sealed class Spring(float stiffness, float damping)
{
    private const int Substeps = 4;

    private float speed;

    public float Value { get; private set; }

    public bool IsAtRest => MathF.Abs(Value) < 1e-3f && MathF.Abs(speed) < 1e-2f;

    public void Push(float change) => speed += change;

    public void Stretch(float change) => Value += change;

    public void Follow(float target, float seconds)
    {
        // With a single step per frame, a stiff spring would become unstable.
        float substep = seconds / Substeps;
        for (int i = 0; i < Substeps; i++)
        {
            speed += ((target - Value) * stiffness - speed * damping) * substep;
            Value += speed * substep;
        }
    }
}
