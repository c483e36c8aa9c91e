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
/// One running game without a window: everything that lives from start to exit, advanced frame by frame. The desktop
/// program feeds it real time and input, draws it and plays its sounds; a test feeds it whatever it likes.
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

    /// <summary>The player wants to leave: the program ends after this frame.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Why the game cannot be played, once the player has been told. However the program ends then, it ends as failed.</summary>
    public Exception? Failure { get; set; }

    /// <summary>Takes failures of callbacks and unawaited flows, which end only themselves. Tests set it to rethrow.</summary>
    public Action<string, Exception> Report { get; set; } = Log.Failure;

    /// <summary>Draws the frame. None: nobody looks.</summary>
    public Action? Draw { get; set; }

    /// <summary>After all else in a frame: what it has changed belongs together and can be saved now.</summary>
    public event Action? FrameEnded;

    public void Quit() => IsOver = true;

    /// <summary>Ends the program as failed, where there is no screen on which to say why.</summary>
    public void QuitAsFailed(Exception failure)
    {
        Failure = failure;
        Quit();
    }

    /// <summary>Advances the game by one frame, in the order that everything else relies on.</summary>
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
    }
}
