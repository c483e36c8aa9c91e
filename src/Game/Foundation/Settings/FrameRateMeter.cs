/*
 * Loads the overlay's template during the first loading pass, creates the overlay and leaves it
 * hidden. Readings and visibility are then passed through to it.
 */
namespace Slipline.Game.Foundation;

/// <summary>Measures the frame rate and can show it in a corner of the screen.</summary>
public sealed class FrameRateMeter(IAssetProvider assetProvider, ISceneObjectInstantiator instantiator)
    : IFrameRateMeter,
        IFrameRateDisplayService,
        IFirstPassLoader
{
    public const string FrameRateMeterAddress = "frame_rate_meter";

    private FrameRateOverlay? _overlay;

    public int LoadPriority => -996;

    /// <summary>
    /// A negative rate means that the overlay does not exist yet; a measured rate is 0 or more.
    /// </summary>
    public float AverageFps => _overlay?.AverageFps ?? -1;
    public float CurrentFps => _overlay?.CurrentFps ?? -1;
    public bool IsFpsShown => _overlay is { IsShown: true };

    public async Task LoadAsync()
    {
        var (_, template) = await assetProvider.LoadRequiredAssetAsync<Template<FrameRateOverlay>>(FrameRateMeterAddress);
        _overlay = instantiator.InstantiateWithDependencies(template);
        HideFPS();
    }

    public void ShowFPS() => Show(true);

    public void HideFPS() => Show(false);

    /// <summary>
    /// Before loading this does nothing, and the request is not remembered.
    /// </summary>
    private void Show(bool isShown)
    {
        if (_overlay != null)
            _overlay.IsShown = isShown;
    }
}
