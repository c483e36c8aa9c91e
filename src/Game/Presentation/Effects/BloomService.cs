using Slipline.Engine.Drawing;

namespace Slipline.Game.Presentation.Effects;

public sealed class BloomService : IBloomService
{
    private const string BloomEnabledSaveKey = "blom.enbld";

    private readonly PostProcessEnabledFeature _enabledFeature;
    private readonly PictureEffects _picture;

    public BloomService(IQualityService qualityService, ISecureSaveLoad saveLoad, DrawingWorld drawing)
    {
        (_enabledFeature, _picture) = (new(qualityService, saveLoad, BloomEnabledSaveKey), drawing.Effects);
        _picture.Bloom = IsBloomActiveInCurrentGraphicsQuality;
        qualityService.onQualityChanged += _ => NotifyAboutChange();
    }

    public event Action<bool>? bloomToggled;

    public bool IsBloomSupportedInCurrentGraphicsQuality => _enabledFeature.IsCurrentGraphicsQualitySupport;
    public bool IsBloomActiveInCurrentGraphicsQuality => _enabledFeature.IsEnabledInCurrentGraphicsQuality;
    public bool IsBloomEnabled => _enabledFeature.IsEnabled;

    public void SetBloomEnabled(bool isEnabled)
    {
        _enabledFeature.SetEnabled(isEnabled);
        NotifyAboutChange();
    }

    private void NotifyAboutChange()
    {
        _picture.Bloom = IsBloomActiveInCurrentGraphicsQuality;
        bloomToggled?.Invoke(_picture.Bloom);
    }
}
