/*
 * Passes the state of the close-call trackers to ICloseCallUIService. Each system holds a group of
 * meta entities and makes its UI call for the matches in every Execute. Showing and hiding depend
 * only on a callback component being present, so the call repeats in each pass for as long as that
 * component stays. The combo count and the time left are read from the tracker's values instead.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Scoring;

public sealed class ShowCloseCallSystem(MetaContext meta, ICloseCallUIService ui) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.ShownCallback));

    public void Execute()
    {
        foreach (var _ in _trackers)
            ui.ShowUI();
    }
}

public sealed class UpdateCloseCallComboCountSystem(MetaContext meta, ICloseCallUIService ui) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.CountInFrame, MetaMatcher.CountInRow)
    );

    public void Execute()
    {
        // The label is written only in a pass with a CountInFrame above zero, but it gets
        // CountInRow: with 2 in the frame and 5 in the row it shows 5.
        foreach (var tracker in _trackers)
            if (tracker.CountInFrame > 0)
                ui.SetCombosCount(tracker.CountInRow);
    }
}

public sealed class UpdateCloseCallComboDurationSystem(MetaContext meta, ICloseCallUIService ui) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.ComboTimeoutDuration, MetaMatcher.TimeLeft)
    );

    public void Execute()
    {
        // Turns the time left into a share, so 1.5 seconds left of 3 give 0.5. Nothing is sent
        // once the tracker has no TimeLeft.
        foreach (var tracker in _trackers)
            ui.SetComboTimeout(tracker.TimeLeft / tracker.ComboTimeoutDuration);
    }
}

public sealed class HideFailedCloseCallSystem(MetaContext meta, ICloseCallUIService ui) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.FailedCallback));

    public void Execute()
    {
        foreach (var _ in _trackers)
            ui.HideFailed();
    }
}

public sealed class HideExpiredCloseCallSystem(MetaContext meta, ICloseCallUIService ui) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.ExpiredCallback));

    public void Execute()
    {
        foreach (var _ in _trackers)
            ui.HideExpired();
    }
}
