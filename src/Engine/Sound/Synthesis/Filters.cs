namespace Slipline.Engine.Sound;

/// <summary>A state-variable filter with low-pass, band-pass and high-pass outputs. The frequency may change with every sample.</summary>
public struct StateFilter
{
    private float _slope;
    private float _damping;
    private float _gain;
    private float _first;
    private float _second;

    /// <summary>A resonance of 0.7 is neutral; higher values make the filter ring at its frequency.</summary>
    public void Set(float hertz, float resonance, float sampleRate)
    {
        _slope = MathF.Tan(MathF.PI * Math.Clamp(hertz / sampleRate, 0.0001f, 0.49f));
        _damping = 1 / resonance;
        _gain = 1 / (1 + _slope * (_slope + _damping));
    }

    public float Low(float sample) => Run(sample).Low;

    public float Band(float sample) => Run(sample).Band * _damping;

    public float High(float sample)
    {
        var (low, band) = Run(sample);
        return sample - _damping * band - low;
    }

    private (float Low, float Band) Run(float sample)
    {
        var high = sample - _second;
        var band = _gain * (_first + _slope * high);
        var low = _second + _slope * band;
        _first = 2 * band - _first;
        _second = 2 * low - _second;
        return (low, band);
    }
}

/// <summary>A first-order low-pass, which also smooths control values.</summary>
public struct Smoother
{
    private float _share;

    public float Value;

    public void Set(float hertz, float sampleRate) => _share = 1 - MathF.Exp(-MathF.Tau * hertz / sampleRate);

    public float Next(float target) => Value += _share * (target - Value);
}

/// <summary>Returns samples from some time ago.</summary>
public sealed class DelayLine(int longest)
{
    private readonly float[] _samples = new float[longest + 2];
    private int _at;

    public void Write(float sample)
    {
        _at = _at + 1 == _samples.Length ? 0 : _at + 1;
        _samples[_at] = sample;
    }

    /// <summary>Interpolates between two samples.</summary>
    public float Read(float delay)
    {
        var whole = (int)delay;
        var index = _at - whole;
        if (index < 0)
            index += _samples.Length;
        var before = index == 0 ? _samples.Length - 1 : index - 1;
        return _samples[index] + (delay - whole) * (_samples[before] - _samples[index]);
    }
}

/// <summary>Fast random numbers between -1 and 1 that repeat for the same seed.</summary>
public struct WhiteNoise(uint seed)
{
    private uint _state = seed * 2654435761 | 1;

    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state * (1f / int.MaxValue);
    }
}
