/*
 * Shows one of two mission tabs at a time, together with a back button and a music effect.
 * SetDependencies must run before Initialize, which hands each tab its service, and Initialize
 * before OnShown. The field _selectedTab decides which view SelectedView returns, so the old view
 * is hidden before the field changes and the new one is shown after it.
 */
using Slipline.Game.Economy;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Menu;

public sealed record MissionsScreenShowUIEntity(Action CloseScreenAction, MissionScreenTabType MissionScreenTab);

/// <summary>The daily missions and the achievements, on two tabs. It can be built only while missions are switched on.</summary>
public sealed class MissionsScreen : FullScreenUIBase, IFullScreenShowableWithParam<MissionsScreenShowUIEntity>, IFullScreenHideable
{
    private ITopBarButtonsService _topBar = null!;
    private IAchievementsService _achievements = null!;
    private IDailyMissionsService _dailyMissions = null!;
    private IMusicUnderwaterEffectService _music = null!;
    private MissionScreenTabType _selectedTab;

    public required SegmentButtonsBlock SwitchMissionsTabsBlock { get; init; }
    public required DailyMissionsHolderView DailyMissionsHolderView { get; init; }
    public required AchievementsHolderView AchievementsHolderView { get; init; }

    private IMissionsHolderView SelectedView =>
        _selectedTab == MissionScreenTabType.DailyMissions ? DailyMissionsHolderView : AchievementsHolderView;

    public void SetDependencies(
        ITopBarButtonsService topBar,
        IAchievementsService achievements,
        IDailyMissionsService dailyMissions,
        IMusicUnderwaterEffectService music
    )
    {
        _topBar = topBar;
        _achievements = achievements;
        _dailyMissions = dailyMissions;
        _music = music;
    }

    public override void Initialize()
    {
        DailyMissionsHolderView.Initialize(_dailyMissions);
        AchievementsHolderView.Initialize(_achievements);
        SwitchMissionsTabsBlock.onSelectionChanged += OnTabSelectionChanged;
    }

    public void OnShown(MissionsScreenShowUIEntity param)
    {
        _selectedTab = param.MissionScreenTab;
        // The enum's number serves as the button's index, so both must have the same order. A
        // notification would run OnTabSelectionChanged and hide a view that is not yet shown.
        SwitchMissionsTabsBlock.ForceSelectAtIndexWithoutNotify((int)_selectedTab);
        // Both badges are counted, because the view of the unselected tab follows no events.
        DailyMissionsHolderView.UpdateBadge();
        AchievementsHolderView.UpdateBadge();
        SelectedView.OnShown();
        _topBar.ShowBackButton<MissionsScreen>(param.CloseScreenAction);
        _music.ApplyUnderwaterEffect();
    }

    public void OnHidden()
    {
        SelectedView.OnHidden();
        _music.DiscardUnderwaterEffect();
        _topBar.HideBackButton<MissionsScreen>();
    }

    private void OnTabSelectionChanged(int index)
    {
        // Must come before the assignment: after it, SelectedView is the new view, and the old one
        // would stay visible and subscribed.
        SelectedView.OnHidden();
        _selectedTab = (MissionScreenTabType)index;
        SelectedView.OnShown();
    }
}
