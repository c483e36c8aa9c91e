using Silk.NET.OpenAL;
using Slipline.Engine.Sound;

namespace Slipline.Engine.Desktop.Sound;

/// <summary>One OpenAL source, and the voice that it is playing.</summary>
internal sealed unsafe class CardVoice(OpenAl card, int number)
{
    private readonly uint _source = card.MakeSource();
    private readonly uint _lowpass = card.MakeLowpass();
    private ListenerMix _heard;
    private float _size = -1;
    private StreamFeed? _feed;

    public int Number { get; } = number;
    public Voice? Voice { get; private set; }
    public int Start { get; private set; }
    public StreamFeed? Feed => _feed;

    /// <summary>The source is muted and waits to be freed.</summary>
    public bool IsMuted { get; private set; }

    /// <summary>The source is playing out the sound of a voice that has ended.</summary>
    public bool IsRinging => Voice == null && card.IsPlaying(_source);

    public void Begin(Voice voice, uint buffer)
    {
        Free();
        (Voice, Start, voice.CardVoice) = (voice, voice.Start, Number);
        _heard = default;
        Hear(voice);
        if (voice.Stream is { } stream)
        {
            if (voice.StreamedStart != voice.Start)
                stream.Restart();
            voice.StreamedStart = voice.Start;
            _feed = new StreamFeed(card, _source, stream);
        }
        else
        {
            // Queued even when there is only one: a looping source that owns its buffer can crash when its pitch changes.
            card.Api.SourceQueueBuffers(_source, 1, &buffer);
            card.Api.SetSourceProperty(_source, SourceBoolean.Looping, voice.Loops);
            // The voice was out of earshot until now.
            if (voice.Time > 0)
                card.Api.SetSourceProperty(_source, SourceFloat.SecOffset, MathF.Min(voice.Time, voice.Clip!.Length - 0.01f));
            card.Api.SourcePlay(_source);
        }
    }

    public void Hear(Voice voice)
    {
        var heard = voice.Heard;
        if (heard.Gain != _heard.Gain)
            card.Api.SetSourceProperty(_source, SourceFloat.Gain, heard.Gain);
        if (heard.Pitch != _heard.Pitch)
            card.Api.SetSourceProperty(_source, SourceFloat.Pitch, Math.Clamp(heard.Pitch, 0.05f, 10));
        if (heard.Lowpass != _heard.Lowpass)
            card.SetLowpass(_source, _lowpass, heard.Lowpass);
        var size = voice.IsPositional ? voice.MinDistance / 2 : 0;
        if (heard.Place != _heard.Place || size != _size)
            card.Place(_source, heard.Place, size);
        (_heard, _size) = (heard, size);
    }

    /// <summary>Mutes the source at once and stops it a frame later, to avoid a click.</summary>
    public void Mute()
    {
        card.Api.SetSourceProperty(_source, SourceFloat.Gain, 0);
        IsMuted = true;
        Leave();
    }

    /// <summary>Lets the rest of its sound play without the voice.</summary>
    public void Leave()
    {
        if (Voice is { } voice && voice.CardVoice == Number)
            voice.CardVoice = 0;
        Voice = null;
    }

    public void Free()
    {
        card.Api.SourceStop(_source);
        _feed?.Dispose();
        _feed = null;
        IsMuted = false;
        card.Api.SetSourceProperty(_source, SourceBoolean.Looping, false);
        card.Api.SetSourceProperty(_source, SourceInteger.Buffer, 0);
    }
}
