using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

// Collisions: they begin the player's crash, and cause sounds and particles. Also the sounds of wind and brakes.
public sealed partial class Torvik_CarControllerV3
{
    private const float MinCrashSpeed = 5;
    private const float MinScratchSpeed = 2;
    private const float ImpulsePerSpark = 2500;

    /// <summary>Speed in m/s at which a scrape reaches its full volume.</summary>
    private const float FullScrapeSpeed = 25;

    /// <summary>Rate of sparks to which pushing another car dies down: bumpers that hardly slide on each other throw one now and then.</summary>
    private const float SparksOfSteadyPush = 0.1f;

    /// <summary>Severity of a crash whose debris takes the place of the sparks of scraping, and of the tyres' smoke for a moment.</summary>
    private const float HardCrash = 0.5f;

    private const float MinCrashVolume = 0.3f;

    /// <summary>Change of a crash clip's pitch by chance, so that two crashes do not sound alike.</summary>
    private const float CrashPitchSpread = 0.07f;

    /// <summary>Metres within which wind, brakes and scraping are equally loud: from the driver's seat to behind the car.</summary>
    private const float FullVolumeDistance = 7;

    private const float ScrapeFadeSeconds = 0.4f;

    private readonly List<ParticleEmitter> _contactSparkeList = [];
    private readonly List<ParticleEmitter> _scratchSparkeList = [];
    private SceneObject _allContactParticles = null!;
    private AudioSource _windSound = null!;
    private AudioSource _brakeSound = null!;
    private AudioSource _scrapeSound = null!;
    private float _scraping;

    public Vector3 windSoundPosition { get; init; } = new(0, 0, 2);

    /// <summary>Layers whose collisions cause sounds and sparks.</summary>
    public int damageFilter { get; init; } = PhysicsWorld.AllLayers & ~Layers.Mask(Layers.Ground);
    public bool useCollisionParticles { get; init; } = true;
    public bool useCollisionAudio { get; init; } = true;
    public int maximumContactSparkle { get; init; } = 5;

    public IReadOnlyList<AudioClip> CrashClips => _settings.crashClips;
    public AudioClip? WindClip => _settings.windClip;
    public AudioClip? BrakeClip => _settings.brakeClip;
    public ParticleLook? contactSparkle => _settings.contactParticles;
    public ParticleLook? scratchSparkle => _settings.scratchParticles;

    public void OnCollisionEnter(Collision collision)
    {
        // A car that bounces along a wall or a bumper touches it only for single steps.
        OnCollisionStay(collision);
        if (collision.Contacts.Length == 0 || collision.RelativeVelocity.Length() < MinCrashSpeed)
            return;
        onCollision?.Invoke(collision);
        if (!IsDamage(collision) || Crash.Of(collision) is not { } crash)
            return;
        if (crash.Severity > 0)
            Crashed?.Invoke(crash);
        if (collision.Own.Layer == Layers.Player)
        {
            if (_throw.Throw(crash))
                _recovery?.Begin(crash.Other.Body);
            _throw.LoseSpeedAtWall(crash);
        }
        if (crash.Severity > HardCrash)
        {
            // The debris has sparks of its own.
            StopScratching();
            foreach (var wheel in _allWheelColliders)
                wheel.StopSmokeAfterCrash();
        }
        if (useCollisionAudio && CrashClips.Count > 0)
            PlayCrashSound(crash);
        if (!useCollisionParticles || !Fill(_contactSparkeList, contactSparkle))
            return;
        if (_contactSparkeList.Find(static sparks => !sparks.IsPlaying) is { } free)
            Spark(free, collision, 0, collision.Impulse.Length() / ImpulsePerSpark);
    }

    public void OnCollisionStay(Collision collision)
    {
        NoteContact(collision);
        var grinding = GrindingSpeed(collision);
        if (collision.Contacts.Length == 0 || grinding < MinScratchSpeed)
        {
            foreach (var sparks in _scratchSparkeList)
                sparks.Emission = false;
            return;
        }
        if (!IsDamage(collision))
            return;
        if (useCollisionAudio)
            _scraping = MathF.Max(_scraping, MathF.Min(1, grinding / FullScrapeSpeed));
        if (!useCollisionParticles || !Fill(_scratchSparkeList, scratchSparkle))
            return;
        var sparking = collision.Other.Body != null ? float.Lerp(grinding, SparksOfSteadyPush, _pushStrength) : grinding;
        for (var i = 0; i < Math.Min(collision.Contacts.Length, _scratchSparkeList.Count); i++)
            Spark(_scratchSparkeList[i], collision, i, sparking);
        for (var i = collision.Contacts.Length; i < _scratchSparkeList.Count; i++)
            _scratchSparkeList[i].Emission = false;
    }

