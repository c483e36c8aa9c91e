using FftSharp;

namespace Slipline.Bench;

/// <summary>The mean power spectrum of a mono sound.</summary>
internal sealed class Spectrum
{
    /// <summary>Samples in one window.</summary>
    public const int Size = 32768;

    /// <summary>Half a semitone: an engine's revs never stand quite still.</summary>
    private const double PartialWidth = 1.03;

    private readonly double[] _power = new double[Size / 2];

    public Spectrum(ReadOnlySpan<float> samples)
    {
        var window = new FftSharp.Windows.Hanning().Create(Size);
        var part = new double[Size];
        for (var start = 0; start < Math.Max(1, samples.Length - Size / 2); start += Size / 2)
        {
            for (var i = 0; i < Size; i++)
                part[i] = start + i < samples.Length ? samples[start + i] * window[i] : 0;
            var bins = FFT.Forward(part);
            for (var i = 1; i < _power.Length; i++)
                _power[i] += bins[i].Real * bins[i].Real + bins[i].Imaginary * bins[i].Imaginary;
        }
    }

    /// <summary>Share of the energy that lies in a band, from 0 to 1.</summary>
    public double Share(double fromHertz, double toHertz = LoudnessMeter.Rate) =>
        _power.Where((_, i) => Hertz(i) >= fromHertz && Hertz(i) < toHertz).Sum() / _power.Sum();

    /// <summary>The strongest single tone: its frequency, and its share of the energy.</summary>
    public (double Hertz, double Share) StrongestPartial()
    {
        var peak = Hertz(Array.IndexOf(_power, _power.Max()));
        return (peak, Share(peak / PartialWidth, peak * PartialWidth));
    }

    private static double Hertz(int bin) => bin * (double)LoudnessMeter.Rate / Size;
}
