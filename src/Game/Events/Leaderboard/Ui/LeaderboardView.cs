/*
 * Shows the leaderboard as a scrollable list of pooled rival rows with one separate row for the
 * player. Initialize must come first; Show stores the service, date and player state, scrolls to
 * the top and fills the list. From then on LateUpdate exchanges the rows that scroll in and out
 * and moves the player's row, until Hide clears the service, which LateUpdate and
 * RefreshShownElements test before they act.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Events;

public abstract class ILeaderboardView : UiComponent
{
    public abstract void Initialize();
    public abstract void Cleanup();
    public abstract void Show(ILeaderboardService leaderboardService, DateTime dateTime);
    public abstract void Hide();
}

/// <summary>
/// A leaderboard to scroll through. The player's row is always in view: at its place while that is visible, else pinned to the
/// first row or to a footer slot below the last.
/// </summary>
public sealed class LeaderboardView : ILeaderboardView, ILateUpdate
{
    private ILeaderboardService? _leaderboardService;
    private DateTime _showViewDate;
    private LeaderboardEntity _shownPlayerInfo;
    private Insets _initialMaskPadding;

    public required LeaderboardRows Rows { get; init; }
    public required ScrollView ScrollView { get; init; }

    /// <summary>Is narrowed on the pinned side, so that no row shows beneath the player's.</summary>
    public required ClipArea ViewportMask { get; init; }

    /// <summary>Rows above the footer slot.</summary>
    public int VisibleUsersCount { get; init; } = 5;

    /// <summary>Cuts the list to this many rows; 0 shows all.</summary>
    public int MaxScrollUsersCount { get; init; }

    private LeaderboardGeometry Geometry => Rows.Geometry;

    public override void Initialize()
    {
        if (Rows.IsInitialized)
            return;

        // One row more than VisibleUsersCount, so that the view's height has room for the footer
        // slot.
        Rows.Initialize("leaderboard.user.views", VisibleUsersCount + 1, TryGetRival);
        // Read before any pinning has changed it, since mask updates and Hide start from this
        // value.
        _initialMaskPadding = ViewportMask.Padding;
    }

    public override void Cleanup()
    {
        Hide();
        Rows.Cleanup();
    }

    public override void Show(ILeaderboardService leaderboardService, DateTime dateTime)
    {
        if (!Rows.IsInitialized)
            return;

        _leaderboardService = leaderboardService;
        _showViewDate = dateTime;
        // Must be set before the refresh, because TryGetRival uses it to leave out the player's
        // slot.
        _shownPlayerInfo = leaderboardService.GetPlayerInfo(dateTime);
        ScrollToTop();
        RefreshShownElements();
        Rows.ShowPlayerView(_shownPlayerInfo);
        UpdatePlayerViewPosition();
    }

    public override void Hide()
    {
        if (!Rows.IsInitialized)
            return;

        _leaderboardService = null;
        ViewportMask.Padding = _initialMaskPadding;
        Rows.ClearShownElements();
    }

    public void RefreshShownElements()
    {
        if (_leaderboardService == null)
            return;

        Rows.SetCount(GetScrollUsersCount(_leaderboardService));
        Rows.RefreshShownElements();
    }

    public void ScrollToTop() => ScrollToRow(0);

    /// <summary>
    /// Place 50 is index 49 and scrolls to row 47 by default, which puts the player third from the
    /// top.
    /// </summary>
    public void ScrollToPlayer() => ScrollToRow(GetPlayerSlotIndex() - VisibleUsersCount / 2);

    public void LateUpdate()
    {
        if (_leaderboardService == null)
            return;

        Rows.CheckElementVisibility();
        UpdatePlayerViewPosition();
    }

    private int GetScrollUsersCount(ILeaderboardService leaderboardService)
    {
        var count = leaderboardService.GetUsersCount(_showViewDate);
        return MaxScrollUsersCount > 0 ? Math.Min(count, MaxScrollUsersCount) : count;
    }

    /// <summary>The list index of the player's row, which in a cut list is the last.</summary>
    private int GetPlayerSlotIndex() => Math.Max(Math.Min(_shownPlayerInfo.Place, Rows.Count) - 1, 0);

    private void ScrollToRow(int row)
    {
        ScrollView.StopMovement();
        // With 100 rows and 5 visible, the last permitted row is 94, so that the list still fills
        // the footer slot; a list shorter than the view stays at 0.
        Rows.ScrollPosition = Geometry.GetElementStep() * Math.Max(Math.Min(row, Rows.Count - VisibleUsersCount - 1), 0);
    }

    private bool TryGetRival(int place, out LeaderboardEntity rival)
    {
        rival = _leaderboardService!.GetUserInfoAtPlace(_showViewDate, place);
        // In a list cut to 50 rows, a player at place 80 takes index 49, so the rival at place 50
        // gives way.
        return !rival.IsPlayer && place - 1 != GetPlayerSlotIndex();
    }

    private void UpdatePlayerViewPosition()
    {
        if (Rows.Count <= 0)
            return;

        var center = Geometry.GetElementCenterOffset(GetPlayerSlotIndex()) - Rows.ScrollPosition;
        var firstCenter = Geometry.GetElementCenterOffset(0);
        var footerCenter = Geometry.GetElementCenterOffset(VisibleUsersCount);
        // With the defaults the limits are 50 and 500. A player at index 20 has centre 1850 at
        // scroll 0 and is held at 500; at scroll 1800 the centre is 50, the first row.
        Rows.SetPlayerViewCenterFromViewTop(Math.Clamp(center, firstCenter, footerCenter));
        UpdateViewportMask(pinnedToTop: center <= firstCenter, pinnedToFooter: center >= footerCenter);
    }

    private void UpdateViewportMask(bool pinnedToTop, bool pinnedToFooter)
    {
        // Built anew from the initial padding, so the added height does not pile up from call to
        // call.
        var padding = _initialMaskPadding;
        if (pinnedToTop)
            padding = padding with { Top = padding.Top + Geometry.GetCellHeight() + Geometry.TopPadding };
        else if (pinnedToFooter)
            padding = padding with { Bottom = padding.Bottom + Geometry.GetCellHeight() + Geometry.BottomPadding };
        ViewportMask.Padding = padding;
    }
}
