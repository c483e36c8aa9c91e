/*
 * Starts the tutorial when the battle's progress bar has been shown, and highlights that bar. The
 * two lambdas add and remove the same cue on the HUD's event, and raceLeft is passed on to end the
 * wait.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Tutorials;

namespace Slipline.Game.Modes.Battle;

public interface IBattleModeTutorial : ITutorial;

/// <summary>Explains the two bars and the clock of a battle.</summary>
public sealed class BattleModeTutorial(TutorialServices services, IBattleProgressUIService hud)
    : RaceTutorial<BattleModeGSM>(services, "tut.bat.rul", ReplicasKey),
        IBattleModeTutorial
{
    public const string ReplicasKey = "tutor_battle_mod";

    protected override RectTransform? Highlight => hud.GetTutorialHighlightTransform();

    protected override Task WaitForCueAsync(CancellationToken raceLeft) =>
        WaitUntilUnderWayAsync(cue => hud.onBattleModeProgressBarShown += cue, cue => hud.onBattleModeProgressBarShown -= cue, raceLeft);
}
