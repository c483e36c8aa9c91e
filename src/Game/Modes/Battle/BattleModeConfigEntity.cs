using Slipline.Engine.Data;
using Slipline.Game.Config;
using Slipline.Game.Garage;

namespace Slipline.Game.Modes.Battle;

/// <summary>The tuning of the battle.</summary>
public sealed record BattleModeConfigEntity : ICheckedData
{
    public required BattleModeBarConfigEntity BattleModeBarConfig { get; init; }

    /// <summary>Maps the top speed of the selected car to a multiplier of the gaps in traffic.</summary>
    public required RemapValue TrafficDensityMultiplierFromMaxSpeed { get; init; }

    /// <summary>The same multiplier by the number of won battles, for each A/B variant.</summary>
    public required FloatArrayAbVariants TrafficDistanceMultiplierFromWinsCountAbVariants { get; init; }

    public required Template<PvpBotPreviewHolder> PvpBotPreviewHolderTemplate { get; init; }

    /// <summary>The rivals on offer for each class of the player's car.</summary>
    public required BotStatsFromPlayerConfigEntity[] BotsStatsFromPlayer { get; init; }

    public IEnumerable<string> FindMistakes() =>
        Enum.GetValues<CarTierLevel>()
            .Except(BotsStatsFromPlayer.Where(static row => row.Bots.Length > 0).Select(static row => row.PlayerCarTier))
            .Select(static tier => $"BotsStatsFromPlayer has no opponents for cars of {tier}");
}

public sealed record BattleModeBarConfigEntity : ICheckedData
{
    /// <summary>Maps the metres between both cars to the seconds in which the leader empties the other's bar.</summary>
    public required Curve DurationToWinFromDistanceDifference { get; init; }

    public IEnumerable<string> FindMistakes()
    {
        var keys = DurationToWinFromDistanceDifference.Keys.ToArray();
        if (keys.Length == 0 || keys.Any(static key => key.Value <= 0))
            yield return "DurationToWinFromDistanceDifference must give more than 0 seconds at every gap";
    }
}

public sealed record BotStatsFromPlayerConfigEntity(CarTierLevel PlayerCarTier, BotStatsConfigEntity[] Bots);

/// <summary>One rival: the class of the car, the difficulty, and the money for a win.</summary>
public sealed record BotStatsConfigEntity(CarTierLevel CarTierLevel, Difficulty Difficulty, [AtLeast(0)] int WinReward);
