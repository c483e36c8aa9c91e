namespace Slipline.Game.Race;

/// <summary>The win and lose conditions that all modes share.</summary>
public sealed class BaseWinLoseConditionsFeature : Feature
{
    public BaseWinLoseConditionsFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<PlayerHpWinLoseConditionFeature>();
    }
}
