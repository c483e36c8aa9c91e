/*
 * Follows how near each tracked car is to the player and drives its fading from that. The two
 * tracking systems share one measurement and store a near mark, a progress from 0 to 1 and a mark
 * for a crossing of the range that lasts one frame. The apply systems react once to that crossing,
 * while the percentage system updates near cars every frame. The reset system must run after the
 * apply systems. TrackHiddenByPlayerSystem stands apart: it checks rivals whether or not they are
 * tracked.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Entities;

namespace Slipline.Game.Ai;

/// <summary>Runs for every tracked car with its distance to the player, in metres across and along the road.</summary>
public abstract class TrackNearPlayerSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.SplineTotalTravelDistance, GameMatcher.SplineOffsetX)
    );
    private readonly Group<GameEntity> _cars = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.TrackNearPlayer,
            GameMatcher.NearPlayerInnerRange,
            GameMatcher.NearPlayerOuterRange,
            GameMatcher.SplineTotalTravelDistance,
            GameMatcher.SplineOffsetX
        )
    );

    public void Execute()
    {
        if (_players.First is not { } player)
            return;
        foreach (var car in _cars)
        {
            // Offsets of 1.5 and -2 are 3.5 apart. The cars' widths and lengths are not taken off,
            // so the ranges have to allow for them.
            var across = MathF.Abs(player.SplineOffsetX - car.SplineOffsetX);
            var along = MathF.Abs(player.SplineTotalTravelDistance - car.SplineTotalTravelDistance);
            Execute(car, across, along);
        }
    }

    protected abstract void Execute(GameEntity car, float across, float along);
}

public sealed class TrackEnterNearPlayerSystem(GameContext game) : TrackNearPlayerSystem(game)
{
    protected override void Execute(GameEntity car, float across, float along)
    {
        if (car.isNearPlayer)
            return;
        // Keeps the progress at 0 out of range. A car that enters below gets its real value from
        // the exit system, later in the same frame.
        car.ReplaceNearPlayerProgress01(0);
        // Both axes must be inside the outer range. Exactly on its edge a car neither enters here
        // nor leaves in the exit system, so it cannot do both in one frame.
        if (across >= car.NearPlayerOuterRange.X || along >= car.NearPlayerOuterRange.Y)
            return;
        car.isNearPlayer = true;
        car.isNearPlayerStatusChanged = true;
    }
}

public sealed class TrackExitNearPlayerSystem(GameContext game) : TrackNearPlayerSystem(game)
{
    protected override void Execute(GameEntity car, float across, float along)
    {
        if (!car.isNearPlayer)
            return;
        var inner = car.NearPlayerInnerRange;
        var outer = car.NearPlayerOuterRange;
        // Each axis gives 0 at the outer range and 1 at the inner one. With 4 and 2 across and 20
        // and 10 along, a car 3 across and 15 along gets 0.5 * 0.5 = 0.25.
        car.ReplaceNearPlayerProgress01(across.RemapClampedTo01(outer.X, inner.X) * along.RemapClampedTo01(outer.Y, inner.Y));
        if (across <= outer.X && along <= outer.Y)
            return;
        car.isNearPlayer = false;
        car.isNearPlayerStatusChanged = true;
    }
}

public sealed class InitializeNearPlayerBehaviourOnSpawnSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _newCars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.TrackNearPlayer, GameMatcher.TransparentNearPlayerBehaviour, GameMatcher.ViewSpawnedCallback)
    );

    public void Execute()
    {
        // Initialize does its work once, so a car that MakeGhost has already prepared stays as it
        // is.
        foreach (var car in _newCars)
            car.TransparentNearPlayerBehaviour.Initialize();
    }
}

public sealed class ApplyTransparentWhenNearPlayerSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _entered = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.NearPlayer, GameMatcher.NearPlayerStatusChanged, GameMatcher.TransparentNearPlayerBehaviour)
    );

    public void Execute()
    {
        // Without this call SetTransparentPercentage returns early and the car stays opaque.
        foreach (var car in _entered)
            car.TransparentNearPlayerBehaviour.MakeTransparent();
    }
}

/// <summary>
/// Serves cars that drive out of range. StopTrackNearPlayer clears the near mark without reporting
/// a change, so MakeSolid calls MakeOpaque itself.
/// </summary>
public sealed class ApplyOpaqueWhenNotNearPlayerSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _left = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.NearPlayerStatusChanged, GameMatcher.TransparentNearPlayerBehaviour).NoneOf(GameMatcher.NearPlayer)
    );

    public void Execute()
    {
        foreach (var car in _left)
            car.TransparentNearPlayerBehaviour.MakeOpaque();
    }
}

/// <summary>
/// A car fades the nearer it is to the player, and more where it hides the player's car. It vanishes while the viewer is inside it or
/// in the seat of the car that it drives through.
/// </summary>
public sealed class UpdateNearPlayerBehaviourPercentageSystem(GameContext game, DrawingWorld drawing) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.View));
    private readonly Group<GameEntity> _near = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.NearPlayer, GameMatcher.TransparentNearPlayerBehaviour, GameMatcher.NearPlayerProgress01)
    );

    public void Execute()
    {
        if (_players.First is not { } player)
            return;
        // The position in the camera's entity is that of the last frame, before a change of the camera.
        var eye = drawing.Viewpoint.Position;
        foreach (var car in _near)
        {
            // At progress 0.25, with nothing hidden and full presence, 0.8625 of the alpha is
            // left: a quarter of the way from 1 to 0.45. A presence of 0 hides the car at once.
            car.TransparentNearPlayerBehaviour.SetTransparentPercentage(
                car.NearPlayerProgress01,
                LineOfSight.Hidden(eye, player, car),
                LineOfSight.Presence(eye, player, car)
            );
        }
    }
}

/// <summary>Finds the rivals that have vanished while they drive through the viewer, so that no indicator points at them.</summary>
public sealed class TrackHiddenByPlayerSystem(GameContext game, DrawingWorld drawing) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.View));
    private readonly Group<GameEntity> _rivals = game.GetGroup(GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.View));

    public void Execute()
    {
        if (_players.First is not { } player)
            return;
        var eye = drawing.Viewpoint.Position;
        // Written every frame, so the mark clears itself once the rival is clear. Without a player
        // it keeps its last value.
        foreach (var rival in _rivals)
            rival.isHiddenByPlayer = LineOfSight.Presence(eye, player, rival) <= 0;
    }
}

public sealed class ResetNearPlayerStatusChangedSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _changed = game.GetGroup(GameMatcher.NearPlayerStatusChanged);

    public void Execute()
    {
        // Left set, the mark would make the apply systems repeat their switch every frame.
        foreach (var car in _changed)
            car.isNearPlayerStatusChanged = false;
    }
}
