using System.Numerics;

namespace Marigold.Engine;

// Emitting and moving the particles. Their array has room for as many as the effect can have at once.
public sealed partial class ParticleEffect
{
    private const float WarmUpStep = 1 / 15f;

    /// <summary>The golden ratio. Steps of this fraction of the spread distribute the directions more evenly than chance.</summary>
    private const float GoldenRatio = 0.618f;

    private Particle[] particles = [];
    private int count;

    /// <summary>The seconds since the effect started, and the fraction of the next particle that is already due.</summary>
    private float elapsed;
    private float due;
    private float lastPhase;

    private bool needsWarmUp;

    /// <summary>Whether it is in or near the view. Otherwise a looping effect pauses.</summary>
    private bool isSeen = true;

    /// <summary>What the particles move with: their object, the camera if they belong to the interface, or null for the world.</summary>
    private SceneObject? attachedTo;

    /// <summary>The length of a cycle, which is at least one frame.</summary>
    private float CycleLength => MathF.Max(duration, FrameClock.FrameTime);

    private Vector2 Origin => attachedTo is null ? Vector2.Zero : attachedTo.Position.AsVector2();

    private Dice Random => Stage.Drawing.Random;

    /// <summary>Makes a looping effect look as if it had been playing for a while.</summary>
    private void WarmUp()
    {
        needsWarmUp = false;
        due = Random.Range(0f, 1f); // keeps effects that start together from running in step
        for (float left = delay + life.Max; left > 0; left -= WarmUpStep)
        {
            Advance(WarmUpStep);
        }
    }

    private void Advance(float seconds)
    {
        if (IsPlaying)
        {
            Emit(seconds);
        }
        Move(seconds);
    }

    private void Emit(float seconds)
    {
        if (elapsed == 0)
        {
            Prepare();
        }
        float before = elapsed - delay;
        elapsed += seconds;
        float now = elapsed - delay;
        if (now <= 0)
        {
            return;
        }
        if (before <= 0 || (main.loop && (int)(now / CycleLength) > (int)(before / CycleLength)))
        {
            int burstSize = (int)MathF.Round(burst.Pick(Random));
            for (int i = 0; i < burstSize; i++)
            {
                Add((i + Random.Range(0f, 0.5f)) / burstSize);
            }
        }
        for (due += rate * seconds; due >= 1; due--)
        {
            Add(lastPhase = (lastPhase + GoldenRatio) % 1);
        }
    }

    private void Prepare()
    {
        var camera = Stage.Camera?.Object;
        attachedTo = follow ? Object : camera is not null && Object.IsBelow(camera) ? camera : null;
        int bursts = main.loop ? (int)(life.Max / CycleLength) + 2 : 1;
        int capacity = (int)MathF.Ceiling(burst.Max) * bursts + (int)(rate * life.Max) + 2;
        if (particles.Length < capacity)
        {
            Array.Resize(ref particles, capacity);
        }
    }

    /// <param name="phase">The direction within the spread, from 0 to 1.</param>
    private void Add(float phase)
    {
        if (count == particles.Length || pictures is not [_, ..])
        {
            return;
        }
        var scale = Object.Scale;
        float objectScale = MathF.Abs(scale.Y);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(direction + (phase - 0.5f) * spread));
        var start = spread >= 360 ? new Vector2(cos, sin) * MathF.Sqrt(Random.Range(0f, 1f)) : Random.InCircle(1);
        var mirror = new Vector2(scale.X < 0 ? -objectScale : objectScale, objectScale);
        particles[count++] = new()
        {
            Picture = Random.Pick(pictures),
            Color = Random.Pick(colors),
            At = Position.AsVector2() - Origin + (circle == 0 ? start * area * mirror : Vector2.Zero),
            Speed = new Vector2(cos, sin) * speed.Pick(Random) * mirror,
            Life = life.Pick(Random),
            Size = size.Pick(Random) * objectScale,
            Turn = turn.Pick(Random),
            Spin = spin.Pick(Random),
            Phase = phase,
        };
    }

    private void Move(float seconds)
    {
        float kept = MathF.Exp(-drag * seconds);
        var pulled = pull * seconds;
        int alive = 0;
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                continue;
            }
            particle.Speed = (particle.Speed + pulled) * kept;
            particle.At += particle.Speed * seconds;
            particle.Turn += particle.Spin * seconds;
            particles[alive++] = particle;
        }
        count = alive;
    }
}
