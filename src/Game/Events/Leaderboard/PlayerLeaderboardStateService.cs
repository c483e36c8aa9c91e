namespace Slipline.Game.Events;

/// <summary>Keeps the player's last record until the game ends, so that the finish screen can animate the climb.</summary>
public interface IPlayerLeaderboardStateService
{
    void OnRecordNotBeaten();
    void OnRecordBeaten(DateTime dateTime, LeaderboardEntity before, LeaderboardEntity after);

    /// <summary>Whether the last run set a record.</summary>
    bool IsRecordUpdated();

    DateTime GetRecordUpdateDate();
    LeaderboardEntity GetStateBeforeRecordUpdate();
    LeaderboardEntity GetStateAfterRecordUpdate();
}

public sealed class PlayerLeaderboardStateService : IPlayerLeaderboardStateService
{
    private bool _isRecordUpdated;
    private DateTime _recordUpdateDate;
    private LeaderboardEntity _before;
    private LeaderboardEntity _after;

    public void OnRecordNotBeaten() => _isRecordUpdated = false;

    public void OnRecordBeaten(DateTime dateTime, LeaderboardEntity before, LeaderboardEntity after)
    {
        _isRecordUpdated = true;
        _recordUpdateDate = dateTime;
        _before = before;
        _after = after;
    }

    public bool IsRecordUpdated() => _isRecordUpdated;

    public DateTime GetRecordUpdateDate() => _recordUpdateDate;

    public LeaderboardEntity GetStateBeforeRecordUpdate() => _before;

    public LeaderboardEntity GetStateAfterRecordUpdate() => _after;
}
