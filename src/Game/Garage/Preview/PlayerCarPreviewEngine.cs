/*
 * Runs the garage car's sound in two stages: a starter clip, then an engine whose revs follow the
 * throttle. StartEngine opens a session and begins the asynchronous start, which creates the
 * running state once the starter's time is over. Update drives that state every frame and shows
 * its throttle on the progress bar. StopEngine cancels the session at either stage and fades out
 * the car sound.
 */
using Slipline.Engine.Sound;
using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Presentation;
using Slipline.Game.Ui;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Garage;

/// <summary>
/// Starts the garage car's engine on the preview screen, and revs it by the held button, the gas key or the trigger.
/// </summary>
public sealed class PlayerCarPreviewEngine : Component, IUpdate
{
    private const float FadeOutSeconds = 0.2f;
    private const float TriggerDeadZone = 0.05f;

    private IPlayerCarPreview _preview = null!;
    private IPlayerCarSkinController _cars = null!;
    private IStaticDataProvider _staticData = null!;
    private IAssetProvider _assets = null!;
    private ICarSoundService _carSound = null!;
    private AudioClip? _commonStartSound;
    /// <summary>
    /// Set from StartEngine to StopEngine, and so also while the starter plays. The running state
    /// exists only after that.
    /// </summary>
    private CancellationTokenSource? _session;
    private PlayerCarPreviewSoundEngineRunningState? _running;

    public required AudioSource Starter { get; init; }
    public required Button ThrottleButton { get; init; }
    public required IProgressBar Revs { get; init; }

    public bool IsRunning => _running != null;

    private DriverKeys Keys => field ??= new(Host.Input);

    public void SetDependencies(
        IPlayerCarPreview preview,
        IPlayerCarSkinController cars,
        IStaticDataProvider staticData,
        IAssetProvider assets,
        ICarSoundService carSound
    )
    {
        _preview = preview;
        _cars = cars;
        _staticData = staticData;
        _assets = assets;
        _carSound = carSound;
    }

    public void StartEngine()
    {
        // A second start during a session is ignored, as is a start with no car or with a car that
        // has no engine sound.
        if (_session != null || _preview.Car?.SceneObject.GetInChildren<Torvik_ToEngineSound>() is not { } sound)
            return;
        _session = new CancellationTokenSource();
        Revs.SetProgress01(0);
        StartAsync(sound, _session.Token).Forget();
    }

    public void StopEngine()
    {
        if (_session == null)
            return;
        _session.Cancel();
        _session.Dispose();
        _session = null;
        _running?.Exit();
        _running = null;
        _carSound.SetVolume01Async(0, FadeOutSeconds).Forget();
    }

    public void Update()
    {
        if (_running == null)
            return;
        var seconds = Host.Clock.DeltaTime;
        Keys.Read(seconds);
        // The held button counts as full throttle and takes precedence over the keys.
        var pedal = ThrottleButton.State == ControlState.Pressed ? 1 : Keys.Throttle;
        // At or below the dead zone the pedal counts as 0; above it the value is passed on
        // unscaled. The revs then approach it gradually: with 2 seconds to full throttle, a frame
        // of 0.1 seconds moves them by at most 0.05.
        _running.Update(pedal > TriggerDeadZone ? pedal : 0, seconds);
        Revs.SetProgress01(_running.Throttle01);
    }

    protected override void OnDisabled() => StopEngine();

    /// <summary>
    /// Checks its own token rather than the session field, because a stop followed by a new start
    /// puts another session in that field while this call is still waiting.
    /// </summary>
    private async Task StartAsync(Torvik_ToEngineSound sound, CancellationToken cancel)
    {
        var car = _cars.GetSelectedSkinSettings().Config;
        var player = _staticData.GetPlayerConfig();
        var clip = car.CustomEngineStartSound ?? await LoadCommonStartSoundAsync(player.StartEngineSound);
        // The session may have ended while the clip was loading.
        if (cancel.IsCancellationRequested)
            return;

        // The car bus is muted in the garage, and the engine sound starts only after the starter.
        var voice = sound.SceneObject.Require<EngineSynthesiser>();
        voice.Enabled = false;
        _carSound.SetPitch(1);
        _carSound.SetVolume01(1);
        Starter.Clip = clip;
        Starter.Volume = player.StartEngineSoundVolume;
        Starter.Play();
        await Host.Tasks.Seconds(
            car.CustomEngineStartSound != null ? car.CustomEngineStartDuration : player.StartEngineSoundDuration,
            cancel
        );
        if (cancel.IsCancellationRequested)
            return;

        Starter.Stop();
        voice.Enabled = true;
        _running = new(sound, player.DurationToMaxThrottle);
        _running.Enter();
    }

    /// <summary>
    /// The clip is kept after the first load, so later calls return it without looking at the key.
    /// </summary>
    private async Task<AudioClip> LoadCommonStartSoundAsync(string key) =>
        _commonStartSound ??= (await _assets.LoadRequiredAssetAsync<AudioClip>(key)).Asset;
}
