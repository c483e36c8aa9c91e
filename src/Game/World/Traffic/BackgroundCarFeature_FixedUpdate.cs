/*
 * Lists the traffic systems of a physics step: movement is initialized first, hits are entered and
 * left next, then come throttle and brake with or without a hit, and movement is applied last.
 */
namespace Slipline.Game.World;

/// <summary>Traffic in each physics step: movement and hits.</summary>
public sealed class BackgroundCarFeature_FixedUpdate : Feature
{
    public BackgroundCarFeature_FixedUpdate(ISystemFactory systems)
        : base(systems)
    {
        Add<InitializeBackgroundCarMovement>();
        Add<BackgroundCarEnterHitWithHitable>();
        Add<BackgroundCarExitHitWithHitable>();
        Add<CalculateBackgroundCarThrottleBrakeWhenNoHit>();
        Add<CalculateBackgroundCarThrottleBrakeWhenInHit>();
        Add<FreeStrandedBackgroundCarsSystem>();
        Add<ApplyBackgroundCarMovement>();
    }
}
