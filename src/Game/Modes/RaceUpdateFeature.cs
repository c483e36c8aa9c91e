/*
 * Puts together the features that race modes run in each frame. The constructor adds the common
 * ones through Put, which skips the types that a mode leaves out, and adds the mode's own two
 * directly. Since the order of the calls is the order of execution, moving a line changes which
 * data of the current frame a feature sees.
 */
using Slipline.Game.Ai;
using Slipline.Game.Driving;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Scoring;
using Slipline.Game.World;

namespace Slipline.Game.Modes;

/// <summary>
/// One frame of a race, in order: each system reads what those before it wrote. Modes put features of their own at two
/// places, and leave some out.
/// </summary>
public abstract class RaceUpdateFeature : Feature
{
    private readonly Type[] _without;

    /// <summary>
    /// The two feature types are optional and are not checked against the exclusions. A type in the
    /// exclusions that is not in the list below has no effect.
    /// </summary>
    protected RaceUpdateFeature(ISystemFactory systems, Type? beforeCars = null, Type? mode = null, params Type[] without)
        : base(systems)
    {
        // Must be set before the first Put, which reads it.
        _without = without;
        Put<BindEntityViewFeature>();
        Put<TransformFeature>();
        Put<InputFeature>();
        Put<ReadCarControllerStatsFeature>();
        Put<DriverFeature>();
        Put<CountdownFlyCameraFeature>();
        Put<CountdownGameFeature>();
        Put<SplineFeature>();
        Put<DistanceFeature>();
        Put<SpeedFeature>();
        Put<SnapToGroundFeature>();
        Put<AutoControlFeature>();
        Put<AdvancedPathfindFeature>();
        Put<HpUpdateFeature>();
        Put<NearPlayerFeature>();
        Put<OffscreenIndicatorFeature>();
        Put<DrivingPerfectFeature>();
        Put<CloseCallFeature>();
        Put<DriftSpinTrackerFeature>();
        Put<GameModeFeature>();
        Put<TrainFeature>();
        Put<BackgroundCarFeature>();
        Put<PvpBotFeature>();
        Put<PlayerCarFeature>();
        Put<GameCameraFeature>();
        Put<PlayerCarRacingFeature>();
        Put<RadialBlurFeature>();
        if (beforeCars != null)
            Add(beforeCars);
        Put<RunCarControllerUpdate_Feature>();
        Put<DebugBaseWinLoseConditionsFeature>();
        Put<BaseWinLoseConditionsFeature>();
        // Here the mode's feature can read the common win and lose conditions, and missions and
        // rewards still see its results in the same frame.
        if (mode != null)
            Add(mode);
        Put<MissionsFeature>();
        Put<RewardFeature>();
        Put<ManageWinLoseConditionsFeature>();
        Put<WinLoseProcessFeature>();
        Put<ReviveFeature>();
        Put<RaceSoundFeature>();
        // The cleanup and the destruction come last, so that the features above can still read
        // this frame's callbacks and entities.
        Put<CleanupEntityCallbacksFeature>();
        Put<DestructEntityFeature>();
    }

    private void Put<TFeature>()
        where TFeature : Feature
    {
        // Compares exact types, so excluding a base type does not exclude the features derived
        // from it.
        if (!_without.Contains(typeof(TFeature)))
            Add<TFeature>();
    }
}
