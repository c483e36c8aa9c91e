/*
 * Holds one race map and loads its parts in order: scene, spline, lane data, traffic. The lane
 * data are processed together with the spline, so the spline has to come first. The first use of
 * Variant fixes the choice between the two variants for the life of the object. If a step fails,
 * UndoPartialLoad calls UnloadMapAsync, which copes with parts that were never loaded, and the
 * failure is thrown on.
 */
using Slipline.Game.Config;

namespace Slipline.Game.World;

public sealed class RaceMap(
    RaceMapSceneStrategyConfigEntity globalConfig,
    IRemoteConfigService remoteConfigService,
    ISceneObjectInstantiator instantiator,
    IAssetProvider assetProvider,
    ISceneLoader sceneLoader,
    IKeyedSceneLoader keyedSceneLoader,
    IBackgroundCarTrafficConfigLoader trafficConfigLoader,
    IRoadLinesInfoProvider roadLinesInfoProvider
) : IRaceMap
{
    private IRaceMapSceneLoader? _raceMapSceneLoader;
    private IRaceMapSplineLoader? _raceMapSplineLoader;
    private IAssetHolder<RoadLinesInfoConfig>? _roadLinesInfoConfigAssetHolder;
    private RaceMapSceneStrategyVariantConfigEntity? _cachedConfigVariant;

    public string MapHash => globalConfig.MapHash;
    public bool HasAbVariant => globalConfig.HasAbVariant;
    /// <summary>
    /// False until Variant is first read, by loading or by a property that depends on it, because
    /// ChooseVariant sets it.
    /// </summary>
    public bool IsAbVariant { get; private set; }
    public bool IsHighway => globalConfig.IsHighway;
    public RaceMapUICardConfigEntity UIConfig => globalConfig.UICardConfig;
    public float TrafficWeaveMapMultiplier => globalConfig.TrafficWeaveMapMultiplier;

    /// <summary>
    /// Unloading leaves it in place, unlike MapSpline, so a value here is no sign that the map is
    /// loaded.
    /// </summary>
    public TrafficConfig? TrafficConfig { get; private set; }
    public IRaceMapSpline? MapSpline { get; private set; }

    public PlayerRaceMapDriftType PlayerDriftType => Variant.PlayerDriftType;
    public Vector3 PlayerSpawnOffset => Variant.PlayerSpawnOffset;
    public IReadOnlyList<float> SpawnSplineOffsets => Variant.SpawnPointSplineOffsets;
    public float PvpBotPreviewCarSplineOffset => Variant.PvpBotPreviewCarSplineOffset;
    public DirectionAlongSpline PvpBotPreviewDirectionAlongSpline => Variant.PvpBotPreviewDirectionAlongSpline;

    /// <summary>Chosen at the first use, and kept even if the remote value changes later.</summary>
    private RaceMapSceneStrategyVariantConfigEntity Variant => _cachedConfigVariant ??= ChooseVariant();

    /// <summary>
    /// Expects an unloaded map: it does not check, and a second run would overwrite the loaders and
    /// the asset holder that UnloadMapAsync needs to free the first.
    /// </summary>
    public async Task LoadMapAsync()
    {
        try
        {
            // Kept only after it has loaded, since a scene that failed has nothing to unload.
            var scene = CreateSceneLoader();
            await scene.LoadSceneAsync();
            _raceMapSceneLoader = scene;
            await FrameTasks.Current.Frames(1);

            // Kept before it loads, unlike the scene loader, because a spline that fails halfway
            // may already hold a template or an object to free.
            _raceMapSplineLoader = Variant.HasSpline
                ? new RaceMapSplineLoader(assetProvider, instantiator, Variant.SplineAddress)
                : new DummyRaceMapSplineLoader(Variant.NoSplineSpawnOffsetRotation);
            MapSpline = await _raceMapSplineLoader.LoadSplineAsync();

            (_roadLinesInfoConfigAssetHolder, var lanes) = await assetProvider.LoadRequiredAssetAsync<RoadLinesInfoConfig>(
                Variant.RoadLinesInfoConfigAddress
            );
            roadLinesInfoProvider.ActualizeData(lanes, MapSpline);

            TrafficConfig = await trafficConfigLoader.LoadTrafficConfigAsync(Variant.TrafficConfigAddress);
            await FrameTasks.Current.Frames(1);
        }
        catch
        {
            // UndoPartialLoad catches the failures of unloading, so the throw below is reached and
            // keeps the first exception with its stack trace.
            await UndoPartialLoad();
            throw;
        }
    }

    public async Task UnloadMapAsync()
    {
        // Cleared first, so that readers find no spline rather than one that has been cleaned up.
        MapSpline = null;
        _raceMapSplineLoader?.UnloadSpline();
        _raceMapSplineLoader = null;
        roadLinesInfoProvider.CleanupData();
        _roadLinesInfoConfigAssetHolder?.ReleaseAsset();
        _roadLinesInfoConfigAssetHolder = null;
        if (_raceMapSceneLoader is not { } scene)
            return;
        // Cleared before the wait, so that a second call in the meantime finds no scene and
        // returns.
        _raceMapSceneLoader = null;
        await scene.UnloadSceneAsync();
    }

    public void ShowMap() => _raceMapSceneLoader?.ShowScene();

    public void HideMap() => _raceMapSceneLoader?.HideScene();

    private RaceMapSceneStrategyVariantConfigEntity ChooseVariant()
    {
        // HasAbVariant is tested first, so the remote value is asked only where a second variant
        // exists, and AbVariant below is not null.
        IsAbVariant =
            HasAbVariant
            && remoteConfigService.GetBool(RemoteConfigKeys.AbRaceMapsMapEnabled, RemoteConfigKeys.AbRaceMapsMapEnabledDefaultValue);
        return IsAbVariant ? globalConfig.AbVariant! : globalConfig.ControlVariant;
    }

    /// <summary>
    /// Reads only the address or index that fits the load type. A value outside the enum is treated
    /// like Dummy, as a map without a scene.
    /// </summary>
    private IRaceMapSceneLoader CreateSceneLoader() =>
        Variant.SceneLoadType switch
        {
            SceneLoadType.Keyed => new KeyedRaceMapSceneLoader(Variant.MapSceneAddress, keyedSceneLoader),
            SceneLoadType.BuildSettings => new BuildSettingsRaceMapSceneLoader(Variant.MapSceneIndex, sceneLoader),
            SceneLoadType.MenuScene => new MenuSceneLoader(keyedSceneLoader),
            _ => new DummySceneLoader(),
        };

    private async Task UndoPartialLoad()
    {
        try
        {
            await UnloadMapAsync();
        }
        catch (Exception e)
        {
            // Reported separately, so that the load's own failure is the one that is thrown.
            Flow.Report($"Half of the map \"{MapHash}\" could not be unloaded", e);
        }
    }
}
