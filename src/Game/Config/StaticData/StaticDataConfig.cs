/*
 * Defines the content of the static data asset: lists of keyed single values, and records for the
 * features. SOStaticDataProvider loads it by Address and hands out its members. The required
 * members must be set on creation, whereas the race maps default to an empty list and the
 * elimination mode to null. FindMistakes checks what the types can't express.
 */
using Slipline.Engine.Data;
using Slipline.Game.Ai;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Modes.TestDrive;
using Slipline.Game.World;

namespace Slipline.Game.Config;

/// <summary>
/// The game's tuning data in one asset. A new feature adds a member here and a getter to <see cref="IStaticDataProvider"/>.
/// </summary>
public sealed record StaticDataConfig : ICheckedData
{
    public const string Address = "static_data";

    public required List<SerializedIntegerKeyWithAbTest> IntegerList { get; init; }
    public required List<SerializedFloatKeyWithAbTest> FloatList { get; init; }
    public required List<SerializedVector3Key> Vector3List { get; init; }
    public required List<CurrencyConfigEntity> CurrencyConfigs { get; init; }
    public required PlayerConfigEntity PlayerConfig { get; init; }
    public required PvpBotConfigEntity PvpBotConfig { get; init; }
    public required BackgroundCarBehaviourConfigEntity BackgroundCarBehaviourConfig { get; init; }
    public required TrafficPresetConfigEntity TrafficPresetConfig { get; init; }
    public required BattleModeConfigEntity BattleModeConfig { get; init; }
    public required FreeRideModeConfigEntity FreeRideModeConfig { get; init; }
    public required TestDriveModeConfigEntity TestDriveModeConfig { get; init; }
    public List<RaceMapSceneStrategyConfigEntity> RaceMapConfigs { get; init; } = [];
    /// <summary>
    /// Null means that there is no campaign, and the provider's getter then throws.
    /// </summary>
    public EliminationRaceModeConfigEntity? EliminationRaceModeConfig { get; init; }

    public IEnumerable<string> FindMistakes()
    {
        // The three lists share one set of keys: an integer and a float both called "countdown"
        // count as a duplicate, although each getter searches only its own list.
        var keys = IntegerList
            .Select(static e => e.Key)
            .Concat(FloatList.Select(static e => e.Key))
            .Concat(Vector3List.Select(static e => e.Key));
        foreach (var twice in keys.GroupBy(static key => key).Where(static same => same.Count() > 1))
            yield return $"the key \"{twice.Key}\" exists twice";
        // Leaves the currencies without an entry. Adding undefined to the excluded values spares
        // it from needing icons.
        foreach (
            var currency in Enum.GetValues<CurrencyType>()
                .Except([CurrencyType.undefined, .. CurrencyConfigs.Select(static c => c.CurrencyType)])
        )
            yield return $"CurrencyConfigs needs the icons of {currency}";
    }
}
