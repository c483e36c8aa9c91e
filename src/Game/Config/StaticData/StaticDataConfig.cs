using Slipline.Game.Driving;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes;
using Slipline.Game.World.Maps;
using Slipline.Game.World.Traffic;

namespace Slipline.Game.Config;

/// <summary>All tuning of the game in one asset. A new room's numbers get a member here and a reader in <see cref="IStaticDataProvider"/>.</summary>
public sealed record StaticDataConfig
{
    public const string Address = "static_data";

    public required List<SerializedIntegerKeyWithAbTest> IntegerList { get; init; }
    public required List<SerializedFloatKeyWithAbTest> FloatList { get; init; }
    public required List<SerializedVector3Key> Vector3List { get; init; }
    public required PlayerConfigEntity PlayerConfig { get; init; }
    public required BackgroundCarBehaviourConfigEntity BackgroundCarBehaviourConfig { get; init; }
    public required TrafficPresetConfigEntity TrafficPresetConfig { get; init; }
    public required FreeRideModeConfigEntity FreeRideModeConfig { get; init; }
    public required TestDriveModeConfigEntity TestDriveModeConfig { get; init; }
    public List<RaceMapSceneStrategyConfigEntity> RaceMapConfigs { get; init; } = [];
    public EliminationRaceModeConfigEntity? EliminationRaceModeConfig { get; init; }
}
