using Slipline.Engine.Cameras;
using Slipline.Engine.Entities;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>
/// Turns the camera round a slow car or a wreck until no wall is between the two. At speed a car drives along the walls, and the
/// camera may look over a rail in a bend.
/// </summary>
public sealed class RigCarStayOnRoad : RigCarEffect, IRigCarCamera
{
    /// <summary>km/h up to which the camera always stays on the road, and from which it never turns.</summary>
    private const float Slow = 35,
        Fast = 70;

    /// <summary>Metres between wall and camera, and above the ground at which walls are looked for.</summary>
    private const float FromWall = 0.9f,
        Height = 0.6f;

    /// <summary>Directions in which walls are looked for.</summary>
    private const int Rays = 12;

    /// <summary>Degrees per second by which the camera turns away from a wall at most, and back behind the car.</summary>
    private const float FastestAway = 240,
        FastestBack = 110;

    private static readonly int Walls = Layers.Mask(Layers.Wall);

    private Group<GameEntity> _wrecks = null!;
    private float _turn;
    private bool _isCut = true;

    public void SetDependencies(GameContext game) =>
        _wrecks = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.HpBelowZero));

    public void SetDynamicMultiplier(float dynamicMultiplier) { }

    protected override void Restart() => _isCut = true;

    protected override void Apply(ICarController car, ref CameraState state, float deltaTime)
    {
        var fromCar = state.Position - car.Transform.Position;
        // A wreck keeps its speed while the race stands still.
        var share = _wrecks.Count > 0 ? 1 : Smoothing.Ramp(car.SpeedKmh, Fast, Slow);
        var needed = share > 0 ? TurnFromWall(car.Transform.Position, fromCar) * share : 0;
        // On real time, since the race stands still while the camera goes round a wreck.
        var fastest = MathF.Abs(needed) > MathF.Abs(_turn) ? FastestAway : FastestBack;
        _turn = _isCut ? needed : Smoothing.MoveTowards(_turn, needed, fastest * Host.Clock.UnscaledDeltaTime);
        _isCut = false;
        if (_turn == 0)
            return;
        var turn = Angles.About(Vector3.UnitY, _turn);
        state.PositionCorrection += Vector3.Transform(fromCar, turn) - fromCar;
        state.OrientationCorrection = Quaternion.Inverse(state.RawOrientation) * turn * state.Orientation;
    }

    /// <summary>Degrees, to the side on which the camera already is.</summary>
    private float TurnFromWall(Vector3 car, Vector3 fromCar)
    {
        var reach = (fromCar with { Y = 0 }).Length();
        if (FindWall(car + Vector3.UnitY * Height, reach + FromWall) is not var (normal, distance) || distance - FromWall >= reach)
            return 0;
        // Beside a wall that the car touches, the camera may still look along it.
        var hidden = float.RadiansToDegrees(MathF.Acos(MathF.Max(0, distance - FromWall) / reach));
        var heading = Angles.Delta(CameraSwing.Heading(-normal), CameraSwing.Heading(fromCar));
        return MathF.Abs(heading) < hidden ? MathF.CopySign(hidden, _turn != 0 ? _turn : heading) - heading : 0;
    }

    /// <summary>The nearest wall as a plane: its normal towards the car, and its distance.</summary>
    private (Vector3 Normal, float Distance)? FindWall(Vector3 from, float reach)
    {
        (Vector3, float)? found = null;
        for (var i = 0; i < Rays; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Rays);
            var way = new Vector3(sin, 0, cos);
            if (!Host.Physics.RayCast(from, way, reach, out var hit, Walls))
                continue;
            reach = hit.Distance;
            var normal = Vector3.Normalize(hit.Normal with { Y = 0 });
            var towards = Vector3.Dot(way, normal);
            found = (towards > 0 ? -normal : normal, reach * MathF.Abs(towards));
        }
        return found;
    }
}
