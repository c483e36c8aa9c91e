using Slipline.Engine.Cameras;
using Slipline.Engine.Entities;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>
/// Turns the camera round the car until no wall is between the two: for a slow car, a wreck, and while the player looks around. At
/// speed a car drives along the walls, and the camera behind it may look over a rail in a bend.
/// </summary>
public sealed class RigCarStayOnRoad : RigCarEffect, IRigCarCamera
{
    /// <summary>km/h up to which the camera always stays on the road.</summary>
    private const float Slow = 35;

    /// <summary>km/h from which it never turns.</summary>
    private const float Fast = 70;

    /// <summary>Metres between wall and camera.</summary>
    private const float FromWall = 0.9f;

    /// <summary>Metres above the ground at which walls are looked for.</summary>
    private const float Height = 0.6f;

    /// <summary>Directions in which walls are looked for.</summary>
    private const int Rays = 12;

    /// <summary>Degrees per second by which the camera turns away from a wall.</summary>
    private const float MaxTurnAway = 240;

    /// <summary>Degrees per second by which the camera turns back behind the car.</summary>
    private const float MaxTurnBack = 110;

    /// <summary>Degrees of the player's turn from which the camera begins to stay on the road.</summary>
    private const float Glance = 3;

    /// <summary>Degrees of the player's turn from which it always does.</summary>
    private const float Look = 15;

    /// <summary>Degrees past the middle of a wall, where the camera skips to its other end.</summary>
    private const float PastMiddle = 10;

    private static readonly int Walls = Layers.Mask(Layers.Wall);

    private Group<GameEntity> _wrecks = null!;
    private float _turn;
    private bool _isCut = true;

    public required OrbitBody Orbit { get; init; }

    public void SetDependencies(GameContext game) =>
        _wrecks = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpBelowZero));

    public void SetDynamicMultiplier(float dynamicMultiplier) { }

    protected override void Restart() => _isCut = true;

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        var fromCar = state.Position - car.Transform.Position;
        var looksAround = Smoothing.Ramp(MathF.Max(PushOf(Orbit.Horizontal), PushOf(Orbit.Vertical)), Glance, Look);
        // A wreck keeps its speed while the race stands still.
        var share = _wrecks.Count > 0 ? 1 : MathF.Max(looksAround, Smoothing.Ramp(car.SpeedKmh, Fast, Slow));
        var needed = share > 0 ? TurnFromWall(car.Transform.Position, fromCar, looksAround > 0) * share : 0;
        // On real time, since the race stands still while the camera goes round a wreck.
        var fastest = MathF.Abs(needed) > MathF.Abs(_turn) ? MaxTurnAway : MaxTurnBack;
        _turn = _isCut || looksAround > 0 ? needed : Smoothing.MoveTowards(_turn, needed, fastest * Host.Clock.UnscaledDeltaTime);
        _isCut = false;
        if (_turn == 0)
            return;
        var turn = Angles.About(Vector3.UnitY, _turn);
        state.PositionCorrection += Vector3.Transform(fromCar, turn) - fromCar;
        state.OrientationCorrection = Quaternion.Inverse(state.RawOrientation) * turn * state.Orientation;
    }

    /// <summary>Degrees by which the player has turned an axis.</summary>
    private static float PushOf(OrbitAxis axis) => axis.IsPushed ? MathF.Abs(Angles.Delta(axis.Center, axis.Value)) : 0;

    /// <summary>Degrees from behind the nearest wall that hides the camera, to the side on which the camera already is.</summary>
    /// <param name="canPass">Whether the camera may skip to the other end of the wall.</param>
    private float TurnFromWall(Vector3 car, Vector3 fromCar, bool canPass)
    {
        var (turn, nearest) = (0f, (fromCar with { Y = 0 }).Length() + FromWall);
        var reach = nearest - FromWall;
        for (var i = 0; i < Rays; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Rays);
            var way = new Vector3(sin, 0, cos);
            if (!Host.Physics.RayCast(car + Vector3.UnitY * Height, way, nearest, out var hit, Walls))
                continue;
            var normal = Vector3.Normalize(hit.Normal with { Y = 0 });
            var towards = Vector3.Dot(way, normal);
            // Beside a wall that the car touches, the camera may still look along it.
            var room = MathF.Max(0, hit.Distance * MathF.Abs(towards) - FromWall);
            if (room >= reach)
                continue;
            var hidden = float.RadiansToDegrees(MathF.Acos(room / reach));
            var heading = Angles.Delta(CameraSwing.Heading(normal * MathF.Sign(towards)), CameraSwing.Heading(fromCar));
            if (MathF.Abs(heading) >= hidden)
                continue;
            var side = _turn == 0 || canPass && MathF.Abs(heading) > PastMiddle ? heading : _turn;
            (turn, nearest) = (MathF.CopySign(hidden, side) - heading, hit.Distance);
        }
        return turn;
    }
}