    public void OnCollisionExit(Collision collision)
    {
        if (_contactLeft <= 0)
            StopScratching();
    }

    private void PlayCrashSound(Crash crash)
    {
        // The next lighter clip will do as well, so that two wrecks in a row may differ.
        var weight = crash.Severity * (CrashClips.Count - 1) - RandomSource.Looks.Value();
        var clip = CrashClips[(int)MathF.Round(MathF.Max(0, weight))];
        var volume = _settings.maxCrashSoundVolume * float.Lerp(MinCrashVolume, 1, crash.Severity);
        var source = Torvik_Core.NewAudioSource(
            _settings.audioMixer,
            SceneObject,
            "Crash Sound AudioSource",
            5,
            20,
            volume,
            clip,
            loop: false,
            playNow: true,
            destroyAfterFinished: true
        );
        source.Pitch = 1 + RandomSource.Looks.Range(-CrashPitchSpread, CrashPitchSpread);
    }

    private void StopScratching()
    {
        foreach (var sparks in _scratchSparkeList)
        {
            sparks.Emission = false;
            sparks.Stop();
        }
    }

    private void CreateEffects()
    {
        _allContactParticles = new SceneObject("All Contact Particles", SceneObject);
        _windSound = Loop("Wind Sound AudioSource", WindClip, windSoundPosition);
        _brakeSound = Loop("Brake Sound AudioSource", BrakeClip);
        _scrapeSound = Loop("Scrape Sound AudioSource", _settings.scrapeClip);

        AudioSource Loop(string name, AudioClip? clip, Vector3 place = default) =>
            Torvik_Core.NewAudioSource(
                _settings.audioMixer,
                SceneObject,
                name,
                FullVolumeDistance,
                10,
                0,
                clip,
                loop: true,
                playNow: true,
                destroyAfterFinished: false,
                place
            );
    }

    private void ClearAllParticles()
    {
        Clear(_scratchSparkeList);
        Clear(_contactSparkeList);

        static void Clear(List<ParticleEmitter> pool)
        {
            foreach (var sparks in pool)
            {
                sparks.Emission = false;
                sparks.Clear();
            }
        }
    }

    private void UpdateSounds(float seconds)
    {
        _scrapeSound.Volume = _settings.maxScrapeSoundVolume * _scraping;
        _scraping = MathF.Max(0, _scraping - seconds / ScrapeFadeSeconds);
        _windSound.Volume = _settings.maxWindSoundVolume * Math.Clamp(speed / 300, 0, 1);
        _windSound.Pitch = RandomSource.Looks.Range(0.9f, 1);
        var front = FrontLeftWheelCollider.WheelCollider;
        var pressure = Math.Clamp((front.BrakeTorque + FrontRightWheelCollider.WheelCollider.BrakeTorque) / (2 * brakeTorque), 0, 1);
        _brakeSound.Volume = direction == 1 ? _settings.maxBrakeSoundVolume * pressure * Math.Clamp(front.Rpm / 50, 0, 1) : 0;
    }

    /// <summary>In m/s. Pushing another car sounds like a scrape at the same speed, though the two hardly slide on each other.</summary>
    private float GrindingSpeed(Collision collision) =>
        MathF.Max(collision.RelativeVelocity.Length(), collision.Other.Body != null ? Body.Velocity.Length() : 0);

    private bool IsDamage(Collision collision) => (damageFilter & Layers.Mask(collision.Other.Layer)) != 0;

    private bool Fill(List<ParticleEmitter> pool, ParticleLook? look)
    {
        if (look == null)
            return false;
        while (pool.Count < maximumContactSparkle)
            pool.Add(new SceneObject("Sparks", _allContactParticles).Add(new ParticleEmitter(look) { Emission = false }));
        return true;
    }

    private static void Spark(ParticleEmitter sparks, Collision collision, int index, float rateFactor)
    {
        var contact = collision.Contacts[index];
        sparks.Wall = collision.WallNormal;
        sparks.Transform.SetPositionAndRotation(contact.Point, Angles.LookRotation(Vector3.UnitY - 0.4f * contact.Normal));
        (sparks.Emission, sparks.RateFactor) = (true, rateFactor);
        sparks.Play();
    }
}
