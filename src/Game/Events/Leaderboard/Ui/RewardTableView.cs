/*
 * Fills a table with one element per reward row and marks the one that the player's place earns.
 * Show takes the rows and the player's index from the reward service and the place from the
 * leaderboard service, and passes them to each RewardTableViewElement, which writes them into its
 * labels. Elements are kept and reused between calls.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Events;

public abstract class IRewardTableView : UiComponent
{
    public abstract void Show(ILeaderboardService leaderboardService, IRewardService rewardService, DateTime dateTime);
}

/// <summary>Shows the reward table of an event and marks the player's row.</summary>
public sealed class RewardTableView : IRewardTableView
{
    private readonly List<RewardTableViewElement> _elements = [];
    private ISceneObjectInstantiator _instantiator = null!;

    public required LayoutGroup Rows { get; init; }
    public required Template<RewardTableViewElement> ElementTemplate { get; init; }

    public void SetDependencies(ISceneObjectInstantiator instantiator) => _instantiator = instantiator;

    public override void Show(ILeaderboardService leaderboardService, IRewardService rewardService, DateTime dateTime)
    {
        // Hidden first, so that elements left from a longer table do not stay visible.
        foreach (var element in _elements)
            element.SceneObject.SetActive(false);

        // With rows for top 1, 3 and 10, place 5 gives index 2; place 11 gives -1, which matches
        // no row and leaves the table unmarked.
        var playerRow = rewardService.FindPlayerEligibleRewardIndex(dateTime);
        var playerPlace = leaderboardService.GetPlayerInfo(dateTime).Place;
        for (var i = 0; i < rewardService.GetRewardsCount(); i++)
        {
            // The index rises by one, so no more than one element is missing at each step.
            if (i == _elements.Count)
                _elements.Add(_instantiator.InstantiateWithDependencies(ElementTemplate, Rows.Transform));

            _elements[i].SetReward(rewardService.GetRewardConfig(i));
            _elements[i].SetPlayerHere(i == playerRow, playerPlace);
            _elements[i].SceneObject.SetActive(true);
        }
        Rows.Rebuild();
    }
}

public sealed class RewardTableViewElement : UiComponent
{
    private IStringBuilderService _texts = null!;
    private ILocalizationProvider _localization = null!;

    public required Label PlaceRangeLabel { get; init; }
    public required CurrencyIcon CurrencyIcon { get; init; }
    public required Label AmountLabel { get; init; }

    /// <summary>Shown only on the player's row.</summary>
    public required IReadOnlyList<SceneObject> PlayerHereIndicators { get; init; }

    public required Label PlayerPlaceLabel { get; init; }

    public void SetDependencies(IStringBuilderService texts, ILocalizationProvider localization)
    {
        _texts = texts;
        _localization = localization;
    }

    public void SetReward(RewardConfigEntity reward)
    {
        var top = _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "Lbl.WE.Top", "Top");
        // A TopPlace of 1000 reads "Top 1,000" with the fallback word. The text is handed to the
        // label before the shared builder is asked for again.
        PlaceRangeLabel.SetText(_texts.CleanReusableSb.Append(top).Append(' ').AppendInt_CommasBetweenThousands(reward.TopPlace));
        CurrencyIcon.Show(reward.CurrencyType);
        AmountLabel.SetText(_texts.CleanReusableSb.AppendInt_CommasBetweenThousands(reward.CurrencyAmount));
    }

    public void SetPlayerHere(bool isHere, int playerPlace)
    {
        // Switched off as well as on, because a reused element may have marked the player in an
        // earlier Show.
        foreach (var indicator in PlayerHereIndicators)
            indicator.SetActive(isHere);
        PlayerPlaceLabel.SetText(_texts.CleanReusableSb.AppendPlace(playerPlace));
    }
}
