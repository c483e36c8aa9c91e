/*
 * Plays the whole game through PlayedGame with tutorials switched on, and checks when a tutorial
 * comes up, which input moves it on and when it counts as done. Each test owns a temporary folder
 * and a game opened on it. The helpers at the end start a ride or a race, then the test waits for
 * TutorialScreen and reads the step from the dialogue's counter and the lifted element from the
 * highlight parent. Restart opens a second game on the same folder, which is how a test sees what
 * was saved.
 */
using System.Text.Json.Nodes;
using Slipline.Engine.Input;
using Slipline.Engine.Sound;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Driving;
using Slipline.Game.Foundation;
using Slipline.Game.Modes;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Content.Tests.App;

/// <summary>The tutorials of a new player in the whole game.</summary>
public sealed class TutorialTests : IDisposable
{
    /// <summary>
    /// Outlives a single game: Restart opens the next one on the same path, so saves and analytics
    /// carry over.
    /// </summary>
    private readonly TemporaryFolder _folder = new();
    /// <summary>
    /// Replaced by Restart, so the properties below look their screens up anew on each call instead
    /// of keeping one from an earlier game.
    /// </summary>
    private PlayedGame _game;

    public TutorialTests() => _game = new PlayedGame(_folder.Path, showsTutorials: true);

    private bool IsInTutorial => _game.Get<IFullScreenUIService>().IsShown<TutorialScreen>();
    private MonologScreen Dialogue => _game.Find<MonologScreen>()!;
    /// <summary>
    /// Single throws unless exactly one element is lifted, so reading this is a check too. It can
    /// only be read while the tutorial screen exists.
    /// </summary>
    private RectTransform Lifted => (RectTransform)_game.Find<TutorialScreen>()!.HighlightParent.Children.Single();

    public void Dispose()
    {
        // The game goes before the folder that it runs on.
        _game.Dispose();
        _folder.Dispose();
    }

    [Fact]
    public void The_first_free_ride_is_explained_once_with_driving_between_its_two_tutorials()
    {
        // These belong to the first game and must not be used after Restart below.
        var (input, clock, mixer) = (_game.Host.Input, _game.Host.Clock, _game.Get<GameMixer>());
        StartOnAnEmptyRoad();
        var score = _game.Get<IFreeRideLabelUIService>().TutorialHighlightTransform;
        // Taken before the score is lifted and compared with a fresh one after the tutorial, to
        // prove that it went back to its old place.
        var home = new ChildRectTransformPoint(score);
        var controls = _game.Find<CarMobileInputHUDHolder>()!.CanvasGroup;
        // The throttle goes down before the tutorial comes and is released only after it has
        // closed, so the car would drive off if the ride were not held.
        input.Set(Key.W, true);
        _game.Wait("The tutorial", () => IsInTutorial);
        var place = _game.Player!.WorldPosition;

        // Driving keys, a held throttle and the loss of focus must not continue the tutorial.
        _game.Tap(Key.Space);
        _game.Pass(0.7f);
        _game.Tap(Key.Space);
        input.HasFocus = true;
        input.HasFocus = false;
        _game.Pass(2);
        input.HasFocus = true;
        Assert.Equal("1 / 3", Dialogue.CounterLabel.Text);
        Assert.Contains("<color=#D9FF00>", Dialogue.TextLabel.Text);
        Assert.Same(score, Lifted);
        Assert.True(Vector3.Distance(place, _game.Player.WorldPosition) < 1);
        // While the tutorial talks, the cars are silent, the touch controls are invisible and the
        // music is muffled. The checks after the first stretch of driving expect all three to be
        // undone.
        Assert.Equal(AudioBus.SilentVolume, mixer.Cars.Volume);
        Assert.Equal(0, controls.Alpha);
        Assert.True(mixer.Music.Lowpass < AudioBus.Open);

        // Steering keys must not focus "Skip". Keys, mouse and pad all continue.
        _game.Tap(Key.Left);
        // Had Left moved the focus to "Skip", Enter would press that and the counter would not
        // read "2 / 3".
        _game.Tap(Key.Enter);
        Assert.Equal("2 / 3", Dialogue.CounterLabel.Text);
        input.Pointer = new Vector2(30, 300);
        // Press and release together make one click, and one click may advance one step only.
        input.SetPointer(true);
        input.SetPointer(false);
        _game.Pass(0.6f);
        Assert.Equal("3 / 3", Dialogue.CounterLabel.Text);
        input.Set(PadButton.South, true);
        input.Set(PadButton.South, false);
        _game.Pass(0.3f);
        Assert.False(IsInTutorial);
        // The screen has closed but time still runs slowly. It must be back to 1 by the end of the
        // drive below.
        Assert.InRange(clock.TimeScale, 0.001f, 0.3f);
        Assert.Equal(home, new ChildRectTransformPoint(score));
        input.Set(Key.W, false);

        // The lost health gives the second tutorial its subject, the health bar.
        _game.Player.ReplaceHp(_game.Player.MaxHp - 10);
        // One second short of the pause nothing may come up. The further 4 seconds end 3 seconds
        // past it, when the second tutorial has to be there.
        _game.Drive(new LaneDriver(2, 60), TutorialTiming.SecondsBetweenTutorials - 1);
        Assert.False(IsInTutorial);
        Assert.Equal((1, 1, AudioBus.Open), (clock.TimeScale, controls.Alpha, mixer.Music.Lowpass));
        Assert.True(mixer.Cars.Volume > -1);
        _game.Drive(new LaneDriver(2, 60), 4);
        Assert.Same(_game.Find<HpProgressBarScreen>()!.Holder, Lifted.SceneObject);
        // Escape skips the tutorial, and the same key press must not open the pause menu as well.
        _game.Tap(Key.Escape);
        Assert.False(IsInTutorial);
        Assert.True(_game.Get<IFullScreenUIService>().IsHidden<PauseScreen>());

        Restart();
        // The first tutorial was read to its end and the second was left with Escape, hence False
        // and True.
        Assert.Equal(["tutor_free_ride False", "tutor_hp True"], ReportedTutorials());
        StartOnAnEmptyRoad();
        // Neither tutorial may return in the new game, since both the finished and the skipped one
        // count as seen.
        _game.Drive(new LaneDriver(2), 8);
        Assert.False(IsInTutorial);
    }

