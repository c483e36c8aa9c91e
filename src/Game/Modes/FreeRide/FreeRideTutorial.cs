/*
 * Ties the rules tutorial to the free ride's label service, which supplies both the transform to
 * highlight and the event that serves as the cue. HpBarTutorial reads its completion through
 * IFreeRideTutorial.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Tutorials;

namespace Slipline.Game.Modes.FreeRide;

public interface IFreeRideTutorial : ITutorial;

/// <summary>Explains what a free ride pays for, and how it ends.</summary>
public sealed class FreeRideTutorial(TutorialServices services, IFreeRideLabelUIService hud)
    : RaceTutorial<FreeRideGSM>(services, "tut.frerid.rul", ReplicasKey),
        IFreeRideTutorial
{
    public const string ReplicasKey = "tutor_free_ride";

    protected override RectTransform? Highlight => hud.TutorialHighlightTransform;

    /// <summary>
    /// Both the subscription and its removal are handed over, so that the waiting code can detach
    /// its handler from the HUD again.
    /// </summary>
    protected override Task WaitForCueAsync(CancellationToken raceLeft) =>
        WaitUntilUnderWayAsync(cue => hud.onUIShown += cue, cue => hud.onUIShown -= cue, raceLeft);
}
