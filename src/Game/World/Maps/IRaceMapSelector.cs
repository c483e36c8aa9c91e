namespace Slipline.Game.World;

/// <summary>The map of the next race, or of the one that runs.</summary>
public interface IRaceMapSelector
{
    void SetCurrentRaceMap(IRaceMap? raceMap);

    /// <summary>Changes nothing where no map has this hash.</summary>
    void SetCurrentRaceMap(string raceMapHash);

    bool IsRaceMapSelected();
    IRaceMap? GetCurrentRaceMap();
}

/// <summary>Loads and shows the current map. It stays loaded, hidden, until another one takes its place.</summary>
public interface IRaceMapLoader
{
    /// <summary>Does nothing for the map that is loaded already. After a failure no map is loaded, and the next try starts anew.</summary>
    Task LoadMapAsync();
    Task UnloadMapAsync();
    void ShowMap();
    void HideMap();
}
