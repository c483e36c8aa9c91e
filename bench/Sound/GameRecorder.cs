using Slipline.Content.Music;
using Slipline.Engine.Desktop.Sound;
using Slipline.Engine.Sound;

namespace Slipline.Bench;

/// <summary>Records what the speakers of a game would play, frame by frame. Its music is recorded apart from everything else.</summary>
internal sealed class GameRecorder : ISoundCard, IDisposable
{
    private static readonly int FrameSamples = 2 * (int)MathF.Round(TestGame.FrameSeconds * LoudnessMeter.Rate);

    private readonly SoundCard _musicCard,
        _card;
    private readonly List<Voice> _playing = [];
    private readonly List<float> _music = [],
        _sounds = [];
    private readonly float[] _frame = new float[FrameSamples];

    public GameRecorder(SoundWorld sound)
    {
        _musicCard = SoundCard.Recorder(sound, LoudnessMeter.Rate);
        _card = SoundCard.Recorder(sound, LoudnessMeter.Rate);
        sound.Card = this;
    }

    /// <summary>Seconds since the recording began.</summary>
    public float Now => _music.Count / 2 / (float)LoudnessMeter.Rate;

    public void Play(IReadOnlyList<Voice> voices)
    {
        Record(voices, _musicCard, _music, isMusic: true);
        Record(voices, _card, _sounds, isMusic: false);
    }

    /// <summary>Forgets what was recorded, and begins anew.</summary>
    public void Restart()
    {
        _music.Clear();
        _sounds.Clear();
    }

    /// <summary>The recording between two times in seconds, as interleaved stereo.</summary>
    public float[] Cut(float from, float to, bool withMusic = true)
    {
        var samples = _sounds[At(from)..At(to)].ToArray();
        if (withMusic)
            for (var i = 0; i < samples.Length; i++)
                samples[i] += _music[At(from) + i];
        return samples;
    }

    public void Dispose()
    {
        foreach (var card in (SoundCard[])[_musicCard, _card])
        {
            card.Select();
            card.Dispose();
        }
    }

    private static int At(float seconds) => 2 * (int)MathF.Round(seconds * LoudnessMeter.Rate);

    private void Record(IReadOnlyList<Voice> voices, SoundCard card, List<float> samples, bool isMusic)
    {
        _playing.Clear();
        foreach (var voice in voices)
            if (voice.Stream is MusicStream == isMusic)
                _playing.Add(voice);
        card.Select();
        card.Play(_playing);
        // The game runs faster than real time, and would overtake the decoding of its music.
        foreach (var voice in _playing)
            if (voice.Stream is MusicStream music && voice.StreamedStart == voice.Start)
                music.Prepare().Wait();
        card.Record(_frame);
        samples.AddRange(_frame);
    }
}
