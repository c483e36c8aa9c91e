namespace Slipline.Game.Vehicle;

/// <summary>Handling presets for highways and open ground, each for racing and drifting.</summary>
public sealed record CarControllerConfig
{
    public required BehaviorTypeConfig HighwayRacing { get; init; }
    public required BehaviorTypeConfig HighwayDrift { get; init; }
    public required BehaviorTypeConfig FreeSpaceRacing { get; init; }
    public required BehaviorTypeConfig FreeSpaceDrift { get; init; }
    public required DriftModuleConfig DriftModuleConfig { get; init; }
}

public sealed record BehaviorTypeConfig(BehaviorType Behaviour);

/// <summary>Values that override a car's presets. Later entries win.</summary>
public sealed record OverrideBehaviourConfig
{
    public bool OverrideAngularDragHelper { get; init; } = true;
    public float AngularDragHelperStrength { get; init; } = 1;
    public bool OverrideTractionHelper { get; init; } = true;
    public float TractionStrength { get; init; } = 1;
}
