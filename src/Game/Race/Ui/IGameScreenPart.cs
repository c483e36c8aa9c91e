namespace Slipline.Game.Race;

/// <summary>A component of the race HUD. <see cref="GameScreen"/> finds it among its children and resets it before every race.</summary>
public interface IGameScreenPart
{
    /// <summary>Hides the part and forgets the last race. A mode that needs it shows it afterwards.</summary>
    void ClearViewBeforeGameStart();
}
