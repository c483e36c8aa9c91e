namespace Slipline.Game.World;

/// <summary>A map in the static data: its hash and its settings. The order of the list is the order of the maps everywhere.</summary>
public sealed record RaceMapSceneStrategyConfigEntity(string MapHash, MapConfig MapConfig)
{
    public bool HasAbVariant => MapConfig.HasAbVariant;
    public RaceMapUICardConfigEntity UICardConfig => MapConfig.UICardConfig;
    public RaceMapSceneStrategyVariantConfigEntity ControlVariant => MapConfig.ControlVariant;
    public RaceMapSceneStrategyVariantConfigEntity? AbVariant => MapConfig.AbVariant;
    public float TrafficWeaveMapMultiplier => MapConfig.TrafficWeaveMapMultiplier;
    public bool IsHighway => MapConfig.IsHighway;
}
