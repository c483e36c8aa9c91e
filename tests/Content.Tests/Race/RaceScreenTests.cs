/*
 * Checks the race screen's HUD by changing its parts, letting the host run a number of frames and
 * reading back labels, marks and visibility. The constructor shows the screen, initializes it and
 * clears it once, as before a race. xUnit creates a new instance for each test case, so no case
 * sees the HUD that another one left behind. The key switch test shows a template of its own on
 * the same stage, and the indicator test only calls a static method with plain numbers.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Input;
using Slipline.Game.Driving;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Race;
using Slipline.Game.Ui;
using Slipline.Studio;

namespace Slipline.Content.Tests.Race;

public class RaceScreenTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly ScreenStage _stage;
    private readonly GameScreen _screen;

    public RaceScreenTests()
    {
        // The race bindings have to be in the stage before the template is shown, and the screen
        // has to be initialized before its view can be cleared.
        _stage = new ScreenStage(_host, more: RaceStudio.BindRace);
        _screen = _stage.Show(GameView.Template).Require<GameScreen>();
        _screen.Initialize();
        _screen.ClearViewBeforeGameStart();
    }

    [Fact]
    public void The_HUD_of_a_race_shows_nothing_of_the_last_one()
    {
        _screen.Part<FreeRideInfoLabel>().Show();
        _screen.CloseCallLabel.AnimateShow();
        _screen.DriftTrackerHolder.UpdateDriftViewVisibility(true);
        _screen.OnCountdownTik(3);
        // The stub answers whatever the service asks of it with this screen, so the label lands in
        // the holder that is checked below.
        new InfoViewUIService(Stub.Of<IFullScreenUIService>((_, _) => _screen)).ShowInfoLabel("Ouch", InfoLabelIconType.Damage);
        _host.RunFrames(30);
        // Without this check the last assertion would also pass if the label had never appeared.
        Assert.NotNull(_screen.InfoViewHolder.SceneObject.GetInChildren<InfoLabel>());

        _screen.ClearViewBeforeGameStart();
        _host.RunFrames(30);
        Assert.False(_screen.Part<FreeRideInfoLabel>().IsLive);
        Assert.False(_screen.CloseCallLabel.IsLive);
        Assert.False(_screen.DriftTrackerHolder.DriftInfoVisibilityHolder.ActiveSelf);
        Assert.Equal("", _screen.CountdownHolder.TikLabel.Text);
        Assert.Null(_screen.InfoViewHolder.SceneObject.GetInChildren<InfoLabel>());
    }

    [Fact]
    public void Cars_that_race_side_by_side_have_separate_marks_in_their_order()
    {
        var bar = _screen.Part<EliminationRaceProgressBar>();
        bar.SetPlayerProgress01(0.5f);
        bar.SetOpponentsProgress01([0.502f, 0.499f, 0.501f]);
        // Marks come in the order of progress, not of the input: 0.502, 0.499 and 0.501 give marks
        // for 0.499, 0.501 and 0.502. The player at 0.5 therefore belongs between the first and
        // the second.
        float[] marks = [.. bar.OpponentMarks.Select(static mark => mark.GetProgress01())];
        float[] fromLast = [marks[0], 0.5f, marks[1], marks[2]];
        Assert.All(fromLast.Zip(fromLast.Skip(1)), pair => Assert.Equal(bar.MarkWidth, pair.Second - pair.First, 0.002f));
    }

    [Fact]
    public void The_marks_show_how_near_a_rival_is()
    {
        var bar = _screen.Part<EliminationRaceProgressBar>();
        bar.SetCheckpointsDistances(100, [1100, 2100, 3100]);
        bar.SetPlayerProgress01(0.5f);
        // From 15 to 8 metres is only 0.0023 of the 3000 metres between start and finish, yet the
        // marks must differ by more than 0.008. A bar with one even scale would fail, so short
        // distances have to be stretched.
        float[] gaps = [.. new[] { 100, 60, 30, 15, 8, -8, -30, -100 }.Select(LeadOf)];
        Assert.All(gaps.Zip(gaps.Skip(1)), pair => Assert.True(pair.First > pair.Second + 0.008f, string.Join(' ', gaps)));

        float LeadOf(int metres)
        {
            // The distance is turned into progress over 3000 metres, from the start at 100 to the
            // last checkpoint at 3100.
            bar.SetOpponentsProgress01([0.5f + metres / 3000f]);
            return bar.OpponentMarks[0].GetProgress01() - 0.5f;
        }
    }

    [Theory]
    [InlineData(0)] // the player stands
    [InlineData(1)] // the player keeps the rivals' pace
    public void Marks_move_steadily_and_reach_each_gate_together_with_their_cars(int playerPace)
    {
        const float Step = 2;
        const float Finish = 2000;
        float[] gates = [900, 1600, Finish];
        var bar = _screen.Part<EliminationRaceProgressBar>();
        bar.SetCheckpointsDistances(0, gates);
        // The leads run from -950 to 950 metres, so a standing player is placed from 50 to 1950
        // metres and is overtaken at a different point of the track each time.
        for (var lead = -950; lead < 1000; lead += 100)
        {
            float[] before = [0, 0, 0];
            var behindBefore = 0;
            // The cars' positions are odd numbers of metres and the gates even ones, so no car is
            // ever exactly on a gate.
            for (var metres = 101f; metres < Finish; metres += Step)
            {
                // A moving player gets from -849 to 2949 metres here, so the bar also has to cope
                // with progress below 0 and above 1.
                var player = playerPace == 0 ? Finish / 2 + lead : metres + lead;
                float[] cars = [metres - 70, metres - 10, metres];
                bar.SetPlayerProgress01(player / Finish);
                bar.SetOpponentsProgress01([.. cars.Select(static car => car / Finish)]);
                float[] marks = [.. bar.OpponentMarks.Select(static mark => mark.GetProgress01())];
                var behind = cars.Count(car => car <= player);
                for (var i = 0; i < cars.Length; i++)
                {
                    // The gates are at 0.45, 0.8 and 1 of the bar. However much the distances are
                    // stretched, a mark must be before a gate exactly as long as its car is.
                    Assert.All(gates, gate => Assert.Equal(cars[i] < gate, marks[i] < gate / Finish));
                    // A mark jumps over the player's, and waits at the start only.
                    if (behind == behindBefore && before[i] > 0)
                        Assert.InRange(marks[i] - before[i], 0.45f * Step / Finish, 0.015f);
                }
                (before, behindBefore) = (marks, behind);
            }
        }
    }

    [Fact]
    public void Close_passes_are_counted_until_the_combo_ends()
    {
        var label = _screen.CloseCallLabel;
        label.AnimateShow();
        label.SetCombosCount(2);
        Assert.Equal("2X", label.ComboLabel.Text);
        _host.RunFrames(50);
        // The new count arrives while the label is already shown, and the text has to follow
        // without another call of AnimateShow.
        label.SetCombosCount(3);
        _host.RunFrames(10);
        Assert.Equal("3X", label.ComboLabel.Text);

        label.AnimateHideFailed();
        // The colour changes at once, whereas the label goes only after its animation, hence the
        // frames before the next check.
        Assert.Equal(label.StateObjects[0].Red, label.ComboLabel.Color);
        _host.RunFrames(60);
        Assert.False(label.IsLive);

        label.AnimateShow();
        Assert.True(label.IsLive);
        // Showing the label again must drop what the failed combo left: the count of 3 goes back
        // to 1 and red to green.
        Assert.Equal("1X", label.ComboLabel.Text);
        Assert.Equal(label.StateObjects[0].Green, label.ComboLabel.Color);
    }

    [Fact]
    public void A_combo_that_ends_during_a_pause_is_hidden_after_it()
    {
        _screen.CloseCallLabel.AnimateShow();
        _screen.SceneObject.SetActive(false);
        // The combo ends while the whole screen is inactive. No frame runs after the screen
        // returns, so the hiding must not depend on an animation that still has to play.
        _screen.CloseCallLabel.AnimateHideExpired();
        _screen.SceneObject.SetActive(true);
        Assert.False(_screen.CloseCallLabel.IsLive);
    }

    [Fact]
    public void Hits_in_quick_succession_are_shown_as_one_loss()
    {
        var display = _screen.SceneObject.GetInChildren<HpLossDisplay>()!;
        foreach (var hp in (int[])[100, 80, 75])
            display.UpdateHP(hp, 100);
        // No frame passes between the hits, so 100 to 80 to 75 is one loss of 25, and the trail
        // still stands at the full bar where the loss began.
        Assert.Equal(("-25%", 1), (display.Loss.Text, display.Trail.FillAmount));
        _host.RunFrames(100);
        display.UpdateHP(70, 100);
        // After the pause a new loss begins: 75 to 70 shows 5 and not 30, and the trail starts
        // from 0.75.
        Assert.Equal(("-5%", 0.75f), (display.Loss.Text, display.Trail.FillAmount));
    }

    [Fact]
    public void A_drift_that_fades_comes_back_once_it_is_gone()
    {
        var drift = _screen.DriftTrackerHolder;
        drift.UpdateDriftViewVisibility(true);
        drift.UpdateDriftViewVisibility(false);
        _host.RunFrames(5);
        // A request during the fade doesn't stop it. The view first has to become inactive, and
        // only a later request brings it back, at full alpha.
        drift.UpdateDriftViewVisibility(true);
        Assert.True(drift.ShowHideAnimationHolder.Alpha < 1);
        _host.RunFrames(20);
        Assert.False(drift.DriftInfoVisibilityHolder.ActiveSelf);
        drift.UpdateDriftViewVisibility(true);
        Assert.True(drift.DriftInfoVisibilityHolder.ActiveSelf);
        Assert.Equal(1, drift.ShowHideAnimationHolder.Alpha);
    }

    [Fact]
    public void One_press_of_a_key_turns_a_switch_once()
    {
        var presses = new List<string>();
        var place = Parts.KeySwitch("Q", "Hud.DriftMode", Key.Q, null, 200, out var on, out var off);
        on.Clicked += () => Turn(false);
        off.Clicked += () => Turn(true);
        _stage.Show(new Template("Switch", () => place.SceneObject));
        _host.RunFrames(2);

        _host.Input.Set(Key.Q, true);
        // The key stays down for five frames while the click swaps the two buttons. The button
        // that has just appeared listens to the same key and must wait for a new press, or the
        // switch would flip back.
        _host.RunFrames(5);
        Assert.Equal(["on"], presses);
        _host.Input.Set(Key.Q, false);
        _host.RunFrames(2);
        _host.Input.Set(Key.Q, true);
        _host.RunFrames(5);
        Assert.Equal(["on", "off"], presses);

        void Turn(bool isOn)
        {
            presses.Add(isOn ? "on" : "off");
            on.SceneObject.SetActive(isOn);
            off.SceneObject.SetActive(!isOn);
        }
    }

    /// <summary>
    /// Positions count from the centre of a 1920 by 1080 screen, so margins of 100 keep marks
    /// within 860 and 440. A car at (-1720, 300) is halved to (-860, 150), which keeps its
    /// direction. In the two lower corners a mark goes to the side edge and no lower than -340.
    /// </summary>
    [Theory]
    [InlineData(100, 50, false, 100, 50, 180)] // in sight: the mark points down to the car
    [InlineData(2000, 0, false, 860, 0, -90)]
    [InlineData(-2000, 0, false, -860, 0, 90)]
    [InlineData(0, 900, false, 0, 440, 0)]
    [InlineData(-1720, 300, false, -860, 150, 80.1f)] // beside the picture
    [InlineData(700, -350, false, 860, -340, -111.6f)] // in sight, but behind the instruments
    [InlineData(3, -10, true, 132, -440, -163.3f)] // behind the player, a little to the right
    [InlineData(-3, -1, true, -860, -286.7f, 108.4f)]
    [InlineData(-3, -1.8f, true, -860, -340, 111.6f)] // where the key hints are
    public void Indicators_of_cars_stay_on_the_screen(float x, float y, bool isBehind, float markX, float markY, float degrees)
    {
        var mark = OffScreenTargetIndicator.Place(
            new Vector2(x, y),
            isBehind,
            new Vector2(1920, 1080),
            new IndicatorArea(Margins: 100, new(300, -200), new(-300, -200))
        );
        Assert.Equal(markX, mark.Position.X, 1f);
        Assert.Equal(markY, mark.Position.Y, 1f);
        // At the edge the angle follows the mark's own place, with 0 pointing up and positive
        // angles to the left: (860, -340) gives -111.6, though the car at (700, -350) lies at
        // -116.6.
        Assert.Equal(degrees, mark.Degrees, 0.1f);
    }
}
