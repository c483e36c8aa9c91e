namespace Slipline.Game.Driving;

/// <summary>Position of an indicator from the centre of the screen, and the rotation of its arrow: 0 points up.</summary>
public readonly record struct OffScreenTargetIndicator(Vector2 Position, float Degrees)
{
    /// <summary>Takes any direction out of the screen, without changing it.</summary>
    private const float FarAway = 1e4f;

    /// <summary>Above a visible target, pointing down; otherwise where the way to the target leaves the area, pointing at it.</summary>
    /// <param name="target">From the centre of the screen. Of a target behind the camera, only the direction counts.</param>
    public static OffScreenTargetIndicator Place(Vector2 target, bool isBehind, Vector2 screen, IndicatorArea area)
    {
        var way = isBehind ? target * FarAway : target;
        var end = area.EndOf(way, screen);
        return end == way ? new(end, 180) : new(end, -MathF.Atan2(end.X, end.Y) * Angles.ToDegrees);
    }
}
