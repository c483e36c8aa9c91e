using System.Diagnostics;
using System.Runtime.InteropServices;
using Slipline.Engine.Desktop.Sound;
using Slipline.Engine.Sound;

namespace Slipline.Engine.Desktop.Tests.Sound;

/// <summary>Records sounds without a sound card, and measures the samples.</summary>
public sealed partial class SoundCardTests : IDisposable
{
    private const int Rate = 48000;

    /// <summary>The sound library writes into this file instead of the speakers.</summary>
    private static readonly string Speakers = Path.Combine(AppContext.BaseDirectory, "speakers.wav");

    private readonly GameHost _host = new() { Report = (where, e) => throw new InvalidOperationException(where, e) };
    private readonly SoundCard _card;
    private readonly SceneObject _horn = new("horn");

    static SoundCardTests()
    {
        if (!OperatingSystem.IsLinux())
            return;
        // The library reads its settings once, when a test first uses it. It does not see what .NET sets in the environment.
        var settings = Path.ChangeExtension(Speakers, ".conf");
        File.WriteAllText(settings, $"drivers = wave\n[wave]\nfile = {Speakers}\n");
        SetEnvironment("ALSOFT_CONF", settings, overwrite: 1);
    }

    public SoundCardTests()
    {
        _card = SoundCard.Recorder(_host.Sound, Rate);
        _host.Drawing.Viewpoint = new(Vector3.Zero, Quaternion.Identity, 60);
        _host.Scenes.Active.Add(_horn);
    }

    public void Dispose() => _card.Dispose();

    private static AudioClip Tone(float hertz, float seconds = 0.5f, float level = 0.5f)
    {
        var samples = new float[(int)(Rate * seconds)];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = level * MathF.Sin(MathF.Tau * hertz * i / Rate);
        return AudioClip.From($"{hertz} Hz", Rate, 1, samples);
    }

    private AudioSource Loop(float hertz) =>
        _horn.Add(
            new AudioSource
            {
                Clip = Tone(hertz),
                Loops = true,
                IsPositional = true,
                MinDistance = 5,
            }
        );

    /// <summary>Runs the game and returns both channels.</summary>
    private (float[] Left, float[] Right) Hear(float seconds, Action? eachFrame = null, float frameSeconds = 0.02f)
    {
        var frame = 2 * (int)(frameSeconds * Rate);
        var samples = new float[(int)MathF.Round(seconds / frameSeconds) * frame];
        for (var at = 0; at < samples.Length; at += frame)
        {
            eachFrame?.Invoke();
            _host.Frame(frameSeconds);
            _card.Record(samples.AsSpan(at, frame));
        }
        return ([.. samples.Where((_, i) => i % 2 == 0)], [.. samples.Where((_, i) => i % 2 == 1)]);
    }

    private static float Loudness(ReadOnlySpan<float> samples)
    {
        var sum = 0.0;
        foreach (var sample in samples)
            sum += sample * sample;
        return (float)Math.Sqrt(sum / samples.Length);
    }

    private static float Frequency(ReadOnlySpan<float> samples)
    {
        var rises = 0;
        for (var i = 1; i < samples.Length; i++)
            if (samples[i - 1] < 0 && samples[i] >= 0)
                rises++;
        return rises * (float)Rate / samples.Length;
    }

    [Fact]
    public void A_sound_to_the_right_is_louder_in_the_right_ear_and_fades_with_distance()
    {
        _horn.Transform.Position = new Vector3(10, 0, 0);
        Loop(440).Play();
        Hear(0.1f);
        var (left, right) = Hear(0.5f);
        Assert.InRange(Frequency(right), 435, 445);
        Assert.True(Loudness(right) > 2 * Loudness(left), $"left {Loudness(left)}, right {Loudness(right)}");

        _horn.Transform.Position = new Vector3(40, 0, 0);
        Hear(0.2f);
        Assert.InRange(Loudness(right) / Loudness(Hear(0.3f).Right), 3, 6);
    }

    [Fact]
    public void An_approaching_sound_has_a_higher_pitch()
    {
        _horn.Transform.Position = new Vector3(0, 0, 100);
        Loop(1000).Play();
        void Approach() => _horn.Transform.Position -= new Vector3(0, 0, 0.8f);
        Hear(0.4f, Approach);
        var (left, _) = Hear(0.5f, Approach);
        Assert.InRange(Frequency(left), 1050, 1075);
    }

    [Fact]
    public void Buses_change_volume_pitch_and_brightness_of_all_that_plays_through_them()
    {
        var bus = new AudioBus("cars", new AudioBus("all"));
        var mixer = new AudioMixer()
            .Expose("Volume", bus, BusValue.Volume)
            .Expose("Pitch", bus, BusValue.Pitch)
            .Expose("Lowpass", bus, BusValue.Lowpass);
        _horn
            .Add(
                new AudioSource
                {
                    Clip = Tone(8000),
                    Loops = true,
                    Bus = bus,
                }
            )
            .Play();
        var open = Loudness(Hear(0.3f).Left);

        Assert.True(mixer.Set("Volume", -20));
        Hear(0.1f);
        Assert.InRange(Loudness(Hear(0.2f).Left) / open, 0.09, 0.11);

        mixer.Set("Volume", 0);
        mixer.Set("Lowpass", 3000);
        Hear(0.1f);
        Assert.InRange(Loudness(Hear(0.2f).Left) / open, 0.05, 0.5);

        mixer.Set("Lowpass", AudioBus.Open);
        mixer.Set("Pitch", 0.5f);
        Hear(0.1f);
        Assert.InRange(Frequency(Hear(0.2f).Left), 3980, 4020);
        Assert.False(mixer.Set("Reverb", 1));
        Assert.Equal(0, mixer.Get("Reverb"));
    }

