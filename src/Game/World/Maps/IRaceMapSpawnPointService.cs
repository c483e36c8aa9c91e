namespace Slipline.Game.World;

/// <summary>
/// Where cars start. Offsets are in the road's space: x from the middle of the road to its right, z along it. What begins
/// with Get uses the spawn point that was chosen last, what begins with Calculate a distance of the caller's own.
/// </summary>
public interface IRaceMapSpawnPointService
{
    /// <summary>Any of the map's points, but the first one for the first such race on a map since the game started.</summary>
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
