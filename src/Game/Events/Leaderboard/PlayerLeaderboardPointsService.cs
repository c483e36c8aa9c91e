/*
 * Keeps the player's score in memory over one save slot: the first read loads it, later reads
 * return the cached value, and a write replaces both without comparing scores, so the caller
 * decides what counts as best.
 */
namespace Slipline.Game.Events;

public interface IPlayerLeaderboardPointsSaveKeyService
{
    string GetSaveKey();
}

/// <summary>The player's best score in the current occurrence of one event.</summary>
public interface IPlayerLeaderboardPointsService
{
    int GetPlayerPoints();
    void SetPlayerPoints(int score);
}

public sealed class PlayerLeaderboardPointsService(ISecureSaveLoad saveLoad, IPlayerLeaderboardPointsSaveKeyService key)
    : IPlayerLeaderboardPointsService
{
    private int? _points;

    public int GetPlayerPoints() => _points ??= saveLoad.GetIntInRange(key.GetSaveKey(), 0, 0, int.MaxValue);

    public void SetPlayerPoints(int score)
    {
        _points = score;
        saveLoad.SetInt(key.GetSaveKey(), score);
    }
}
