/*
 * Turns each traffic car's wanted speed and the gaps ahead of it into throttle and brake, then
 * steps its physics with them. A newly spawned car is first brought up to speed. After that, one
 * of two systems writes the pedals, depending on whether the car is marked as hit, and
 * ApplyBackgroundCarMovement hands them to the controller. The systems share state only through
 * the car's components, so the pedals have to be written before they are applied in a step.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.World;

// Drives the traffic cars in a physics step.

/// <summary>Sets a car that has just got its view to its full speed.</summary>
public sealed class InitializeBackgroundCarMovement(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.ViewSpawnedFixedUpdateCallback,
            GameMatcher.SimpleCarController,
            GameMatcher.Speed
        )
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            // The speed and the behaviour go to a controller that is already initialized, so this
            // call stays first.
            car.SimpleCarController.Initialize();
            car.SimpleCarController.SetInstantSpeedKmh(car.Speed.FromMeterPerSecondToKMH());
            if (car.isHitableBackgroundCar)
                car.SetBehaviour(staticData.GetBackgroundCarConfig().NormalBehaviour);
        }
    }
}

/// <summary>
/// Sets the pedals of cars without a hit mark. The stronger of the reactions to the traffic and to
/// the player ahead wins, and overspeed overrides both.
/// </summary>
public sealed class CalculateBackgroundCarThrottleBrakeWhenNoHit(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private const float ToleratedOverspeedKmh = 10;
    private const float BrakeInputToCutThrottle = 0.02f;

    /// <summary>m/s, for a car that was thrown off its course and turns back.</summary>
    private const float TurningBackSpeed = 6;

    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(
                GameMatcher.BackgroundCar,
                GameMatcher.SimpleCarController,
                GameMatcher.AutoControl,
                GameMatcher.Speed,
                GameMatcher.FrontBackgroundCarData,
                GameMatcher.FrontPlayerCarData
            )
            .NoneOf(GameMatcher.HitAtBack, GameMatcher.HitAtFront)
    );

    public void Execute()
    {
        var traffic = staticData.GetBackgroundCarConfig();
        foreach (var car in _cars)
        {
            var controller = car.SimpleCarController;
            // Steering at full lock counts as being off course; a car without steer input counts
            // as on course.
            var isOffCourse = car.hasSteerInput && MathF.Abs(car.SteerInput) >= 1;
            var speed = isOffCourse ? MathF.Min(TurningBackSpeed, car.Speed) : car.Speed;
            var brake = traffic.OtherCarBrakeReactionConfig.BrakeFor(car.FrontBackgroundCarData);
            // While the car is overtaking the player it does not brake for the player, only for
            // other traffic.
            if (!car.hasOvertakePlayerCooldown)
                brake = MathF.Max(brake, traffic.PlayerBrakeReactionConfig.BrakeFor(car.FrontPlayerCarData));
            // At a wanted 20 m/s (72 km/h) the car brakes fully above 82 km/h. Between the two it
            // gets no throttle and, with nothing to brake for, simply coasts.
            if (controller.SpeedKmh > speed.FromMeterPerSecondToKMH() + ToleratedOverspeedKmh)
                brake = 1;
            // Throttle is all or nothing, and a brake input above 0.02 cuts it, so the car does
            // not push against its own brakes.
            car.ReplaceBrakeInput(brake).ReplaceThrottleInput(brake <= BrakeInputToCutThrottle && controller.Speed < speed ? 1 : 0);
        }
    }
}

/// <summary>
/// Takes over for cars hit at the back or front, which the system above leaves out. They ignore
/// obstacles and never brake, but still accelerate up to their wanted speed.
/// </summary>
public sealed class CalculateBackgroundCarThrottleBrakeWhenInHit(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.BackgroundCar, GameMatcher.SimpleCarController, GameMatcher.AutoControl, GameMatcher.Speed)
            .WithAnyOf(GameMatcher.HitAtBack, GameMatcher.HitAtFront)
    );

    public void Execute()
    {
        foreach (var car in _cars)
            car.ReplaceBrakeInput(0).ReplaceThrottleInput(car.SimpleCarController.Speed < car.Speed ? 1 : 0);
    }
}

public sealed class ApplyBackgroundCarMovement(GameContext game) : IExecuteSystem
{
    /// <summary>m/s up to which a car that is hit at its front or side drives on, instead of standing in the way of who hit it.</summary>
    private const float MinShoveSpeed = 3;

    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTotalTravelDistance)
    );
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.SimpleCarController,
            GameMatcher.Rigidbody,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.SteerInput,
            GameMatcher.ThrottleInput,
            GameMatcher.BrakeInput
        )
    );

    public void Execute()
    {
        // The cars are stepped inside the loop over players, so without a player no car receives
        // input or a physics step.
        foreach (var player in _players)
        {
            foreach (var car in _cars)
            {
                // Signed: negative when the car has the greater travel distance. The wheels take
                // the absolute value.
                var (controller, distanceToPlayer) = (
                    car.SimpleCarController,
                    player.SplineTotalTravelDistance - car.SplineTotalTravelDistance
                );
                var isReverse = car.hasBackOffDuration;
                // Rolling backwards, the same wheel angle swings the nose the other way, so the
                // steering is mirrored.
                controller.SetRawInputWithManualReverse(
                    isReverse ? -car.SteerInput : car.SteerInput,
                    car.ThrottleInput,
                    car.BrakeInput,
                    isReverse
                );
                // A car that is backing off gets the full update even when hit at the front, as
                // does one at 3 m/s or slower.
                if (car.isHitAtFront && !isReverse && car.Rigidbody.Velocity.Length() > MinShoveSpeed)
                    controller.UpdatePhysics_WheelsOnly(distanceToPlayer);
                else
                    controller.UpdatePhysics_FullCar(distanceToPlayer);
            }
        }
    }
}
