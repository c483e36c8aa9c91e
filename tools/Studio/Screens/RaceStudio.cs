/*
 * Builds the race's screens without running a race: labels, needles and bars get fixed values
 * straight from the code. On parks a car on the evening road, makes a stage with the services of
 * BindRace and passes it to one of the Show methods. These build on each other: ShowTouch calls
 * ShowRace, which lays the game screen over the dashboard of ShowDriving. Screens opened through
 * ShowScreen have their timelines at the end before values are filled in.
 */
using System.Text;
using Slipline.Content.Cars;
using Slipline.Content.Screens;
using Slipline.Engine.Injection;
using Slipline.Engine.Motion;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Ecs;
using Slipline.Game.Events.TrafficWeave;
using Slipline.Game.Foundation;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Studio;

/// <summary>Studio subjects: the screens of a race over a road, with sample values.</summary>
internal static class RaceStudio
{
    public static IEnumerable<StudioSubject> Subjects =>
        [
            On("ui/hud", static stage => ShowDriving(stage, 187, 5900, "4")),
            On("ui/hud-red", static stage => ShowDriving(stage, 64, 7300, "1")),
            On(
                "ui/damage",
                static stage =>
                    stage.Show(DamageEffectView.Template).Require<DamageEffectScreen>().EffectImage.Color = Color.Hex(0xF0102A, 0.7f)
            ),
            On("ui/race", static stage => ShowRace(stage)),
            On("ui/race-uk", static stage => ShowRace(stage), "uk"),
            On("ui/weave", static stage => ShowWeaving(stage)),
            On("ui/weave-de", static stage => ShowWeaving(stage), "de"),
            On("ui/touch", static stage => ShowTouch(stage, InputType.Buttons)),
            On("ui/touch-wheel", static stage => ShowTouch(stage, InputType.SteeringWheel)),
            On("ui/touch-tilt", static stage => ShowTouch(stage, InputType.Gyroscope)),
            On("ui/countdown", static stage => ShowScreen<GameScreen>(stage, GameView.Template).CountdownHolder.TikLabel.Text = "3"),
            On("ui/pause", static stage => Settle(stage.Show(PauseView.Template))),
            On("ui/pause-de", static stage => Settle(stage.Show(PauseView.Template)), "de"),
            On("ui/finish", static stage => ShowFinish(stage)),
            On("ui/revive", static stage => Settle(stage.Show(FinishingViews.Revive))),
            On("ui/words", static stage => ShowScreen<TextBeforeFinishScreen>(stage, FinishingViews.Words).SetWinText("You won")),
        ];

    /// <summary>
    /// All subjects here share one camera, given in the parked car's axes, so their pictures differ
    /// only in the screen on top.
    /// </summary>
    private static StudioSubject On(string name, Action<ScreenStage> show, string language = "en") =>
        new(
            name,
            host =>
            {
                // Park loads the map, so the stage is made afterwards, in a host that already has
                // its scene.
                StudioRoad.Park(host, CarList.Build(CarList.All[0]));
                show(new ScreenStage(host, language, BindRace));
            },
            StudioRoad.See(new(0, 2.3f, -7.6f), Angles.FromEuler(7, 0, 0), 62)
        );

    /// <summary>
    /// ShowTouch saves the steering and gearbox types through services that it gets from the stage,
    /// so they have to be bound before the action runs.
    /// </summary>
    internal static void BindRace(Bindings bind)
    {
        bind.Single<InputSettings>();
        bind.Single<PlatformMobileInput>();
        bind.Single<PlayerManualGearboxService>();
        bind.BindEcs();
    }

    /// <summary>
    /// Speed and gear go to labels and rpm only to the needle. Nothing checks that they fit
    /// together, so callers choose plausible sets.
    /// </summary>
    private static void ShowDriving(ScreenStage stage, int speed, int rpm, string gear)
    {
        // The dashboard is only a part of the HUD and not a screen of its own, so it comes from
        // the instantiator and not from ShowScreen, and no timeline of it is settled.
        var dashboard = stage.Get<ISceneObjectInstantiator>().InstantiateWithDependencies(DrivingHud.Template).CarDashboardUI;
        (dashboard.KMHLabel.Text, dashboard.KMHUnitLabel.Text, dashboard.GearLabel.Text) = ($"{speed}", "km/h", gear);
        dashboard.RPMNeedle.SetRpm(rpm);
        var lane = dashboard.SceneObject.GetInChildren<LineAssistButton>()!;
        // Size is copied with a new width and assigned back, which keeps the height.
        lane.RectTransform.Size = lane.RectTransform.Size with { X = 276 };
        lane.EnabledButton.SceneObject.SetActive(true);
    }

