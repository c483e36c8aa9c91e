using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>Position of an indicator from the centre of the screen, and the rotation of its arrow: 0 points up.</summary>
/// <param name="IsBelow">It is at the lower edge of the screen, for a car behind.</param>
public readonly record struct OffScreenTargetIndicator(Vector2 Position, float Degrees, bool IsOutside, bool IsBelow = false)
{
    /// <summary>
    /// Above a visible target, pointing down; at the lower edge for a target behind the camera; otherwise on the frame, in the
    /// direction of the target.
    /// </summary>
    /// <param name="corners">Size of the areas in the lower corners of the screen that stay free.</param>
    public static OffScreenTargetIndicator Place(Vector2 target, bool isBehind, Vector2 screen, Insets room, Vector2 corners)
    {
        var min = new Vector2(room.Left, room.Bottom) - screen / 2;
        var max = screen / 2 - new Vector2(room.Right, room.Top);
        var corner = screen / 2 - corners;
        if (isBehind)
        {
            // A target behind and above has no point on the lower edge, only a side.
            var x = target.X * (target.Y < 0 ? min.Y / target.Y : float.MaxValue);
            return new(new Vector2(Math.Clamp(x, -corner.X, corner.X), min.Y), 180, true, IsBelow: true);
        }

        if (!IsInCorner(target) && target.X >= min.X && target.X <= max.X && target.Y >= min.Y && target.Y <= max.Y)
            return new(target, 180, false);

        var edge = new Vector2(target.X > 0 ? max.X : min.X, target.Y > 0 ? max.Y : min.Y);
        var way = MathF.Min(target.X == 0 ? float.MaxValue : edge.X / target.X, target.Y == 0 ? float.MaxValue : edge.Y / target.Y);
        var place = target * way;
        if (IsInCorner(place))
            place = target * MathF.Max(corner.X / MathF.Abs(target.X), corner.Y / -target.Y);
        return new(place, -MathF.Atan2(target.X, target.Y) * Angles.ToDegrees, true);

        bool IsInCorner(Vector2 point) => MathF.Abs(point.X) > corner.X && point.Y < -corner.Y;
    }
}
