using Slipline.Engine.Physics;
using Slipline.Game.Driving;
using Slipline.Game.World;

namespace Slipline.Game.Vehicle;

/// <summary>
/// With lane assist on, turns the player's car back along the road after a crash, round the other vehicle, and back out of the
/// oncoming lanes, unless the player steers. Otherwise a player who only holds the throttle would run into that vehicle again, into
/// the rail, or into oncoming traffic.
/// </summary>
internal sealed class CrashRecovery(Torvik_CarControllerV3 car, IRaceMapSelector maps, IRoadLinesInfoProvider lanes)
{
    /// <summary>Seconds after a crash.</summary>
    private const float MaxSeconds = 12;

    /// <summary>Radians to the wanted course at which the car is on it.</summary>
    private const float OnCourse = 0.05f;

    /// <summary>Radians to the wanted course at which the car steers fully.</summary>
    private const float SteersFully = 0.5f;

    /// <summary>Radians to the wanted course at which even a car that still slides is turned.</summary>
    private const float MaxTurnByCrash = 0.6f;

    /// <summary>rad/s for each radian to the wanted course.</summary>
    private const float TurnStrength = 3;

    /// <summary>rad/s.</summary>
    private const float MaxTurn = 2;

    /// <summary>rad/s of a car that is blocked and cannot roll.</summary>
    private const float BlockedTurn = 1.2f;

    /// <summary>rad/s².</summary>
    private const float TurnRate = 9;

    /// <summary>Radius of the tightest turn in metres.</summary>
    private const float MinTurnRadius = 2.5f;

    /// <summary>The cosine between the road and the course before the crash below which the car was not following the road.</summary>
    private const float FollowsRoad = 0.7f;

    /// <summary>Metres in which the car returns to its own lanes.</summary>
    private const float WayBack = 6;

    /// <summary>Radians between the road and the steepest way to the side.</summary>
    private const float MaxAngleAside = 0.8f;

    /// <summary>m/s to the side.</summary>
    private const float MaxSpeedAside = 5;

    /// <summary>m/s to the side of a sliding car, for each metre to the edge of its lanes.</summary>
    private const float SpeedAsidePerMetre = 4;

    /// <summary>m/s to the side that even a car beyond its lanes keeps, so that it can drive against a rail and turn there.</summary>
    private const float MinSpeedAside = 1;

    /// <summary>m/s² that hold a sliding car in its lanes.</summary>
    private const float GripAside = 25;

    private static readonly RoadWidthData OpenPlace = new(float.NegativeInfinity, float.PositiveInfinity);

    private Vector3 _courseBeforeCrash;
    private CrashObstacle? _obstacle;
    private float _secondsLeft;

    /// <summary>Replaces the player's, from -1 to 1; null while there is nothing to recover from.</summary>
    public float? SteerInput { get; private set; }

    private bool IsOnHighway => maps.GetCurrentRaceMap() is { IsHighway: true };

    private Vector3 Forward => Vector3.Transform(Vector3.UnitZ, car.Body.Rotation);

    /// <param name="obstacle">The other vehicle, or null after a crash into a wall.</param>
    public void Begin(RigidBody? obstacle)
    {
        if (_secondsLeft <= 0)
            _courseBeforeCrash = Forward;
        _secondsLeft = MaxSeconds;
        if (obstacle != null && obstacle != _obstacle?.Body)
            _obstacle = new(obstacle);
    }

    public void End()
    {
        _secondsLeft = 0;
        _obstacle = null;
        SteerInput = null;
    }

    /// <param name="isBlocked">Whether the car touches something that it pushes against.</param>
    public void OnFixedUpdate(GameEntity? player, bool isBlocked, float step)
    {
        if (_secondsLeft <= 0)
            return;
        // A player who was in the oncoming lanes on purpose has to steer there again.
        if (_secondsLeft == MaxSeconds || car.SpeedKmh < OncomingLanesIntent.MinSpeed)
            player?.ReplaceSteeredLeftDuration(0);
        _secondsLeft -= step;
        SteerInput = null;
        if (_secondsLeft <= 0 || player is not { isLineAssistEnabled: true } || player.IsSteeredToOncomingLanes())
        {
            End();
            return;
        }
        var isSteered = car.HasRawSteerInput && !player.isLineAssistAct;
        if (isSteered)
        {
            // On an open place, only the player knows the way from here.
            if (!IsOnHighway)
                End();
            return;
        }

        var course = Course(player);
        var toCourse = Angles.Signed(Forward with { Y = 0 }, course, Vector3.UnitY) * Angles.ToRadians;
        if (!car.isAnyWheelGrounded || car.direction < 0)
            return;
        var room = RoomAside(player, course);
        SlideAlongLanes(room, Vector3.Cross(Vector3.UnitY, course), step);
        if (car.IsThrown && MathF.Abs(toCourse) < MaxTurnByCrash)
            return;
        var aside = AngleAside(room, course);
        if (_obstacle == null && MathF.Abs(toCourse) < OnCourse && MathF.Abs(aside) < OnCourse)
            End();
        else
            Turn(toCourse + aside, isBlocked, step);
    }

