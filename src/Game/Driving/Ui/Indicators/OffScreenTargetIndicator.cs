using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>Where a mark stands, counted from the middle of the screen, and how far its arrow is turned: 0 points up.</summary>
public readonly record struct OffScreenTargetIndicator(Vector2 Position, float Degrees, bool IsOutside)
{
    /// <summary>Above a target in sight, pointing down to it; else on the frame, on the way from the middle to the target.</summary>
    public static OffScreenTargetIndicator Place(Vector2 target, bool isBehind, Vector2 screen, Insets room)
    {
        var min = new Vector2(room.Left, room.Bottom) - screen / 2;
        var max = screen / 2 - new Vector2(room.Right, room.Top);
        var isInside = !isBehind && target.X >= min.X && target.X <= max.X && target.Y >= min.Y && target.Y <= max.Y;
        if (isInside)
            return new(target, 180, false);

        // A car straight behind is below the middle of the road.
        if (target.LengthSquared() < 1)
            target = -Vector2.UnitY;
        var edge = new Vector2(target.X > 0 ? max.X : min.X, target.Y > 0 ? max.Y : min.Y);
        var way = MathF.Min(target.X == 0 ? float.MaxValue : edge.X / target.X, target.Y == 0 ? float.MaxValue : edge.Y / target.Y);
        return new(target * way, -MathF.Atan2(target.X, target.Y) * Angles.ToDegrees, true);
    }
}
