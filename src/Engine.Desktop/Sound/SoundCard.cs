using System.Diagnostics;
using Silk.NET.OpenAL;
using Slipline.Engine.Sound;

namespace Slipline.Engine.Desktop.Sound;

/// <summary>Plays the audible voices of a game on the speakers or into a recording.</summary>
public sealed class SoundCard : ISoundCard, IDisposable
{
    private const int MaxVoices = 96;
    private const float Inaudible = 0.0008f;
    private static readonly TimeSpan TimeBetweenLooks = TimeSpan.FromSeconds(0.5);

    /// <summary>A quarter of a stream's shortest buffer. With 1 ms, a laptop's processor would never rest.</summary>
    private static readonly TimeSpan TimeBetweenFeeds = TimeSpan.FromMilliseconds(5);

    private readonly List<CardVoice> _voices = [];
    private readonly List<StreamFeed> _feeds = [];
    private readonly Thread? _feeder;
    private volatile OpenAl? _card;
    private volatile bool _isOver;

    private SoundCard(OpenAl? card, bool feedsItself)
    {
        _card = card;
        if (!feedsItself)
            return;
        _feeder = new Thread(Run)
        {
            Name = "Sound",
            IsBackground = true,
            Priority = ThreadPriority.AboveNormal,
        };
        _feeder.Start();
    }

    /// <summary>
    /// Connects a game to the speakers. Without a sound device the game runs silently until there is one. Returns null if the sound library
    /// doesn't load.
    /// </summary>
    public static SoundCard? Connect(SoundWorld sound)
    {
        try
        {
            var speakers = OpenAl.OpenSpeakers();
            if (speakers == null)
                Log.Info("No sound card was found: the game plays silently until there is one.");
            var card = new SoundCard(speakers, feedsItself: true);
            sound.Card = card;
            return card;
        }
        catch (Exception e) when (e is DllNotFoundException or BadImageFormatException)
        {
            Log.Warning($"Sound library: {e.Message}");
            return null;
        }
    }

    /// <summary>Records the mix instead of playing it: call <see cref="Record"/> after each frame.</summary>
    public static SoundCard Recorder(SoundWorld sound, int sampleRate = 48000)
    {
        var recorder = new SoundCard(OpenAl.OpenRecorder(sampleRate), feedsItself: false);
        sound.Card = recorder;
        return recorder;
    }

    /// <summary>Needed before each use where there are several recorders.</summary>
    public void Select() => _card?.Select();

    /// <summary>The next samples of a recording, as interleaved stereo. Full scale is 1, and louder samples are not clipped.</summary>
    public void Record(Span<float> samples)
    {
        const int step = 2 * 480;
        for (var at = 0; at < samples.Length; at += step)
        {
            foreach (var feed in _feeds)
                feed.Supply();
            _card?.Render(samples.Slice(at, Math.Min(step, samples.Length - at)));
        }
    }

    public void Play(IReadOnlyList<Voice> voices)
    {
        if (_card is not { IsConnected: true } card)
        {
            // Sounds that begin or end without a device would all be heard with the next one.
            foreach (var played in _voices)
                if (played.Voice is { IsPlaying: false })
                    Silence(played);
            return;
        }
        for (var i = 0; i < _voices.Count; i++)
            Release(_voices[i]);
        for (var i = 0; i < voices.Count; i++)
        {
            var voice = voices[i];
            if (voice.CardVoice > 0)
                _voices[voice.CardVoice - 1].Hear(voice);
            else if (voice.Heard.Gain > Inaudible)
                Begin(card, voice);
        }
    }

    public void Dispose()
    {
        _isOver = true;
        _feeder?.Join();
        foreach (var voice in _voices)
            voice.Free();
        _card?.Dispose();
    }

    private void Release(CardVoice played)
    {
        if (played.IsMuted)
            played.Free();
        if (played.Voice is not { } voice)
            return;
        var isOver = !voice.IsPlaying && !voice.WasCut;
        if (isOver && voice.Start == played.Start)
            played.Leave();
        else if (!voice.IsPlaying || voice.Start != played.Start || voice.Heard.Gain <= Inaudible && (voice.Loops || voice.Stream != null))
            Silence(played);
    }

    private void Silence(CardVoice played)
    {
        if (played.Feed is { } feed)
            lock (_feeds)
                _feeds.Remove(feed);
        played.Mute();
    }

    private void Begin(OpenAl card, Voice voice)
    {
        var free = FindFree(card);
        if (free == null || voice.Clip == null && voice.Stream == null)
            return;
        free.Begin(voice, voice.Stream == null ? BufferOf(card, voice.Clip!) : 0);
        if (free.Feed is { } feed)
            lock (_feeds)
                _feeds.Add(feed);
    }

    private CardVoice? FindFree(OpenAl card)
    {
        foreach (var voice in _voices)
            if (voice.Voice == null && !voice.IsMuted && !voice.IsRinging)
                return voice;
        if (_voices.Count == MaxVoices)
            return null;
        _voices.Add(new CardVoice(card, _voices.Count + 1));
        return _voices[^1];
    }

    private uint BufferOf(OpenAl card, AudioClip clip)
    {
        if (clip.CardCopy is CardCopy copy && copy.Card == this)
            return copy.Buffer;
        var buffer = card.Api.GenBuffer();
        card.Api.BufferData(buffer, clip.Channels == 2 ? BufferFormat.Stereo16 : BufferFormat.Mono16, clip.Samples, clip.SampleRate);
        clip.CardCopy = new CardCopy(this, buffer);
        return buffer;
    }

    /// <summary>Feeds the streams, and looks for a device, which may take longer than a frame.</summary>
    private void Run()
    {
        for (var sinceLook = Stopwatch.StartNew(); !_isOver; Thread.Sleep(TimeBetweenFeeds))
        {
            lock (_feeds)
                foreach (var feed in _feeds)
                    feed.Supply();
            if (sinceLook.Elapsed < TimeBetweenLooks)
                continue;
            if (_card is { } card)
                card.KeepConnected();
            else
                _card = OpenAl.OpenSpeakers();
            sinceLook.Restart();
        }
    }

    private sealed record CardCopy(SoundCard Card, uint Buffer);
}
