using Slipline.Engine.Data;
using Slipline.Game.Config;
using Slipline.Game.Garage;

namespace Slipline.Game.Modes.Battle;

/// <summary>The duel with one opponent.</summary>
public sealed record BattleModeConfigEntity : ICheckedData
{
    public required BattleModeBarConfigEntity BattleModeBarConfig { get; init; }

    /// <summary>From the top speed of the selected car to the gaps in traffic; more is less traffic.</summary>
    public required RemapValue TrafficDensityMultiplierFromMaxSpeed { get; init; }

    /// <summary>The same for the first battle, the second after a win, and so on, for each variant.</summary>
    public required FloatArrayAbVariants TrafficDistanceMultiplierFromWinsCountAbVariants { get; init; }

    /// <summary>Who can be challenged, for each class of the player's car.</summary>
    public required BotStatsFromPlayerConfigEntity[] BotsStatsFromPlayer { get; init; }

    public IEnumerable<string> FindMistakes() =>
        Enum.GetValues<CarTierLevel>()
            .Except(BotsStatsFromPlayer.Select(static row => row.PlayerCarTier))
            .Select(static tier => $"BotsStatsFromPlayer has no opponents for cars of {tier}");
}

public sealed record BattleModeBarConfigEntity
{
    /// <summary>From the metres between both cars to the seconds in which the one ahead empties the other's bar.</summary>
    public required Curve DurationToWinFromDistanceDifference { get; init; }
}

public sealed record BotStatsFromPlayerConfigEntity(CarTierLevel PlayerCarTier, BotStatsConfigEntity[] Bots);

/// <summary>One opponent: the class of his car, how well he drives, and the money for beating him.</summary>
public sealed record BotStatsConfigEntity(CarTierLevel CarTierLevel, Difficulty Difficulty, [AtLeast(0)] int WinReward);
