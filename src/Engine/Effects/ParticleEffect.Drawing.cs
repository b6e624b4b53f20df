/*
 * Draws an effect's particles and finds out whether the effect is near the view. Draw takes each
 * stored particle into view coordinates, and Show works out its size, tint and rotation from its
 * age. Sway and circling are added only here, so the stored position stays on the straight path
 * that Move advances. Draw also sets isSeen, which OnUpdate reads to pause a looping effect.
 */
using System.Numerics;

namespace Marigold.Engine;

// Drawing the particles.
public sealed partial class ParticleEffect
{
    /// <summary>How far outside the view a looping effect keeps playing, so that the player never sees it start.</summary>
    private const float Margin = 200;

    internal override void Draw(in DrawingPass pass)
    {
        if (state == State.Stopped)
        {
            return;
        }
        // The bounds start at the effect's own position, so they are valid even while no particle
        // is alive.
        var min = Position.AsVector2();
        var max = min;
        var toView = Matrix3x2.CreateTranslation(Origin) * pass.WorldToView;
        pass.List.Blend = blend;
        for (int i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            var at = Vector2.Transform(particle.At + PathOffset(particle), toView);
            Show(pass, particle, at);
            min = Vector2.Min(min, particle.At + Origin);
            max = Vector2.Max(max, particle.At + Origin);
        }
        // The list keeps its blend mode, so it is reset for whatever is drawn next.
        pass.List.Blend = Blend.Over;
        isSeen = pass.Sees(pass.ToView(new Box(min - new Vector2(Margin), max + new Vector2(Margin)), Matrix3x2.Identity));
    }

    private void Show(in DrawingPass pass, in Particle particle, Vector2 at)
    {
        float fraction = particle.Age / particle.Life;
        float alpha = Interpolate(opacity, fraction);
        float height = particle.Size * Interpolate(grow, fraction);
        if (alpha <= 0 || height <= 0)
        {
            return;
        }
        // The cosine runs from 1 through 0 to -1, so the picture narrows to an edge and then
        // appears mirrored.
        float width = tumble == 0 ? height : height * MathF.Cos((particle.Phase + particle.Age * tumble) * MathF.Tau);
        float turned = aim ? MathF.Atan2(particle.Speed.Y, particle.Speed.X) : 0;
        var (sin, cos) = MathF.SinCos(turned + float.DegreesToRadians(particle.Turn));
        var color = endColor is { } end ? Color.Lerp(particle.Color, end, fraction) : particle.Color;
        var toView = new Matrix3x2(cos * width, sin * width, -sin * height, cos * height, at.X, at.Y);
        particle.Picture.AddTo(pass.List, toView, color.WithAlpha(color.A * alpha).Packed());
        if (light > 0 && !pass.List.IsWorldComplete)
        {
            pass.List.AddLight(at, light * height, color.WithAlpha(alpha));
        }
    }

    /// <summary>How far a particle is off its straight path, because it sways or circles.</summary>
    private Vector2 PathOffset(in Particle particle)
    {
        var offset = Vector2.Zero;
        if (sway != 0)
        {
            // The swing builds up over the first third of a second, so a particle starts on its
            // path rather than beside it.
            float grown = MathF.Min(1, particle.Age * 3);
            offset.X = MathF.Sin((particle.Phase + particle.Age * swayPace) * MathF.Tau) * sway * grown * particle.Size;
        }
        if (circle != 0)
        {
            var (sin, cos) = MathF.SinCos((particle.Phase + particle.Age * circle) * MathF.Tau);
            offset += new Vector2(cos, sin) * area * MathF.Abs(Object.Scale.Y);
        }
        return offset;
    }

    /// <summary>Interpolates between evenly spaced values.</summary>
    private static float Interpolate(float[] values, float fraction)
    {
        // With values 1, 1, 0 and a fraction of 0.75, the position is 1.5, halfway between the
        // last two, which gives 0.5.
        float position = fraction * (values.Length - 1);
        int before = (int)position;
        // A single value has no neighbour to blend with and is returned as it is.
        return before >= values.Length - 1 ? values[^1] : float.Lerp(values[before], values[before + 1], position - before);
    }
}
