using System.Text;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Scoring;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>
/// The race HUD, without the instruments. It holds the parts of all modes; each mode fetches its own with <see cref="Part{T}"/>.
/// </summary>
public sealed class GameScreen : FullScreenUI, ICountdownScreen, IUpdate
{
    private IGamePauser _gamePauser = null!;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Button PauseButton { get; init; }
    public required OffScreenIndicatorsHolder OffScreenIndicatorsHolder { get; init; }
    public required CountdownUIHolder CountdownHolder { get; init; }
    public required InfoViewHolder InfoViewHolder { get; init; }
    public required CloseCallInfoLabel CloseCallLabel { get; init; }
    public required DriftTrackerInfoUIHolder DriftTrackerHolder { get; init; }

    public void SetDependencies(IGamePauser gamePauser) => _gamePauser = gamePauser;

    /// <summary>Searches the whole screen: callers keep the result.</summary>
    public T Part<T>()
        where T : class, IGameScreenPart =>
        SceneObject.GetInChildren<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"The race HUD has no {typeof(T).Name}.");

    public override void Initialize()
    {
        OffScreenIndicatorsHolder.SceneObject.SetActive(true);
        CloseCallLabel.SceneObject.SetActive(true);
        CloseCallLabel.Initialize();
        PauseButton.Clicked += () => _gamePauser.PauseGameAsync().Forget();
    }

    public void Update()
    {
        // Pauses when the window loses the focus or the player's pad its connection, but not behind the curtain, where the race is still
        // being set up.
        if ((Host.Input.IsPlayerAway || Host.Input.HasLostPad) && Host.Ui.CanReach(PauseButton))
            PauseButton.Submit();
    }

    public override void OnShowAnimationFinished()
    {
        base.OnShowAnimationFinished();
        CanvasGroup.Alpha = 1;
    }

    public Task AnimateFadeShow(float duration) => new FadeUIAnimation(CanvasGroup, 0, 1, duration).PlayAsync();

    public Task AnimateFadeHide(float duration) => new FadeUIAnimation(CanvasGroup, 1, 0, duration).PlayAsync();

    /// <summary>Resets all parts. Each mode then shows those that it needs.</summary>
    public void ClearViewBeforeGameStart()
    {
        OffScreenIndicatorsHolder.ClearView();
        CountdownHolder.SceneObject.SetActive(true);
        CountdownHolder.ClearView();
        InfoViewHolder.SceneObject.SetActive(true);
        InfoViewHolder.ClearView();
        foreach (var part in SceneObject.GetAllInChildren<IGameScreenPart>(includeInactive: true))
            part.ClearViewBeforeGameStart();
    }

    public void ClearViewInGame() => InfoViewHolder.ClearView();

    public void ShowPauseButton() => PauseButton.SceneObject.SetActive(true);

    public void HidePauseButton() => PauseButton.SceneObject.SetActive(false);

    public void OnCountdownTik(int tik) => CountdownHolder.OnCountdownTik(tik);

    public void OnCountdownFinished() => CountdownHolder.OnCountdownFinished();

    public void StartRenderIndicators() => OffScreenIndicatorsHolder.StartRenderFrame();

    public void RenderOffScreenIndicatorInFrame(Vector3 target, float scale, StringBuilder info, bool isVip) =>
        OffScreenIndicatorsHolder.RenderIndicatorInFrame(target, scale, info, isVip);

    public void FinishRenderIndicators() => OffScreenIndicatorsHolder.FinishRenderFrame();
}
