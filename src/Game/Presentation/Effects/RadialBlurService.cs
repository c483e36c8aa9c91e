/*
 * Controls the speed blur through two separate paths to the registered adapters: whether it is
 * active, and how strong it is. The active state follows from the saved choice and the selected
 * quality, and is sent again when either changes. The strength comes from the callers, is passed
 * straight on and is not kept here. Adapters join and leave as their objects are enabled and
 * disabled.
 */
namespace Slipline.Game.Presentation;

/// <summary>The speed blur: a radial blur at the edges of the picture, and motion blur in turns.</summary>
public interface IRadialBlurService
{
    bool IsBlurSupportedInCurrentGraphicsQuality { get; }
    bool IsBlurActiveInCurrentGraphicsQuality { get; }
    bool IsBlurEnabled { get; }

    void SetBlurEnabled(bool isEnabled);
    void SetBlurIntensity01(float intensity01);
}

public sealed class RadialBlurService : IRadialBlurService, IRadialBlurAdapterRegistrar
{
    private const string BlurEnabledSaveKey = "blr.enbld";
    private const bool BlurEnabledByDefault = true;

    private static readonly GameGraphicsQuality[] BlurAvailableQualities = [GameGraphicsQuality.High];

    private readonly PostProcessEnabledFeature _enabledFeature;
    private readonly List<IBlurAdapter> _adapters = [];

    public RadialBlurService(IQualityService qualityService, ISecureSaveLoad saveLoad)
    {
        _enabledFeature = new(qualityService, BlurAvailableQualities, saveLoad, BlurEnabledSaveKey, BlurEnabledByDefault);
        // Needs the feature from the line above, since the handler reads the active state through
        // it.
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

    /// <summary>
    /// Reaches the adapters even while the blur is inactive, so the strength is up to date when it
    /// becomes active. An adapter that doesn't override the method, such as the motion blur,
    /// ignores it.
    /// </summary>
    public void SetBlurIntensity01(float intensity01)
    {
        foreach (var adapter in _adapters)
            adapter.SetBlurIntensity01(intensity01);
    }

    public void RegisterAdapter(IBlurAdapter adapter)
    {
        _adapters.Add(adapter);
        // Only the active state is sent here. The new adapter learns the strength with the next
        // call of SetBlurIntensity01.
        adapter.SetBlurActive(IsBlurActiveInCurrentGraphicsQuality);
    }

    public void UnregisterAdapter(IBlurAdapter adapter) => _adapters.Remove(adapter);

    private void Apply()
    {
        // The list must not change during this loop, so an adapter may not register or unregister
        // while it is being told.
        foreach (var adapter in _adapters)
            adapter.SetBlurActive(IsBlurActiveInCurrentGraphicsQuality);
    }
}

/// <summary>Replaces the service in a game without the blur.</summary>
public sealed class DummyRadialBlurService : IRadialBlurService
{
    public bool IsBlurSupportedInCurrentGraphicsQuality => false;
    public bool IsBlurActiveInCurrentGraphicsQuality => false;
    public bool IsBlurEnabled => false;

    public void SetBlurEnabled(bool isEnabled) { }

    public void SetBlurIntensity01(float intensity01) { }
}
