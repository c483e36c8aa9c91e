using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Services;

/// <summary>A pause of a few seconds that replaces a rewarded ad. The player earns the reward by staying to the end.</summary>
public sealed class PitStopScreen : FullScreenUI
{
    public const float Duration = 5;

    private TaskCompletionSource<RewardedAdResult>? _result;
    private Tween? _work;

    public required IProgressBar Progress { get; init; }
    public required Button LeaveButton { get; init; }

    /// <summary>The headline for each reward, by the name of its placement.</summary>
    public required IReadOnlyDictionary<string, SceneObject> Gains { get; init; }

    public void ShowGain(string placementName)
    {
        foreach (var (name, headline) in Gains)
            headline.SetActive(name == placementName);
    }

    public override void Initialize() => LeaveButton.Clicked += () => End(RewardedAdResult.skipped);

    /// <summary>Uses real time, because the race behind it is paused.</summary>
    public Task<RewardedAdResult> StayAsync()
    {
        _result = new TaskCompletionSource<RewardedAdResult>();
        _work = Host.Tweens.Play(
            Tween.Between(0f, 1f, Duration, Progress.SetProgress01).Eased(Ease.Linear).WhenDone(() => End(RewardedAdResult.watched))
        );
        return _result.Task;
    }

    public override void OnHidden() => End(RewardedAdResult.skipped);

    protected override UIAnimation CreateShowAnimation() => new FadeUIAnimation(SceneObject.Require<CanvasGroup>(), 0, 1, 0.2f);

    protected override UIAnimation CreateHideAnimation() => new FadeUIAnimation(SceneObject.Require<CanvasGroup>(), 1, 0, 0.2f);

    private void End(RewardedAdResult result)
    {
        _work?.Kill();
        _result?.TrySetResult(result);
    }
}

/// <summary>The game has no ads. It shows nothing between races, and a pit stop in place of a rewarded ad.</summary>
public sealed class PitStopProvider(IFullScreenUIService ui, DeveloperSettings developer) : IAdsProvider
{
    // Never raised, because nothing is shown between races.
    public event Action? onInterstitialShown
    {
        add { }
        remove { }
    }
    public event Action? onInterstitialHidden
    {
        add { }
        remove { }
    }
    public event Action? onRewardedShown;
    public event Action? onRewardedHidden;

    public bool IsRewardedReady => developer.PitStop != PitStopAnswer.NotReady;

    public Task<InterstitialAdResult> TryShowInterstitialAsync() => Task.FromResult(InterstitialAdResult.notShown);

    public async Task<RewardedAdResult> ShowRewardedAsync(string placementName)
    {
        if (developer.PitStop is { } answer)
            return answer switch
            {
                PitStopAnswer.Watched => RewardedAdResult.watched,
                PitStopAnswer.Skipped => RewardedAdResult.skipped,
                PitStopAnswer.Failed => RewardedAdResult.failed,
                _ => RewardedAdResult.notReady,
            };
        onRewardedShown?.Invoke();
        try
        {
            var screen = ui.FindUI<PitStopScreen>()!;
            screen.ShowGain(placementName);
            ui.ShowAsync<PitStopScreen>().Forget();
            var result = await screen.StayAsync();
            await ui.HideAsync<PitStopScreen>();
            return result;
        }
        finally
        {
            onRewardedHidden?.Invoke();
        }
    }
}
