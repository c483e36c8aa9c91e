using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>
/// Turns the traffic round only after the camera has looked back for some seconds. After a crash or while reversing it does so for a
/// moment, in which all traffic far ahead would vanish, and new cars would appear behind the player.
/// </summary>
public sealed class IgnoreShortLooksBackSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private const float Patience = 3;

    private readonly Group<GameEntity> _references = game.GetGroup(TrafficReference.Matcher);

    public void Execute()
    {
        foreach (var reference in _references)
        {
            var looksBack = reference.MovingDirectionAlongSpline == DirectionAlongSpline.BackwardAlongSpline;
            // Counts on to twice the patience, so that a look ahead is ignored for as long after the player has turned round.
            var lookedBackFor = Smoothing.MoveTowards(
                reference.hasLookedBackDuration ? reference.LookedBackDuration : 0,
                looksBack ? 2 * Patience : 0,
                time.DeltaTime
            );
            reference
                .ReplaceLookedBackDuration(lookedBackFor)
                .ReplaceMovingDirectionAlongSpline(
                    lookedBackFor > Patience ? DirectionAlongSpline.BackwardAlongSpline : DirectionAlongSpline.ForwardAlongSpline
                );
        }
    }
}
