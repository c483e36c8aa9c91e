namespace Slipline.Game.World;

/// <summary>
/// The places where cars start. Offsets are in road space: x to the right of the road's middle, z along it. Methods named Get
/// use the current spawn point, those named Calculate a distance of the caller.
/// </summary>
public interface IRaceMapSpawnPointService
{
    /// <summary>Chooses a random spawn point. The first such race on a map since the game started gets the map's first point.</summary>
    void RecalculateSpawnPointToBeRandom();
    void RecalculateSpawnPointToBeStable();

    float GetPlayerSpawnSplineOffsetZ();
    float GetPlayerSpawnSplineOffsetX();
    float CalculatePlayerSpawnSplineOffsetX(float splineOffsetZ);
    float CalculatePlayerSpawnSplineOffsetZ(float splineOffsetZ);
    float GetPvpBotSpawnSplineOffsetX(int botIndex);
    float GetPvpBotSpawnSplineOffsetZ(int botIndex);
    float CalculatePvpBotSpawnSplineOffsetX(float splineOffsetZ, int botIndex);
    float CalculatePvpBotSpawnSplineOffsetZ(float splineOffsetZ, int botIndex);

    WorldPoint GetPlayerSpawnPoint();
    WorldPoint CalculatePlayerSpawnPoint(float splineOffsetZ);
    WorldPoint GetPvpBotSpawnPoint(int botIndex);
    WorldPoint CalculateBotSpawnPoint(float splineOffsetZ, int botIndex);

    /// <summary>On the road's surface, facing along it.</summary>
    WorldPoint CalculateSpawnPoint(float splineOffsetZ, Vector3 offset);
}
