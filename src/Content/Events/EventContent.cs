/*
 * Registers the menu button, the drift gate and the settings of the two weekly events with the
 * asset registry. Both settings files go through CheckMaps, which compares their weeks with the
 * map list, so a misspelt map is reported by name.
 */
using Slipline.Content.Maps;
using Slipline.Content.Screens;
using Slipline.Engine.Assets;
using Slipline.Engine.Data;
using Slipline.Game.Events;
using Slipline.Game.Events.Drift;
using Slipline.Game.Events.TrafficWeave;

namespace Slipline.Content.Events;

/// <summary>The data, the menu button and the gate of the weekly events.</summary>
internal static class EventContent
{
    public static void Register(AssetRegistry assets)
    {
        assets.Register(WeeklyEventLifecycleController.ButtonAddress, static () => WeeklyEventCards.MenuButton);
        assets.Register("events/drift-gate", DriftGate.CreateTemplate);
        assets.RegisterData<TrafficWeaveConfig>(TrafficWeaveEventDataProvider.ConfigAssetPath, "Events/traffic_weave.json", CheckMaps);
        assets.RegisterData<DriftEventConfig>(DriftEventDataProvider.ConfigAssetPath, "Events/drift.json", CheckMaps);
    }

    /// <summary>
    /// Returns the config unchanged, or throws with the first hash that MapList.All lacks. The
    /// weeks of the different variants are pooled, so the message names the config type and the map
    /// but not the variant.
    /// </summary>
    private static T CheckMaps<T>(T config)
        where T : WeeklyEventConfig
    {
        var hashes = config.AbVariants.SelectMany(static variant => variant.Events).Select(static week => week.RaceMapHash);
        return hashes.Except(MapList.All.Select(static map => map.Hash)).FirstOrDefault() is { } unknown
            ? throw new UserFacingException($"A week of {typeof(T).Name} is set on the map \"{unknown}\", which does not exist.")
            : config;
    }
}