    /// <summary>
    /// Each row pairs a mode with the save flag that its tutorial sets at the end.
    /// </summary>
    [Theory]
    [InlineData(GameModeHash.Campaign, "tut.elim.md")]
    [InlineData(GameModeHash.Battle, "tut.bat.rul")]
    [InlineData(GameModeHash.TrafficWeaveEvent, "tut.traffic.weave.event")]
    public void A_mode_explains_its_bar_at_the_start_of_its_first_race(GameModeHash mode, string flag)
    {
        Start(mode);
        var driver = RacingDriver.Bold();
        var road = _game.Find<IRaceMapSplineBehaviour>()!;
        // Runs one frame at a time so that the driver can react to the road before each. The limit
        // is measured on the game's clock from the start of the loop.
        for (var start = _game.Host.Clock.Time; !IsInTutorial; _game.Host.RunFrames(1))
        {
            Assert.True(_game.Host.Clock.Time - start < 30, "The tutorial is late.");
            driver.Drive(_game.Host.Input, _game.Player!, road);
        }
        _game.Pass(1);
        _game.Tap(Key.Enter);

        // Kept in a variable because Lifted can't be read once the tutorial has closed, and the
        // bar is examined after that.
        var bar = Lifted;
        Assert.True(bar.SceneObject.ActiveInHierarchy);
        Assert.InRange(_game.Host.Ui.BoundsOf(bar).Center.X, 639, 641);
        // The flag is still unset at the last step and is set only by the Enter that closes it.
        Assert.False(_game.Get<ISaveLoad>().GetBool(flag, false));
        _game.Tap(Key.Enter);
        _game.Pass(1);
        Assert.True(_game.Get<ISaveLoad>().GetBool(flag, false));
        // The bar has to be back in the game screen, without the bubble that the tutorial hung on
        // it.
        Assert.NotNull(bar.SceneObject.GetInParents<GameScreen>());
        Assert.Null(bar.SceneObject.GetInChildren<TutorialBubble>());
        Assert.Equal(1, _game.Host.Clock.TimeScale);
    }

    /// <summary>
    /// Each row names exactly one input and leaves the other two null. Push then moves only that
    /// one.
    /// </summary>
    [Theory]
    [InlineData(Key.W, null, null)]
    [InlineData(Key.Left, null, null)]
    [InlineData(null, PadButton.Right, null)]
    [InlineData(null, null, PadAxis.RightTrigger)]
    public void Trying_the_keys_of_a_hint_continues_but_holding_them_from_before_does_not(Key? key, PadButton? button, PadAxis? axis)
    {
        Start(GameModeHash.Campaign);
        // Pressed before the tutorial appears, so 3 seconds of holding must leave the counter at
        // the first step. Only the release and new press below count as trying the key.
        Push(true);
        _game.Wait("The tutorial", () => IsInTutorial);
        _game.Pass(3);
        Assert.Equal("1 / 2", Dialogue.CounterLabel.Text);

        Push(false);
        _game.Pass(0.1f);
        Push(true);
        _game.Pass(2);
        Assert.Equal("2 / 2", Dialogue.CounterLabel.Text);
        Assert.True(IsInTutorial);

        // The last step says "Let's go": only the throttle does.
        Push(false);
        _game.Pass(0.1f);
        Push(true);
        _game.Pass(0.3f);
        // True means that the tutorial should still be open. For W the first part is false, and
        // for the trigger the second is, so both close it. Key.Left and the pad button make both
        // parts true and leave it open.
        Assert.Equal(key != Key.W && axis == null, IsInTutorial);

        void Push(bool isDown)
        {
            if (key is { } pressed)
                _game.Host.Input.Set(pressed, isDown);
            if (button is { } padButton)
                _game.Host.Input.Set(padButton, isDown);
            if (axis is { } pushed)
                _game.Host.Input.Set(pushed, isDown ? 1 : 0);
        }
    }

