/*
 * Switches collisions between racers on or off by means of request entities. A processing system
 * first marks a request as completed, then the systems derived from
 * CompletedCollisionRequestSystem change the player and the opponents, and the last system marks
 * the request as destructed. They have to run in this order for the cars to change in the frame in
 * which the request completes. Switching off completes at once, while switching on may wait for
 * many frames.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Ai;

// These systems carry out a change of the ghost setting in a running race.

/// <summary>Enables the collisions only when no two racers overlap.</summary>
public sealed class Process_EnableCollisionBetweenCharactersRequest_System(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _requests = game.GetGroup(GameMatcher.EnableCollisionsBetweenCharactersRequest);
    private readonly Group<GameEntity> _racers = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.GameCharacter, GameMatcher.SplineTotalTravelDistance, GameMatcher.SplineOffsetX, GameMatcher.Size3D)
    );

    public void Execute()
    {
        // The answer is worked out anew in every frame, so a request that finds racers overlapping
        // stays open until they have separated. Cars made solid inside each other would be forced
        // apart by the physics.
        foreach (var request in _requests)
            request.isCompleted = !AnyRacersOverlap();
    }

    /// <summary>
    /// Compares every racer with every other, in both directions. With fewer than two racers there
    /// is no pair, so the request completes at once.
    /// </summary>
    private bool AnyRacersOverlap()
    {
        foreach (var one in _racers)
        foreach (var other in _racers)
            if (one != other && one.Overlaps(other))
                return true;
        return false;
    }
}

public sealed class Process_DisableCollisionBetweenCharactersRequest_System(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _requests = game.GetGroup(GameMatcher.DisableCollisionsBetweenCharactersRequest);

    public void Execute()
    {
        // Nothing has to be waited for: overlapping cars do no harm once they stop colliding.
        foreach (var request in _requests)
            request.isCompleted = true;
    }
}

/// <summary>Changes some cars in the frame in which a request of one kind completes.</summary>
public abstract class CompletedCollisionRequestSystem(GameContext game, Matcher<GameEntity> request, Matcher<GameEntity> cars)
    : IExecuteSystem
{
    private readonly Group<GameEntity> _completed = game.GetGroup(GameMatcher.AllOf(request, GameMatcher.Completed));
    private readonly Group<GameEntity> _cars = game.GetGroup(cars);

    public void Execute()
    {
        // The completed request serves only as a signal. Several of one kind in the same frame
        // still change each car once, because the loop runs over the cars.
        if (!_completed.HasEntities())
            return;
        foreach (var car in _cars)
            Change(car);
    }

    protected abstract void Change(GameEntity car);
}

public sealed class Player_MarkAsObstacle_WhenEnableCollisionBetweenCharacters_System(GameContext game)
    : CompletedCollisionRequestSystem(game, GameMatcher.EnableCollisionsBetweenCharactersRequest, GameMatcher.Player)
{
    /// <summary>
    /// Besides being an obstacle again, the player rejoins the racers for whom opponents move
    /// aside, since that system selects them by this flag.
    /// </summary>
    protected override void Change(GameEntity car) => car.ContinueBeingObstacle().isGameCharacterToMoveAwayFrom = true;
}

public sealed class Player_MarkAsNonObstacle_WhenDisableCollisionBetweenCharacters_System(GameContext game)
    : CompletedCollisionRequestSystem(game, GameMatcher.DisableCollisionsBetweenCharactersRequest, GameMatcher.Player)
{
    /// <summary>
    /// Clearing the flag as well keeps opponents from making room for a player whom they can drive
    /// through.
    /// </summary>
    protected override void Change(GameEntity car) => car.StopBeingObstacle().isGameCharacterToMoveAwayFrom = false;
}

/// <summary>
/// Only opponents with the transparent behaviour are changed; others keep their collisions as they
/// are, here and when collisions are switched off.
/// </summary>
public sealed class PvpBot_EnableCollisionWithPlayer_WhenEnableCollisionBetweenCharacters_System(GameContext game)
    : CompletedCollisionRequestSystem(
        game,
        GameMatcher.EnableCollisionsBetweenCharactersRequest,
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.TransparentNearPlayerBehaviour)
    )
{
    protected override void Change(GameEntity car) => car.MakeSolid();
}

public sealed class PvpBot_DisableCollisionWithPlayer_WhenDisableCollisionBetweenCharacters_System(GameContext game)
    : CompletedCollisionRequestSystem(
        game,
        GameMatcher.DisableCollisionsBetweenCharactersRequest,
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.TransparentNearPlayerBehaviour)
    )
{
    protected override void Change(GameEntity car) => car.MakeGhost();
}

public sealed class MarkAsDestructed_CompletedEnableDisableCollisionRequests_System(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// Requires completion along with either kind, so a request to enable that still waits for
    /// racers to separate is kept.
    /// </summary>
    private readonly Group<GameEntity> _completed = game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.Completed)
            .WithAnyOf(GameMatcher.EnableCollisionsBetweenCharactersRequest, GameMatcher.DisableCollisionsBetweenCharactersRequest)
    );

    public void Execute()
    {
        // Only sets a mark, so the request entity is not destroyed within this loop.
        foreach (var request in _completed)
            request.isDestructed = true;
    }
}
