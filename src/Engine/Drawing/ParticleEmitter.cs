using Slipline.Engine.Physics;

namespace Slipline.Engine.Drawing;

public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public float Age;
    public float Lifetime;
    public float Size;
    public float Turn;
    public float Spin;

    /// <summary>The part of the velocity that comes from the body that carried the emitter.</summary>
    public Vector3 Carried;

    /// <summary>Which of <see cref="ParticleLook.Pictures"/> it shows.</summary>
    public int Picture;

    /// <summary>Whether the particle has come to rest on the ground.</summary>
    public bool Lies;
}

/// <summary>
/// Emits particles, which then move in world space. It plays until its duration is over and the last particle is gone;
/// emission can be switched off and on meanwhile.
/// </summary>
public sealed class ParticleEmitter(ParticleLook look) : Component, ILateUpdate
{
    /// <summary>Speed and lifetime of the particles of the weakest burst, relative to those of a full one.</summary>
    private const float MinBurst = 0.55f;

    /// <summary>Share of its speed along the ground that a particle keeps in a bounce.</summary>
    private const float GroundSlip = 0.7f;

    /// <summary>m/s upwards below which a particle no longer bounces.</summary>
    private const float MinBounceSpeed = 0.6f;

    private readonly Particle[] _particles = new Particle[look.MaxCount];
    private RigidBody? _carrier;
    private Vector3 _lastPosition;
    private float _time;
    private float _owed;
    private bool _emitting;

    public ParticleLook Look { get; } = look;

    /// <summary>Off: the emitter keeps playing, but emits nothing.</summary>
    public bool Emission { get; set; } = true;

    /// <summary>Factor of the look's rate.</summary>
    public float RateFactor { get; set; } = 1;

    /// <summary>Multiplies the look's colours.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>The ground on which particles bounce and come to lie; it may slope. Null: they fall for ever.</summary>
    public Plane? Ground { get; set; }

    /// <summary>
    /// Normal of a wall beside the emitter: particles thrown at the wall fly back from it. Zero: there is none.
    /// </summary>
    public Vector3 Wall { get; set; }

    /// <summary>Goes on emitting while the game stands still, if <see cref="DrawingWorld.MinParticleTimeScale"/> lets particles move.</summary>
    public bool EmitsWhileStopped { get; init; }

    public bool PlaysAtOnce { get; init; }

    /// <summary>Whether the emitter may still emit, or some particles are alive.</summary>
    public bool IsPlaying => _emitting || Count > 0;

    /// <summary>Velocity of the body that carries the emitter, if its particles inherit some of it.</summary>
    public Vector3 CarrierVelocity => _carrier?.Velocity ?? default;

    public int Count { get; private set; }
    public ReadOnlySpan<Particle> Particles => _particles.AsSpan(0, Count);

    public void Play()
    {
        if (_emitting)
            return;
        _emitting = true;
        _time = _owed = 0;
        _lastPosition = Transform.Position;
        if (Emission)
            for (var i = 0; i < Look.Burst; i++)
                Throw(_lastPosition, 0);
    }

    /// <summary>Emits a share of the look's burst, whether the emitter plays or not. A smaller share also flies less far and ends sooner.</summary>
    /// <param name="secondsAgo">For how long the particles have already flown apart.</param>
    public void Burst(float share, float secondsAgo = 0)
    {
        var from = Transform.Position - CarrierVelocity * (Look.Carried * secondsAgo);
        for (var i = (int)(Look.Burst * share); i > 0; i--)
            Throw(from, secondsAgo, float.Lerp(MinBurst, 1, share));
    }

    /// <summary>Stops emitting. Live particles go on until they fade.</summary>
    public void Stop() => _emitting = false;

    public void Clear() => Count = 0;

    public void LateUpdate()
    {
        var gameSeconds = Host.Clock.DeltaTime;
        var seconds = MathF.Max(gameSeconds, Host.Clock.UnscaledDeltaTime * Host.Drawing.MinParticleTimeScale);
        if (seconds <= 0)
            return;
        Fly(seconds, gameSeconds);
        if (!_emitting)
            return;

        var position = Transform.Position;
        if (Emission)
        {
            _owed += Look.Rate * RateFactor * (EmitsWhileStopped ? seconds : gameSeconds);
            // Spread new particles along the path since the last frame, or fast cars would leave dots.
            for (var (i, count) = (0, (int)_owed); i < count; i++)
            {
                var share = (i + 1f) / count;
                Throw(Vector3.Lerp(_lastPosition, position, share), (1 - share) * seconds);
            }
            _owed -= (int)_owed;
        }
        _lastPosition = position;
        _time += seconds;
        if (Look.Duration > 0 && _time >= Look.Duration)
            _emitting = false;
    }

