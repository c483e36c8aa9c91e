namespace Slipline.Game.Ai;

public static class NearPlayerExtensions
{
    /// <summary>Both ranges are half extents around the player: metres across and along the road.</summary>
    public static GameEntity SetupNearPlayerVariables(this GameEntity car, Vector2 enterRange, Vector2 exitRange) =>
        car.AddNearPlayerInnerRange(enterRange).AddNearPlayerOuterRange(exitRange);

    public static GameEntity StopTrackNearPlayer(this GameEntity car)
    {
        car.isTrackNearPlayer = false;
        car.isNearPlayer = false;
        return car;
    }

    public static GameEntity ContinueTrackNearPlayer(this GameEntity car)
    {
        car.isTrackNearPlayer = true;
        return car;
    }
}
