using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>The reference for spawning traffic: the camera, which travels with the player.</summary>
internal static class TrafficReference
{
    /// <summary>Degrees to either side, with a margin for wide windows and a swinging camera.</summary>
    private const float HalfView = 70;

    public static readonly Matcher<GameEntity> Matcher = GameMatcher.AllOf(
        GameMatcher.GameCamera,
        GameMatcher.MovingDirectionAlongSpline,
        GameMatcher.SplineTotalTravelDistance
    );

    /// <summary>The player and the opponents, whom traffic treats alike.</summary>
    public static readonly Matcher<GameEntity> Racers = GameMatcher
        .AllOf(GameMatcher.SplineTotalTravelDistance, GameMatcher.Speed)
        .WithAnyOf(GameMatcher.Player, GameMatcher.PvpBot);

    /// <summary>Metres along the road in the player's direction. NaN without a direction, so that no comparison is true.</summary>
    public static float DistanceAheadTo(this GameEntity reference, GameEntity car) =>
        reference.MovingDirectionAlongSpline == DirectionAlongSpline.Undefined
            ? float.NaN
            : reference.MovingDirectionAlongSpline.Way() * (car.SplineTotalTravelDistance - reference.SplineTotalTravelDistance);

    /// <summary>Tests the straight distance, since a place far along a winding road can be close.</summary>
    public static bool Sees(this GameEntity reference, Vector3 place, float sightDistance)
    {
        if (!reference.hasWorldPosition || !reference.hasForward)
            return false;
        var to = (place - reference.WorldPosition) with { Y = 0 };
        return to.Length() < sightDistance && Angles.Between(reference.Forward with { Y = 0 }, to) < HalfView;
    }

    public static bool Sees(this GameEntity reference, GameEntity car, float sightDistance) =>
        car.hasWorldPosition && reference.Sees(car.WorldPosition, sightDistance);
}
