/*
 * Gives each of the five entity types a table that pairs names with the text to show for them. The
 * tables are static, so one serves all entities of its type, and the engine's base class reaches
 * it through DisplayNames. Only game entities also change how the text is put together, by adding
 * their Id.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

// Names of entities in logs and errors, by context.

public sealed partial class GameEntity
{
    private static readonly EntityNames Names = new(
        ("Player", "PlayerCar"),
        ("PvpBot", "PvP Bot"),
        ("BackgroundCar", "BackgroundCar"),
        ("BackgroundCarSpawner", "BackgroundCarSpawner"),
        ("GameCamera", "Camera")
    );

    protected override EntityNames DisplayNames => Names;

    /// <summary>
    /// For the type name Camera, an entity with Id 12 prints as "Camera Id:12". One without an Id
    /// prints as "Camera " with a space at the end, and its Id is not read.
    /// </summary>
    protected override string PrintEntity(string typeName) => hasId ? $"{typeName} Id:{Id}" : $"{typeName} ";
}

public sealed partial class GameLifecycleEntity
{
    /// <summary>
    /// The specific conditions stand in the main table, while the general GameFinishCondition,
    /// GameWin and GameLose are kept apart in Otherwise. A new name has to go into the fitting one.
    /// </summary>
    private static readonly EntityNames Names = new(
        ("GameMode", "Game Mode"),
        ("GameWinConditionIfPlayerHpIsZero", "Condition WinHpZero"),
        ("GameLoseConditionIfPlayerHpIsZero", "Condition LoseHpZero"),
        ("GameWinLoseConditionInPvpBotBattle", "Condition WinLoseBattle")
    )
    {
        Otherwise = new(("GameFinishCondition", "Game Finish Condition"), ("GameWin", "GameWin"), ("GameLose", "GameLose")),
    };

    protected override EntityNames DisplayNames => Names;
}

public sealed partial class MetaEntity
{
    /// <summary>
    /// Reward is in Otherwise, away from specific entries such as RewardForDrift.
    /// </summary>
    private static readonly EntityNames Names = new(
        ("CloseCall", "CloseCall"),
        ("RewardForTravelDistance", "Reward For Passed Distance"),
        ("Drift360Tracker", "Drift360Tracker"),
        ("RewardForCloseCall", "Reward For Close Call"),
        ("Countdown", "Countdown"),
        ("RewardForDrift", "Reward For Drift"),
        ("DriftDonutsTracker", "DriftDonutsTracker"),
        ("DriftTracker", "DriftTracker")
    )
    {
        Otherwise = new(("Reward", "Reward")),
    };

    protected override EntityNames DisplayNames => Names;
}

public sealed partial class InputEntity
{
    private static readonly EntityNames Names = new(("MobileInput", "MobileInput"));

    protected override EntityNames DisplayNames => Names;
}

public sealed partial class AnalyticsEntity
{
    private static readonly EntityNames Names = new(
        ("HitPvpBotAnalytics", "Analytics PvpBot Hits"),
        ("HitBackgroundCarAnalytics", "Analytics Background Cars Hits")
    );

    protected override EntityNames DisplayNames => Names;
}
