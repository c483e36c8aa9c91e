using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Services;

namespace Slipline.Game.Tutorials;

/// <summary>The services that every race tutorial uses.</summary>
public sealed record TutorialServices(
    IGame Game,
    ISaveLoad SaveLoad,
    IAssetProvider Assets,
    IDrevantAnalytics Analytics,
    FrameTasks Tasks,
    TutorialTiming Timing,
    TutorialPresenter Presenter
);

/// <summary>
/// A tutorial that stops the first race of one mode and explains a part of its HUD. If that race ends before the player has
/// answered, the tutorial waits for the next one.
/// </summary>
public abstract class RaceTutorial<TState>(TutorialServices services, string saveKey, string replicasKey) : ITutorial
    where TState : IGSMStateBase
{
    /// <summary>Seconds for which the player drives before a tutorial about the HUD.</summary>
    private const float SecondsUnderWay = 5;

    public string SaveKey => saveKey;
    public bool IsCompleted => services.SaveLoad.GetBool(saveKey, false);

    /// <summary>The HUD part that the tutorial explains.</summary>
    protected abstract RectTransform? Highlight { get; }

    public async Task RunAsync()
    {
        while (!IsCompleted)
        {
            await new WaitForEnterGSM<TState>(services.Game);
            if (!IsCompleted)
                await RunInRaceAsync();
        }
    }

    /// <summary>Ends when there is something to explain in the race that has just begun.</summary>
    protected abstract Task WaitForCueAsync(CancellationToken raceLeft);

    /// <summary>Ends once the player is under way after the start, at which the HUD part is shown.</summary>
    protected async Task WaitUntilUnderWayAsync(Action<Action> subscribe, Action<Action> unsubscribe, CancellationToken raceLeft)
    {
        var isShown = false;
        subscribe(OnShown);
        await services.Tasks.Until(() => isShown, raceLeft);
        unsubscribe(OnShown);
        await services.Tasks.Seconds(SecondsUnderWay, raceLeft);

        void OnShown() => isShown = true;
    }

    private async Task RunInRaceAsync()
    {
        using var race = new CancellationTokenSource();
        services.Game.onBeforeStateExit += OnRaceLeft;
        try
        {
            await ShowWhenDueAsync(race.Token);
        }
        finally
        {
            services.Game.onBeforeStateExit -= OnRaceLeft;
        }

        void OnRaceLeft(IGSMStateBase _) => race.Cancel();
    }

    private async Task ShowWhenDueAsync(CancellationToken raceLeft)
    {
        await WaitForCueAsync(raceLeft);
        var (_, replicas) = await services.Assets.LoadRequiredAssetAsync<TutorialReplicas>(replicasKey);
        await services.Tasks.Until(services.Timing.CanStopRace, raceLeft);
        if (raceLeft.IsCancellationRequested)
            return;

        var result = await services.Presenter.PresentAsync(replicas, Highlight, raceLeft);
        if (result == MonologResult.Interrupted)
            return;

        services.SaveLoad.SetBool(saveKey, true);
        services.Analytics.ReportTutorial(replicasKey, isSkipped: result == MonologResult.Skipped);
    }
}
