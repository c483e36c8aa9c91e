/*
 * Shows one campaign race and passes clicks and focus on as events. UpdateView copies the race's
 * texts and pictures into the controls, then lets the Show methods switch badges and holders by
 * status and readiness. It also sets _isClickAvailable, which Click reads later, so one button
 * handler serves the card whatever race it is given. SetDependencies must come before UpdateView,
 * since each update looks up a localized text.
 */
using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>
/// The fade and icon colour for one status, matched by UpdateView.
/// </summary>
public sealed record CardStateFromStatus(EliminationRaceStatus Status, float CanvasGroupFade, Color MapIconColor);

/// <summary>One race in the campaign's list. Only the current race's card starts anything.</summary>
public sealed class EliminationRaceCard : UiComponent
{
    private ILocalizationProvider _localization = null!;
    /// <summary>
    /// False until the first UpdateView, so that a card not yet filled ignores clicks.
    /// </summary>
    private bool _isClickAvailable;

    public event Action? onClick;

    /// <summary>Raised when keys or pad move the focus to this card.</summary>
    public event Action<EliminationRaceCard>? onFocused;

    public required ExtendedButton Button { get; init; }
    public required Image MapIcon { get; init; }
    public required CanvasGroup CanvasGroup { get; init; }
    public required Label RaceNumberLabel { get; init; }
    public required Label MapNameLabel { get; init; }
    public required IReadOnlyList<ICarTierHolder> CarTierHolders { get; init; }
    public required IReadOnlyList<CardStateFromStatus> StatesFromStatus { get; init; }

    /// <summary>The class badge of a won race, and that of a race still to be won.</summary>
    public required SceneObject CarTierBadge { get; init; }
    public required SceneObject CurrentCarTierBadge { get; init; }
    public required Label RecommendedPpLabel { get; init; }
    public required SceneObject GoodBadge { get; init; }
    public required SceneObject BadBadge { get; init; }
    public required Label BadBadgeInfoLabel { get; init; }
    public required SceneObject RewardCompletedHolder { get; init; }
    public required SceneObject RewardHolder { get; init; }
    public required Label RewardLabel { get; init; }
    public required Image RewardImage { get; init; }
    public required Image SkinRewardImage { get; init; }
    public required SceneObject CurrentHolder { get; init; }
    public required SceneObject LockedHolder { get; init; }

    public void SetDependencies(ILocalizationProvider localization) => _localization = localization;

    public void UpdateView(EliminationRaceCardUIEntity race)
    {
        // A status without an entry falls back to the first one. That fallback is read before the
        // search begins, so the list must never be empty, even if a match would exist.
        var state = StatesFromStatus.FirstOrDefault(entry => entry.Status == race.Status, StatesFromStatus[0]);
        CanvasGroup.Alpha = state.CanvasGroupFade;
        MapIcon.Color = state.MapIconColor;
        MapIcon.Sprite = race.MapSprite;
        MapNameLabel.Text = race.MapName;
        RaceNumberLabel.Text = race.RaceNumber.ToString(CultureInfo.InvariantCulture);
        RecommendedPpLabel.Text = race.RecommendedPerformancePoints.WithComasBetweenThousands();
        foreach (var holder in CarTierHolders)
            holder.SetTier(race.RequiredCarTierLevel);

        // The button itself is not disabled: a card of another status can still take the focus and
        // raise onFocused, but its clicks end in Click.
        _isClickAvailable = race.Status == EliminationRaceStatus.Current;
        ShowReward(race);
        ShowStatus(race.Status);
        ShowReadiness(race);
    }

    protected override void OnWake()
    {
        Button.Clicked += Click;
        // Other state changes, such as a press, are ignored here; clicks arrive through Clicked.
        Button.StateChanged += state =>
        {
            if (state == ControlState.Focused)
                onFocused?.Invoke(this);
        };
    }

    private void Click()
    {
        if (_isClickAvailable)
            onClick?.Invoke();
    }

    private void ShowReward(EliminationRaceCardUIEntity race)
    {
        RewardLabel.Text = race.RewardLabel;
        // Both images get the same sprite, and exactly one of them is active, depending on whether
        // the reward is a skin.
        RewardImage.Sprite = race.RewardSprite;
        RewardImage.SceneObject.SetActive(!race.IsSkinReward);
        SkinRewardImage.Sprite = race.RewardSprite;
        SkinRewardImage.SceneObject.SetActive(race.IsSkinReward);
    }

    private void ShowStatus(EliminationRaceStatus status)
    {
        // Anything but Completed shows the open reward and the current class badge, so a locked
        // race displays them too.
        var isCompleted = status == EliminationRaceStatus.Completed;
        CarTierBadge.SetActive(isCompleted);
        RewardCompletedHolder.SetActive(isCompleted);
        CurrentCarTierBadge.SetActive(!isCompleted);
        RewardHolder.SetActive(!isCompleted);
        CurrentHolder.SetActive(status == EliminationRaceStatus.Current);
        // Next is the status that counts as locked here; with a status other than Current or Next,
        // neither holder is shown.
        LockedHolder.SetActive(status == EliminationRaceStatus.Next);
    }

    private void ShowReadiness(EliminationRaceCardUIEntity race)
    {
        var isCurrent = race.Status == EliminationRaceStatus.Current;
        // Equality is enough: at 500 recommended points, 500 is ready and 499 is not. Without the
        // required class no number of points helps.
        var isReady = race.HasRequiredCarTier && race.CurrentPerformancePoints >= race.RecommendedPerformancePoints;
        // Both badges stay hidden unless the race is the current one.
        GoodBadge.SetActive(isCurrent && isReady);
        BadBadge.SetActive(isCurrent && !isReady);
        // The text is set even while the badge is hidden. A lacking car takes precedence over
        // lacking points, since upgrades are asked for only once the class is right.
        BadBadgeInfoLabel.Text = race.HasRequiredCarTier
            ? _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "warn.elimin.upgrade_required", "Upgrade required")
            : _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, "warn.elimin.car_required", "Car required");
    }
}
