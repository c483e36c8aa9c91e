/*
 * Draws a window of the leaderboard around the player's row and replays the move from the state
 * before a record to the state after it. Show fixes the date and both player states and places the
 * rows; AnimateNewRecordAsync then grows the player's row, scrolls, slides the rows in between and
 * settles. LeaderboardRows calls back TryGetRival for the content of its pooled rows. Initialize
 * must run before Show, which otherwise returns without effect.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Game.Events;

public abstract class IAnimatableLeaderboardView : UiComponent
{
    public abstract void Initialize();
    public abstract void Cleanup();

    /// <summary>Shows the board as it was before the last run's record, or as it is now if there was none.</summary>
    public abstract void Show(
        ILeaderboardService leaderboardService,
        IPlayerLeaderboardStateService playerLeaderboardStateService,
        DateTime dateTime
    );

    /// <summary>Ends at once if the last run set no record.</summary>
    public abstract Task AnimateNewRecordAsync();

    public abstract void Hide();
}

/// <summary>A leaderboard around the player's row, which climbs to its new place after a record. It runs on real time.</summary>
public sealed class AnimatableLeaderboardView : IAnimatableLeaderboardView
{
    private ILeaderboardService _leaderboardService = null!;
    private DateTime _showViewDate;
    /// <summary>
    /// Stays at the old place throughout the climb and takes the target only after the slide, from
    /// when display and service places agree.
    /// </summary>
    private LeaderboardEntity _shownPlayerInfo;
    private LeaderboardEntity _targetPlayerInfo;
    private bool _hasRecordToAnimate;
    private CancellationTokenSource? _animation;

    /// <summary>Raised when the climb has brought another row into view.</summary>
    public event Action? onPlacePassed;

    public required LeaderboardRows Rows { get; init; }
    public int VisibleUsersCount { get; init; } = 6;

    /// <summary>Seconds.</summary>
    public float ScrollAnimationDurationPer100Places { get; init; } = 10;

    public float MaxAnimationDuration { get; init; } = 5;

    /// <summary>Seconds of the grow, and of the shrink with the slide.</summary>
    public float ScaleAnimationDuration { get; init; } = 0.45f;

    public float PlayerScale { get; init; } = 1.35f;
    public Ease ScrollEase { get; init; } = Ease.CubicOut;

    public override void Initialize() => Rows.Initialize("animatable.leaderboard.user.views", VisibleUsersCount, TryGetRival);

    public override void Cleanup()
    {
        Hide();
        Rows.Cleanup();
    }

    public override void Show(
        ILeaderboardService leaderboardService,
        IPlayerLeaderboardStateService playerLeaderboardStateService,
        DateTime dateTime
    )
    {
        if (!Rows.IsInitialized)
            return;

        KillTweens();
        _leaderboardService = leaderboardService;
        _hasRecordToAnimate = playerLeaderboardStateService.IsRecordUpdated();
        if (_hasRecordToAnimate)
        {
            // Rivals are read at the date of the record, not at dateTime, so that their places fit
            // the two stored player states.
            _showViewDate = playerLeaderboardStateService.GetRecordUpdateDate();
            _shownPlayerInfo = playerLeaderboardStateService.GetStateBeforeRecordUpdate();
            _targetPlayerInfo = playerLeaderboardStateService.GetStateAfterRecordUpdate();
        }
        else
        {
            _showViewDate = dateTime;
            _shownPlayerInfo = _targetPlayerInfo = leaderboardService.GetPlayerInfo(dateTime);
        }

        Rows.SetCount(leaderboardService.GetUsersCount(_showViewDate));
        Rows.ShowPlayerView(_shownPlayerInfo);
        Settle();
    }

    public override async Task AnimateNewRecordAsync()
    {
        if (!_hasRecordToAnimate)
            return;

        // Cleared before the first await, so a second call ends at once and a record plays no more
        // than once per Show.
        _hasRecordToAnimate = false;
        _animation = new CancellationTokenSource();
        var cancel = _animation.Token;
        var player = Rows.PlayerView.Transform;
        var seconds = CalculateScrollAnimationDuration(_shownPlayerInfo.Place, _targetPlayerInfo.Place);

        await Host.Tweens.Play(Tween.Scale(player, PlayerScale, ScaleAnimationDuration).Until(cancel));
        await Host.Tweens.Play(Tween.Between(0f, 1f, seconds, ShowClimb).Eased(ScrollEase).Until(cancel));
        // After a cancel the fields may already describe another Show, so nothing more may be
        // written from here.
        if (cancel.IsCancellationRequested)
            return;

        await Host.Tweens.Play(SlideOvertakenRows().Insert(0, Tween.Scale(player, 1, ScaleAnimationDuration)).Until(cancel));
        if (cancel.IsCancellationRequested)
            return;

        _shownPlayerInfo = _targetPlayerInfo;
        Settle();
    }

    public override void Hide()
    {
        if (!Rows.IsInitialized)
            return;

        _hasRecordToAnimate = false;
        KillTweens();
        Rows.ClearShownElements();
        Rows.PlayerView.SceneObject.SetActive(false);
    }

    private void KillTweens()
    {
        _animation?.CancelAndDispose();
        _animation = null;
    }

    private void Settle()
    {
        // The scroll position is set before the refresh, which picks the visible rows from it.
        Rows.ScrollPosition = GetScrollPositionForPlayerPlace(_shownPlayerInfo.Place);
        Rows.SetPlayerViewCenterFromViewTop(GetPlayerCenterFromViewTop(_shownPlayerInfo.Place));
        Rows.RefreshShownElements();
    }

    private void ShowClimb(float progress)
    {
        var from = _shownPlayerInfo;
        var to = _targetPlayerInfo;
        // Entering rows are appended to Shown, so a changed last index after the visibility check
        // is taken as the sign for onPlacePassed; -1 stands for no rows.
        var newestRow = Rows.Shown.Count > 0 ? Rows.Shown[^1].Index : -1;
        Rows.ScrollPosition = float.Lerp(GetScrollPositionForPlayerPlace(from.Place), GetScrollPositionForPlayerPlace(to.Place), progress);
        Rows.CheckElementVisibility();
        Rows.SetPlayerViewCenterFromViewTop(
            float.Lerp(GetPlayerCenterFromViewTop(from.Place), GetPlayerCenterFromViewTop(to.Place), progress)
        );
        var place = (int)Math.Round(double.Lerp(from.Place, to.Place, progress));
        Rows.PlayerView.SetPlace(place);
        Rows.PlayerView.SetPoints(GetPointsOnTheWay(place));
        if (Rows.Shown.Count > 0 && Rows.Shown[^1].Index != newestRow)
            onPlacePassed?.Invoke();
    }

    /// <summary>The points of the rival who is being passed, so that the player's row fits between its neighbours.</summary>
    private int GetPointsOnTheWay(int place)
    {
        // Tested first, so a record that leaves the place unchanged shows its new points from the
        // first step.
        if (place == _targetPlayerInfo.Place)
            return _targetPlayerInfo.Points;
        return place == _shownPlayerInfo.Place
            ? _shownPlayerInfo.Points
            : _leaderboardService.GetUserInfoAtPlace(_showViewDate, GetSourcePlaceForDisplayPlace(place)).Points;
    }

    /// <summary>
    /// With the defaults, 20 places take 2 seconds; 300 would take 30 and are capped at 5.
    /// </summary>
    private float CalculateScrollAnimationDuration(int startPlace, int endPlace) =>
        MathF.Min(Math.Abs(endPlace - startPlace) / 100f * ScrollAnimationDurationPer100Places, MaxAnimationDuration);

    private TweenSequence SlideOvertakenRows()
    {
        var slides = Tween.Sequence();
        foreach (var (index, view) in Rows.Shown)
        {
            // In a climb from 10 to 7, the row at index 6 holds the service's place 8 and slides
            // to index 7. Indices 6 to 8 each move one down, which opens place 7 and closes the
            // gap at 10.
            var finalIndex = GetSourcePlaceForDisplayPlace(index + 1) - 1;
            if (finalIndex != index)
                slides.Insert(
                    0,
                    view.RectTransform.MoveTo(Rows.CalculateAnchoredPosition(finalIndex), ScaleAnimationDuration).Eased(ScrollEase)
                );
        }
        return slides;
    }

    private bool TryGetRival(int place, out LeaderboardEntity rival)
    {
        // The row is numbered by its display place although its rival comes from the mapped one.
        // The player's own slot stays empty for PlayerView.
        rival = _leaderboardService.GetUserInfoAtPlace(_showViewDate, GetSourcePlaceForDisplayPlace(place)) with { Place = place };
        return place != _shownPlayerInfo.Place && !rival.IsPlayer;
    }

    /// <summary>The service already ranks the player at the new place, while the view still shows the old one.</summary>
    private int GetSourcePlaceForDisplayPlace(int place)
    {
        // In a climb from 10 to 7, display places 7, 8 and 9 read 8, 9 and 10 from the service,
        // which has the player at 7. In a drop from 7 to 10, places 8 to 10 read 7 to 9.
        if (place >= _targetPlayerInfo.Place && place < _shownPlayerInfo.Place)
            return place + 1;
        return place > _shownPlayerInfo.Place && place <= _targetPlayerInfo.Place ? place - 1 : place;
    }

    /// <summary>The slot in which the player's row is held, unless the list ends before.</summary>
    private int GetCenterSlotIndex() => VisibleUsersCount / 2;

    /// <summary>
    /// With 100 rows and 6 visible, place 50 gives first index 46 and so slot 3 for the player;
    /// place 2 gives 0 and place 100 gives 94, where the clamp holds the window at the list's ends.
    /// </summary>
    private int GetFirstVisibleElementIndexForPlayer(int place) =>
        Math.Clamp(place - 1 - GetCenterSlotIndex(), 0, Math.Max(Rows.Count - VisibleUsersCount, 0));

    private float GetScrollPositionForPlayerPlace(int place) =>
        Rows.Geometry.GetElementStep() * GetFirstVisibleElementIndexForPlayer(place);

    /// <summary>
    /// Slot 3 lies 320 below the top with the default geometry. The cap keeps a place beyond the
    /// row count in the last slot.
    /// </summary>
    private float GetPlayerCenterFromViewTop(int place) =>
        Rows.Geometry.GetElementCenterOffset(Math.Min(place - 1 - GetFirstVisibleElementIndexForPlayer(place), VisibleUsersCount - 1));
}
