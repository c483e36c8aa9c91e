namespace Slipline.Game.World;

/// <summary>One map of the static data's list: its hash and its settings. The list's order is the maps' order everywhere.</summary>
public sealed record RaceMapSceneStrategyConfigEntity(string MapHash, MapConfig MapConfig)
{
    public bool HasAbVariant => MapConfig.HasAbVariant;
    public RaceMapUICardConfigEntity UICardConfig => MapConfig.UICardConfig;
    public RaceMapSceneStrategyVariantConfigEntity ControlVariant => MapConfig.ControlVariant;
    public RaceMapSceneStrategyVariantConfigEntity? AbVariant => MapConfig.AbVariant;
    public float TrafficWeaveMapMultiplier => MapConfig.TrafficWeaveMapMultiplier;
    public bool IsHighway => MapConfig.IsHighway;
}
