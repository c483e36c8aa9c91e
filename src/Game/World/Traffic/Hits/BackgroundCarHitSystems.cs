/*
 * Turns collision callbacks into a hit state on traffic cars. The enter system records the other
 * side's id in the car's HitBy list, picks a behaviour by where the contact lies and sets one of
 * two hit flags. The exit system takes ids out again and, once the list is empty, clears the flags
 * and restores normal behaviour. Both accept a contact only if TryGetHit does.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;

namespace Slipline.Game.World;

// A traffic car that the player or an opponent pushes slides instead of driving.

public sealed class BackgroundCarEnterHitWithHitable(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _contacts = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCarCollisionCallback,
            GameMatcher.CollisionEnterCallback,
            GameMatcher.CollisionHitPoint,
            GameMatcher.ReceiverId,
            GameMatcher.OtherId
        )
    );

    public void Execute()
    {
        foreach (var contact in _contacts)
        {
            if (!game.TryGetHit(contact, out var car))
                continue;
            if (!car.hasHitBy)
                car.AddHitBy([]);
            // One entry per enter contact, duplicates included, so an id added twice needs two
            // exits before the car is released.
            car.HitBy.Add(contact.OtherId);

            var atBack = IsAtBack(car, contact.CollisionHitPoint);
            var traffic = staticData.GetBackgroundCarConfig();
            car.SetBehaviour(atBack ? traffic.HitFromBackBehaviour : traffic.HitFromSideBehaviour);
            car.isHitAtBack = atBack;
            // Covers every contact that is not at the back, sides included. The latest contact
            // overwrites both flags, so exactly one is set.
            car.isHitAtFront = !atBack;
        }
    }

    /// <summary>Whether a contact is on the rear bumper, well inside its corners.</summary>
    private static bool IsAtBack(GameEntity car, Vector3 point)
    {
        const float corner = 0.1f;
        const float depth = 0.2f;
        if (!car.hasSize3D || !car.hasRigidbody)
            return false;
        var (size, body) = (car.Size3D, car.Rigidbody);
        // The conjugate undoes the body's rotation, which gives the point in the car's own axes,
        // with the rear at negative Z.
        var place = Vector3.Transform(point - body.Position, Quaternion.Conjugate(body.Rotation));
        // For a car 2 wide and 4 long, the point needs |X| below 0.9 and Z below -1.8.
        return MathF.Abs(place.X) < size.X / 2 - corner && place.Z < depth - size.Z / 2;
    }
}

/// <summary>Lets a car flash and drive on after the last contact has ended.</summary>
public sealed class BackgroundCarExitHitWithHitable(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    /// <summary>
    /// HitBy stays on the car when empty. Clearing the flags is what ends the match, so the
    /// headlights flash once per hit.
    /// </summary>
    private readonly Group<GameEntity> _hitCars = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.HitBy).WithAnyOf(GameMatcher.HitAtBack, GameMatcher.HitAtFront)
    );
    private readonly Group<GameEntity> _partings = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.BackgroundCarCollisionCallback,
            GameMatcher.CollisionExitCallback,
            GameMatcher.ReceiverId,
            GameMatcher.OtherId
        )
    );

    public void Execute()
    {
        foreach (var parting in _partings)
            if (game.TryGetHit(parting, out var car) && car.hasHitBy)
                car.HitBy.Remove(parting.OtherId);

        foreach (var car in _hitCars)
        {
            var hitBy = car.HitBy;
            // An id whose entity is gone would keep the car in its hit state. Counting down keeps
            // RemoveAt from skipping entries.
            for (var i = hitBy.Count - 1; i >= 0; i--)
                if (game.GetEntityWithId(hitBy[i]) == null)
                    hitBy.RemoveAt(i);
            if (hitBy.Count > 0)
                continue;
            car.isHitAtBack = car.isHitAtFront = false;
            car.SetBehaviour(staticData.GetBackgroundCarConfig().NormalBehaviour);
            if (car.hasCarLightsController)
                car.CarLightsController.FlashHeadlights();
        }
    }
}

internal static class BackgroundCarHits
{
    /// <summary>Finds the traffic car of a contact, if it and the other side take part in hits.</summary>
    public static bool TryGetHit(this GameContext game, GameEntity contact, out GameEntity car)
    {
        // May be null despite the "!", so callers use the car only when the result is true.
        car = game.GetEntityWithId(contact.ReceiverId)!;
        return car is { isHitableBackgroundCar: true } && game.GetEntityWithId(contact.OtherId) is { isHitableWithBackgroundCar: true };
    }
}
