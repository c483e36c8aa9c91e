namespace Slipline.Game.Scoring;

/// <summary>Counts close passes and their combos.</summary>
public sealed class CloseCallFeature_FixedUpdate : Feature
{
    public CloseCallFeature_FixedUpdate(ISystemFactory systems)
        : base(systems)
    {
        Add<CloseCallBackgroundCarTriggerEnterSystem>();
        Add<RemoveBackgroundCarFromCloseCallOnCollisionSystem>();
        Add<DiscardCloseCallOnPlayerCollisionCarSystem>();
        Add<CloseCallBackgroundCarTriggerExitSystem>();
        Add<CheckCloseCallShowSystem>();
        Add<RewardCloseCallsInFrameSystem>();
        Add<ReloadCloseCallCombinationTimerSystem>();
        Add<CheckCloseCallCombinationExpirationSystem>();
        Add<CleanupCloseCallExpiredCallbackSystem>();
        Add<CleanupCloseCallShownCallbackSystem>();
        Add<CleanupCloseFailedCallbackSystem>();
        Add<CleanupCloseCallsCountInFrame>();
    }
}
