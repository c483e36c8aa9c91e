using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.Scoring;

public sealed class CheckCloseCallShowSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.CountInFrame, MetaMatcher.CountInRow)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
            if (tracker is { CountInFrame: > 0, CountInRow: 0 })
                tracker.isShownCallback = true;
    }
}

/// <summary>Rewards the passes of this step. Each further pass of a combo earns more.</summary>
public sealed class RewardCloseCallsInFrameSystem(MetaContext meta, IStaticDataProvider staticData, ICloseCallRewardUIService ui)
    : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(
            MetaMatcher.CloseCall,
            MetaMatcher.RewardValue,
            MetaMatcher.CountInFrame,
            MetaMatcher.CountInRow,
            MetaMatcher.MaxCombination
        )
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            for (var i = 0; i < tracker.CountInFrame; i++)
            {
                var reward =
                    staticData.GetFloat(StaticDataKeys.CloseCallReward)
                    * (staticData.GetFloat(StaticDataKeys.CloseCallIncreaseMultiplier) * tracker.CountInRow + 1);
                var (points, place) = ((int)MathF.Round(reward), tracker.CountInRow);
                tracker.ReplaceRewardValue(tracker.RewardValue + points).ReplaceCountInRow(place + 1);
                if (tracker.MaxCombination < tracker.CountInRow)
                    tracker.ReplaceMaxCombination(tracker.CountInRow);
                ui.NotifyAboutCloseCall(points, place);
            }
        }
    }
}

public sealed class ReloadCloseCallCombinationTimerSystem(MetaContext meta) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.ComboTimeoutDuration, MetaMatcher.CountInFrame)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
            if (tracker.CountInFrame > 0)
                tracker.ReplaceTimeLeft(tracker.ComboTimeoutDuration);
    }
}

public sealed class CheckCloseCallCombinationExpirationSystem(MetaContext meta, ITimeService time) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.TimeLeft, MetaMatcher.CountInRow)
    );

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            tracker.ReplaceTimeLeft(tracker.TimeLeft - time.DeltaTime);
            if (tracker.TimeLeft <= 0)
                tracker.RemoveTimeLeft().ReplaceCountInRow(0).isExpiredCallback = true;
        }
    }
}

public sealed class CleanupCloseCallExpiredCallbackSystem(MetaContext meta) : ICleanupSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.ExpiredCallback));

    public void Cleanup()
    {
        foreach (var tracker in _trackers)
            tracker.isExpiredCallback = false;
    }
}

public sealed class CleanupCloseCallShownCallbackSystem(MetaContext meta) : ICleanupSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.ShownCallback));

    public void Cleanup()
    {
        foreach (var tracker in _trackers)
            tracker.isShownCallback = false;
    }
}

public sealed class CleanupCloseFailedCallbackSystem(MetaContext meta) : ICleanupSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.FailedCallback));

    public void Cleanup()
    {
        foreach (var tracker in _trackers)
            tracker.isFailedCallback = false;
    }
}

public sealed class CleanupCloseCallsCountInFrame(MetaContext meta) : ICleanupSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.CountInFrame));

    public void Cleanup()
    {
        foreach (var tracker in _trackers)
            tracker.ReplaceCountInFrame(0);
    }
}
