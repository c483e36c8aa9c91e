using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>A simulated player who drives a <see cref="PlayedGame"/> by keys and stick.</summary>
public abstract class Driver
{
    private const float StuckKmh = 3,
        SecondsUntilStuck = 4,
        SecondsBackwards = 2;
    private const float Grip = 6.5f,
        Brakes = 5;

    private float _stuckFor,
        _backsUpFor;

    /// <summary>Sets the input for one frame.</summary>
    public abstract void Drive(InputState input, GameEntity car, IRaceMapSpline road);

    public static void LetGo(InputState input)
    {
        foreach (var key in (Key[])[Key.Up, Key.Down, Key.Right, Key.Left, Key.Space])
            input.Set(key, false);
        input.Set(PadAxis.LeftX, 0);
    }

    /// <summary>Steers along a line, in metres to the right of the road's centre.</summary>
    /// <param name="way">-1 follows it against the road's direction.</param>
    /// <returns>The angle to the line in degrees, positive to the right.</returns>
    protected float Follow(InputState input, GameEntity car, IRaceMapSpline road, float offset, int way = 1)
    {
        var ahead = 6 + car.Rigidbody.Velocity.Length() * 0.5f;
        var aim =
            road.CalculatePointAtDistance(car.SplineTravelDistanceInLoop + way * ahead, new Vector3(offset, 0, 0)).Position
            - car.WorldPosition;
        var angle = Angles.Signed(car.Forward with { Y = 0 }, aim with { Y = 0 }, Vector3.UnitY);
        Steer(input, angle * 0.11f - car.Rigidbody.AngularVelocity.Y * 0.25f);
        return angle;
    }

    /// <summary>From -1 for full left to 1 for full right.</summary>
    protected void Steer(InputState input, float turn)
    {
        turn = Math.Clamp(turn, -1, 1) * (_backsUpFor > 0 ? -1 : 1);
        // Compensates the stick's dead zone and response curve.
        input.Set(PadAxis.LeftX, MathF.Sign(turn) * float.Lerp(0.13f, 1, MathF.Pow(MathF.Abs(turn), 2 / 3f)));
    }

    /// <summary>Accelerates or brakes to a speed, and reverses if the car is stuck.</summary>
    protected void Hold(InputState input, GameEntity car, float kmh)
    {
        var now = car.CarController.SpeedKmh;
        _stuckFor = now < StuckKmh && kmh > 0 ? _stuckFor + TestGame.FrameSeconds : 0;
        _backsUpFor = _stuckFor > SecondsUntilStuck ? SecondsBackwards : _backsUpFor - TestGame.FrameSeconds;
        input.Set(Key.Up, _backsUpFor <= 0 && now < kmh);
        input.Set(Key.Down, _backsUpFor > 0 || now > kmh + 6);
    }

    /// <summary>The highest speed in km/h from which the car can still brake for every visible bend.</summary>
    protected static float SpeedForTheBends(GameEntity car, IRaceMapSpline road, float grip = Grip)
    {
        const float piece = 25,
            sight = 400;
        var (most, before) = (float.MaxValue, road.CalculatePointAtDistance(car.SplineTravelDistanceInLoop, Vector3.Zero).Forward);
        for (var ahead = 0f; ahead < sight; ahead += piece)
        {
            var after = road.CalculatePointAtDistance(car.SplineTravelDistanceInLoop + ahead + piece, Vector3.Zero).Forward;
            var radius = piece / MathF.Max(Vector3.Distance(before, after), 1e-4f);
            (most, before) = (MathF.Min(most, MathF.Sqrt(grip * radius + 2 * Brakes * ahead)), after);
        }
        return most * 3.6f;
    }
}

/// <summary>Drives along one line of the road, without avoiding anything.</summary>
public sealed class LaneDriver(float offset, float kmh = float.MaxValue) : Driver
{
    public override void Drive(InputState input, GameEntity car, IRaceMapSpline road)
    {
        Follow(input, car, road, offset);
        Hold(input, car, MathF.Min(kmh, SpeedForTheBends(car, road)));
    }
}
