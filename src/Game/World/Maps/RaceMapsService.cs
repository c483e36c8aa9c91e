/*
 * Keeps two maps apart: the one chosen and the one whose loading has finished. Choosing only
 * records a map; LoadMapAsync then unloads the old one and loads the choice. ShowMap and HideMap
 * act on the chosen map and throw if there is none.
 */
namespace Slipline.Game.World;

public sealed class RaceMapsService(IRaceMapsProvider raceMapsProvider) : IRaceMapSelector, IRaceMapLoader
{
    private IRaceMap? _loadedRaceMap;
    private IRaceMap? _currentRaceMap;

    private IRaceMap Current => _currentRaceMap ?? throw new InvalidOperationException("No map has been chosen.");

    public void SetCurrentRaceMap(IRaceMap? raceMap) => _currentRaceMap = raceMap;

    /// <summary>
    /// An unknown hash leaves the previous choice in place, whereas null passed to the other
    /// overload clears it.
    /// </summary>
    public void SetCurrentRaceMap(string raceMapHash)
    {
        if (raceMapsProvider.FindRaceMapByHash(raceMapHash) is { } map)
            _currentRaceMap = map;
    }

    public bool IsRaceMapSelected() => _currentRaceMap != null;

    public IRaceMap? GetCurrentRaceMap() => _currentRaceMap;

    public async Task LoadMapAsync()
    {
        // Read once, because the choice can change during the awaits below.
        var wanted = _currentRaceMap;
        if (_loadedRaceMap == wanted)
            return;
        if (_loadedRaceMap is { } old)
        {
            // Cleared first: even if loading fails, the previous map is no longer loaded.
            _loadedRaceMap = null;
            await old.UnloadMapAsync();
        }
        if (wanted == null)
            return;
        await wanted.LoadMapAsync();
        // Set only once loading has succeeded, so after a failure the next call tries again.
        _loadedRaceMap = wanted;
    }

    public async Task UnloadMapAsync()
    {
        if (_currentRaceMap is not { } map)
            return;
        _loadedRaceMap = _currentRaceMap = null;
        await map.UnloadMapAsync();
    }

    public void ShowMap() => Current.ShowMap();

    public void HideMap() => Current.HideMap();
}
