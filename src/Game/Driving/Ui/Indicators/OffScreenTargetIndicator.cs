using Slipline.Engine.Ui;

namespace Slipline.Game.Driving;

/// <summary>Position of an indicator from the centre of the screen, and the rotation of its arrow: 0 points up.</summary>
public readonly record struct OffScreenTargetIndicator(Vector2 Position, float Degrees)
{
    /// <summary>
    /// Above a visible target, pointing down; at the side of the screen for a target beside the picture; in the middle of the
    /// lower edge for all targets behind the camera; otherwise on the frame, in the direction of the target.
    /// </summary>
    /// <param name="corners">Size of the areas in the lower corners of the screen that stay free.</param>
    public static OffScreenTargetIndicator Place(Vector2 target, bool isBehind, Vector2 screen, Insets room, Vector2 corners)
    {
        var min = new Vector2(room.Left, room.Bottom) - screen / 2;
        var max = screen / 2 - new Vector2(room.Right, room.Top);
        if (isBehind)
            return new(new Vector2(0, min.Y), 180);

        var corner = Vector2.Max(screen / 2 - corners, Vector2.Zero);
        var isInCorner = MathF.Abs(target.X) > corner.X && target.Y < -corner.Y;
        if (isInCorner || target.X < min.X || target.X > max.X)
        {
            var side = target.X > 0 ? max.X : min.X;
            var height = Math.Clamp(target.Y * MathF.Min(1, side / target.X), -corner.Y, max.Y);
            return new(new Vector2(side, height), target.X > 0 ? -90 : 90);
        }

        if (target.Y >= min.Y && target.Y <= max.Y)
            return new(target, 180);

        var place = target * ((target.Y > 0 ? max.Y : min.Y) / target.Y);
        return new(place, -MathF.Atan2(target.X, target.Y) * Angles.ToDegrees);
    }
}
