/*
 * Registers the tick system ahead of the one that informs the game screen, so that a new callback
 * is shown in the same frame, before the cleanup marks it as destructed.
 */
namespace Slipline.Game.Race;

/// <summary>Runs the countdown before the race.</summary>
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
