namespace Slipline.Game.World;

/// <summary>The settings of a map apart from its road: its card, its multiplier, and one or two variants of its scene.</summary>
public sealed record MapConfig
{
    /// <summary>Multiplies the points of the traffic-weaving event on this map.</summary>
    public float TrafficWeaveMapMultiplier { get; init; } = 1;

    public bool IsHighway { get; init; }
    public required RaceMapUICardConfigEntity UICardConfig { get; init; }
    public required RaceMapSceneStrategyVariantConfigEntity ControlVariant { get; init; }

    /// <summary>Replaces the control variant when the remote configuration says so.</summary>
    public RaceMapSceneStrategyVariantConfigEntity? AbVariant { get; init; }

    public bool HasAbVariant => AbVariant != null;
}
