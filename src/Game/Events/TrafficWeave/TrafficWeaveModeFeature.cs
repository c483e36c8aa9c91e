/*
 * Registers the per-frame systems of a weaving run, in the order in which they execute.
 */
namespace Slipline.Game.Events.TrafficWeave;

/// <summary>The clock, the end and the HUD of a weaving run.</summary>
public sealed class TrafficWeaveModeFeature : Feature
{
    public TrafficWeaveModeFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ActivateModeOnCountdownFinishSystem>();
        // Runs before the sound and expiry systems, so that both judge the time left in this same
        // frame.
        Add<DecreaseLeftTimeSystem>();
        Add<LastSecondsSoundSystem>();
        Add<FinishGameWhenTimeExpiredSystem>();
        Add<LoseOnZeroLifesSystem>();
        Add<UpdateLeaderboardPointsOnGameFinishSystem>();
        Add<ShowUIOnCountdownFinishSystem>();
        Add<UpdateUISystem>();
        Add<HideUIOnTearDownSystem>();
    }
}
