namespace Slipline.Game.Race;

/// <summary>What ends a race in every mode.</summary>
public sealed class BaseWinLoseConditionsFeature : Feature
{
    public BaseWinLoseConditionsFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<PlayerHpWinLoseConditionFeature>();
    }
}
