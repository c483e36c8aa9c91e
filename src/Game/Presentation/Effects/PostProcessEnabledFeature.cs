/*
 * Combines a saved on/off choice with a list of quality levels that support an effect. Nothing is
 * cached: each read asks the quality service and the save again, so callers have to read anew
 * after a change, and no change is announced from here.
 */
namespace Slipline.Game.Presentation;

/// <summary>A post-processing effect that some quality levels support and the player can switch off.</summary>
public interface IPostProcessEnabledFeature
{
    bool IsCurrentGraphicsQualitySupport { get; }
    bool IsEnabledInCurrentGraphicsQuality { get; }
    bool IsEnabled { get; }
    void SetEnabled(bool isEnabled);
}

public sealed class PostProcessEnabledFeature(
    IQualityService qualityService,
    GameGraphicsQuality[] targetQualityLevels,
    ISecureSaveLoad saveLoad,
    string saveKey,
    bool enabledByDefault
) : IPostProcessEnabledFeature
{
    public bool IsCurrentGraphicsQualitySupport => targetQualityLevels.Contains(qualityService.GetSelectedQuality());
    public bool IsEnabledInCurrentGraphicsQuality => IsCurrentGraphicsQualitySupport && IsEnabled;
    public bool IsEnabled => saveLoad.GetBool(saveKey, enabledByDefault);

    /// <summary>
    /// Stores the choice even at an unsupported quality, so it takes effect once a supported one is
    /// selected.
    /// </summary>
    public void SetEnabled(bool isEnabled) => saveLoad.SetBool(saveKey, isEnabled);
}
