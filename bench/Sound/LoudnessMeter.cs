namespace Slipline.Bench;

/// <summary>Measures recordings by ITU-R BS.1770: loudness in LUFS, and true peak in dB.</summary>
internal static class LoudnessMeter
{
    public const int Rate = 48000;

    /// <summary>Samples of both channels between two blocks, which are four times as long.</summary>
    private const int Hop = 2 * Rate / 10;

    private const double Silence = -70,
        QuietPassage = -10;

    private const int Oversampling = 4,
        KernelReach = 12;

    private static readonly float[][] Kernels = [.. Enumerable.Range(1, Oversampling - 1).Select(Kernel)];

    /// <summary>Loudness of the whole recording, without silence and quiet passages.</summary>
    public static double Integrated(ReadOnlySpan<float> samples)
    {
        var blocks = BlockPowers(samples);
        var gate = Gated(blocks, Silence) + QuietPassage;
        return Gated(blocks, gate);
    }

    /// <summary>Loudness of each 0.4 s, at steps of 0.1 s.</summary>
    public static double[] Momentary(ReadOnlySpan<float> samples) => [.. BlockPowers(samples).Select(Loudness)];

    /// <summary>The highest level of the curve through the samples, which may lie between two of them.</summary>
    public static double TruePeak(ReadOnlySpan<float> samples)
    {
        var peak = 0f;
        foreach (var sample in samples)
            peak = MathF.Max(peak, MathF.Abs(sample));
        for (var i = 2 * KernelReach; i < samples.Length - 2 * KernelReach; i++)
        {
            // Between two quiet samples there is no peak.
            if (MathF.Max(MathF.Abs(samples[i]), MathF.Abs(samples[i + 2])) < 0.6f * peak)
                continue;
            foreach (var kernel in Kernels)
            {
                var between = 0f;
                for (var k = 0; k < kernel.Length; k++)
                    between += kernel[k] * samples[i + 2 * (k + 1 - KernelReach)];
                peak = MathF.Max(peak, MathF.Abs(between));
            }
        }
        return 20 * Math.Log10(peak + 1e-9);
    }

    private static double Loudness(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    private static double Gated(double[] blocks, double gate)
    {
        var heard = blocks.Where(power => Loudness(power) > gate).ToArray();
        return heard.Length == 0 ? Loudness(0) : Loudness(heard.Average());
    }

    private static double[] BlockPowers(ReadOnlySpan<float> samples)
    {
        var hops = new double[samples.Length / Hop];
        for (var channel = 0; channel < 2; channel++)
        {
            // The filters of the standard, for 48 kHz: a shelf for the head's shadow, and a high-pass.
            var head = new Biquad(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            var low = new Biquad(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = 0; i < hops.Length * Hop; i += 2)
            {
                var sample = low.Next(head.Next(samples[i + channel]));
                hops[i / Hop] += sample * sample / (Hop / 2);
            }
        }
        return [.. Enumerable.Range(0, Math.Max(0, hops.Length - 3)).Select(i => hops.AsSpan(i, 4).ToArray().Average())];
    }

    /// <summary>A windowed sinc that reads a sample some quarters after its middle.</summary>
    private static float[] Kernel(int quarters) =>
        [
            .. Enumerable
                .Range(1 - KernelReach, 2 * KernelReach)
                .Select(k =>
                {
                    var x = Math.PI * (k - quarters / (double)Oversampling);
                    return (float)(Math.Sin(x) / x * (0.5 + 0.5 * Math.Cos(x / KernelReach)));
                }),
        ];

    private sealed class Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        private double _first,
            _second;

        public double Next(double sample)
        {
            var filtered = b0 * sample + _first;
            _first = b1 * sample - a1 * filtered + _second;
            _second = b2 * sample - a2 * filtered;
            return filtered;
        }
    }
}
