/*
 * Shows one mission of a service and passes the player's actions, claiming the reward or watching
 * an ad, back to that service. The card keeps the mission's hash and type, and reads progress,
 * status and rewards anew at each update. SetDependencies and SetMission must both have run before
 * UpdateView. The actions do not redraw the card themselves; that is left to callers of
 * UpdateView, such as the holder's event handlers.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

/// <summary>One mission: its goal, progress and rewards, and a button to claim or to skip it.</summary>
public sealed class MissionCard : UiComponent
{
    private IMissionsService _service = null!;
    private MissionAmounts _amounts = null!;

    /// <summary>Covers the card, so that keys and pad select it as one control. It presses the button that the card shows.</summary>
    public required Button CardButton { get; init; }
    public required Image TypeIcon { get; init; }
    public required Func<MissionType, Sprite> IconOfType { get; init; }
    public required Label DescriptionLabel { get; init; }
    public required MissionCardRewardsViewHolder RewardsViewHolder { get; init; }
    public required IProgressBar MissionProgressionBar { get; init; }
    public required Label MissionProgressionLabel { get; init; }
    public required Button ClaimRewardsButton { get; init; }
    public required SceneObject WatchAdsToSkipHolder { get; init; }
    public required Label WatchAdsToSkipInfoLabel { get; init; }
    public required RewardedAdsButton WatchAdsToSkipRewardedButton { get; init; }
    public required SceneObject[] InProgressHolders { get; init; }
    public required SceneObject[] ReadyToClaimRewardHolders { get; init; }
    public required SceneObject[] RewardClaimedHolders { get; init; }

    public int MissionHash { get; private set; }
    public MissionType MissionType { get; private set; }
    /// <summary>
    /// Asked of the service at each read, so it holds even if the card has not been redrawn since
    /// the status changed.
    /// </summary>
    public bool IsReadyToClaim => _service.GetMissionStatus(MissionHash) == MissionStatus.ReadyToClaim;

    public void SetDependencies(MissionAmounts amounts) => _amounts = amounts;

    /// <summary>
    /// Stores the mission without drawing it. The type is kept because MissionCardsHolder compares
    /// it with the type in a progress event to pick the cards to redraw.
    /// </summary>
    public void SetMission(IMissionsService service, int hash)
    {
        _service = service;
        MissionHash = hash;
        MissionType = service.GetMissionType(hash);
    }

    public void UpdateView()
    {
        TypeIcon.Sprite = IconOfType(MissionType);
        DescriptionLabel.Text = _service.GetMissionDescription(MissionHash);
        RewardsViewHolder.SetRewards(_service.GetMissionRewards(MissionHash));
        UpdateMissionProgressView();
        UpdateMissionWatchAdsToSkipView();
        UpdateMissionStatusView();
    }

    /// <summary>
    /// Connects handlers without touching the service, so it can run before SetMission, which
    /// MissionCardsHolder calls after it has created the card.
    /// </summary>
    protected override void OnWake()
    {
        CardButton.Clicked += PressShownButton;
        ClaimRewardsButton.Clicked += ClaimRewards;
        WatchAdsToSkipRewardedButton.Initialize("MissionsScreen", "SkipMission", CountPitStop);
    }

    private void UpdateMissionProgressView()
    {
        var value = _amounts.Format(MissionType, _service.GetMissionProgressionValue(MissionHash));
        var target = _amounts.Format(MissionType, _service.GetMissionTargetProgressionValue(MissionHash));
        MissionProgressionBar.SetProgress01(_service.GetMissionProgress01(MissionHash));
        MissionProgressionLabel.Text = $"{value}/{target}";
    }

    private void UpdateMissionWatchAdsToSkipView()
    {
        WatchAdsToSkipHolder.SetActive(_service.CanMissionBeSkippedByWatchAds(MissionHash));
        // Filled even while the holder is hidden. One watched ad out of three reads 1/3.
        WatchAdsToSkipInfoLabel.Text =
            $"{_service.GetMissionWatchedAdsCount(MissionHash)}/{_service.GetMissionTargetWatchAdsCountToSkip(MissionHash)}";
    }

    private void UpdateMissionStatusView()
    {
        var status = _service.GetMissionStatus(MissionHash);
        // A status has one value, so at most one of the three groups is shown and the others are
        // switched off.
        Show(InProgressHolders, status == MissionStatus.InProgress);
        Show(ReadyToClaimRewardHolders, status == MissionStatus.ReadyToClaim);
        Show(RewardClaimedHolders, status == MissionStatus.Claimed);

        static void Show(SceneObject[] holders, bool isShown)
        {
            foreach (var holder in holders)
                holder.SetActive(isShown);
        }
    }

    /// <summary>
    /// Hands the press on to a button, so that card and button share one path. The claim button
    /// wins while it is usable; in every other case the ad button gets the press.
    /// </summary>
    private void PressShownButton() => (ClaimRewardsButton.IsUsable ? ClaimRewardsButton : WatchAdsToSkipRewardedButton.Button).Submit();

    private void ClaimRewards()
    {
        // The flights take the icons' positions now, so they start before the claim: handlers of
        // the claimed event redraw the card and can scroll the list to the next reward.
        RewardsViewHolder.FlyToCounters(_service.GetMissionRewards(MissionHash));
        _service.ClaimReward_WithoutSave(MissionHash);
        _service.SaveChanges();
    }

    private void CountPitStop()
    {
        // Raises the count and then saves it as a separate step. Whether the mission now counts as
        // skipped is left to the service.
        _service.IncrementMissionWatchedAdsCountToSkip_WithoutSave(MissionHash);
        _service.SaveChanges();
    }
}
