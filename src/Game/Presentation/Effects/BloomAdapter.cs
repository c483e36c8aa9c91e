namespace Slipline.Game.Presentation;

public interface IBloomAdapterRegistrar
{
    /// <summary>The adapter is told at once whether it is active.</summary>
    void RegisterAdapter(IBloomAdapter adapter);
    void UnregisterAdapter(IBloomAdapter adapter);
}

public interface IBloomAdapter
{
    void SetBloomActive(bool isActive);
}

/// <summary>Brings the player's choice of glow into the picture, for as long as its object is switched on.</summary>
public sealed class BloomAdapter : Component, IBloomAdapter
{
    private IBloomAdapterRegistrar _registrar = null!;

    public void SetDependencies(IBloomAdapterRegistrar registrar) => _registrar = registrar;

    public void SetBloomActive(bool isActive) => Host.Drawing.Effects.Bloom = isActive;

    protected override void OnEnabled() => _registrar.RegisterAdapter(this);

    protected override void OnDisabled() => _registrar.UnregisterAdapter(this);
}
