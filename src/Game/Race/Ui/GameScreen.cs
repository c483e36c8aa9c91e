using System.Text;
using Slipline.Engine.Ui;
using Slipline.Game.Driving;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Scoring;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>
/// What the player sees of a race besides the road and his instruments. It holds the parts of all modes; each is driven by
/// whoever keeps its figures.
/// </summary>
public sealed class GameScreen : FullScreenUI, ICountdownScreen, IUpdate
{
    private IGamePauser _gamePauser = null!;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Button PauseButton { get; init; }
    public required OffScreenIndicatorsHolder OffScreenIndicatorsHolder { get; init; }
    public required CountdownUIHolder CountdownHolder { get; init; }
    public required InfoViewHolder InfoViewHolder { get; init; }
    public required FreeRideInfoLabel FreeRideLabel { get; init; }
    public required CloseCallInfoLabel CloseCallLabel { get; init; }
    public required DriftTrackerInfoUIHolder DriftTrackerHolder { get; init; }

    public void SetDependencies(IGamePauser gamePauser) => _gamePauser = gamePauser;

    public override void Initialize()
    {
        OffScreenIndicatorsHolder.SceneObject.SetActive(true);
        CloseCallLabel.SceneObject.SetActive(true);
        CloseCallLabel.Initialize();
        PauseButton.Clicked += () => _gamePauser.PauseGameAsync().Forget("The pause");
    }

    public void Update()
    {
        // Not behind the curtain, where the race is still being set up.
        if (Host.Input.IsPlayerAway && Host.Ui.CanReach(PauseButton)) PauseButton.Submit();
    }

    public override void OnShowAnimationFinished()
    {
        base.OnShowAnimationFinished();
        CanvasGroup.Alpha = 1;
    }

    public Task AnimateFadeShow(float duration) => new FadeUIAnimation(CanvasGroup, 0, 1, duration).PlayAsync();
    public Task AnimateFadeHide(float duration) => new FadeUIAnimation(CanvasGroup, 1, 0, duration).PlayAsync();

    /// <summary>Nothing of the last race is left. Each mode then shows what it needs.</summary>
    public void ClearViewBeforeGameStart()
    {
        OffScreenIndicatorsHolder.ClearView();
        CountdownHolder.SceneObject.SetActive(true);
        CountdownHolder.ClearView();
        InfoViewHolder.SceneObject.SetActive(true);
        InfoViewHolder.ClearView();
        FreeRideLabel.Hide();
        CloseCallLabel.Hide();
        DriftTrackerHolder.Hide();
    }

    public void ClearViewInGame() => InfoViewHolder.ClearView();

    public void ShowPauseButton() => PauseButton.SceneObject.SetActive(true);
    public void HidePauseButton() => PauseButton.SceneObject.SetActive(false);

    public void OnCountdownTik(int tik) => CountdownHolder.OnCountdownTik(tik);
    public void OnCountdownFinished() => CountdownHolder.OnCountdownFinished();

    public void StartRenderIndicators() => OffScreenIndicatorsHolder.StartRenderFrame();
    public void RenderOffScreenIndicatorInFrame(Vector3 target, float scale, StringBuilder info, bool isVip) => OffScreenIndicatorsHolder.RenderIndicatorInFrame(target, scale, info, isVip);
    public void FinishRenderIndicators() => OffScreenIndicatorsHolder.FinishRenderFrame();

    protected override UIAnimation CreateShowAnimation() => new DummyUIAnimation();
    protected override UIAnimation CreateHideAnimation() => new DummyUIAnimation();
}
