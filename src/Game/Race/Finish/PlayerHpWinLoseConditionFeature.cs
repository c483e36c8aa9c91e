namespace Slipline.Game.Race;

/// <summary>The player's car is wrecked.</summary>
public sealed class PlayerHpWinLoseConditionFeature : Feature
{
    public PlayerHpWinLoseConditionFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ProcessLoseConditionIfPlayerHpIsZeroSystem>();
        Add<ProcessWinConditionIfPlayerHpIsZeroSystem>();
    }
}
