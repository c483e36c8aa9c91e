/*
 * Keeps the cards of each missions tab in step with a service. Initialize comes first: it stores
 * the service, creates the cards and leaves the tab hidden. OnShown redraws the cards and
 * subscribes to events, and OnHidden removes those subscriptions, so the two must be called in
 * pairs. The daily view adds a countdown and remembers the day its cards were made for, so that it
 * can replace them on a new day.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;

namespace Slipline.Game.Menu;

/// <summary>A tab of the missions screen.</summary>
public interface IMissionsHolderView
{
    void OnShown();
    void OnHidden();
}

/// <summary>The cards of one group of missions, updated by the service's events while the tab is shown.</summary>
public abstract class MissionsHolderView<TService> : UiComponent, IMissionsHolderView
    where TService : class, IMissionsService
{
    public required MissionCardsHolder MissionCardsHolder { get; init; }

    /// <summary>On the tab's button.</summary>
    public required RewardCountBadge Badge { get; init; }

    protected TService Service { get; private set; } = null!;

    public void Initialize(TService service)
    {
        // Must be set before RespawnCards, which reads it in the base and in the daily override.
        Service = service;
        RespawnCards();
        SceneObject.SetActive(false);
    }

    public void UpdateBadge() => Badge.Show(Service);

    public virtual void OnShown()
    {
        SceneObject.SetActive(true);
        // No events were followed while the tab was hidden, so every card is redrawn here.
        MissionCardsHolder.UpdateCardsView();
        MissionCardsHolder.ShowFirstRewardToClaim();
        Service.onMissionsProgressionByTypeChanged += MissionCardsHolder.UpdateCardsViewByType;
        Service.onMissionsProgressionByHashChanged += MissionCardsHolder.UpdateCardsViewByHash;
        // Handlers run in the order they were added: the claimed card is redrawn, then the next
        // reward is revealed, then the badge is recounted.
        Service.onMissionRewardClaimed += MissionCardsHolder.UpdateCardsViewByHash;
        Service.onMissionRewardClaimed += MissionCardsHolder.ShowNextRewardToClaim;
        Service.onMissionsProgressionByHashChanged += UpdateBadge;
        Service.onMissionRewardClaimed += UpdateBadge;
    }

    /// <summary>
    /// Mirrors OnShown. A handler left behind would go on updating a hidden tab, and would run
    /// twice per event after the next OnShown.
    /// </summary>
    public virtual void OnHidden()
    {
        Service.onMissionsProgressionByTypeChanged -= MissionCardsHolder.UpdateCardsViewByType;
        Service.onMissionsProgressionByHashChanged -= MissionCardsHolder.UpdateCardsViewByHash;
        Service.onMissionRewardClaimed -= MissionCardsHolder.UpdateCardsViewByHash;
        Service.onMissionRewardClaimed -= MissionCardsHolder.ShowNextRewardToClaim;
        Service.onMissionsProgressionByHashChanged -= UpdateBadge;
        Service.onMissionRewardClaimed -= UpdateBadge;
        SceneObject.SetActive(false);
    }

    protected virtual void RespawnCards() => MissionCardsHolder.RespawnCardsView(Service);

    /// <summary>
    /// Fits the events, which pass a hash. The badge is counted over the whole service, so the hash
    /// is not used.
    /// </summary>
    private void UpdateBadge(int missionHash) => UpdateBadge();
}

public sealed class AchievementsHolderView : MissionsHolderView<IAchievementsService>;

/// <summary>Also shows the time until the next set of missions, and replaces the cards when it starts.</summary>
public sealed class DailyMissionsHolderView : MissionsHolderView<IDailyMissionsService>
{
    private IUpdateService _updates = null!;
    /// <summary>
    /// The day of the present cards. RespawnCards sets it, first through the base's Initialize, so
    /// it is known before the first OnShown.
    /// </summary>
    private int _lastDailyMissionsDay;

    public required Label TimeToMissionsRefreshLabel { get; init; }

    private bool IsDailyMissionsDayChanged => Service.GetDailyMissionsDay() != _lastDailyMissionsDay;

    public void SetDependencies(IUpdateService updates) => _updates = updates;

    public override void OnShown()
    {
        // A refresh is not heard while the tab is hidden, so a new day is noticed here. It has to
        // precede the base call, which fills the cards.
        if (IsDailyMissionsDayChanged)
            RespawnCards();
        base.OnShown();
        ShowTimeLeft();
        Service.onDailyMissionsRefreshed += OnDailyMissionsRefreshed;
        _updates.onUpdate += ShowTimeLeft;
    }

    public override void OnHidden()
    {
        Service.onDailyMissionsRefreshed -= OnDailyMissionsRefreshed;
        _updates.onUpdate -= ShowTimeLeft;
        base.OnHidden();
    }

    protected override void RespawnCards()
    {
        _lastDailyMissionsDay = Service.GetDailyMissionsDay();
        base.RespawnCards();
    }

    private void ShowTimeLeft() => TimeToMissionsRefreshLabel.Text = Service.CalculateRefreshMissionsTimerStr();

    private void OnDailyMissionsRefreshed()
    {
        // New cards have no content until they are updated. The event subscriptions stay valid,
        // because they point to the holder and not to single cards.
        RespawnCards();
        MissionCardsHolder.UpdateCardsView();
        UpdateBadge();
    }
}
