namespace Slipline.Game.World;

/// <summary>Selects the map of the next or the running race.</summary>
public interface IRaceMapSelector
{
    void SetCurrentRaceMap(IRaceMap? raceMap);

    /// <summary>Does nothing if no map has this hash.</summary>
    void SetCurrentRaceMap(string raceMapHash);

    bool IsRaceMapSelected();
    IRaceMap? GetCurrentRaceMap();
}

/// <summary>Loads and shows the current map. It stays loaded, hidden, until another map replaces it.</summary>
public interface IRaceMapLoader
{
    /// <summary>Does nothing if the map is already loaded. After a failure no map is loaded, and the next call tries again.</summary>
    Task LoadMapAsync();
    Task UnloadMapAsync();
    void ShowMap();
    void HideMap();
}
