using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Tutorials;

/// <summary>Stops the race, shows the steps of a tutorial over it, and lets it go on.</summary>
public sealed class TutorialPresenter(
    ITimeService time,
    ICarSoundService carSound,
    ICarMobileInputHUD controls,
    IFullScreenUIService ui,
    ITutorialScreenService screen,
    IMonologService monolog,
    TutorialTiming timing
)
{
    private const float SilenceSeconds = 0.2f;
    private const float ResumeSeconds = 1.4f;

    /// <summary>Starts slowly, so that the player has the hands back on the keys before the car is at speed.</summary>
    private static readonly Curve ResumeTimeScale = Curve.EaseInOut(0, 0, ResumeSeconds, 1);

    public async Task<MonologResult> PresentAsync(TutorialReplicas replicas, RectTransform? highlight, CancellationToken raceLeft)
    {
        StopRace();
        // At once, not in the next frame: a new race resets its HUD and has to find the lifted part there.
        using var cleanup = raceLeft.Register(HideScreens);
        try
        {
            var result = MonologResult.Continued;
            for (var i = 0; i < replicas.Steps.Length && result == MonologResult.Continued; i++)
            {
                var step = replicas.Steps[i];
                screen.ShowStep(step, highlight, keyTried: monolog.ContinueByDrivingKey);
                var line = new MonologLine(step.TextKey, i, replicas.Steps.Length);
                result = await monolog.SayAsync(line, isInterrupted: () => raceLeft.IsCancellationRequested || timing.IsRaceOver);
            }
            return result;
        }
        finally
        {
            if (!raceLeft.IsCancellationRequested)
            {
                HideScreens();
                ResumeRace();
            }
        }
    }

    private void StopRace()
    {
        timing.OnTutorialShown();
        time.SetTimeScale(0);
        carSound.SetVolume01Async(0, SilenceSeconds).Forget();
        // The dialogue would lie over the controls' key hints, and shows larger ones itself.
        controls.SetIsVisible(false);
        ui.FindUI<GameScreen>()!.HidePauseButton();
        screen.Show();
    }

    private void HideScreens()
    {
        monolog.Hide();
        screen.Hide();
        controls.SetIsVisible(true);
        ui.FindUI<GameScreen>()!.ShowPauseButton();
    }

    private void ResumeRace()
    {
        if (timing.IsRaceOver)
        {
            // The race was decided in the very frame that stopped it, and its finish may be waiting for game time.
            time.SetTimeScale(1);
            return;
        }

        time.SetTimeScaleAsync(ResumeTimeScale).Forget();
        carSound.SetVolume01Async(1, ResumeSeconds).Forget();
    }
}
