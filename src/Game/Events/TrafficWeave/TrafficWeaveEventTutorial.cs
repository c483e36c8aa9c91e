/*
 * Runs the event's tutorial during a race, using the HUD for both its cue and its highlight.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Tutorials;

namespace Slipline.Game.Events.TrafficWeave;

/// <summary>Explains the multipliers and the lives of the weaving event.</summary>
public sealed class TrafficWeaveEventTutorial(TutorialServices services, ITrafficWeaveGameUIService hud)
    : RaceTutorial<TrafficWeaveGSM>(services, "tut.traffic.weave.event", ReplicasKey)
{
    public const string ReplicasKey = "tutor_traffic_weave_event";

    protected override RectTransform? Highlight => hud.GetTutorialHighlightTransform();

    /// <summary>
    /// Both lambdas must name the same HUD event, or the cue would stay subscribed after the wait.
    /// </summary>
    protected override Task WaitForCueAsync(CancellationToken raceLeft) =>
        WaitUntilUnderWayAsync(cue => hud.onProgressBarShown += cue, cue => hud.onProgressBarShown -= cue, raceLeft);
}
