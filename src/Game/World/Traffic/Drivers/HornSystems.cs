/*
 * Makes traffic cars flash their headlights at the player, out of impatience or as a warning. For
 * impatience, one system starts a random wait on a held-up car, and the next counts it down,
 * decides and removes it, which lets the first start another. The warning for an oncoming player
 * is separate and has its own cooldown. Both use the helpers in Patience.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.World;

// Traffic that the player holds up flashes its headlights after a while.

public sealed class SetHornDesicionCooldownSystem(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.BackgroundCar, GameMatcher.SimpleCarController, GameMatcher.SpeedKmh)
            .NoneOf(GameMatcher.HornDecisionCooldown)
    );

    public void Execute()
    {
        if (_cars.Count == 0)
            return;
        var horn = staticData.GetBackgroundCarConfig().HornConfig;
        // Cars that already wait are not in this group, so a running wait is not restarted.
        foreach (var car in _cars)
            if (car.IsHeldUp(horn))
                car.AddHornDecisionCooldown(horn.DecisionDuration.GetRandomValue());
    }
}

public sealed class UpdateHornDesicionCooldownSystem(
    GameContext game,
    IStaticDataProvider staticData,
    ITimeService time,
    IRandomService random
) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.CarLightsController,
            GameMatcher.SimpleCarController,
            GameMatcher.SpeedKmh,
            GameMatcher.HornDecisionCooldown,
            GameMatcher.FrontPlayerCarData,
            GameMatcher.FrontBackgroundCarData
        )
    );

    public void Execute()
    {
        if (_cars.Count == 0)
            return;
        var horn = staticData.GetBackgroundCarConfig().HornConfig;
        foreach (var car in _cars)
        {
            var left = car.HornDecisionCooldown - time.DeltaTime;
            var isHeldUp = car.IsHeldUp(horn);
            // The wait only goes on while the car is held up. Once it gets going again, the code
            // below drops the wait without a flash.
            if (isHeldUp && left > 0)
            {
                car.ReplaceHornDecisionCooldown(left);
                continue;
            }
            // With the player directly ahead the flash is certain. With another car in between it
            // is left to chance, and only then is a random number drawn.
            if (isHeldUp && (car.IsPlayerNearestAhead() || random.IsTrueWithProbability01(horn.Probability01WhenBehindOtherCar)))
                car.CarLightsController.FlashHeadlights();
            car.RemoveHornDecisionCooldown();
        }
    }
}

/// <summary>A traffic car flashes at once when the player comes towards it in its own lane.</summary>
public sealed class WarnOncomingPlayerSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private const float SecondsToImpact = 2.6f;
    private const float SecondsBetweenWarnings = 1;

    /// <summary>m/s at which the player has to approach the car.</summary>
    private const float MinApproach = 5;

    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCar,
            GameMatcher.CarLightsController,
            GameMatcher.SimpleCarController,
            GameMatcher.FrontPlayerCarData,
            GameMatcher.FrontBackgroundCarData
        )
    );

    public void Execute()
    {
        foreach (var car in _cars)
        {
            // A cooldown that has run out stays on the car at zero or below, which counts the same
            // as having none.
            if (car.hasWarnPlayerCooldown && car.WarnPlayerCooldown > 0)
                car.ReplaceWarnPlayerCooldown(car.WarnPlayerCooldown - time.DeltaTime);
            else if (IsPlayerComing(car))
                car.ReplaceWarnPlayerCooldown(SecondsBetweenWarnings).CarLightsController.FlashHeadlights();
        }
    }

    private static bool IsPlayerComing(GameEntity car)
    {
        var (distance, closing) = car.FrontPlayerCarData;
        // Closing speed includes the car's own, so subtracting that leaves the player's speed
        // towards it. A car at 15 m/s meeting a player at 25 m/s closes at 40, above the required
        // 20, and flashes within 40 * 2.6 = 104 m.
        return closing > car.SimpleCarController.Speed + MinApproach && distance < closing * SecondsToImpact && car.IsPlayerNearestAhead();
    }
}

internal static class Patience
{
    /// <summary>
    /// Compares the wanted speed with the real one: at 80 wanted and 50 driven the difference is 30
    /// km/h. The cause of the delay is not checked here.
    /// </summary>
    public static bool IsHeldUp(this GameEntity car, HornConfigEntity horn) =>
        car.SpeedKmh - car.SimpleCarController.SpeedKmh > horn.SpeedDifferenceToAct;

    /// <summary>
    /// FrontCarData.None has the largest float as its distance, so a missing player is never
    /// nearest, while a missing traffic car leaves any player nearest. Equal distances give false.
    /// </summary>
    public static bool IsPlayerNearestAhead(this GameEntity car) =>
        car.FrontPlayerCarData.DistanceToFrontCar < car.FrontBackgroundCarData.DistanceToFrontCar;
}
