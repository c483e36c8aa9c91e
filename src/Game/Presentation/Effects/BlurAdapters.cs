namespace Slipline.Game.Presentation;

public interface IRadialBlurAdapterRegistrar
{
    /// <summary>Registers an adapter and tells it at once whether it is active.</summary>
    void RegisterAdapter(IBlurAdapter adapter);
    void UnregisterAdapter(IBlurAdapter adapter);
}

/// <summary>Applies the speed blur setting to the picture while its object is enabled.</summary>
public abstract class IBlurAdapter : Component
{
    private IRadialBlurAdapterRegistrar _registrar = null!;

    public void SetDependencies(IRadialBlurAdapterRegistrar registrar) => _registrar = registrar;

    public abstract void SetBlurActive(bool isActive);

    public virtual void SetBlurIntensity01(float intensity01) { }

    protected override void OnEnabled() => _registrar.RegisterAdapter(this);

    protected override void OnDisabled() => _registrar.UnregisterAdapter(this);
}

/// <summary>Blurs the edges of the picture away from its centre.</summary>
public sealed class RadialBlurAdapter : IBlurAdapter
{
    public bool ResetIntensityOnEnable { get; init; }

    public override void SetBlurActive(bool isActive) => Host.Drawing.Effects.RadialBlur = isActive;

    public override void SetBlurIntensity01(float intensity01) => Host.Drawing.Effects.RadialBlurIntensity = intensity01;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (ResetIntensityOnEnable)
            SetBlurIntensity01(0);
    }
}

/// <summary>Blurs the picture along the rotation of the camera, at any speed.</summary>
public sealed class MotionBlurAdapter : IBlurAdapter
{
    public override void SetBlurActive(bool isActive) => Host.Drawing.Effects.MotionBlur = isActive;
}
