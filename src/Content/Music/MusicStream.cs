using Slipline.Content.Sounds;
using Slipline.Engine.Sound;

namespace Slipline.Content.Music;

/// <summary>
/// A looped piece of music. It is decoded on another thread when it is first played, far faster than it is
/// heard, and then kept: decoding allocates memory, which would cause garbage collections during a race.
/// </summary>
public sealed class MusicStream(Stream packed) : IAudioStream
{
    private readonly byte[][] _packets = OpusCodec.Read(packed);
    private short[] _samples = [];
    private volatile int _unpacked;
    private int _at;
    private Task? _unpacking;

    public int SampleRate => SampleBuffer.Rate;
    public int Channels => 2;
    public float Ahead => 0.48f;

    /// <summary>The length of one loop, in seconds.</summary>
    public float Length => _packets.Length * Song.Packet / (float)SampleBuffer.Rate;

    /// <summary>Ends when the whole piece is decoded. It can be played before.</summary>
    public Task Prepare() => _unpacking ??= Task.Run(Unpack);

    public void Restart()
    {
        _at = 0;
        Prepare();
    }

    public void Fill(Span<float> samples)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            if (_at >= _unpacked)
            {
                samples[i..].Clear();
                return;
            }
            samples[i] = _samples[_at++] / 32768f;
            if (_at == _samples.Length)
                _at = 0;
        }
    }

    private void Unpack()
    {
        var samples = _samples = new short[_packets.Length * Song.Packet * 2];
        var decoder = OpusCodec.MakeDecoder();
        for (var i = 0; i < _packets.Length; i++)
        {
            decoder.Decode(_packets[i], samples.AsSpan(i * Song.Packet * 2), Song.Packet);
            _unpacked = (i + 1) * Song.Packet * 2;
        }
    }
}