    private static void ShowWeaving(ScreenStage stage)
    {
        // The HUD comes from a plain function, so it is wrapped in a template that the stage can
        // show.
        var bar = stage
            .Show(new Template("Weaving", static () => EventHuds.TrafficWeave().SceneObject))
            .Require<TrafficWeaveGameProgressBar>();
        bar.Show();
        bar.PointsLabel.Text = "1,284,500 PTS";
        bar.LeftTimeLabel.Text = "01:15";
        bar.SpeedMultiplierLabel.Text = "3.2x";
        bar.TotalComboMultiplierLabel.Text = "148.6x";
        // The text and the number are separate arguments and must be kept equal by hand.
        bar.AnimateComboMultiplier(new StringBuilder("12.8x"), 12.8f);
        bar.AnimateCrash(2);
        // Unlike the settled screens, this one is caught in motion: 15 frames of 0.02 move the
        // game on by 0.3 after the combo and crash animations start.
        for (var frame = 0; frame < 15; frame++)
            stage.Host.Frame(0.02f);
    }

    private static void ShowTouch(ScreenStage stage, InputType steering)
    {
        // Both choices are saved before ShowRace creates the controls, so these can find them from
        // the start. The touch comes last, when there is a screen to receive it.
        stage.Get<IInputTypeSettings>().SaveInputType(steering);
        stage.Get<IPlayerManualGearboxService>().SaveGearboxType(GearboxType.Manual);
        ShowRace(stage);
        stage.Host.Input.Touch(0, new Vector2(0, 0));
    }

    private static void ShowRace(ScreenStage stage)
    {
        ShowDriving(stage, 187, 5900, "4");
        // The screen comes back already settled, so the calls below act on its final state and
        // whatever they start is not skipped to its end.
        var race = ShowScreen<GameScreen>(stage, GameView.Template);
        race.Part<FreeRideInfoLabel>().SetTravelDistance(4620);
        race.Part<FreeRideInfoLabel>().SetOvertakesCount(31);
        race.Part<FreeRideInfoLabel>().SetDriftPoints(1240);
        race.Part<FreeRideInfoLabel>().SetTotalPoints(2621);
        // The count is set before the callback, which is called by hand because no race is running
        // to trigger it.
        race.CloseCallLabel.SetCombosCount(5);
        race.CloseCallLabel.UpdateComboToActualCallback();
        race.CloseCallLabel.SetComboTimeout(0.6f);
        race.DriftTrackerHolder.DriftInfoVisibilityHolder.SetActive(true);
        race.DriftTrackerHolder.UpdateDriftPoints(12450);
        race.DriftTrackerHolder.UpdateMultiplierLabel(1.5f, 0.4f);
        race.DriftTrackerHolder.UpdateDriftLeftDurationProgress01(0.7f);
        race.SceneObject.GetInChildren<HpProgressBarScreen>()!.UpdateHP(82, 100);
    }

    private static void ShowFinish(ScreenStage stage)
    {
        var finish = ShowScreen<FinishScreen>(stage, FinishView.Template);
        // The result is neither won nor lost, and the car neither wrecked nor intact, so both
        // variants of each are hidden and only the summary and rewards remain.
        finish.WinHolder.SetActive(false);
        finish.LoseHolder.SetActive(false);
        finish.Summary.WreckedHeadline.SetActive(false);
        finish.Summary.IntactHeadline.SetActive(false);
        finish.Summary.Place.Text = "Coast · Evening";
        // The samples agree with ShowRace (4,620 m, 31 overtakes, 1,240 drift points), and the
        // three amounts add up to the money below: 370 + 808 + 62 = 1240. Change them together.
        finish.Summary.Distance.Show(370, "4.62 km");
        finish.Summary.ClosePasses.Show(808, "31 · best row 8X");
        finish.Summary.DriftPoints.Show(62, "1,240 points");
        finish.NextButton.SceneObject.SetActive(false);
        // Both rewards go under the first holder parent, money before gems.
        var rewards = finish.RewardUIHoldersParents[0];
        foreach (var (currency, amount) in new[] { (CurrencyType.money, 1240), (CurrencyType.gems, 3) })
        {
            var holder = stage.Get<ISceneObjectInstantiator>().InstantiateWithDependencies(RewardHolders.Horizontal, rewards.Transform);
            holder.SetReward(new(currency, amount, []), CurrencyRewardPrefix.NoPrefix, true);
        }
        finish.DoubleRewardMultiplierLabel.Text = "x2";
    }

    /// <summary>
    /// Settles before it looks up the component, so callers always get a screen whose opening has
    /// ended. Require expects T on the object that the template built.
    /// </summary>
    private static T ShowScreen<T>(ScreenStage stage, ScreenTemplate<T> template)
        where T : FullScreenUIBase => Settle(stage.Show(template)).Require<T>();

    /// <summary>Ends all animations.</summary>
    private static SceneObject Settle(SceneObject screen)
    {
        // Goes through the timelines among this object's own components and returns the same
        // object, so that calls can be chained.
        foreach (var timeline in screen.Components.OfType<Timeline>())
            timeline.ToLastFrame();
        return screen;
    }
}
