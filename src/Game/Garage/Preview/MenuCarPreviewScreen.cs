using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Ui;

namespace Slipline.Game.Garage;

/// <summary>Shows the garage car with its engine running, and a button back to the store.</summary>
public sealed class MenuCarPreviewScreen : FullScreenUI
{
    /// <summary>
    /// Longer than the hide animations of the store and the top bar, which cannot be shown again before they end.
    /// </summary>
    private const float FadeInDuration = 0.3f;
    private const float FadeOutDuration = 0.2f;

    private IFullScreenUIService _ui = null!;

    public required CanvasGroup CanvasGroup { get; init; }
    public required Button CloseButton { get; init; }
    public required PlayerCarPreviewEngine Engine { get; init; }

    /// <summary>Blocks all input while the screens change.</summary>
    public required SceneObject Blocker { get; init; }

    public void SetDependencies(IFullScreenUIService ui) => _ui = ui;

    public override void Initialize() => CloseButton.Clicked += () => CloseAsync().Forget();

    public override void OnShown()
    {
        Blocker.SetActive(true);
        Engine.StartEngine();
    }

    public override void OnShowAnimationFinished() => Blocker.SetActive(false);

    public override void OnBeforeHideAnimationStarted()
    {
        Blocker.SetActive(true);
        Engine.StopEngine();
    }

    protected override UIAnimation CreateShowAnimation() => new FadeUIAnimation(CanvasGroup, 0, 1, FadeInDuration);

    protected override UIAnimation CreateHideAnimation() => new FadeUIAnimation(CanvasGroup, 1, 0, FadeOutDuration);

    private Task CloseAsync() =>
        Task.WhenAll(
            _ui.HideAsync<MenuCarPreviewScreen>(),
            _ui.ShowAsync<CurrenciesScreenWithTopBar>(),
            _ui.ShowAsync<SkinsStoreScreen, SkinsStoreScreenShowUIEntity>(SkinsStoreScreenShowUIEntity.RestoreState())
        );
}
