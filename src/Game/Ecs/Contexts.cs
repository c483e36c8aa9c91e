/*
 * Creates the five entity contexts and registers the indices that find entities by a component's
 * value. The constructor builds the contexts first, because the indices are made from groups of
 * game and meta. Code reaches the current set through sharedInstance, and Reset passes over all
 * five.
 */
using Slipline.Engine;
using Slipline.Engine.Entities;

namespace Slipline.Game.Ecs;

/// <summary>Holds the five contexts of a race and the indices between their entities.</summary>
public sealed class Contexts
{
    private static readonly PerGame<Contexts> OfGame = new(static () => new());

    public Contexts()
    {
        analytics = new AnalyticsContext();
        game = new GameContext();
        gameLifecycle = new GameLifecycleContext();
        input = new InputContext();
        meta = new MetaContext();
        InitializeEntityIndices();
    }

    /// <summary>The contexts of the running game.</summary>
    public static Contexts sharedInstance
    {
        get => OfGame.Value;
        set => OfGame.Value = value;
    }

    /// <summary>
    /// The setters only swap the reference. Indices are added in the constructor alone, so a
    /// context assigned later gets none from this class.
    /// </summary>
    public AnalyticsContext analytics { get; set; }
    public GameContext game { get; set; }
    public GameLifecycleContext gameLifecycle { get; set; }
    public InputContext input { get; set; }
    public MetaContext meta { get; set; }

    /// <summary>
    /// Builds a new array on each read, so it reflects replaced contexts, but changing the array
    /// has no effect here.
    /// </summary>
    public Context[] allContexts => [analytics, game, gameLifecycle, input, meta];

    public void Reset()
    {
        foreach (var context in allContexts)
            context.Reset();
    }

    private void InitializeEntityIndices()
    {
        game.AddEntityIndex(
            ContextsExtensions.EntityLink,
            new EntityIndex<GameEntity, int>(game.GetGroup(GameMatcher.EntityLink), static entity => entity.EntityLink)
        );
        meta.AddEntityIndex(
            ContextsExtensions.GameEntityLink,
            new EntityIndex<MetaEntity, int>(meta.GetGroup(MetaMatcher.GameEntityLink), static entity => entity.GameEntityLink)
        );
        // Id has a primary index because an id stands for a single entity, whereas several
        // entities may share a link or a parent. The contact systems rely on this lookup.
        game.AddEntityIndex(
            ContextsExtensions.Id,
            new PrimaryEntityIndex<GameEntity, int>(ContextsExtensions.Id, game.GetGroup(GameMatcher.Id), static entity => entity.Id)
        );
        game.AddEntityIndex(
            ContextsExtensions.ParentEntityId,
            new EntityIndex<GameEntity, int>(game.GetGroup(GameMatcher.ParentEntityId), static entity => entity.ParentEntityId)
        );
    }
}
