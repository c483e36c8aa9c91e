using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>
/// Frees stuck traffic cars: one that was pushed against a rail or another car reverses and tries again, and one that lies on
/// its side or roof is put back on its wheels.
/// </summary>
public sealed class FreeStrandedBackgroundCarsSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private const float StandingSpeed = 0.7f;
    private const float Patience = 0.8f;
    private const float BackOffFor = 1.8f;
    private const float BackOffThrottle = 0.7f;
    private const float LeastUpright = 0.5f;
    private const float LiftToTurnOver = 0.6f;

    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.BackgroundCar, GameMatcher.SimpleCarController, GameMatcher.ThrottleInput, GameMatcher.Rigidbody)
            .NoneOf(GameMatcher.HitAtBack, GameMatcher.HitAtFront)
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            if (car.hasBackOffDuration)
                BackOff(car);
            else if (car.ThrottleInput > 0 && !car.SimpleCarController.IsStunned && car.Rigidbody.Velocity.Length() < StandingSpeed)
                Wait(car);
            else if (car.hasStrandedDuration)
                car.RemoveStrandedDuration();
        }
    }

    private void Wait(GameEntity car)
    {
        var waited = (car.hasStrandedDuration ? car.StrandedDuration : 0) + time.FixedDeltaTime;
        car.ReplaceStrandedDuration(waited);
        if (waited < Patience)
            return;
        car.RemoveStrandedDuration();
        if (car.Rigidbody.Transform.Up.Y < LeastUpright)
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
