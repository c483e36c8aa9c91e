namespace Slipline.Game.Presentation.Effects;

/// <summary>An effect on the whole picture that the best quality offers and the player can switch off.</summary>
public sealed class PostProcessEnabledFeature(IQualityService qualityService, ISecureSaveLoad saveLoad, string saveKey)
{
    public bool IsCurrentGraphicsQualitySupport => qualityService.GetSelectedQuality() == GameGraphicsQuality.High;
    public bool IsEnabledInCurrentGraphicsQuality => IsCurrentGraphicsQualitySupport && IsEnabled;
    public bool IsEnabled => saveLoad.GetBool(saveKey, defaultValue: true);

    public void SetEnabled(bool isEnabled) => saveLoad.SetBool(saveKey, isEnabled);
}
