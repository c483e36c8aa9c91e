using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

/// <summary>
/// Throws solid pieces off a car at a crash, such as a strip of the bumper. They lie on the road until the car is far away. A new
/// crash takes the pieces that have lain longest.
/// </summary>
public sealed class CarBrokenParts(BrokenPart[] parts) : CarCrashPart, IUpdate
{
    /// <summary>Severity of the lightest crash that breaks something off.</summary>
    private const float MinSeverity = 0.45f;

    /// <summary>Severity of the lightest crash that tears off a panel.</summary>
    private const float TearsPanels = 0.95f;

    /// <summary>Share of all pieces that the hardest crash breaks off.</summary>
    private const float MaxParts = 0.75f;

    /// <summary>m/s along the surface that was hit, off to both sides.</summary>
    private const float MinSpeedAside = 4;

    /// <summary>m/s along the surface that was hit, off to both sides.</summary>
    private const float MaxSpeedAside = 11;

    /// <summary>m/s.</summary>
    private const float MinSpeedUp = 2.5f;

    /// <summary>m/s.</summary>
    private const float MaxSpeedUp = 7.5f;

    /// <summary>Share of the car's own velocity that a piece keeps.</summary>
    private const float MinCarried = 0.95f;

    /// <summary>The same. The piece flies ahead, or it would pass through the cabin.</summary>
    private const float MaxCarried = 1.1f;

    /// <summary>Metres to both sides of the contact within which pieces start.</summary>
    private const float HalfWidth = 1;

    /// <summary>Metres between a wall and that place.</summary>
    private const float FromWall = 0.4f;

    /// <summary>
    /// m/s back from the other car, for pieces that start in the middle and far out: those fly past the car towards the camera.
    /// </summary>
    private static readonly (float Middle, float FarOut) OffCar = (-2.5f, 9);

    /// <summary>The same off a wall: all fly onto the road.</summary>
    private static readonly (float Middle, float FarOut) OffWall = (6.5f, 2.5f);

    /// <summary>Large pieces are heavy: what the speed of the smallest is divided by.</summary>
    private const float MinWeight = 0.8f;

    /// <summary>What is added to that for each metre of length.</summary>
    private const float WeightPerMetre = 0.4f;

    /// <summary>Degrees per second.</summary>
    private const float MaxSpin = 1300;

    /// <summary>
    /// Metres from which a piece is a panel: it sails off low ahead of the car with its outside up, or it would stand in the picture like a
    /// board.
    /// </summary>
    private const float MinPanelLength = 0.8f;

    /// <summary>A panel's share of the others' spin.</summary>
    private const float PanelSpin = 0.3f;

    /// <summary>A panel's share of the others' climb.</summary>
    private const float PanelClimb = 0.3f;

    /// <summary>How far a panel's axis leans.</summary>
    private const float PanelLean = 0.3f;

    /// <summary>Metres from which a piece only flies off on the side without another car, or it would seem to stick in that one.</summary>
    private const float MinLargeLength = 0.7f;

    /// <summary>The slowest time scale for pieces while the game runs. In the slow motion after a crash they would hang in the air.</summary>
    private const float MinTimeScale = 0.9f;

    /// <summary>Metres from the car at which a piece on the road is put away.</summary>
    private const float LeftBehind = 160;

    private Vector3 _place;
    private Vector3 _push;
    private (float Middle, float FarOut) _back;
    private float _severity;
    private int _next;

    /// <summary>The side on which there is no other car, as a factor of the direction aside. 0: both.</summary>
    private int _freeSide;

    private Vector3 Aside => Vector3.Cross(Vector3.UnitY, _push);

    public required Func<Material> Paint { get; init; }

    /// <summary>Sparks of the pieces that slide over the road.</summary>
    public required ParticleEmitter Sparks { get; init; }

