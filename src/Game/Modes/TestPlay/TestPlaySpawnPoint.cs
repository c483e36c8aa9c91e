/*
 * Boots the game straight into test play. OnStart registers the component as the current instance
 * and launches the start, which runs the first loaders, selects car and map, loads the map, moves
 * this component to the player's spawn point and then enters the mode. From there
 * TestPlayGameInitializeSystem reads the instance to place the car.
 */
using Slipline.Engine;
using Slipline.Game.App;
using Slipline.Game.Garage;
using Slipline.Game.World;

namespace Slipline.Game.Modes.TestPlay;

/// <summary>Starts the game on a road, without garage and menus. It goes to the map's start, and the car appears where it stands.</summary>
public sealed class TestPlaySpawnPoint : Component
{
    /// <summary>
    /// Holds one value per game. OnStart writes it by host, and Instance reads it.
    /// </summary>
    private static readonly PerGame<TestPlaySpawnPoint?> Started = new();

    private IGsmStateFactory _gsmStateFactory = null!;
    private IPlayerCarSkinController _playerCarSkinController = null!;
    private IRaceMapSelector _raceMapSelector = null!;
    private IRaceMapsProvider _raceMapsProvider = null!;
    private IGameModeSelector _gameModeSelector = null!;
    private IRaceMapLoader _raceMapLoader = null!;
    private IRaceMapSpawnPointService _spawnPoints = null!;

    /// <summary>The spawn point that started last.</summary>
    public static TestPlaySpawnPoint? Instance => Started.Value;

    /// <summary>The hash of the car to drive, owned or not.</summary>
    public required int PlayerCar { get; init; }

    /// <summary>Null selects the default map.</summary>
    public string? MapHash { get; init; }

    /// <summary>Metres along the road at which the car starts.</summary>
    public float SplineOffset { get; private set; }

    /// <summary>
    /// Must run before OnStart, as the start uses these services and the fields are null until
    /// then.
    /// </summary>
    public void SetDependencies(
        IGsmStateFactory gsmStateFactory,
        IPlayerCarSkinController playerCarSkinController,
        IRaceMapSelector raceMapSelector,
        IRaceMapsProvider raceMapsProvider,
        IGameModeSelector gameModeSelector,
        IRaceMapLoader raceMapLoader,
        IRaceMapSpawnPointService spawnPoints
    )
    {
        (_gsmStateFactory, _playerCarSkinController, _gameModeSelector) = (gsmStateFactory, playerCarSkinController, gameModeSelector);
        _raceMapSelector = raceMapSelector;
        _raceMapsProvider = raceMapsProvider;
        _raceMapLoader = raceMapLoader;
        _spawnPoints = spawnPoints;
    }

    protected override void OnStart()
    {
        Started.Of(Host) = this;
        // Nothing awaits the start, so StartGameAsync has to handle its own failures, and it does
        // so by quitting the host.
        StartGameAsync().Forget();
    }

    private async Task StartGameAsync()
    {
        try
        {
            await LoadAndEnterAsync();
        }
        catch (Exception e)
        {
            Host.QuitAsFailed(e);
        }
    }

    private async Task LoadAndEnterAsync()
    {
        // The loaders come first, before the car and map services are used.
        await _gsmStateFactory.Create<LoadGSM>().InitializeFirstPassLoadersAsync();
        _playerCarSkinController.RequestTrySkinByHash(PlayerCar);
        // The default map is selected in either case, and a MapHash then replaces it.
        _raceMapSelector.SetCurrentRaceMap(_raceMapsProvider.GetDefaultRaceMap());
        if (MapHash != null)
            _raceMapSelector.SetCurrentRaceMap(MapHash);
        await _raceMapLoader.LoadMapAsync();
        _raceMapLoader.ShowMap();

        // Read only after the map has been loaded and shown, since the spawn point belongs to it.
        // Until then SplineOffset is 0.
        var start = _spawnPoints.GetPlayerSpawnPoint();
        Transform.SetPositionAndRotation(start.position, start.rotation);
        SplineOffset = _spawnPoints.GetPlayerSpawnSplineOffsetZ();
        // Comes last, because the mode reads this component's transform and SplineOffset. The call
        // does not wait for the mode, so a failure while the race starts is caught in TestPlayGSM
        // and not here.
        _gameModeSelector.EnterGameMode(GameModeHash.TestPlayMode);
    }
}
