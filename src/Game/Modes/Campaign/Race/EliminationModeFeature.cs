/*
 * Registers the systems that run an elimination race: the rule itself, the HUD with its
 * announcements and warnings, the saving of a win, and the clean-up of race number and checkpoints
 * at tear-down.
 */
namespace Slipline.Game.Modes.Campaign;

/// <summary>The rules of an elimination race.</summary>
public sealed class EliminationModeFeature : Feature
{
    public EliminationModeFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ProcessEliminationModeSystem>();
        Add<ShowGameUIOnCountdownFinishSystem>();
        Add<UpdateGameUISystem>();
        Add<AnnounceStandingSystem>();
        Add<AnnounceEliminationSystem>();
        Add<WarnOfEliminationSystem>();
        Add<IncreaseLevelNumberOnWinSystem>();
        Add<ActualizeLevelNumberTearDownSystem>();
        Add<UnloadCheckpointsTearDownSystem>();
    }
}
