namespace Slipline.Game.Race;

/// <summary>Ends the race when the player's car has no hit points left.</summary>
public sealed class PlayerHpWinLoseConditionFeature : Feature
{
    public PlayerHpWinLoseConditionFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ProcessLoseConditionIfPlayerHpIsZeroSystem>();
        Add<ProcessWinConditionIfPlayerHpIsZeroSystem>();
    }
}
