using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Engine.Sound;
using Slipline.Game.Driving;

namespace Slipline.Game.Vehicle;

/// <summary>Settings that all cars with a full controller share.</summary>
public sealed record Torvik_Settings
{
    public const string Key = "Torvik Assets/Torvik_Settings";

    public float carMaxAngularVelocity { get; init; } = 6;
    public bool useWheelMassFromCarBodyMass { get; init; } = true;
    public bool dontUseAnyParticleEffects { get; init; }
    public bool dontUseSkidmarks { get; init; }

    public InputType DefaultCarInputType { get; init; } = InputType.Buttons;

    /// <summary>Change of an on-screen pedal's input per second, while it is held or after it is released.</summary>
    public float UIButtonSensitivity { get; init; } = 10;
    public float UIButtonGravity { get; init; } = 10;

    /// <summary>Smoothing rate of tilt steering, per second.</summary>
    public float gyroInputLerp { get; init; } = 5;
    public float gyroDefaultSensitivity { get; init; } = 4.5f;

    /// <summary>Angle of full lock, in degrees.</summary>
    public float steeringWheelDefaultSensitivity { get; init; } = 90;

    /// <summary>The audio bus of all cars. The game sets it when it starts.</summary>
    public AudioBus? audioMixer { get; set; }

    /// <summary>Sorted from the lightest crash to the heaviest.</summary>
    public IReadOnlyList<AudioClip> crashClips { get; init; } = [];
    public AudioClip? windClip { get; init; }
    public AudioClip? brakeClip { get; init; }
    public AudioClip? scrapeClip { get; init; }

    /// <summary>Volume of cars from the driver's seat, 0 to 1.</summary>
    public float fpvVolume { get; init; } = 0.75f;
    public float maxCrashSoundVolume { get; init; } = 1;
    public float maxWindSoundVolume { get; init; } = 0.3f;
    public float maxBrakeSoundVolume { get; init; } = 0.3f;
    public float maxScrapeSoundVolume { get; init; } = 0.3f;

    public ParticleLook? contactParticles { get; init; }
    public ParticleLook? scratchParticles { get; init; }

    public static Torvik_Settings Of(GameHost host) => SharedData<Torvik_Settings>.Of(host, Key);
}
