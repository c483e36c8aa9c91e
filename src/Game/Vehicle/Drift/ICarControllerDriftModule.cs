namespace Slipline.Game.Vehicle;

/// <summary>Decides whether a car drifts, and how far its handling has changed from racing to drifting.</summary>
public interface ICarControllerDriftModule
{
    event Action? onDriftModeEnabled;
    event Action? onDriftModeDisabled;
    event Action<float>? onTransitionFromDriftToStableTraction;
    event Action<float>? onTransitionFromStableTractionToDrift;
    event Action? onStableTraction;
    event Action? onStartDrift;

    bool IsDriftModeEnabled { get; }
    bool IsDrifting { get; }
    float GetTransitionToDrift01();
    void Initialize(ICarController carController, DriftModuleConfig config, bool isDriftModeEnabled);
    void EnableDriftMode();
    void DisableDriftMode();
    void OnUpdate();
}
