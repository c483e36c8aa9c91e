/*
 * Adds an artificial room to a sound. Around sends a whole buffer through a new Reverb, one Next
 * call per sample in order of time, since the delay lines and damping states carry the echoes from
 * call to call. Next delays the mono input a little, reads the eight lines, and writes their mix
 * back together with the input.
 */
using Slipline.Engine.Sound;

namespace Slipline.Content.Sounds;

/// <summary>A feedback delay network of eight delays with damping.</summary>
public sealed class Reverb
{
    private static readonly int[] Lengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];

    private readonly DelayLine[] _lines;
    private readonly float[] _delays;
    private readonly float[] _gains;
    private readonly float[] _dull = new float[8];
    private readonly float[] _out = new float[8];
    private readonly DelayLine _before;
    private readonly float _damping;
    private readonly float _distance;

    /// <summary>The reverberation time in seconds, the room's size, and the damping of high frequencies (0 to 1).</summary>
    public Reverb(float seconds, float size = 1, float damping = 0.4f, float distance = 0.012f)
    {
        _delays = [.. Lengths.Select(length => length * size)];
        _lines = [.. _delays.Select(static delay => new DelayLine((int)delay + 2))];
        // Gives each line the loss per pass that leaves a thousandth, or -60 dB, after the given
        // seconds. A delay of 2,400 samples is 0.05 s, so for 1 s the gain is 0.708.
        _gains = [.. _delays.Select(delay => MathF.Pow(0.001f, delay / SampleBuffer.Rate / seconds))];
        _damping = damping;
        _distance = distance * SampleBuffer.Rate;
        _before = new DelayLine((int)_distance + 2);
    }

    public (float Left, float Right) Next(float left, float right)
    {
        _before.Write((left + right) / 2);
        var sent = _before.Read(_distance);
        var sum = 0f;
        for (var i = 0; i < 8; i++)
        {
            _dull[i] += (1 - _damping) * (_lines[i].Read(_delays[i]) * _gains[i] - _dull[i]);
            _out[i] = _dull[i];
            sum += _out[i];
        }
        // Needs the full sum, so it can't join the loop above. Taking a quarter of the sum from
        // each of eight values mixes the lines but keeps their total energy, so this step doesn't
        // change the decay.
        for (var i = 0; i < 8; i++)
            _lines[i].Write(_out[i] - sum / 4 + ((i & 1) == 0 ? sent : -sent));
        return ((_out[0] + _out[2] - _out[4] + _out[6]) / 2, (_out[1] - _out[3] + _out[5] + _out[7]) / 2);
    }

    /// <summary>Adds the reverb to a whole buffer.</summary>
    public static SampleBuffer Around(SampleBuffer buffer, float share, float seconds, float size = 1, float damping = 0.4f)
    {
        // Works in place and doesn't lengthen the buffer, so the tail stops at its end and callers
        // fade it out.
        var room = new Reverb(seconds, size, damping);
        for (var i = 0; i < buffer.Length; i++)
        {
            var (left, right) = room.Next(buffer.Left[i], buffer.Right[i]);
            if (buffer.Channels.Length == 1)
                buffer.Left[i] += share * (left + right) / 2;
            else
                (buffer.Left[i], buffer.Right[i]) = (buffer.Left[i] + share * left, buffer.Right[i] + share * right);
        }
        return buffer;
    }
}
