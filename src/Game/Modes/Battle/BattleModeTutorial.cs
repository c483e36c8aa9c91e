namespace Slipline.Game.Modes.Battle;

public interface IBattleModeTutorial
{
    /// <summary>The player has been told the rules of the battle.</summary>
    bool IsCompleted { get; }
}

public sealed class BattleModeTutorial(ISaveLoad saveLoad) : IBattleModeTutorial
{
    private const string SaveKey = "tut.bat.rul";

    public bool IsCompleted => saveLoad.GetBool(SaveKey, false);
}
