using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>
/// Frees stuck traffic cars: one that was pushed against a rail or another car reverses and tries again, and one that lies on
/// its side or roof is put back on its wheels. One that stands nose to nose with the player backs off as well, until the player
/// has room to steer past it.
/// </summary>
public sealed class FreeStrandedBackgroundCarsSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private const float StandingSpeed = 0.7f;
    private const float Patience = 0.8f;
    private const float BackOffFor = 1.8f;
    private const float BackOffThrottle = 0.7f;
    private const float MinUpright = 0.5f;
    private const float LiftToTurnOver = 0.6f;

    /// <summary>Metres from this car's nose to the middle of the player's car that leave room to steer past it.</summary>
    private const float RoomToPass = 7;

    /// <summary>Metres between their middles sideways up to which they block each other.</summary>
    private const float InLine = 2.1f;

    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTotalTravelDistance, GameMatcher.SplineOffsetX)
    );
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.BackgroundCar, GameMatcher.SimpleCarController, GameMatcher.ThrottleInput, GameMatcher.Rigidbody)
            .NoneOf(GameMatcher.HitAtBack)
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            if (car.hasBackOffDuration)
                BackOff(car);
            else if (IsStuck(car))
                Wait(car);
            else if (car.hasStrandedDuration)
                car.RemoveStrandedDuration();
        }
    }

    private bool IsStuck(GameEntity car) =>
        !car.SimpleCarController.IsStunned
        && car.Rigidbody.Velocity.Length() < StandingSpeed
        && (car.ThrottleInput > 0 && !car.isHitAtFront || IsNoseToNose(car));

    private bool IsNoseToNose(GameEntity car)
    {
        if (car.isMovingSameDirectionAsPlayer || !car.hasSize3D || _players.First is not { } player)
            return false;
        var way = car.TargetMovingDirectionAlongSpline.Way();
        var ahead = way * (player.SplineTotalTravelDistance - car.SplineTotalTravelDistance) - car.Size3D.Z / 2;
        return ahead is > 0 and < RoomToPass && MathF.Abs(player.SplineOffsetX - car.SplineOffsetX) < InLine;
    }

    private void Wait(GameEntity car)
    {
        var waited = (car.hasStrandedDuration ? car.StrandedDuration : 0) + time.FixedDeltaTime;
        car.ReplaceStrandedDuration(waited);
        if (waited < Patience)
            return;
        car.RemoveStrandedDuration();
        if (car.Rigidbody.Transform.Up.Y < MinUpright)
            PutOnWheels(car);
        else
            car.AddBackOffDuration(BackOffFor);
    }

    private void BackOff(GameEntity car)
    {
        var left = car.BackOffDuration - time.FixedDeltaTime;
        if (left > 0)
            car.ReplaceBackOffDuration(left).ReplaceThrottleInput(BackOffThrottle).ReplaceBrakeInput(0);
        else
            car.RemoveBackOffDuration();
    }

    private static void PutOnWheels(GameEntity car)
    {
        var body = car.Rigidbody;
        body.Teleport(body.Position + Vector3.UnitY * LiftToTurnOver, Angles.FromEuler(0, Angles.Heading(body.Rotation), 0));
    }
}
