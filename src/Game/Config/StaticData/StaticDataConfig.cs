using Slipline.Game.Modes.Campaign;
using Slipline.Game.World.Maps;

namespace Slipline.Game.Config;

/// <summary>All tuning of the game in one asset.</summary>
public sealed record StaticDataConfig
{
    public const string Address = "static_data";

    public required List<SerializedIntegerKeyWithAbTest> IntegerList { get; init; }
    public required List<SerializedFloatKeyWithAbTest> FloatList { get; init; }
    public required List<SerializedVector3Key> Vector3List { get; init; }
    public List<RaceMapSceneStrategyConfigEntity> RaceMapConfigs { get; init; } = [];
    public EliminationRaceModeConfigEntity? EliminationRaceModeConfig { get; init; }
}
