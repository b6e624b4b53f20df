using System.Numerics;

namespace Marigold.Engine;

// How the particles look just now.
public sealed partial class ParticleEffect
{
    /// <summary>So far beyond the edge of the view an effect still plays, so that it is never seen to begin.</summary>
    private const float Margin = 200;

    internal override void Draw(in DrawingPass pass)
    {
        if (state == State.Still)
        {
            return;
        }
        var min = Position.AsVector2();
        var max = min;
        var place = Matrix3x2.CreateTranslation(Ground) * pass.WorldToView;
        pass.List.Blend = blend;
        for (int i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            var at = Vector2.Transform(particle.At + Wandering(particle), place);
            Show(pass, particle, at);
            min = Vector2.Min(min, particle.At + Ground);
            max = Vector2.Max(max, particle.At + Ground);
        }
        pass.List.Blend = Blend.Over;
        isSeen = pass.Sees(pass.InView(new Box(min - new Vector2(Margin), max + new Vector2(Margin)), Matrix3x2.Identity));
    }

    private void Show(in DrawingPass pass, in Particle particle, Vector2 at)
    {
        float share = particle.Age / particle.Life;
        float opacity = At(show, share);
        float large = particle.Size * At(grow, share);
        if (opacity <= 0 || large <= 0)
        {
            return;
        }
        float wide = tumble == 0 ? large : large * MathF.Cos((particle.Phase + particle.Age * tumble) * MathF.Tau);
        float turned = aim ? MathF.Atan2(particle.Speed.Y, particle.Speed.X) : 0;
        var (sin, cos) = MathF.SinCos(turned + float.DegreesToRadians(particle.Turn));
        var color = endColor is { } end ? Color.Lerp(particle.Color, end, share) : particle.Color;
        var place = new Matrix3x2(cos * wide, sin * wide, -sin * large, cos * large, at.X, at.Y);
        particle.Picture.AddTo(pass.List, place, color.WithAlpha(color.A * opacity).Packed());
        if (light > 0 && !pass.List.IsWorldOver)
        {
            pass.List.AddLight(at, light * large, color.WithAlpha(opacity));
        }
    }

    /// <summary>What takes a particle off its straight way: swaying, and going round.</summary>
    private Vector2 Wandering(in Particle particle)
    {
        var off = Vector2.Zero;
        if (sway != 0)
        {
            float grown = MathF.Min(1, particle.Age * 3);
            off.X = MathF.Sin((particle.Phase + particle.Age * swayPace) * MathF.Tau) * sway * grown * particle.Size;
        }
        if (circle != 0)
        {
            var (sin, cos) = MathF.SinCos((particle.Phase + particle.Age * circle) * MathF.Tau);
            off += new Vector2(cos, sin) * area * MathF.Abs(Object.Scale.Y);
        }
        return off;
    }

    /// <summary>The value between evenly spaced ones.</summary>
    private static float At(float[] values, float share)
    {
        float place = share * (values.Length - 1);
        int before = (int)place;
        return before >= values.Length - 1 ? values[^1] : float.Lerp(values[before], values[before + 1], place - before);
    }
}
