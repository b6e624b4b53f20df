using System.Numerics;

namespace Marigold.Engine;

// The particles themselves. They lie side by side in one array that is as long as the effect can ever need.
public sealed partial class ParticleEffect
{
    private const float WarmStep = 1 / 15f;

    /// <summary>The golden ratio. Turned by this share each time, particles spread evenly; pure chance would make lumps.</summary>
    private const float GoldenShare = 0.618f;

    private Particle[] particles = [];
    private int count;

    /// <summary>Seconds since it began to play, and what was due of a particle when the last one came.</summary>
    private float elapsed;
    private float due;
    private float lastPhase;

    private bool isToWarmUp;

    /// <summary>A looping effect rests while nobody sees it.</summary>
    private bool isSeen = true;

    /// <summary>What the particles move with: their object, the camera for the interface, or nothing, the world.</summary>
    private SceneObject? ground;

    /// <summary>A round can't be shorter than a frame.</summary>
    private float Round => MathF.Max(time, FrameClock.FrameTime);

    private Vector2 Ground => ground is null ? Vector2.Zero : ground.Position.AsVector2();

    private Dice Random => Stage.Drawing.Random;

    /// <summary>Lets a looping effect begin as if it had been playing for a while.</summary>
    private void WarmUp()
    {
        isToWarmUp = false;
        due = Random.Range(0f, 1f); // ripples that were there from the start don't come in step
        for (float left = delay + life.Most; left > 0; left -= WarmStep)
        {
            Advance(WarmStep);
        }
    }

    private void Advance(float seconds)
    {
        if (IsPlaying)
        {
            GiveOff(seconds);
        }
        Move(seconds);
    }

    private void GiveOff(float seconds)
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
        if (before <= 0 || (head.loop && (int)(now / Round) > (int)(before / Round)))
        {
            int together = (int)MathF.Round(burst.Pick(Random));
            for (int i = 0; i < together; i++)
            {
                Add((i + Random.Range(0f, 0.5f)) / together);
            }
        }
        for (due += rate * seconds; due >= 1; due--)
        {
            Add(lastPhase = (lastPhase + GoldenShare) % 1);
        }
    }

    private void Prepare()
    {
        var camera = Stage.Camera?.Object;
        ground = follow ? Object : camera is not null && Object.IsBelow(camera) ? camera : null;
        int bursts = head.loop ? (int)(life.Most / Round) + 2 : 1;
        int most = (int)MathF.Ceiling(burst.Most) * bursts + (int)(rate * life.Most) + 2;
        if (particles.Length < most)
        {
            Array.Resize(ref particles, most);
        }
    }

    /// <param name="phase">Its share of all directions, so that neighbours fly apart.</param>
    private void Add(float phase)
    {
        if (count == particles.Length || pictures is not [_, ..])
        {
            return;
        }
        var scale = Object.Scale;
        float large = MathF.Abs(scale.Y);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(direction + (phase - 0.5f) * spread));
        var start = spread >= 360 ? new Vector2(cos, sin) * MathF.Sqrt(Random.Range(0f, 1f)) : Random.InCircle(1);
        var mirror = new Vector2(scale.X < 0 ? -large : large, large);
        particles[count++] = new()
        {
            Picture = Random.Pick(pictures),
            Color = Random.Pick(colors),
            At = Position.AsVector2() - Ground + (circle == 0 ? start * area * mirror : Vector2.Zero),
            Speed = new Vector2(cos, sin) * speed.Pick(Random) * mirror,
            Life = life.Pick(Random),
            Size = size.Pick(Random) * large,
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
