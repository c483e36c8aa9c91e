/*
 * Decides whether bloom is shown and passes that on to registered adapters and to listeners of the
 * event. The choice is stored through the shared enabled feature, and bloom is active only while
 * the selected quality supports it and the stored choice is on. A change of the choice or of the
 * quality runs the same notification, while an adapter that registers later gets the current state
 * at once.
 */
namespace Slipline.Game.Presentation;

public sealed class BloomService : IBloomService, IBloomAdapterRegistrar
{
    private const string BloomEnabledSaveKey = "blom.enbld";
    private const bool BloomEnabledByDefault = true;

    private static readonly GameGraphicsQuality[] BloomAvailableQualities = [GameGraphicsQuality.High];

    private readonly PostProcessEnabledFeature _enabledFeature;
    private readonly List<IBloomAdapter> _adapters = [];

    public BloomService(IQualityService qualityService, ISecureSaveLoad saveLoad)
    {
        _enabledFeature = new(qualityService, BloomAvailableQualities, saveLoad, BloomEnabledSaveKey, BloomEnabledByDefault);
        // Subscribed after the feature is created, because the handler reads its state through it.
        qualityService.onQualityChanged += _ => NotifyAboutChange();
    }

    public event Action<bool>? bloomToggled;

    public bool IsBloomSupportedInCurrentGraphicsQuality => _enabledFeature.IsCurrentGraphicsQualitySupport;
    public bool IsBloomActiveInCurrentGraphicsQuality => _enabledFeature.IsEnabledInCurrentGraphicsQuality;
    public bool IsBloomEnabled => _enabledFeature.IsEnabled;

    public void SetBloomEnabled(bool isEnabled)
    {
        _enabledFeature.SetEnabled(isEnabled);
        // Sends the effective state, not the argument: switching bloom on at a quality other than
        // High saves true but notifies false.
        NotifyAboutChange();
    }

    public void RegisterAdapter(IBloomAdapter adapter)
    {
        _adapters.Add(adapter);
        adapter.SetBloomActive(IsBloomActiveInCurrentGraphicsQuality);
    }

    public void UnregisterAdapter(IBloomAdapter adapter) => _adapters.Remove(adapter);

    private void NotifyAboutChange()
    {
        var isActive = IsBloomActiveInCurrentGraphicsQuality;
        // Adapters must not register or unregister from inside this call, since changing a list
        // during its enumeration throws.
        foreach (var adapter in _adapters)
            adapter.SetBloomActive(isActive);
        bloomToggled?.Invoke(isActive);
    }
}

/// <summary>Replaces the service in a game without bloom.</summary>
public sealed class DummyBloomService : IBloomService
{
    /// <summary>
    /// Empty accessors drop the handlers, so subscribing is allowed but nothing is ever raised.
    /// </summary>
    public event Action<bool>? bloomToggled
    {
        add { }
        remove { }
    }

    public bool IsBloomSupportedInCurrentGraphicsQuality => false;
    public bool IsBloomActiveInCurrentGraphicsQuality => false;
    public bool IsBloomEnabled => false;

    public void SetBloomEnabled(bool isEnabled) { }
}
