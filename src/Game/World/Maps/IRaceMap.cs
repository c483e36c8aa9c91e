namespace Slipline.Game.World;

/// <summary>A map for races, loaded or not.</summary>
public interface IRaceMap
{
    string MapHash { get; }
    bool HasAbVariant { get; }
    bool IsAbVariant { get; }
    bool IsHighway { get; }
    RaceMapUICardConfigEntity UIConfig { get; }

    /// <summary>Null until the map has been loaded once; kept from then on.</summary>
    TrafficConfig? TrafficConfig { get; }

    /// <summary>Null while the map is not loaded.</summary>
    IRaceMapSpline? MapSpline { get; }

    PlayerRaceMapDriftType PlayerDriftType { get; }
    Vector3 PlayerSpawnOffset { get; }
    IReadOnlyList<float> SpawnSplineOffsets { get; }
    float PvpBotPreviewCarSplineOffset { get; }
    DirectionAlongSpline PvpBotPreviewDirectionAlongSpline { get; }
    float TrafficWeaveMapMultiplier { get; }

    Task LoadMapAsync();
    Task UnloadMapAsync();
    void ShowMap();
    void HideMap();
}