    /// <summary>Lets a car that comes out of a crash sideways slide along its lanes, instead of into the oncoming ones.</summary>
    private void SlideAlongLanes(RoadWidthData room, Vector3 right, float step)
    {
        var body = car.Body;
        var speed = Vector3.Dot(body.Velocity, right);
        var leftmost = MathF.Min(room.FromX * SpeedAsidePerMetre, -MinSpeedAside);
        if (speed < leftmost)
            body.Velocity += right * MathF.Min(leftmost - speed, GripAside * step);
    }

    private void Turn(float angle, bool isBlocked, float step)
    {
        var body = car.Body;
        var forwardSpeed = Vector3.Dot(body.Velocity, Forward);
        SteerInput = Math.Clamp(angle / SteersFully, -1, 1) * (forwardSpeed < 0 ? -1 : 1);
        var most = Math.Clamp(MathF.Abs(forwardSpeed) / MinTurnRadius, isBlocked ? BlockedTurn : 0, MaxTurn);
        var wanted = Math.Clamp(angle * TurnStrength, -most, most);
        var spin = body.AngularVelocity;
        // Against a wall, a slow start would be lost to the push of the engine. A vehicle is pushed aside, or drives off by itself.
        var isAtWall = isBlocked && _obstacle == null;
        body.AngularVelocity = spin with { Y = isAtWall ? wanted : Smoothing.MoveTowards(spin.Y, wanted, TurnRate * step) };
    }

    /// <summary>The road's direction, or that of the car before the crash on an open place.</summary>
    private Vector3 Course(GameEntity player)
    {
        var road = player.hasSplineForward ? player.SplineForward : _courseBeforeCrash;
        var along = Vector3.Dot(road, _courseBeforeCrash);
        var course =
            along < -FollowsRoad ? -road
            : along > FollowsRoad || IsOnHighway ? road
            : _courseBeforeCrash;
        return Vector3.Normalize(course with { Y = 0 });
    }

    /// <summary>Radians by which the car has to leave its course, to get past the other vehicle and back to its own lanes.</summary>
    private float AngleAside(RoadWidthData room, Vector3 course)
    {
        var (aside, ahead) = (Math.Clamp(0, room.FromX, room.ToX), WayBack);
        if (_obstacle?.IsPassed(car.Body.Position, course) == true)
            _obstacle = null;
        if (_obstacle != null)
            (aside, ahead) = _obstacle.WayPast(car.Body.Position, course, room, aside);
        var steepest = MathF.Min(MaxAngleAside, MaxSpeedAside / MathF.Max(car.Body.Velocity.Length(), 1));
        return Math.Clamp(MathF.Atan2(aside, ahead), -steepest, steepest);
    }

    /// <summary>How far the car can move to the right of its course without leaving its own lanes, in metres.</summary>
    private RoadWidthData RoomAside(GameEntity player, Vector3 course)
    {
        if (!IsOnHighway || !player.hasSplineOffsetX || !player.hasSplineTravelDistanceInLoop)
            return OpenPlace;
        var isForward = Vector3.Dot(course, player.SplineForward) > 0;
        var direction = isForward ? DirectionAlongSpline.ForwardAlongSpline : DirectionAlongSpline.BackwardAlongSpline;
        var own = lanes.GetLanesWidthAtDistance(player.SplineTravelDistanceInLoop, direction).WithoutEdges();
        var (from, to) = (own.FromX - player.SplineOffsetX, own.ToX - player.SplineOffsetX);
        return isForward ? new(from, to) : new(-to, -from);
    }
}
