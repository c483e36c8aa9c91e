using Slipline.Engine.Input;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Tutorials;
using Slipline.Game.World;

namespace Slipline.Playthrough;

/// <summary>
/// Plays the real window, and listens to it. Reads the game's state to find controls, but acts only by keys and mouse.
/// </summary>
internal sealed class Player(Play play, SpeakerRecording speakers, string? pictures)
{
    private const float LongestWait = 30,
        Glance = 0.5f;

    private readonly X11Devices _desk = new();
    private int _tutorialSteps;

    public GameHost Host => play.Host;
    public bool HasLeft => Host.IsOver;
    public GameEntity? Car =>
        Contexts
            .sharedInstance.game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController, GameMatcher.Forward))
            .FirstOrDefault();

    /// <summary>Waits until a control of a screen can be used, and the screen has stopped moving.</summary>
    public TScreen See<TScreen>(Func<TScreen, Control> control)
        where TScreen : Component
    {
        Wait(typeof(TScreen).Name, () => Sees(control));
        Pass(Glance);
        return Host.Scenes.FindInScenes<TScreen>()!;
    }

    public bool Sees<TScreen>(Func<TScreen, Control> control)
        where TScreen : Component =>
        Host.Scenes.FindInScenes<TScreen>() is { SceneObject.ActiveInHierarchy: true } screen && Host.Ui.CanReach(control(screen));

    /// <summary>Presses and releases between two frames, as fast as a tap on a touchpad.</summary>
    public void Click(UiComponent element)
    {
        _desk.Point(Host.Ui.BoundsOf(element.RectTransform).Center);
        Pass(0.1f);
        _desk.SetButton(true);
        _desk.SetButton(false);
        Pass(Glance);
    }

    /// <summary>Clicks repeatedly, since result screens ignore clicks until their figures have been counted.</summary>
    public void ClickUntilGone(Control control) =>
        Wait(
            $"What follows {control.SceneObject.Name}",
            () =>
            {
                Click(control);
                return !Host.Ui.CanReach(control);
            }
        );

    public void Drag(Vector2 from, Vector2 to)
    {
        const int steps = 12;
        _desk.Point(from);
        Pass(0.1f);
        _desk.SetButton(true);
        for (var step = 0; step <= steps; step++)
        {
            _desk.Point(Vector2.Lerp(from, to, step / (float)steps));
            play.Frame();
        }
        _desk.SetButton(false);
        play.Frame();
    }

    public void Tap(string key)
    {
        _desk.Set(key, true);
        _desk.Set(key, false);
        Pass(Glance);
    }

    /// <summary>Drives with the arrow keys until the time is over, the car is wrecked or the condition holds.</summary>
    public void Drive(Driver driver, float seconds, Func<bool>? until = null)
    {
        var (wishes, road) = (new InputState(), Host.Scenes.FindInScenes<IRaceMapSplineBehaviour>()!);
        // Keys have no half positions: half of the stick's range is the key in every second frame.
        var owed = 0f;
        var frames = new List<float>();
        for (
            var end = Host.Clock.RealTime + seconds;
            Host.Clock.RealTime < end && until?.Invoke() != true && Car is { } car and not { hasHp: true, Hp: <= 0 };
            play.Frame()
        )
        {
            if (Sees<MonologScreen>(static s => s.NextButton))
            {
                Hold(false, false, 0);
                end += ReadTutorial();
            }
            frames.Add(play.Window.FrameSeconds);
            driver.Drive(wishes, car, road);
            var stick = wishes.Axis(PadAxis.LeftX);
            var steer = MathF.Round(owed += stick * MathF.Abs(stick));
            owed -= steer;
            Hold(wishes.IsDown(Key.Up), wishes.IsDown(Key.Down), steer);
        }
        Hold(false, false, 0);
        speakers.ExpectSound("The race", 2);
        if (frames.Count > 0)
            Console.WriteLine($"Driven at {1 / frames.Average():0} frames/s; the longest frame took {frames.Max() * 1000:0} ms.");

        void Hold(bool throttle, bool brake, float steer)
        {
            _desk.Set("Up", throttle);
            _desk.Set("Down", brake);
            _desk.Set("Left", steer < 0);
            _desk.Set("Right", steer > 0);
        }
    }

    public bool HasReadTutorial => _tutorialSteps > 0;

    /// <summary>Completes the tutorial that has stopped the race, alternately by key and mouse.</summary>
    /// <returns>The seconds that this took.</returns>
    public float ReadTutorial()
    {
        var start = Host.Clock.RealTime;
        while (Sees<MonologScreen>(static s => s.NextButton))
        {
            var dialogue = See<MonologScreen>(static s => s.NextButton);
            Expect(Host.Clock.TimeScale == 0, "The race goes on under a tutorial.");
            ExpectMusic("The tutorial");
            Remember($"tutorial-{++_tutorialSteps}");
            if (_tutorialSteps % 2 == 0)
                Click(dialogue.NextButton);
            else
                Tap("Return");
        }
        return Host.Clock.RealTime - start;
    }

    /// <summary>For moments in which no car is heard.</summary>
    public void ExpectMusic(string scene) => speakers.ExpectSound(scene, 0.2f);

    public void Pass(float seconds)
    {
        for (var end = Host.Clock.RealTime + seconds; Host.Clock.RealTime < end && !HasLeft; )
            play.Frame();
    }

    /// <summary>Measures by game time, which runs slower on a busy machine.</summary>
    public void Wait(string what, Func<bool> isThere)
    {
        for (var end = Host.Clock.RealTime + LongestWait; !isThere(); play.Frame())
        {
            if (Host.Clock.RealTime < end)
                continue;
            Remember("stuck");
            throw new TimeoutException($"{what} did not come within {LongestWait} s.");
        }
    }

    /// <summary>Saves a screenshot, if requested.</summary>
    public void Remember(string name)
    {
        if (pictures == null)
            return;
        var (width, height) = ((int)Host.Input.ScreenSize.X, (int)Host.Input.ScreenSize.Y);
        ContactSheet.Write(Path.Combine(pictures, name + ".png"), width, height, [(name, play.Window.TakePicture(Host, width, height))]);
    }

    public static void Expect(bool isSo, string complaint)
    {
        if (!isSo)
            throw new InvalidOperationException(complaint);
    }
}
