/*
 * Lists studio subjects that show race screens over a test road without running a race. On wraps
 * each one: it builds the road, opens a ScreenStage with NoRace bound to it, and runs the given
 * action. ShowDriving then writes its values straight into the dashboard.
 */
using Slipline.Content.Studio;
using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Foundation;
using Slipline.Game.World.Maps;

namespace Slipline.Content.Screens.Race;

/// <summary>The screens of a race, before a road, with values that a race could give them.</summary>
public static class RaceStudio
{
    private static readonly Viewpoint Behind = new(new(2, 2.3f, 6.4f), Angles.FromEuler(7, 0, 0), 62);

    public static IEnumerable<StudioSubject> Subjects =>
    [
        On("ui/hud", static stage => ShowDriving(stage, 187, 5900, "4")),
        On("ui/hud-red", static stage => ShowDriving(stage, 64, 7300, "1")),
        On("ui/damage", static stage => stage.Show(DamageEffectView.Template).Require<DamageEffectScreen>().EffectImage.Color = Color.Hex(0xE0210F, 0.8f)),
    ];

    /// <summary>
    /// The body runs when the subject is built, not when it is listed. The road comes first, then
    /// the screen, and Behind serves as the viewpoint for them all.
    /// </summary>
    private static StudioSubject On(string name, Action<ScreenStage> show, string language = "en") => new(name, host =>
    {
        TestStrip.TestStrip.Subjects.First().Build(host);
        show(new ScreenStage(host, language, static bind => bind.Single<NoRace>()));
    }, Behind);

    /// <summary>
    /// Speed, revs and gear are independent here. Nothing derives one from another, so a subject
    /// has to pass values that fit together.
    /// </summary>
    private static void ShowDriving(ScreenStage stage, int speed, int rpm, string gear)
    {
        var dashboard = stage.Get<ISceneObjectInstantiator>().InstantiateWithDependencies(DrivingHud.Template).CarDashboardUI;
        (dashboard.KMHLabel.Text, dashboard.KMHUnitLabel.Text, dashboard.GearLabel.Text) = ($"{speed}", "km/h", gear);
        dashboard.RPMNeedle.SetRpm(rpm);
        var lane = dashboard.SceneObject.GetInChildren<LineAssistButton>()!;
        // Only the width changes; "with" keeps the height that the template gave.
        lane.RectTransform.Size = lane.RectTransform.Size with { X = 226 };
        lane.EnabledButton.SceneObject.SetActive(true);
    }

    /// <summary>
    /// Answers with fixed values: line assist is on and no map is selected. The setters do nothing,
    /// so a press of a button can't change a picture.
    /// </summary>
    private sealed class NoRace : IPlayerLineAssistService, IRaceMapSelector
    {
        public bool IsLineAssistEnabled() => true;
        public void SetLineAssistEnabled(bool isEnabled) { }
        public void SetCurrentRaceMap(IRaceMap? raceMap) { }
        public void SetCurrentRaceMap(string raceMapHash) { }
        public bool IsRaceMapSelected() => false;
        public IRaceMap? GetCurrentRaceMap() => null;
    }
}