    [Fact]
    public void One_shots_end_give_their_voice_back_and_do_not_lose_their_last_moment()
    {
        var first = _host.Sound.PlayOnce(Tone(500, 0.21f));
        var heard = Hear(0.4f).Left;
        Assert.False(first.IsPlaying);
        Assert.InRange(Array.FindLastIndex(heard, s => MathF.Abs(s) > 0.1f), 0.2f * Rate, 0.235f * Rate);
        Assert.Same(first, _host.Sound.PlayOnce(Tone(500, 0.1f)));
        Assert.InRange(Loudness(Hear(0.1f).Left), 0.1f, 1);
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(0.04f)]
    [InlineData(0.1f)]
    public void A_sound_shorter_than_a_frame_is_heard(float frameSeconds)
    {
        _host.Sound.PlayOnce(Tone(1000, 0.015f));
        Assert.InRange(Hear(0.4f, frameSeconds: frameSeconds).Left.Max(), 0.25f, 0.5f);
    }

    private sealed class Siren : IAudioStream
    {
        private float _turn;
        public int SampleRate => 44100;
        public int Restarts { get; private set; }

        public void Restart() => Restarts++;

        public void Fill(Span<float> samples)
        {
            foreach (ref var sample in samples)
            {
                _turn = (_turn + 600f / SampleRate) % 1;
                sample = 0.4f * MathF.Sin(MathF.Tau * _turn);
            }
        }
    }

    [Fact]
    public void Streams_play_without_gaps_and_fall_silent_with_their_object()
    {
        _horn.Add(new AudioSource { Stream = new Siren(), PlaysAtOnce = true });
        Hear(0.1f);
        var (left, _) = Hear(0.5f);
        Assert.InRange(Frequency(left), 597, 603);
        for (var i = 0; i + 480 <= left.Length; i += 480)
            Assert.InRange(Loudness(left.AsSpan(i, 480)), 0.1f, 0.5f);

        _horn.SetActive(false);
        Hear(0.1f);
        Assert.InRange(Loudness(Hear(0.1f).Left), 0, 0.0001f);
    }

    [Fact]
    public void A_stream_that_was_silent_for_long_starts_at_its_beginning_and_goes_on_after_a_silence()
    {
        var siren = new Siren();
        var source = _horn.Add(new AudioSource { Stream = siren, Volume = 0 });
        source.Play();
        Hear(1);
        source.Volume = 1;
        Hear(0.1f);
        Assert.Equal(1, siren.Restarts);

        source.Volume = 0;
        Hear(0.1f);
        source.Volume = 1;
        Assert.InRange(Loudness(Hear(0.1f).Left), 0.1f, 1);
        Assert.Equal(1, siren.Restarts);
        source.Play();
        Hear(0.1f);
        Assert.Equal(2, siren.Restarts);
    }

    /// <summary>A full disk stands for a device that is lost.</summary>
    [Theory]
    [InlineData("/nowhere/speakers.wav")]
    [InlineData("/dev/full")]
    public void What_plays_without_a_device_is_heard_from_the_next_one(string firstDevice)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The devices are staged with Linux's means.");
        File.Delete(Speakers);
        File.CreateSymbolicLink(Speakers, firstDevice);
        using var card = SoundCard.Connect(_host.Sound);
        Loop(440).Play();
        Play(static () => false, 0.5f);

        File.Delete(Speakers);
        Play(static () => new FileInfo(Speakers) is { Exists: true, Length: > Rate * 2 * sizeof(float) }, 10);
        var heard = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(Speakers).AsSpan()[^(Rate * sizeof(float))..]).ToArray();
        Assert.InRange(Frequency([.. heard.Where((_, i) => i % 2 == 0)]), 435, 445);

        void Play(Func<bool> isEnough, float maxSeconds)
        {
            for (var time = Stopwatch.StartNew(); time.Elapsed.TotalSeconds < maxSeconds && !isEnough(); Thread.Sleep(20))
                _host.Frame(0.02f);
        }
    }

    [Fact]
    public void Playing_allocates_nothing()
    {
        _horn.Transform.Position = new Vector3(0, 0, 10);
        Loop(300).Play();
        var click = Tone(900, 0.05f);
        var heard = new float[1920];
        Assert.Equal(
            0,
            Allocations.Of(() =>
            {
                for (var i = 0; i < 100; i++)
                    Step();
            })
        );

        void Step()
        {
            _horn.Transform.Position += new Vector3(0.1f, 0, 0);
            if (_host.Clock.FrameCount % 5 == 0)
                _host.Sound.PlayOnce(click);
            _host.Frame(0.02f);
            _card.Record(heard);
        }
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironment(string name, string value, int overwrite);
}
