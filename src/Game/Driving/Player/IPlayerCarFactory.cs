namespace Slipline.Game.Driving;

/// <summary>
/// Makes the player's car of one race. Each step returns the next, so that no mode forgets a choice: traction, how the way is
/// measured, whether opponents avoid the car, what hits do to it, and then whatever else the mode wants.
/// </summary>
public interface IPlayerCarFactory
{
    /// <param name="splineOffsetZ">How far along the road the car stands.</param>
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
