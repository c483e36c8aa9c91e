using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>The pulses of some cylinders, and the echoes of their two exhaust pipes.</summary>
internal sealed class ExhaustBank(float longPipe, float shortPipe, float reflection, int rate)
{
    private readonly Pipe _long = new(longPipe * rate / 1000, reflection, 0.35f);
    private readonly Pipe _short = new(shortPipe * rate / 1000, reflection + 0.07f, 0.25f);
    private float _slow;
    private float _fast;
    private float _slowFade;
    private float _fastFade;

    /// <summary>Sets the length of a pulse and the time of its rise, in seconds.</summary>
    public void Shape(float length, float rise, int sampleRate)
    {
        _slowFade = MathF.Exp(-1 / (length * sampleRate));
        _fastFade = MathF.Exp(-1 / (rise * sampleRate));
    }

    public void Fire(float height)
    {
        _slow += height;
        _fast += height;
    }

    public float Next(float noise)
    {
        _slow *= _slowFade;
        _fast *= _fastFade;
        var pulse = _slow - _fast;
        return _short.Next(_long.Next(pulse * (1 + 0.12f * noise)));
    }

    /// <summary>A pipe reflects part of a pulse at its end, with fewer high frequencies each time.</summary>
    private sealed class Pipe(float delay, float reflection, float damping)
    {
        private readonly DelayLine _line = new((int)delay + 2);
        private float _dull;

        public float Next(float sample)
        {
            _dull += (1 - damping) * (_line.Read(delay) - _dull);
            var sum = sample + reflection * _dull;
            _line.Write(sum);
            return sum;
        }
    }
}
