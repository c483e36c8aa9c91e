namespace Slipline.Game.Modes.Battle;

/// <summary>A saved streak score: one up for a win, one down for a loss, from -3 to 3.</summary>
public interface IBattleModeWinRateAnalytics
{
    void OnWin();
    void OnLose();

    /// <summary>The score when it is positive, else 0.</summary>
    int GetWinsRate();

    /// <summary>The size of the score when it is negative, else 0.</summary>
    int GetLoseRate();
}

public sealed class BattleModeWinRateAnalytics(ISaveLoad saveLoad) : IBattleModeWinRateAnalytics
{
    private const string SaveKey = "btlmshrdwrt";
    private const int Limit = 3;

    private int Score
    {
        get => Math.Clamp(saveLoad.GetInt(SaveKey), -Limit, Limit);
        set => saveLoad.SetInt(SaveKey, Math.Clamp(value, -Limit, Limit));
    }

    public void OnWin() => Score++;

    public void OnLose() => Score--;

    public int GetWinsRate() => Math.Max(Score, 0);

    public int GetLoseRate() => Math.Max(-Score, 0);
}
