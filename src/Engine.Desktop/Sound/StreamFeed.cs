using Silk.NET.OpenAL;
using Slipline.Engine.Sound;

namespace Slipline.Engine.Desktop.Sound;

/// <summary>Streams generated audio to a source, in small buffers.</summary>
internal sealed unsafe class StreamFeed : IDisposable
{
    private const int BufferCount = 4;
    private const BufferFormat MonoFloat = (BufferFormat)0x10010;
    private const BufferFormat StereoFloat = (BufferFormat)0x10011;

    private readonly OpenAl _card;
    private readonly AL _api;
    private readonly uint _source;
    private readonly IAudioStream _stream;
    private readonly uint[] _buffers;
    private readonly float[] _samples;
    private bool _isOver;

    public StreamFeed(OpenAl card, uint source, IAudioStream stream)
    {
        _card = card;
        _api = card.Api;
        _source = source;
        _stream = stream;
        _samples = new float[(int)(stream.SampleRate * stream.Ahead / BufferCount) * stream.Channels];
        _buffers = _api.GenBuffers(BufferCount);
        foreach (var buffer in _buffers)
            Fill(buffer);
        _api.SourcePlay(source);
    }

    /// <summary>Comes from the feeding thread.</summary>
    public void Supply()
    {
        lock (_buffers)
        {
            if (_isOver)
                return;
            _api.GetSourceProperty(_source, GetSourceInteger.BuffersProcessed, out var played);
            for (; played > 0; played--)
            {
                uint buffer;
                _api.SourceUnqueueBuffers(_source, 1, &buffer);
                Fill(buffer);
            }
            // After a buffer underrun the source has stopped.
            if (!_card.IsPlaying(_source))
                _api.SourcePlay(_source);
        }
    }

    /// <summary>The caller must stop the source first.</summary>
    public void Dispose()
    {
        lock (_buffers)
        {
            _isOver = true;
            _api.SetSourceProperty(_source, SourceInteger.Buffer, 0);
            _api.DeleteBuffers(_buffers);
        }
    }

    private void Fill(uint buffer)
    {
        try
        {
            _stream.Fill(_samples);
        }
        catch (Exception e)
        {
            _samples.AsSpan().Clear();
            Log.Failure($"Sound of {_stream.GetType().Name}", e);
        }
        fixed (float* samples = _samples)
            _api.BufferData(
                buffer,
                _stream.Channels == 2 ? StereoFloat : MonoFloat,
                samples,
                _samples.Length * sizeof(float),
                _stream.SampleRate
            );
        _api.SourceQueueBuffers(_source, 1, &buffer);
    }
}
