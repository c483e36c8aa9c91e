using Slipline.Engine.Entities;

namespace Slipline.Game.World.Traffic;

internal static class TrafficMatchers
{
    /// <summary>Whoever looks at the road: traffic lives around the camera, which travels with the player.</summary>
    public static readonly Matcher<GameEntity> Reference =
        GameMatcher.AllOf(GameMatcher.GameCamera, GameMatcher.MovingDirectionAlongSpline, GameMatcher.SplineTotalTravelDistance);

    public static bool IsSpawnerOf(this GameEntity spawner, GameEntity car) =>
        spawner.InitialRoadLine == car.InitialRoadLine && spawner.TargetMovingDirectionAlongSpline == car.TargetMovingDirectionAlongSpline;
}
