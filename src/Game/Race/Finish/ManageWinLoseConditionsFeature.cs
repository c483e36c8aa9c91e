namespace Slipline.Game.Race;

/// <summary>No condition acts after the end, until the player is revived.</summary>
public sealed class ManageWinLoseConditionsFeature : Feature
{
    public ManageWinLoseConditionsFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<DeactivateGameFinishConditionsOnGameFinishSystem>();
        Add<ActivateGameFinishConditionsOnReviveSystem>();
    }
}
