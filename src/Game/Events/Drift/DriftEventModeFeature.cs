/*
 * Lists the frame systems that take a run from the end of the countdown to tear-down. The time is
 * decreased before the check for its end, and the HUD is updated last.
 */
namespace Slipline.Game.Events.Drift;

/// <summary>The clock, the end and the HUD of a drift run.</summary>
public sealed class DriftEventModeFeature : Feature
{
    public DriftEventModeFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ActivateModeOnCountdownFinishSystem>();
        Add<DecreaseLeftTimeSystem>();
        Add<LastSecondsSoundSystem>();
        Add<FinishGameWhenTimeExpiredSystem>();
        Add<UpdateLeaderboardPointsOnGameFinishSystem>();
        Add<CleanupPointsChangedCallbackSystem>();
        Add<ShowGameUIOnCountdownFinishSystem>();
        Add<HideGameUIOnTearDownSystem>();
        Add<UpdateGameUISystem>();
    }
}
