using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Throws solid pieces off the car at a crash, such as a strip of the bumper. They tumble, and lie on the road until the car is
/// far away. A new crash takes the pieces that have lain longest.
/// </summary>
public sealed class CarCrashParts(IReadOnlyList<SceneObject> pieces) : CarCrashPart, IUpdate
{
    /// <summary>Severity of the lightest crash that breaks something off.</summary>
    private const float LeastSeverity = 0.45f;

    /// <summary>m/s away from the car, and upwards.</summary>
    private const float SlowestThrow = 2,
        FastestThrow = 5.5f,
        LowestThrow = 1.5f,
        HighestThrow = 4.5f;

    /// <summary>Share of the car's own velocity that a piece keeps. It flies ahead, or it would pass through the cabin.</summary>
    private const float SlowestCarried = 0.95f,
        FastestCarried = 1.1f;

    /// <summary>Metres between a wall and the place where pieces start.</summary>
    private const float FromWall = 0.4f;

    /// <summary>Shares of the throw back from what was hit: pieces fly on past another car, but not over a wall.</summary>
    private const float OffWall = 0.35f,
        PastCar = -0.6f;

    /// <summary>Degrees per second.</summary>
    private const float FastestSpin = 900;

    /// <summary>Shares of the speed that are left after a bounce, upwards and along the road.</summary>
    private const float Bounce = 0.32f,
        Slip = 0.62f;

    /// <summary>m/s upwards below which a piece comes to lie.</summary>
    private const float SlowestBounce = 0.7f;

    /// <summary>Metres from the car at which a piece on the road is put away.</summary>
    private const float LeftBehind = 160;

    private static readonly int GroundMask = Layers.Mask(Layers.Ground);

    private readonly Flight[] _flights = new Flight[pieces.Count];
    private Vector3 _place;
    private Vector3 _push;
    private float _severity,
        _onward;
    private int _next;
    private int _used;

    /// <summary>The pieces that have the car's paint.</summary>
    public required IReadOnlyList<MeshRenderer> Painted { get; init; }
    public required Func<Material> Paint { get; init; }

    public void Update()
    {
        if (_severity > 0)
            Throw();
        if (_used == 0)
            return;
        var seconds = MathF.Max(Host.Clock.DeltaTime, Host.Clock.UnscaledDeltaTime * Host.Drawing.LeastParticleTimeScale);
        for (var i = 0; i < pieces.Count; i++)
        {
            if (!pieces[i].ActiveSelf)
                continue;
            // Also those that fell off a bridge.
            if (Vector3.DistanceSquared(pieces[i].Transform.Position, Transform.Position) > LeftBehind * LeftBehind)
                PutAway(i);
            else if (_flights[i].Flies)
                Fly(pieces[i].Transform, ref _flights[i], seconds);
        }
    }

    protected override void OnCrash(Collision collision, float severity)
    {
        if (severity < LeastSeverity || severity <= _severity)
            return;
        _push = collision.Centre.Normal with { Y = 0 };
        var isWall = collision.Other.Body == null;
        _place = collision.Centre.Point + (isWall ? FromWall * _push : default);
        _onward = isWall ? OffWall : PastCar;
        _severity = severity;
    }

    protected override void OnDisabled()
    {
        for (var i = 0; i < pieces.Count; i++)
            if (pieces[i].ActiveSelf)
                PutAway(i);
    }

    protected override void OnDestroyed()
    {
        foreach (var piece in pieces)
            piece.Destroy();
        base.OnDestroyed();
    }

    private void Throw()
    {
        var velocity = SceneObject.Require<RigidBody>().Velocity;
        var random = RandomSource.Looks;
        foreach (var painted in Painted)
            painted.Materials[0] = Paint();
        for (var count = (int)MathF.Ceiling(pieces.Count * 0.7f * _severity * _severity); count > 0; count--)
        {
            var piece = pieces[_next];
            if (!piece.ActiveSelf)
                _used++;
            // The pieces lie in the world, or they would follow the car.
            piece.Transform.SetParent(null);
            piece.SetActive(true);
            var aside = Vector3.Cross(Vector3.UnitY, _push) * random.Range(-1f, 1f);
            piece.Transform.SetPositionAndRotation(
                _place + aside * 0.7f + Vector3.UnitY * random.Range(0f, 0.3f),
                Angles.FromEuler(random.Range(0f, 360f), random.Range(0f, 360f), 0)
            );
            _flights[_next] = new Flight
            {
                Flies = true,
                Velocity =
                    velocity * random.Range(SlowestCarried, FastestCarried)
                    + (aside + _push * _onward) * random.Range(SlowestThrow, FastestThrow)
                    + Vector3.UnitY * (random.Range(LowestThrow, HighestThrow) * _severity),
                Axis = Vector3.Normalize(new Vector3(random.Range(-1f, 1f), random.Range(-0.5f, 0.5f), random.Range(-1f, 1f) + 0.01f)),
                Spin = random.Range(FastestSpin / 3, FastestSpin),
            };
            _next = (_next + 1) % pieces.Count;
        }
        _severity = 0;
    }

    private void Fly(Transform piece, ref Flight flight, float seconds)
    {
        flight.Velocity += Host.Physics.Gravity * seconds;
        var way = flight.Velocity * seconds;
        var place = piece.Position + way;
        var rotation = Angles.About(flight.Axis, flight.Spin * seconds) * piece.Rotation;
        if (
            flight.Velocity.Y < 0
            && Host.Physics.RayCast(piece.Position + Vector3.UnitY, -Vector3.UnitY, 1.03f - MathF.Min(0, way.Y), out var ground, GroundMask)
        )
        {
            place.Y = ground.Point.Y + 0.03f;
            flight.Velocity *= new Vector3(Slip, -Bounce, Slip);
            flight.Spin *= Slip;
            if (flight.Velocity.Y < SlowestBounce)
            {
                flight.Flies = false;
                rotation = Angles.LookRotation(Vector3.Cross(piece.Right, ground.Normal), ground.Normal);
            }
        }
        piece.SetPositionAndRotation(place, rotation);
    }

    private void PutAway(int index)
    {
        pieces[index].SetActive(false);
        _used--;
    }

    private struct Flight
    {
        public bool Flies;
        public Vector3 Velocity,
            Axis;
        public float Spin;
    }
}