    public void Update()
    {
        if (_severity > 0)
            Throw();
        var clock = Host.Clock;
        var slowest = clock.DeltaTime > 0 ? MinTimeScale : Host.Drawing.MinParticleTimeScale;
        var seconds = MathF.Max(clock.DeltaTime, clock.UnscaledDeltaTime * slowest);
        foreach (var part in parts)
        {
            if (!part.IsInUse)
                continue;
            // Also those that fell off a bridge.
            if (Vector3.DistanceSquared(part.Renderer.Transform.Position, Transform.Position) > LeftBehind * LeftBehind)
                part.PutAway();
            else if (!part.Lies)
                Move(part, seconds);
        }
    }

    protected override void OnCrash(Crash crash)
    {
        if (crash.Severity < MinSeverity || crash.Severity <= _severity)
            return;
        var hit = crash.Contact.Point;
        _push = crash.Contact.Normal with { Y = 0 };
        _place = hit + (crash.IsAtWall ? FromWall * _push : TowardsMiddle(hit));
        _back = crash.IsAtWall ? OffWall : OffCar;
        _freeSide = crash.Other.Body is { } other ? -MathF.Sign(Vector3.Dot(other.Position - Transform.Position, Aside)) : 0;
        _severity = crash.Severity;
    }

    protected override void OnDisabled()
    {
        foreach (var part in parts)
            part.PutAway();
    }

    protected override void OnDestroyed()
    {
        foreach (var part in parts)
            part.Renderer.SceneObject.Destroy();
        base.OnDestroyed();
    }

    /// <summary>From the place of a hit to the middle of the side that was hit: what flies back has to pass the car on either side.</summary>
    private Vector3 TowardsMiddle(Vector3 hit) => Aside * Vector3.Dot(Transform.Position - hit, Aside);

    private void Move(BrokenPart part, float seconds)
    {
        part.Move(seconds, Host.Physics, Host.Drawing.Viewpoint.Position);
        if (!part.Sparks)
            return;
        Sparks.Transform.Position = part.Renderer.Transform.Position;
        Sparks.Burst(1);
    }

    private void Throw()
    {
        var velocity = SceneObject.Require<RigidBody>().Velocity;
        var random = RandomSource.Looks;
        for (var count = (int)MathF.Ceiling(parts.Length * MaxParts * _severity * _severity); count > 0; count--)
        {
            var part = parts[_next];
            var isPanel = part.Length > MinPanelLength;
            _next = (_next + 1) % parts.Length;
            if (isPanel && _severity < TearsPanels)
                continue;
            if (part.HasPaint)
                part.Renderer.Materials[0] = Paint();
            // To the left and to the right by turns, and farther out the faster.
            var turn = count % 2 == 0 ? 1 : -1;
            var side = (part.Length > MinLargeLength && _freeSide != 0 ? _freeSide : turn) * random.Range(isPanel ? 0.85f : 0.3f, 1f);
            var aside = Aside * side;
            var thrown =
                aside * random.Range(MinSpeedAside, MaxSpeedAside)
                + _push * float.Lerp(_back.Middle, _back.FarOut, isPanel ? 0 : side * side)
                + Vector3.UnitY * (random.Range(MinSpeedUp, MaxSpeedUp) * _severity * (isPanel ? PanelClimb : 1));
            thrown /= MinWeight + WeightPerMetre * part.Length;
            var axis = new Vector3(random.Range(-1f, 1f), random.Range(-0.5f, 0.5f), random.Range(-1f, 1f) + 0.01f);
            part.Throw(
                _place
                    + aside * (isPanel ? HalfWidth + part.Length / 2 : HalfWidth)
                    + Vector3.UnitY * random.Range(0f, 0.3f)
                    + thrown * CarCrashDebris.HeadStart,
                velocity * random.Range(MinCarried, MaxCarried) + thrown,
                Vector3.Normalize(isPanel ? Vector3.UnitY + axis * PanelLean : axis),
                random.Range(MaxSpin / 3, MaxSpin) * MathF.Sign(side) * (isPanel ? PanelSpin : 1)
            );
        }
        _severity = 0;
    }
}
