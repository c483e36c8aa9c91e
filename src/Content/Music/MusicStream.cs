using Slipline.Content.Sounds;
using Slipline.Engine.Sound;

namespace Slipline.Content.Music;

/// <summary>
/// A looped piece of music. It is decoded on another thread when it is first played, far faster than it is
/// heard, and then kept: decoding allocates memory, which would cause garbage collections during a race.
/// </summary>
/// <param name="entries">Where the piece may begin, as shares of its length. Each start takes another one than the last.</param>
public sealed class MusicStream(Stream packed, params float[] entries) : IAudioStream
{
    private const int PacketSamples = Song.Packet * 2;

    /// <summary>The sound card asks for this many seconds at once.</summary>
    private const float SecondsAhead = 0.48f;

    private const int PacketsAhead = (int)(SecondsAhead * SampleBuffer.Rate / Song.Packet) + 1;

    private readonly byte[][] _packets = OpusCodec.Read(packed);
    private short[] _samples = [];
    private bool[] _isDecoded = [];
    private int _at;
    private int _entry = entries.Length > 0 ? RandomSource.Looks.Range(0, entries.Length) : 0;
    private Task? _decoding;

    /// <summary>The piece that is decoded after this one, while this one plays, so that it can begin without delay.</summary>
    public MusicStream? Next { get; init; }

    public int SampleRate => SampleBuffer.Rate;
    public int Channels => 2;
    public float Ahead => SecondsAhead;

    /// <summary>The length of one loop, in seconds.</summary>
    public float Length => _packets.Length * Song.Packet / (float)SampleBuffer.Rate;

    /// <summary>Where the next start begins.</summary>
    private int EntryPacket => entries.Length > 0 ? (int)(entries[_entry] * _packets.Length) : 0;

    /// <summary>Ends when the whole piece is decoded. It can be played before.</summary>
    public Task Prepare()
    {
        lock (_packets)
        {
            if (_decoding != null)
                return _decoding;
            _samples = new short[_packets.Length * PacketSamples];
            _isDecoded = new bool[_packets.Length];
            var first = EntryPacket;
            return _decoding = Task.Run(() => Decode(first));
        }
    }

    /// <summary>Waits some milliseconds if the piece was not decoded before, or it would begin with silence.</summary>
    public void Restart()
    {
        var decoding = Prepare();
        var last = (EntryPacket + PacketsAhead) % _packets.Length;
        SpinWait.SpinUntil(() => Volatile.Read(ref _isDecoded[last]) || decoding.IsCompleted);
        _at = EntryPacket * PacketSamples;
        if (entries.Length > 0)
            _entry = (_entry + RandomSource.Looks.Range(1, entries.Length)) % entries.Length;
    }

    public void Fill(Span<float> samples)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            if (_at % PacketSamples == 0 && !Volatile.Read(ref _isDecoded[_at / PacketSamples]))
            {
                samples[i..].Clear();
                return;
            }
            samples[i] = _samples[_at++] / 32768f;
            if (_at == _samples.Length)
                _at = 0;
        }
    }

    /// <summary>Decodes the whole loop from a packet on.</summary>
    private void Decode(int first)
    {
        var decoder = OpusCodec.MakeDecoder();
        var discarded = new short[PacketSamples];
        for (var i = -OpusCodec.HeardBefore; i < _packets.Length; i++)
        {
            var packet = (first + i + _packets.Length) % _packets.Length;
            decoder.Decode(_packets[packet], i < 0 ? discarded : _samples.AsSpan(packet * PacketSamples), Song.Packet);
            if (i >= 0)
                Volatile.Write(ref _isDecoded[packet], true);
        }
        Next?.Prepare();
    }
}
