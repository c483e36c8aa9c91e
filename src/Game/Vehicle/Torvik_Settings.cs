using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

/// <summary>What all full cars have in common.</summary>
public sealed record Torvik_Settings
{
    public const string Key = "Torvik Assets/Torvik_Settings";

    public float carMaxAngularVelocity { get; init; } = 6;
    public bool useWheelMassFromCarBodyMass { get; init; } = true;
    public bool dontUseAnyParticleEffects { get; init; }
    public bool dontUseSkidmarks { get; init; }

    /// <summary>The bus of all cars. The game sets it when it starts.</summary>
    public AudioBus? audioMixer { get; set; }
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
