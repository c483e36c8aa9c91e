namespace Slipline.Game.World.Maps;

/// <summary>The map of the next race, or of the one that runs.</summary>
public interface IRaceMapSelector
{
    void SetCurrentRaceMap(IRaceMap? raceMap);

    /// <summary>Changes nothing where no map has this hash.</summary>
    void SetCurrentRaceMap(string raceMapHash);

    bool IsRaceMapSelected();
    IRaceMap? GetCurrentRaceMap();
}
