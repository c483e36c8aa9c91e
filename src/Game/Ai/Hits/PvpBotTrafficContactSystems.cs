/*
 * Decides when an opponent can collide with traffic, in a chain that runs from hit to collision
 * layer. While a hit flag is set, a cooldown is kept full; afterwards it runs down and is removed.
 * For opponents in the camera's view, the presence of that cooldown becomes the
 * InteractableWithBackgroundCars flag, and for the others the flag is cleared. Two reactive
 * systems then turn changes of the flag into a change of layer on the car and its children.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.Ai;

// An opponent collides with traffic only for a moment after a hit, so that the player can shove it into a car.

public sealed class ResetPvpBotInteractableWithBackgroundCarsCooldownOnHitSystem(GameContext game, IStaticDataProvider staticData)
    : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(GameMatcher.PvpBot);

    public void Execute()
    {
        // The value is written again on each run while either flag is set, so the countdown only
        // makes headway once the hit has ended.
        foreach (var bot in _bots)
            if (bot.isHitAtBack || bot.isHitAtFront)
                bot.ReplaceInteractableWithBackgroundCarsCooldown(
                    staticData.GetPvpBotConfig().InteractableWithBackgroundCarsDurationAfterHit
                );
    }
}

public sealed class PvpBotInteractableWithBackgroundCarsCooldownExpirationSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.InteractableWithBackgroundCarsCooldown)
    );

    public void Execute()
    {
        foreach (var bot in _bots)
        {
            bot.ReplaceInteractableWithBackgroundCarsCooldown(bot.InteractableWithBackgroundCarsCooldown - time.DeltaTime);
            // Exactly zero does not count as expired, so such a cooldown lasts one more run.
            if (bot.InteractableWithBackgroundCarsCooldown < 0)
                bot.RemoveInteractableWithBackgroundCarsCooldown();
        }
    }
}

public sealed class Update_PvpBotInteractabilityWithBackgroundCars_WhenVisibleToCamera_System(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _bots = game.GetGroup(GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.VisibleToCamera));

    public void Execute()
    {
        // Copies the presence of the cooldown both ways, so this line also clears the flag after
        // expiry.
        foreach (var bot in _bots)
            bot.isInteractableWithBackgroundCars = bot.hasInteractableWithBackgroundCarsCooldown;
    }
}

public sealed class Make_PvpBotNonInteractableWithBackgroundCars_WhenNotVisibleToCamera_System(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// Overrides a cooldown that is still running. The countdown itself does not depend on
    /// visibility, so an opponent that comes back into view in time gets the flag again.
    /// </summary>
    private readonly Group<GameEntity> _bots = game.GetGroup(GameMatcher.AllOf(GameMatcher.PvpBot).NoneOf(GameMatcher.VisibleToCamera));

    public void Execute()
    {
        foreach (var bot in _bots)
            bot.isInteractableWithBackgroundCars = false;
    }
}

public sealed class Make_PvpBotCollidable_WithBackgroundCars_WhenBecomeInteractable_ReactiveSystem(GameContext game)
    : ReactiveSystem<GameEntity>(game.GetGroup(GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.InteractableWithBackgroundCars)))
{
    /// <summary>
    /// Checks the flag again, since it may have changed between the moment the entity was collected
    /// and this run.
    /// </summary>
    protected override bool Filter(GameEntity bot) => bot.isPvpBot && bot.isInteractableWithBackgroundCars;

    protected override void Execute(List<GameEntity> bots)
    {
        foreach (var bot in bots)
            bot.ModifyCustomLayerInTransformAndChildren(Layers.OnlyWithBackgroundCar);
    }
}

/// <summary>
/// Reacts to entities leaving the group, so it acts on an opponent only after the flag has been set
/// once and then lost. The group is not limited to opponents, which is why the filter tests
/// isPvpBot as well.
/// </summary>
public sealed class Make_PvpBotNotCollidable_WithBackgroundCars_WhenBecomeNonInteractable_ReactiveSystem(GameContext game)
    : ReactiveSystem<GameEntity>(game.GetGroup(GameMatcher.InteractableWithBackgroundCars), GroupEvent.Removed)
{
    protected override bool Filter(GameEntity bot) => bot.isPvpBot && !bot.isInteractableWithBackgroundCars;

    protected override void Execute(List<GameEntity> bots)
    {
        foreach (var bot in bots)
            bot.ModifyCustomLayerInTransformAndChildren(Layers.IgnoreCollisions);
    }
}
