using Slipline.Engine.Cameras;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>The slow-motion shot of the winner's car. It belongs to the scene of a map.</summary>
public sealed class FinishCameraBehaviour : Component
{
    private const float CarVolume = 0.3f;
    private const float VolumeFadeSeconds = 0.3f;
    private const float CarPitch = 0.5f;

    private ITimeService _time = null!;
    private IFullScreenUIService _ui = null!;
    private ICarSoundService _carSound = null!;

    /// <summary>Real seconds.</summary>
    public required float Duration { get; init; }

    /// <summary>The time scale over real seconds.</summary>
    public required Curve TimeScaleCurve { get; init; }
    public required VirtualCamera VirtualCamera { get; init; }

    public void SetDependencies(ITimeService time, IFullScreenUIService ui, ICarSoundService carSound)
    {
        _time = time;
        _ui = ui;
        _carSound = carSound;
    }

    public void HideCamera()
    {
        VirtualCamera.SceneObject.SetActive(false);
        VirtualCamera.Follow = null;
    }

    /// <summary>Leaves the camera on, as the background of the finish screen.</summary>
    public async Task AnimateCameraAsync(Transform target)
    {
        VirtualCamera.Follow = target;
        VirtualCamera.SceneObject.SetActive(true);
        _time.SetTimeScaleAsync(TimeScaleCurve).Forget();
        _carSound.SetVolume01Async(CarVolume, VolumeFadeSeconds).Forget();
        _carSound.SetPitch(CarPitch);
        _ui.ShowAsync<CinematicTopDownLinesScreen>().Forget();

        await Host.Tasks.RealSeconds(Duration);
        _ui.InstantHide<CinematicTopDownLinesScreen>();
        _carSound.SetPitch(1);
    }

    /// <summary>Leaving the race hides the map but keeps it loaded; the next race on it must not begin with this camera.</summary>
    protected override void OnDisabled() => HideCamera();
}

/// <summary>Registers the finish camera of a scene when the scene is set up.</summary>
public sealed class FinishCameraBehaviourRegistrar : Component
{
    public required FinishCameraBehaviour Behaviour { get; init; }

    public void SetDependencies(IEliminationRaceWinCamera winCamera)
    {
        Behaviour.HideCamera();
        winCamera.SetCameraBehaviour(Behaviour);
    }
}
