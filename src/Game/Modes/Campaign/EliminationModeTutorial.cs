/*
 * Ties the race tutorial to the campaign's progress bar: the HUD supplies the highlighted
 * transform, and its onProgressBarShown event is the cue, handed to the base class as a pair of
 * subscribe and unsubscribe actions.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Tutorials;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Explains the gates of a campaign race.</summary>
public sealed class EliminationModeTutorial(TutorialServices services, IEliminationRaceProgressBarUIService hud)
    : RaceTutorial<EliminationRaceModeGSM>(services, "tut.elim.md", ReplicasKey)
{
    public const string ReplicasKey = "tutor_elimin_mod";

    protected override RectTransform? Highlight => hud.GetTutorialHighlightTransform();

    protected override Task WaitForCueAsync(CancellationToken raceLeft) =>
        WaitUntilUnderWayAsync(cue => hud.onProgressBarShown += cue, cue => hud.onProgressBarShown -= cue, raceLeft);
}
