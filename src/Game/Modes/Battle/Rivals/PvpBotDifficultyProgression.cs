namespace Slipline.Game.Modes.Battle;

/// <summary>The difficulty ladder: the highest difficulty that the player has beaten, in any car.</summary>
public interface IPvpBotDifficultyProgression
{
    Difficulty? GetHighestCompletedDifficulty();
    void CompleteDifficulty(Difficulty difficulty);
}

public sealed class PvpBotDifficultyProgression(ISaveLoad saveLoad, IGameVersionService versions) : IPvpBotDifficultyProgression
{
    private const string SaveKey = "pvp.bo.diff";

    /// <summary>Players who began with an earlier data version keep every difficulty open.</summary>
    private const int FirstVersionWithLadder = 14;

    public Difficulty? GetHighestCompletedDifficulty()
    {
        if (versions.IsFirstVersionLess(FirstVersionWithLadder))
            return Difficulty.Expert;

        var saved = (Difficulty)saveLoad.GetInt(SaveKey, -1);
        return Enum.IsDefined(saved) ? saved : null;
    }

    public void CompleteDifficulty(Difficulty difficulty)
    {
        if (GetHighestCompletedDifficulty() >= difficulty)
            return;

        saveLoad.SetInt(SaveKey, (int)difficulty);
    }
}
