using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>Provides the audio bus for a car's sounds.</summary>
public interface IEngineSoundMixerProvider
{
    AudioBus? AudioMixer { get; }
}

/// <summary>Plays a car's engine sound from a few values that are set in every frame.</summary>
public sealed class EngineSynthesiser(EngineCharacter character) : Component, IUpdate
{
    private const float MinDistance = 7;
    private const float MaxDistance = 220;

    /// <summary>Share of the maximum revs at which the limiter cuts in.</summary>
    private const float LimiterFrom = 0.992f;

    private readonly EngineVoice _voice = new(character, (uint)RandomSource.Looks.Range(1, 1000));
    private AudioSource? _source;
    private bool _wasShifting;
    private float _pull;

    public float MaxRpmLimit { get; set; } = 8000;
    public float CarMaxSpeed { get; set; } = 250;
    public float EngineRpm { get; set; } = 900;

    /// <summary>In km/h.</summary>
    public float CarSpeed { get; set; }

    public bool IsGasPedalPressed { get; set; }
    public bool IsReversing { get; set; }
    public bool IsShifting { get; set; }
    public bool IsGasCut { get; set; }
    public bool HasReverseGear { get; set; } = true;
    public bool HasRpmLimiter { get; set; } = true;

    public float Volume { get; set; } = 1;

    /// <summary>Played with each change of gear, and after a strong pull of a turbocharged engine.</summary>
    public AudioClip? ShiftClip { get; init; }
    public AudioClip? BlowOffClip { get; init; }

    public void Update()
    {
        var seconds = Host.Clock.UnscaledDeltaTime;
        // While the throttle is cut, the car reports a released pedal, though the driver is pressing it.
        var isPulling = (IsGasPedalPressed || IsGasCut) && !IsShifting;
        _voice.Rpm = EngineRpm;
        _voice.Load = isPulling ? 1 : 0;
        _voice.Speed = Math.Clamp(MathF.Abs(CarSpeed) / MathF.Max(1, CarMaxSpeed), 0, 1.2f) * (IsReversing ? 1.6f : 1);
        _voice.IsLimited = HasRpmLimiter && isPulling && (IsGasCut || EngineRpm >= LimiterFrom * MaxRpmLimit);
        _source!.Volume = Volume;

        if (IsShifting && !_wasShifting)
            PlayBeside(ShiftClip, 0.5f);
        if (!isPulling && _pull > 0.6f && character.Turbo > 0)
            PlayBeside(BlowOffClip, 0.6f * character.Turbo);
        _pull = isPulling && EngineRpm > 0.45f * MaxRpmLimit ? _pull + seconds : 0;
        _wasShifting = IsShifting;
    }

    protected override void OnEnabled()
    {
        _source ??= SceneObject.Add(
            new AudioSource
            {
                Stream = _voice,
                Bus = SceneObject.GetInParents<IEngineSoundMixerProvider>()?.AudioMixer,
                IsPositional = true,
                MinDistance = MinDistance,
                MaxDistance = MaxDistance,
                PlaysAtOnce = true,
            }
        );
        _source.Enabled = true;
    }

    protected override void OnDisabled() => _source!.Enabled = false;

    private void PlayBeside(AudioClip? clip, float volume)
    {
        if (clip == null)
            return;
        var voice = Host.Sound.PlayOnceAt(Transform.Position, clip, _source!.Bus, volume * Volume, RandomSource.Looks.Range(0.94f, 1.06f));
        voice.MinDistance = MinDistance;
    }
}
