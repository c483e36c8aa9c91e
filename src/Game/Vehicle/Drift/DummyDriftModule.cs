/*
 * Stands in for a drift module with constant answers and empty methods, so that callers need no
 * special case.
 */
namespace Slipline.Game.Vehicle;

/// <summary>For cars that never drift.</summary>
public sealed class DummyDriftModule : ICarControllerDriftModule
{
#pragma warning disable CS0067 // These never happen here.
    public event Action? onDriftModeEnabled;
    public event Action? onDriftModeDisabled;
    public event Action<float>? onTransitionFromDriftToStableTraction;
    public event Action<float>? onTransitionFromStableTractionToDrift;
    public event Action? onStableTraction;
    public event Action? onStartDrift;
#pragma warning restore CS0067

    public bool IsDriftModeEnabled => false;
    public bool IsDrifting => false;

    public float GetTransitionToDrift01() => 0;

    public void Initialize(ICarController carController, DriftModuleConfig config, bool isDriftModeEnabled)
    {
        // Raised during the call itself and not in a later OnUpdate, so only handlers subscribed
        // before Initialize hear of the disabled mode and the stable traction.
        onDriftModeDisabled?.Invoke();
        onStableTraction?.Invoke();
    }

    public void EnableDriftMode() { }

    public void DisableDriftMode() { }

    public void OnUpdate() { }
}