    [Fact]
    public void Trying_the_drift_key_at_its_hint_leaves_the_drift_mode_as_it_was()
    {
        StartOnAnEmptyRoad();
        _game.Wait("The tutorial", () => IsInTutorial);
        _game.Pass(1);
        // Leaves the first step, so that Q is pressed at the second one, which is about drifting.
        _game.Tap(Key.Enter);
        _game.Pass(1);
        var driftIsOn = _game.Find<CarDriftModeButton>()!.EnabledDriftModeButton.SceneObject;
        // Compared with the state after the key press, so the test holds whether the drift mode
        // starts on or off.
        var wasOn = driftIsOn.ActiveSelf;
        _game.Tap(Key.Q);
        Assert.Equal("3 / 3", Dialogue.CounterLabel.Text);
        Assert.Equal(wasOn, driftIsOn.ActiveSelf);
    }

    [Fact]
    public void A_tutorial_that_is_cut_off_by_the_end_of_the_race_is_repeated_next_time()
    {
        StartOnAnEmptyRoad();
        _game.Wait("The tutorial", () => IsInTutorial);
        var score = Lifted;
        // Entering the free ride again ends the running one in the middle of its tutorial. The
        // score that was lifted must not stay visible.
        _game.Host.Run(_game.Get<IGame>().ChangeStateAsync<FreeRideGSM>());
        Assert.False(IsInTutorial);
        Assert.False(score.SceneObject.ActiveSelf);

        // The pause has passed, and the first tutorial has to come again with the same score
        // lifted, because it was never finished.
        _game.Drive(new LaneDriver(2, 60), TutorialTiming.SecondsBetweenTutorials + 5);
        Assert.Same(score, Lifted);
        // Ends the second ride in mid-tutorial as well, this time through a wreck and the way
        // home. Being cut off twice must still not complete it, and the music must be open again.
        _game.Player!.ReplaceHp(0);
        _game.GoHome();
        Assert.False(IsInTutorial);
        Assert.False(_game.Get<IFreeRideTutorial>().IsCompleted);
        Assert.Equal(AudioBus.Open, _game.Get<GameMixer>().Music.Lowpass);
    }

    private void StartOnAnEmptyRoad()
    {
        // Saved before the ride starts. Without traffic no other car can hit the player and
        // disturb the health or the timing.
        _game.Get<ITrafficPresetService>().SavePreset(TrafficSpeedPreset.Normal, TrafficDensityPreset.None);
        _game.StartFreeRide(0);
        // Callers use Player straight away, so this returns only once there is one.
        _game.Wait("The car", () => _game.Player != null);
    }

    private void Start(GameModeHash mode)
    {
        if (mode == GameModeHash.Campaign)
        {
            // The campaign is reached through its race cards and returns early. The other modes
            // need the events unlocked first, and a battle also needs a rival.
            _game.OpenRaceCards();
            _game.StartCampaignRace();
            return;
        }

        _game.UnlockEvents();
        if (mode == GameModeHash.Battle)
        {
            _game.OpenRivalSelection();
            _game.Challenge(Difficulty.Easy);
        }
        else
            _game.StartRun(mode);
    }

    private void Restart()
    {
        // The old game is closed before another opens on the same folder. Screens and services
        // fetched earlier belong to the closed one.
        _game.Dispose();
        _game = new PlayedGame(_folder.Path, showsTutorials: true);
    }

    /// <summary>
    /// Each line of the log is a JSON object of its own. An entry for tutor_hp whose "skipped"
    /// reads True becomes "tutor_hp True", and other events are dropped.
    /// </summary>
    private IEnumerable<string> ReportedTutorials() =>
        File.ReadLines(_game.Data.PathOf("analytics.jsonl"))
            .Select(static line => JsonNode.Parse(line)!)
            .Where(static entry => (string?)entry["event"] == "tutorial")
            .Select(static entry => $"{entry["parameters"]!["name"]} {entry["parameters"]!["skipped"]}");
}
