namespace Slipline.Game.Race;

/// <summary>Switches the win and lose conditions off when the race ends, and on again after a revive.</summary>
public sealed class ManageWinLoseConditionsFeature : Feature
{
    public ManageWinLoseConditionsFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<DeactivateGameFinishConditionsOnGameFinishSystem>();
        Add<ActivateGameFinishConditionsOnReviveSystem>();
    }
}
