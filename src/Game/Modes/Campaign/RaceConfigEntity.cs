using Slipline.Engine.Drawing;
using Slipline.Game.Economy;

namespace Slipline.Game.Modes.Campaign;

/// <summary>One race of the campaign.</summary>
public sealed record RaceConfigEntity
{
    public Texture? MapIcon { get; init; }

    /// <summary>The performance points that the race is made for.</summary>
    public required int PlayerTargetPp { get; init; }

    /// <summary>Where the start line lies along the map's road.</summary>
    public required float SplineSpawnOffset { get; init; }

    /// <summary>Metres from the start to the first checkpoint and from one to the next. The last one is the finish.</summary>
    public required float[] EliminationDistances { get; init; }

    public required CurrencyRewardConfigEntity WinReward { get; init; }
    public required CurrencyRewardConfigEntity LoseReward { get; init; }

    /// <summary>The car that a win brings; 0 for none.</summary>
    public int CarRewardHash { get; init; }

    public bool HasCarReward => CarRewardHash != 0;
    public bool HasCurrencyReward => WinReward.CurrencyType != CurrencyType.undefined;
    public CurrencyType CurrencyRewardType => WinReward.CurrencyType;
    public int CurrencyRewardAmount => WinReward.Count;
}
