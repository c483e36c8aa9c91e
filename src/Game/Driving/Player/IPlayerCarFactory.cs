namespace Slipline.Game.Driving;

/// <summary>
/// Creates the player's car for a race. Each step returns the next one, so that a mode cannot skip a choice: traction,
/// distance measuring, whether opponents avoid the car, collision damage, and then the options.
/// </summary>
public interface IPlayerCarFactory
{
    /// <param name="splineOffsetZ">The car's distance along the road, in metres.</param>
    Task<IPlayerCarFactoryTractionParam> CreatePlayerCarAsync(WorldPoint spawnPoint, float splineOffsetZ);

    IPlayerCarFactory WithAutoControlWhileCountdown(float splineOffsetX);
    IPlayerCarFactory WithNeutralGearWhileCountdown();
    IPlayerCarFactory WithDamageReceiver();
    IPlayerCarFactory WithHP();
    IPlayerCarFactory WithDriftUI();
    GameEntity Build();
}

public interface IPlayerCarFactoryTractionParam
{
    IPlayerCarFactoryTravelDistanceParam WithRacingTraction();
    IPlayerCarFactoryTravelDistanceParam WithDriftTraction();
}

public interface IPlayerCarFactoryTravelDistanceParam
{
    IPlayerCarFactoryObstacleParam WithTravelDistanceBasedOnPositionChange();
    IPlayerCarFactoryObstacleParam WithTravelDistanceBasedOnSpline();
}

public interface IPlayerCarFactoryObstacleParam
{
    IPlayerCarFactoryHpParam AsObstacle();
    IPlayerCarFactoryHpParam AsObstacleWhen(Func<bool> condition);
    IPlayerCarFactoryHpParam AsNonObstacle();
    IPlayerCarFactoryHpParam AsNonObstacleWhen(Func<bool> condition);
}

public interface IPlayerCarFactoryHpParam
{
    IPlayerCarFactory WithHP();
    IPlayerCarFactory WithDamageReceiver();
    IPlayerCarFactory WithNoHpAndDamageReceiver();
}
