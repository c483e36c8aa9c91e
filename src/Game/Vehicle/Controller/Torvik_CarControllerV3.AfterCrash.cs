using Slipline.Engine.Physics;

namespace Slipline.Game.Vehicle;

// With lane assist on, the player's car turns back along the road after a crash and steers round the other vehicle, unless the player
// steers. Otherwise a player who only holds the throttle would run into that vehicle again, or into the rail, and stay there.
public sealed partial class Torvik_CarControllerV3
{
    /// <summary>Seconds after a crash.</summary>
    private const float LongestRecovery = 8;

    /// <summary>Radians to the wanted course at which the car is on it, at which it steers fully, and at which even its slide ends.</summary>
    private const float OnCourse = 0.05f,
        SteersFully = 0.5f,
        MostTurnedByCrash = 0.6f;

    /// <summary>rad/s for each radian to the wanted course, at most, and when the car is blocked, and rad/s² by which it is reached.</summary>
    private const float RecoveryStrength = 3,
        FastestRecovery = 2,
        BlockedRecovery = 1.2f,
        RecoveryRate = 9;

    /// <summary>Radius of the tightest turn in metres.</summary>
    private const float TightestTurn = 4;

    /// <summary>The cosine between the road and the course before the crash below which the car was not following the road.</summary>
    private const float FollowsRoad = 0.7f;

    /// <summary>Metres beside the other vehicle that the car needs, and from the middle of the car to its nose.</summary>
    private const float RoomToPass = 1.4f,
        Nose = 2.2f;

    /// <summary>The steepest course round the other vehicle in radians, and the fastest way to the side in m/s.</summary>
    private const float SteepestAside = 0.8f,
        FastestAside = 5;

    private Vector3 _courseBeforeCrash;
    private RigidBody? _obstacle;
    private Vector3 _obstacleSize;
    private float _recoveryLeft;
    private float? _recoverySteering;

    private void BeginRecovery(RigidBody? obstacle)
    {
        if (_recoveryLeft <= 0)
            _courseBeforeCrash = _bodyForward;
        _recoveryLeft = LongestRecovery;
        if (obstacle == null || obstacle == _obstacle)
            return;
        _obstacle = obstacle;
        _obstacleSize = obstacle.SceneObject.Get<ISizable3D>()?.Size ?? default;
    }

    private void EndRecovery() => (_recoveryLeft, _obstacle, _recoverySteering) = (0, null, null);

    private void Recover(GameEntity? car, float step)
    {
        if (_recoveryLeft <= 0)
            return;
        _recoveryLeft -= step;
        _recoverySteering = null;
        var isSteered = HasRawSteerInput && car is not { isLineAssistAct: true };
        if (isSteered || _recoveryLeft <= 0 || car is not { isLineAssistEnabled: true })
        {
            EndRecovery();
            return;
        }
        var course = Course(car);
        var angle = Angles.Signed(_bodyForward with { Y = 0 }, course, Vector3.UnitY) * Angles.ToRadians;
        if (!isAnyWheelGrounded || direction < 0 || IsThrown && MathF.Abs(angle) < MostTurnedByCrash)
            return;
        angle += AngleRoundObstacle(course);
        if (_obstacle == null && MathF.Abs(angle) < OnCourse)
        {
            EndRecovery();
            return;
        }

        var forwardSpeed = LocalVelocity.Z;
        _recoverySteering = Math.Clamp(angle / SteersFully, -1, 1) * (forwardSpeed < 0 ? -1 : 1);
        var slowest = _contactLeft > 0 && throttleInput > 0 ? BlockedRecovery : 0;
        var fastest = Math.Clamp(MathF.Abs(forwardSpeed) / TightestTurn, slowest, FastestRecovery);
        var wanted = Math.Clamp(angle * RecoveryStrength, -fastest, fastest);
        var spin = Body.AngularVelocity;
        Body.AngularVelocity = spin with { Y = Smoothing.MoveTowards(spin.Y, wanted, RecoveryRate * step) };
    }

    /// <summary>The road's direction, or that of the car before the crash on an open place.</summary>
    private Vector3 Course(GameEntity? car)
    {
        var road = car is { hasSplineForward: true } ? car.SplineForward : _courseBeforeCrash;
        var along = Vector3.Dot(road, _courseBeforeCrash);
        var course = MathF.Abs(along) < FollowsRoad ? _courseBeforeCrash : road * MathF.Sign(along);
        return Vector3.Normalize(course with { Y = 0 });
    }

    /// <summary>Radians by which the car has to leave its course to get past the other vehicle.</summary>
    private float AngleRoundObstacle(Vector3 course)
    {
        if (_obstacle.IsGone())
        {
            _obstacle = null;
            return 0;
        }
        var way = _obstacle.Position - _bodyPosition;
        var ahead = Vector3.Dot(way, course);
        if (ahead < -_obstacleSize.Z / 2)
        {
            _obstacle = null;
            return 0;
        }
        var right = Vector3.Cross(Vector3.UnitY, course);
        var place = Vector3.Dot(way, right);
        var across = MathF.Abs(Vector3.Dot(Vector3.Transform(Vector3.UnitZ, _obstacle.Rotation), right));
        var room = RoomToPass + float.Lerp(_obstacleSize.X, _obstacleSize.Z, across) / 2;
        var side = place > 0 ? -1 : 1;
        if (HasWall(_obstacle, right * side, room + RoomToPass))
            side = -side;
        var missing = side * place + room;
        if (missing <= 0)
            return 0;
        var toPass = MathF.Max(ahead - _obstacleSize.Z / 2 - Nose, 1);
        var steepest = MathF.Min(SteepestAside, FastestAside / MathF.Max(Body.Velocity.Length(), 1));
        return side * MathF.Min(MathF.Atan2(missing, toPass), steepest);
    }

    private bool HasWall(RigidBody from, Vector3 direction, float distance) =>
        Host.Physics.RayCast(from.Position + Vector3.UnitY * 0.5f, direction, distance, out _, Layers.Mask(Layers.Wall), from);
}
