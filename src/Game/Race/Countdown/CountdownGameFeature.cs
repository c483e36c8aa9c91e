namespace Slipline.Game.Race;

/// <summary>3, 2, 1, go.</summary>
public sealed class CountdownGameFeature : Feature
{
    public CountdownGameFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<CountdownTikSystem>();
        Add<NotifyGameScreenUIAboutCountdownTikCallbacksSystem>();
        Add<CleanupCountdownCallbackSystem>();
        Add<DestructCountdownOnWinOrLoseCleanupSystem>();
    }
}
