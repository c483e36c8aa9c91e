using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>Whoever looks at the road: traffic lives around the camera, which travels with the player.</summary>
internal static class TrafficReference
{
    /// <summary>Degrees to either side: a wide window, and a camera that swings.</summary>
    private const float HalfView = 70;

    public static readonly Matcher<GameEntity> Matcher = GameMatcher.AllOf(
        GameMatcher.GameCamera,
        GameMatcher.MovingDirectionAlongSpline,
        GameMatcher.SplineTotalTravelDistance
    );

    /// <summary>The player and the opponents, who get the same courtesies from traffic.</summary>
    public static readonly Matcher<GameEntity> Racers = GameMatcher
        .AllOf(GameMatcher.SplineTotalTravelDistance, GameMatcher.Speed)
        .WithAnyOf(GameMatcher.Player, GameMatcher.PvpBot);

    /// <summary>Metres along the road on the player's way; not a number while he has none, so that no comparison holds.</summary>
    public static float DistanceAheadTo(this GameEntity reference, GameEntity car) =>
        reference.MovingDirectionAlongSpline == DirectionAlongSpline.Undefined
            ? float.NaN
            : reference.MovingDirectionAlongSpline.Way() * (car.SplineTotalTravelDistance - reference.SplineTotalTravelDistance);

    /// <summary>What is far away along a winding road can be near for the eye.</summary>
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
