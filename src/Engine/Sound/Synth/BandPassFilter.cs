/*
 * Filters samples one by one around a centre frequency; Tune must run before the first Next and
 * can run again mid-sound, since it leaves the memory in low and band alone.
 */
namespace Marigold.Engine.Synth;

/// <summary>A band-pass filter.</summary>
public struct BandPassFilter
{
    private double pull;
    private double damp;
    private double scale;
    private double low;
    private double band;

    public void Tune(double hertz, double octaves)
    {
        pull = Math.Tan(Math.PI * hertz / Instrument.Rate);
        // A width of one octave gives 1 / 1.414 = 0.707.
        damp = (Math.Pow(2, octaves) - 1) / Math.Pow(2, octaves / 2);
        scale = 1 / (1 + pull * (pull + damp));
    }

    public double Next(double input)
    {
        double middle = scale * (band + pull * (input - low));
        double bottom = low + pull * middle;
        band = 2 * middle - band;
        low = 2 * bottom - low;
        return damp * middle;
    }
}
