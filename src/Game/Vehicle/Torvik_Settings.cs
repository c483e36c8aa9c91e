using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Engine.Sound;
using Slipline.Game.Driving;

namespace Slipline.Game.Vehicle;

/// <summary>What all full cars have in common.</summary>
public sealed record Torvik_Settings
{
    public const string Key = "Torvik Assets/Torvik_Settings";

    public float carMaxAngularVelocity { get; init; } = 6;
    public bool useWheelMassFromCarBodyMass { get; init; } = true;
    public bool dontUseAnyParticleEffects { get; init; }
    public bool dontUseSkidmarks { get; init; }

    public InputType DefaultCarInputType { get; init; } = InputType.Buttons;

    /// <summary>By how much a pedal on the screen rises per second while it is held, and falls when it is let go.</summary>
    public float UIButtonSensitivity { get; init; } = 10;
    public float UIButtonGravity { get; init; } = 10;

    /// <summary>The smoothing rate of steering by tilt, per second.</summary>
    public float gyroInputLerp { get; init; } = 5;
    public float gyroDefaultSensitivity { get; init; } = 4.5f;

    /// <summary>Degrees of full lock.</summary>
    public float steeringWheelDefaultSensitivity { get; init; } = 90;

    /// <summary>The bus of all cars. The game sets it when it starts.</summary>
    public AudioBus? audioMixer { get; set; }

    /// <summary>From the lightest crash to the heaviest.</summary>
    public IReadOnlyList<AudioClip> crashClips { get; init; } = [];
    public AudioClip? windClip { get; init; }
    public AudioClip? brakeClip { get; init; }
    public AudioClip? scrapeClip { get; init; }

    /// <summary>How loud cars are from the driver's seat, 0 to 1.</summary>
    public float fpvVolume { get; init; } = 0.75f;
    public float maxCrashSoundVolume { get; init; } = 1;
    public float maxWindSoundVolume { get; init; } = 0.3f;
    public float maxBrakeSoundVolume { get; init; } = 0.3f;
    public float maxScrapeSoundVolume { get; init; } = 0.3f;

    public ParticleLook? contactParticles { get; init; }
    public ParticleLook? scratchParticles { get; init; }

    public static Torvik_Settings Of(GameHost host) => SharedData<Torvik_Settings>.Of(host, Key);
}
