using Slipline.Engine.Data;
using Slipline.Game.Economy;

namespace Slipline.Game.Modes.Campaign;

/// <summary>One race of the campaign.</summary>
public sealed record RaceConfigEntity : ICheckedData
{
    /// <summary>The picture on the race's card. Empty: none.</summary>
    [AssetKey]
    public string MapIconAddress { get; init; } = "";

    /// <summary>The performance points that the race is made for.</summary>
    public required int PlayerTargetPp { get; init; }

    /// <summary>In km/h. Each opponent's balance entry adds its own speed value to it.</summary>
    [AtLeast(0)]
    public float OpponentPace { get; init; }

    /// <summary>Where the start line lies along the map's road.</summary>
    [AtLeast(0)]
    public required float SplineSpawnOffset { get; init; }

    /// <summary>Metres from the start to the first checkpoint and from one to the next. The last one is the finish.</summary>
    [Above(0)]
    public required float[] EliminationDistances { get; init; }

    public required CurrencyRewardConfigEntity WinReward { get; init; }
    public required CurrencyRewardConfigEntity LoseReward { get; init; }

    /// <summary>The car that a win brings; 0 for none.</summary>
    public int CarRewardHash { get; init; }

    public bool HasCarReward => CarRewardHash != 0;
    public bool HasCurrencyReward => WinReward.CurrencyType != CurrencyType.undefined;
    public CurrencyType CurrencyRewardType => WinReward.CurrencyType;
    public int CurrencyRewardAmount => WinReward.Count;

    public IEnumerable<string> FindMistakes()
    {
        if (EliminationDistances.Length != EliminationRaceModeConfigEntity.BotsCount)
            yield return $"a race needs {EliminationRaceModeConfigEntity.BotsCount} elimination distances, one for each opponent";
        if (!HasCurrencyReward && !HasCarReward)
            yield return "a race needs a win reward or a car to be won";
    }
}
