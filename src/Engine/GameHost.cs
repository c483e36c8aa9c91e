using System.Globalization;
using Slipline.Engine.Assets;
using Slipline.Engine.Cameras;
using Slipline.Engine.Drawing;
using Slipline.Engine.Input;
using Slipline.Engine.Motion;
using Slipline.Engine.Physics;
using Slipline.Engine.Sound;
using Slipline.Engine.Ui;

namespace Slipline.Engine;

/// <summary>
/// One running game without a window. It owns everything that lives from start to exit and advances it frame by frame. The
/// desktop program feeds it real time and input, draws it and plays its sounds; tests drive it directly.
/// </summary>
public sealed class GameHost
{
    private static readonly AsyncLocal<GameHost?> Running = new();

    public GameHost()
    {
        Tasks = new FrameTasks(Clock);
        MakeCurrent();
        Scenes = new SceneManager(this);
        Tweens = new Tweens(this);
        Ui = new UiWorld(Input);
        Cameras = new CameraDirector(Drawing);
        Sound = new SoundWorld(Drawing);
    }

    /// <summary>The game that the calling flow created or advanced last. Flows and tasks inherit it from where they start.</summary>
    public static GameHost? Current => Running.Value;

    public FrameClock Clock { get; } = new();
    public FrameTasks Tasks { get; }
    public AssetRegistry Assets { get; } = new();
    public SceneManager Scenes { get; }
    public InputState Input { get; } = new();
    public PhysicsWorld Physics { get; } = new();
    public Tweens Tweens { get; }
    public CameraDirector Cameras { get; }
    public DrawingWorld Drawing { get; } = new();
    public UiWorld Ui { get; }
    public SoundWorld Sound { get; }
    public Display Display { get; } = new();

    /// <summary>The player's region by the system's settings. It is read before the game sets its own culture, which has none.</summary>
    public RegionInfo Region { get; init; } = RegionInfo.CurrentRegion;

    /// <summary>Set when the player quits. The program ends after this frame.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Why the game cannot be played. The program then exits with an error code.</summary>
    public Exception? Failure { get; set; }

    /// <summary>The game has shown the failure on a screen of its own, so the program need not report it.</summary>
    public bool IsFailureShown { get; set; }

    /// <summary>Receives failures of callbacks and unawaited flows, which end only the failed call. Tests set it to rethrow.</summary>
    public Action<string, Exception> Report { get; set; } = Log.Failure;

    /// <summary>Draws the frame. Null in a game without a window.</summary>
    public Action? Draw { get; set; }

    /// <summary>Raised at the very end of a frame, when its changes are complete and can be saved together.</summary>
    public event Action? FrameEnded;

    public void Quit() => IsOver = true;

    /// <summary>Ends the program with an error code, when there is no screen on which to say why.</summary>
    public void QuitAsFailed(Exception failure)
    {
        Failure = failure;
        Quit();
    }

    /// <summary>Advances the game by one frame. Other code relies on this order.</summary>
    public void Frame(float realSeconds)
    {
        MakeCurrent();
        Clock.BeginFrame(realSeconds);
        Drawing.Debug.BeginFrame(Clock.ExactRealTime);
        Scenes.StartNew();
        Ui.HandleInput(Clock);

        while (Clock.BeginPhysicsStep())
        {
            Physics.ShowTruePoses();
            Scenes.FixedUpdate();
            Physics.Step(Clock.FixedDeltaTime);
            Clock.EndPhysicsStep();
        }
        Physics.ShowPosesBetweenSteps(Clock.StepFraction);

        Scenes.StartNew();
        Scenes.Update();
        Tasks.Pump();
        Tweens.Advance(Clock);
        Scenes.LateUpdate();
        Cameras.Update(Clock);
        Scenes.PostLateUpdate();
        if (Drawing.Debug.ShowsGizmos)
            Scenes.DrawGizmos(Drawing.Debug);

        Ui.Layout();
        Sound.Update(Clock);
        Draw?.Invoke();
        Scenes.DestroyDoomed();
        Input.EndFrame();
        FrameEnded?.Invoke();
    }

    private void MakeCurrent()
    {
        Running.Value = this;
        SynchronizationContext.SetSynchronizationContext(Tasks);
        // Numbers look the same in every language and on every machine.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
    }
}
