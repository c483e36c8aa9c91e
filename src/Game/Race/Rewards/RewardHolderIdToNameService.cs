using Slipline.Game.Ui;

namespace Slipline.Game.Race;

public interface IRewardHolderIdToNameService
{
    bool HasNameFor(RewardUIHolderId holderId);
    string CalculateNameOf(RewardUIHolderId holderId);
}

/// <summary>Bound by default: rewards are shown without a name.</summary>
public sealed class DummyRewardHolderIdToNameService : IRewardHolderIdToNameService
{
    public bool HasNameFor(RewardUIHolderId holderId) => false;

    public string CalculateNameOf(RewardUIHolderId holderId) => "";
}

public sealed class RewardHolderIdToNameService(IGameLogger logger, ILocalizationProvider localization) : IRewardHolderIdToNameService
{
    public bool HasNameFor(RewardUIHolderId holderId) => CalculateNameOf(holderId).Length > 0;

    public string CalculateNameOf(RewardUIHolderId holderId)
    {
        var key = holderId switch
        {
            RewardUIHolderId.TravelDistance => "TravelDistance",
            RewardUIHolderId.NearMiss => "NearMiss",
            RewardUIHolderId.PvpBattle => "Battle",
            RewardUIHolderId.Race => "Race",
            RewardUIHolderId.MilestoneBar => "Milestones",
            RewardUIHolderId.WinStreak => "WinStreak",
            RewardUIHolderId.Drift => "Drift",
            RewardUIHolderId.Tournament => "Tournament",
            RewardUIHolderId.Online => "Online",
            RewardUIHolderId.FreeRide => "FreeRide",
            _ => null,
        };
        if (key != null)
            return localization.GetLocalizationOrDefault(TextLocalizer.GameTable, $"FinishScreen.Rewards.{key}");
        logger.LogError(GameLogType.Game, $"Have not find reward holder name for {holderId}.");
        return "";
    }
}