    protected override void OnEnabled()
    {
        _carrier = Look.Carried > 0 ? SceneObject.GetInParents<RigidBody>() : null;
        Host.Drawing.Particles.Add(this);
        if (PlaysAtOnce)
            Play();
    }

    protected override void OnDisabled()
    {
        Host.Drawing.Particles.Remove(this);
        Stop();
        Clear();
    }

    /// <param name="gameSeconds">What the carrying body has moved since the last frame.</param>
    private void Fly(float seconds, float gameSeconds)
    {
        var kept = MathF.Max(0, 1 - Look.Drag * seconds);
        for (var i = 0; i < Count; i++)
        {
            ref var p = ref _particles[i];
            p.Age += seconds;
            if (p.Age >= p.Lifetime)
            {
                _particles[i--] = _particles[--Count];
                continue;
            }
            if (p.Lies)
                continue;
            p.Velocity = Vector3.Lerp(Look.Wind, p.Velocity, kept) - new Vector3(0, Look.Gravity * seconds, 0);
            p.Carried *= kept;
            p.Position += (p.Velocity - p.Carried) * seconds + p.Carried * gameSeconds;
            p.Turn += p.Spin * seconds;
            if (Ground is { } ground)
                Bounce(ref p, ground);
        }
    }

    private void Bounce(ref Particle p, Plane ground)
    {
        var depth = -Plane.DotCoordinate(ground, p.Position);
        if (depth <= 0)
            return;
        p.Position.Y += depth / ground.Normal.Y;
        if (p.Velocity.Y >= 0)
            return;
        p.Velocity *= new Vector3(GroundSlip, -Look.Bounce, GroundSlip);
        p.Carried *= GroundSlip;
        p.Spin *= GroundSlip;
        if (Look.Tumble > 0 && p.Velocity.Y < MinBounceSpeed)
            (p.Velocity, p.Spin, p.Lies) = (default, 0, true);
    }

    private void Throw(Vector3 from, float secondsAgo, float strength = 1)
    {
        var free = Count < _particles.Length ? Count++ : FindLying();
        if (free < 0)
            return;
        var stray = Draw((Look.MinSpread, Look.Spread)) * Angles.ToRadians;
        var round = RandomSource.Looks.Value() * MathF.Tau;
        var direction = new Vector3(MathF.Sin(stray) * MathF.Cos(round), MathF.Sin(stray) * MathF.Sin(round), MathF.Cos(stray));
        var carried = CarrierVelocity * Look.Carried;
        var velocity = Vector3.Transform(direction, Transform.Rotation) * (Draw(Look.Speed) * strength) + carried;
        velocity -= 2 * MathF.Min(0, Vector3.Dot(velocity, Wall)) * Wall;
        if (Look.StartBox != default)
            from += Vector3.Transform(Look.StartBox * new Vector3(Draw((-1, 1)), Draw((-1, 1)), Draw((-1, 1))), Transform.Rotation);
        _particles[free] = new Particle
        {
            Position = from + velocity * secondsAgo,
            Velocity = velocity,
            Carried = carried,
            Lifetime = Draw(Look.Lifetime) * strength,
            Size = Draw(Look.Size),
            Turn = Draw((-Look.MaxTurn, Look.MaxTurn)) * Angles.ToRadians,
            Spin = Look.Tumble > 0 ? Draw((-Look.Tumble, Look.Tumble)) * Angles.ToRadians : 0,
            Picture = Look.Pictures > 1 ? RandomSource.Looks.Range(0, Look.Pictures) : 0,
        };
    }

    /// <summary>New debris takes the place of what lies on the ground, if the emitter has no other room. -1: nothing lies.</summary>
    private int FindLying()
    {
        for (var i = 0; i < Count; i++)
        {
            if (_particles[i].Lies)
                return i;
        }
        return -1;
    }

    private static float Draw((float Min, float Max) range) => RandomSource.Looks.Range(range.Min, range.Max);
}
