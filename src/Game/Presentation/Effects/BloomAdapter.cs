namespace Slipline.Game.Presentation;

public interface IBloomAdapterRegistrar
{
    /// <summary>Registers an adapter and tells it at once whether it is active.</summary>
    void RegisterAdapter(IBloomAdapter adapter);
    void UnregisterAdapter(IBloomAdapter adapter);
}

public interface IBloomAdapter
{
    void SetBloomActive(bool isActive);
}

/// <summary>Applies the bloom setting to the picture while its object is enabled.</summary>
public sealed class BloomAdapter : Component, IBloomAdapter
{
    private IBloomAdapterRegistrar _registrar = null!;

    public void SetDependencies(IBloomAdapterRegistrar registrar) => _registrar = registrar;

    public void SetBloomActive(bool isActive) => Host.Drawing.Effects.Bloom = isActive;

    protected override void OnEnabled() => _registrar.RegisterAdapter(this);

    protected override void OnDisabled() => _registrar.UnregisterAdapter(this);
}
