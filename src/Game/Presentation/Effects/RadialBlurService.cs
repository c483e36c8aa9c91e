using Slipline.Engine.Drawing;

namespace Slipline.Game.Presentation.Effects;

/// <summary>The blur of speed: the picture's edges rush past, and the world smears in turns.</summary>
public interface IRadialBlurService
{
    bool IsBlurSupportedInCurrentGraphicsQuality { get; }
    bool IsBlurActiveInCurrentGraphicsQuality { get; }
    bool IsBlurEnabled { get; }

    void SetBlurEnabled(bool isEnabled);
    void SetBlurIntensity01(float intensity01);
}

public sealed class RadialBlurService : IRadialBlurService
{
    private const string BlurEnabledSaveKey = "blr.enbld";

    private readonly PostProcessEnabledFeature _enabledFeature;
    private readonly PictureEffects _picture;

    public RadialBlurService(IQualityService qualityService, ISecureSaveLoad saveLoad, DrawingWorld drawing)
    {
        (_enabledFeature, _picture) = (new(qualityService, saveLoad, BlurEnabledSaveKey), drawing.Effects);
        Apply();
        qualityService.onQualityChanged += _ => Apply();
    }

    public bool IsBlurSupportedInCurrentGraphicsQuality => _enabledFeature.IsCurrentGraphicsQualitySupport;
    public bool IsBlurActiveInCurrentGraphicsQuality => _enabledFeature.IsEnabledInCurrentGraphicsQuality;
    public bool IsBlurEnabled => _enabledFeature.IsEnabled;

    public void SetBlurEnabled(bool isEnabled)
    {
        _enabledFeature.SetEnabled(isEnabled);
        Apply();
    }

    public void SetBlurIntensity01(float intensity01) => _picture.RadialBlurIntensity = intensity01;

    private void Apply() => _picture.RadialBlur = _picture.MotionBlur = IsBlurActiveInCurrentGraphicsQuality;
}
