using Slipline.Engine.Entities;

namespace Slipline.Game.Race;

public sealed class UpdateSpeedLessThanMaxReachedSpeedForSecondsSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.TrackMaxReachedSpeed,
            GameMatcher.Speed,
            GameMatcher.MaxReachedSpeed,
            GameMatcher.SpeedLessThanMaxReachedSpeedForSeconds,
            GameMatcher.SpeedLessThanMaxReachedSpeedThreshold
        )
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            var isFast = car.MaxReachedSpeed <= car.Speed + car.SpeedLessThanMaxReachedSpeedThreshold;
            car.ReplaceSpeedLessThanMaxReachedSpeedForSeconds(isFast ? 0 : car.SpeedLessThanMaxReachedSpeedForSeconds + time.DeltaTime);
        }
    }
}

public sealed class UpdateMaxReachedSpeedSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TrackMaxReachedSpeed, GameMatcher.Speed, GameMatcher.MaxReachedSpeed)
    );

    public void Execute()
    {
        foreach (var car in _cars)
            if (car.Speed > car.MaxReachedSpeed)
                car.ReplaceMaxReachedSpeed(car.Speed);
    }
}

public sealed class ApplyAngularSpeedAccelerationSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _turning = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.ReachTargetAngularSpeed, GameMatcher.AngularSpeedAcceleration, GameMatcher.TargetAngularSpeed)
    );

    public void Execute()
    {
        foreach (var entity in _turning)
        {
            var speed = entity.hasAngularSpeed ? entity.AngularSpeed : 0;
            entity.ReplaceAngularSpeed(
                Smoothing.MoveTowards(speed, entity.TargetAngularSpeed, entity.AngularSpeedAcceleration * time.DeltaTime)
            );
        }
    }
}

public sealed class ApplySpeedAccelerationSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _moving = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.ReachTargetSpeed, GameMatcher.SpeedAcceleration, GameMatcher.TargetSpeed)
    );

    public void Execute()
    {
        foreach (var entity in _moving)
        {
            var speed = Smoothing.MoveTowards(
                entity.hasSpeed ? entity.Speed : 0,
                entity.TargetSpeed,
                entity.SpeedAcceleration * time.DeltaTime
            );
            entity.ReplaceSpeed(speed).ReplaceSpeedKmh(speed.FromMeterPerSecondToKMH());
        }
    }
}

public sealed class ReadSpeedFromRigidbodySystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bodies = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.ReadSpeedFromRigidbody, GameMatcher.Rigidbody)
    );

    public void Execute()
    {
        foreach (var entity in _bodies)
        {
            var speed = entity.Rigidbody.Velocity.Length();
            entity.ReplaceSpeed(speed).ReplaceSpeedKmh(speed.FromMeterPerSecondToKMH());
        }
    }
}
