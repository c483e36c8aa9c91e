/*
 * Works out what the wheel stands on and how much it slips, and turns this into skid marks, smoke
 * and sound. UpdateGroundMaterialIndex has to come first in a step, because the other methods read
 * its hit and surface index; UpdateTotalSlip follows, since marks, smoke and sound depend on its
 * smoothed slip. CreateSmoke and CreateSkidSound prepare the emitters and the audio source that
 * PlayParticles and Audio control later.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Engine.Sound;

namespace Slipline.Game.Vehicle;

public sealed partial class Torvik_WheelCollider
{
    private const float ParticlesCooldownDuration = 1.5f;
    private const float MinMarkSpeed = 1;
    private const float SmokeHeight = 0.25f;

    /// <summary>Degrees above the road at which a tyre throws its smoke backwards.</summary>
    private const float SmokeRise = 25;
    private const float SlipSmoothing = 10;

    /// <summary>Slip of a full drift. Beyond it, marks and smoke do not get stronger.</summary>
    private const float FullSkid = 0.4f;

    private readonly List<ParticleEmitter> _allWheelParticles = [];
    private AudioSource? _audioSource;
    private Torvik_SkidmarksManager _skidmarks = null!;
    private float _particlesCooldown;
    /// <summary>
    /// Number of the last mark in this wheel's strip; -1 makes the next mark begin a new strip.
    /// </summary>
    private int _lastSkidmark = -1;
    /// <summary>
    /// Surface of that mark. Each surface has its own buffer, so a number from one must not be
    /// continued in another.
    /// </summary>
    private int _lastSkidmarkGround;

    public bool drawSkid { get; init; } = true;
    public float wheelWidth { get; init; } = 0.275f;

    public bool isGrounded { get; private set; }

    /// <summary>Index into the list of surfaces; 0 if the surface is not listed.</summary>
    public int groundMaterialIndex { get; private set; }

    public WheelHit wheelHit { get; private set; }
    public float wheelSlipAmountForward { get; private set; }
    public float wheelSlipAmountSideways { get; private set; }
    public float totalSlip { get; private set; }
    public float driftSlip { get; private set; }

    /// <summary>
    /// The list of surfaces must not be empty, because index 0 is used in the air and on unlisted
    /// surfaces.
    /// </summary>
    private GroundMaterialFrictions Ground => _grounds.frictions[groundMaterialIndex];
    private bool IsSkidding => totalSlip > Ground.slip;
    private float SkidStrength => MathF.Min(1, totalSlip / FullSkid);

    /// <summary>Removes the smoke of a car that has been teleported.</summary>
    public void ClearAllParticles()
    {
        foreach (var smoke in _allWheelParticles)
        {
            smoke.Emission = false;
            smoke.Clear();
        }
        // Smoke stays off for 1.5 s, and the strip is cut so that no mark joins the old place to
        // the new one.
        _particlesCooldown = ParticlesCooldownDuration;
        _lastSkidmark = -1;
    }

    /// <summary>A car that is knocked away slides, but smoke from its tyres would hide the crash.</summary>
    public void StopSmokeAfterCrash() => _particlesCooldown = ParticlesCooldownDuration;

    private void UpdateGroundMaterialIndex()
    {
        isGrounded = WheelCollider.GetGroundHit(out var hit);
        // The empty hit makes both slips zero while the wheel is in the air.
        wheelHit = isGrounded ? hit : default;
        // IndexOf gives -1 for an unlisted surface, which becomes 0.
        groundMaterialIndex = isGrounded ? Math.Max(0, _grounds.IndexOf(hit.Collider.Surface)) : 0;
    }

    private void UpdateTotalSlip()
    {
        (wheelSlipAmountForward, wheelSlipAmountSideways) = (wheelHit.ForwardSlip, wheelHit.SidewaysSlip);
        // The mean of both amounts, without sign: 0.2 and -0.6 give 0.4. With steps of 0.02 s the
        // total moves a fifth of the way, from 0 to 0.08. In the air it fades instead of dropping
        // at once, so marks and smoke also check isGrounded.
        var slip = (MathF.Abs(wheelSlipAmountForward) + MathF.Abs(wheelSlipAmountSideways)) / 2;
        totalSlip = float.Lerp(totalSlip, slip, Math.Clamp(Host.Clock.FixedDeltaTime * SlipSmoothing, 0, 1));
    }

    private void DrawSkidmarksIfSkidding()
    {
        var marks = isGrounded && IsSkidding && _rigid.Velocity.Length() > MinMarkSpeed;
        // Drift points depend on this, whether marks are drawn or not.
        driftSlip = marks ? wheelSlipAmountSideways : 0;
        if (!drawSkid || _settings.dontUseSkidmarks)
            return;
        // A pause in skidding or a change of surface ends the strip.
        if (!marks || _lastSkidmarkGround != groundMaterialIndex)
            _lastSkidmark = -1;
        _lastSkidmarkGround = groundMaterialIndex;
        if (!marks)
            return;
        // Moves the contact point ahead by the travel of one step: 0.4 m at 20 m/s and 0.02 s.
        var point = wheelHit.Point + _rigid.Velocity * Host.Clock.FixedDeltaTime;
        _lastSkidmark = _skidmarks.AddSkidMark(point, wheelHit.Normal, SkidStrength, wheelWidth, _lastSkidmark, groundMaterialIndex);
    }

    private void CreateSmoke()
    {
        // Front wheels get no emitters. The list stays empty, and PlayParticles does nothing for
        // them.
        if (_settings.dontUseAnyParticleEffects || isForwardWheel)
            return;
        // One emitter for each surface, in the order of the list, so that groundMaterialIndex also
        // selects the emitter.
        foreach (var ground in _grounds.frictions)
        {
            var smoke = new SceneObject("Smoke " + ground.name, SceneObject)
            {
                Transform = { LocalRotation = Angles.FromEuler(-SmokeRise, 180, 0) },
            }.Add(new ParticleEmitter(ground.groundParticles) { Emission = false, PlaysAtOnce = true });
            _allWheelParticles.Add(smoke);
        }
    }

    private void PlayParticles()
    {
        if (_allWheelParticles.Count == 0)
            return;
        // The cooldown only runs down here, in fixed steps.
        _particlesCooldown -= Host.Clock.FixedDeltaTime;
        if (_particlesCooldown > 0)
        {
            foreach (var smoke in _allWheelParticles)
                smoke.Emission = false;
            return;
        }
        for (var i = 0; i < _allWheelParticles.Count; i++)
        {
            // Only the emitter of the current surface may emit; a slip of 0.2 gives it half of its
            // full rate.
            _allWheelParticles[i].Emission = IsSkidding && isGrounded && i == groundMaterialIndex;
            _allWheelParticles[i].RateFactor = SkidStrength;
            if (isGrounded)
                _allWheelParticles[i].Transform.Position = wheelHit.Point + Transform.Up * SmokeHeight;
        }
    }

    private void CreateSkidSound()
    {
        // Starts at volume 0, so nothing is heard until Audio raises it. The source belongs to the
        // car's object and is then moved to the wheel.
        _audioSource = Torvik_Core.NewAudioSource(
            _settings.audioMixer,
            _carController.SceneObject,
            "Skid Sound AudioSource",
            5,
            50,
            0,
            Ground.groundSound,
            loop: true,
            playNow: true,
            destroyAfterFinished: false
        );
        _audioSource.Transform.Position = Transform.Position;
    }

    private void Audio()
    {
        if (_audioSource is not { } sound)
            return;
        if (!IsSkidding)
        {
            SilenceSkid();
            return;
        }
        // The clip is chosen before Play, so a skid starts with the sound of its surface.
        if (sound.Clip != Ground.groundSound)
            sound.Clip = Ground.groundSound;
        if (!sound.IsPlaying)
            sound.Play();
        sound.Volume = _rigid.Velocity.Length() > MinMarkSpeed ? Ground.volume * Math.Clamp(totalSlip, 0, 1) : 0;
        // Reads the volume just set, so the order matters: slip 0.5 on a surface of volume 1 gives
        // volume 0.5 and pitch 0.9.
        sound.Pitch = 1 - 0.2f * Math.Clamp(sound.Volume, 0, 1);
    }

    private void SilenceSkid()
    {
        if (_audioSource is not { } sound)
            return;
        sound.Volume = 0;
        sound.Stop();
    }
}
