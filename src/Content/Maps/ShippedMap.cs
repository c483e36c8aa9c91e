using Slipline.Content.Cameras;
using Slipline.Engine.Assets;
using Slipline.Engine.Drawing;
using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>
/// A place at one time of day, which is what the player selects as a map. All times of day share the place's road, lanes and
/// traffic.
/// </summary>
internal sealed record ShippedMap(MapPlan Plan, DayTime Time)
{
    /// <summary>Metres from the start to an opponent's preview car, in front of the camera.</summary>
    private const float PreviewDistance = 20;

    public string Hash => $"{Plan.Key}-{Time.ToString().ToLowerInvariant()}";
    public bool IsHighway => Plan.DriftType == PlayerRaceMapDriftType.Highway;

    private string SceneKey => $"maps/{Hash}/scene";
    private string SplineKey => $"maps/{Plan.Key}/spline";
    private string LanesKey => $"maps/{Plan.Key}/lanes";
    private string TrafficKey => $"maps/{Plan.Key}/traffic";

    public RaceMapSceneStrategyConfigEntity Config =>
        new(
            Hash,
            new MapConfig
            {
                IsHighway = IsHighway,
                TrafficWeaveMapMultiplier = Plan.TrafficWeaveMultiplier,
                UICardConfig = new()
                {
                    MapName = Plan.Name,
                    MapNameLocalizationKey = $"Map.{Plan.Name}",
                    MapInfo = Plan.Info,
                    MapInfoLocalizationKey = $"MapInfo.{Plan.Name}",
                    LockStatus = Plan.LockedByChapter is null ? RaceMapLockStatus.Unlocked : RaceMapLockStatus.LockedByCampaign,
                    LockedByCampaignIndex = Plan.LockedByChapter ?? 0,
                    Seasons = [new Season(Time.ToString(), $"Map.{Time}", MapCard.Open(Hash), SeasonAvailabilityStatus.Unlocked)],
                },
                ControlVariant = new()
                {
                    MapSceneAddress = SceneKey,
                    SplineAddress = SplineKey,
                    RoadLinesInfoConfigAddress = LanesKey,
                    TrafficConfigAddress = TrafficKey,
                    PlayerDriftType = Plan.DriftType,
                    PlayerSpawnOffset = new Vector3(Plan.Road.StartOffset, 0, 0),
                    SpawnPointSplineOffsets = Plan.SpawnDistances,
                    PvpBotPreviewCarSplineOffset = Plan.SpawnDistances[0] + PreviewDistance,
                },
            }
        );

    /// <summary>One for each <see cref="SurfaceKind"/>, in the light of the time of day.</summary>
    public Material[] Materials() => Plan.Theme.Materials(Plan.Theme.Light(Time));

    public void RegisterScene(AssetRegistry assets) =>
        assets.RegisterScene(
            SceneKey,
            async scene =>
            {
                var (parts, blur) = await FrameTasks.Current.InBackground(() =>
                {
                    var materials = Materials();
                    var blur = new SpeedBlur(materials);
                    foreach (var material in materials)
                        material.BaseMap?.Preload();
                    return (new MapScene(this, scene, BakedMap.Open(Plan), materials, hasServices: true), blur);
                });
                parts.AddLand(blur);
                await FrameTasks.Current.Frames();
                parts.AddMoving();
                await FrameTasks.Current.Frames();
                parts.AddLampsAndGround();
                if (IsHighway)
                    scene.Add(FinishCamera.Build());
            }
        );

    /// <summary>Registers the road and the lanes, which all times of day share.</summary>
    public void RegisterRoad(AssetRegistry assets)
    {
        assets.Register(LanesKey, () => RoadLanes.Of(Plan.Road));
        assets.Register(
            SplineKey,
            () =>
                new Template(
                    SplineKey,
                    () =>
                    {
                        var road = new SceneObject(SplineKey);
                        road.Add(new RaceMapProjectedSpline { Curve = new RoadLayout(Plan).Curve });
                        return road;
                    }
                )
        );
    }
}
