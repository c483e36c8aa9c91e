/*
 * Keeps the scene objects of the current graphics quality active and the others off. The component
 * shows the stored choice when enabled, then follows the service's event until disabled, so
 * SetDependencies must run before it is enabled.
 */
namespace Slipline.Game.Foundation;

/// <summary>Activates the objects for the selected graphics quality, or the default object if there is none.</summary>
public sealed class GraphicsQualityDependable : Component
{
    private IQualityService _qualityService = null!;

    public (GameGraphicsQuality Quality, SceneObject Object)[] Objects { get; init; } = [];
    public SceneObject? DefaultObject { get; init; }

    public void SetDependencies(IQualityService qualityService) => _qualityService = qualityService;

    protected override void OnEnabled()
    {
        Show(_qualityService.GetSelectedQuality());
        _qualityService.onQualityChanged += Show;
    }

    protected override void OnDisabled() => _qualityService.onQualityChanged -= Show;

    private void Show(GameGraphicsQuality quality)
    {
        foreach (var (wanted, item) in Objects)
            item.SetActive(wanted == quality);
        // With entries for Low and Medium only, High matches none and the default appears.
        DefaultObject?.SetActive(!Array.Exists(Objects, entry => entry.Quality == quality));
    }
}
