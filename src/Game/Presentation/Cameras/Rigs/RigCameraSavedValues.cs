/*
 * Defines the saved adjustments with their defaults and permitted ranges, X being the lower limit
 * and Y the upper. The same ranges limit the panel's slider and decide IsValid, so narrowing one
 * can make records saved earlier invalid.
 */
namespace Slipline.Game.Presentation;

public sealed record OrbitRigCameraCustomValuesSaveEntity : ISavedRecord
{
    public static readonly Vector2 FovRange = new(-20, 40);
    public static readonly Vector2 HeightRange = new(-1.15f, 1);
    public static readonly Vector2 DistanceRange = new(-2, 2);
    public static readonly Vector2 TiltRange = new(-3, 3);
    public static readonly Vector2 OrbitDurationRange = new(0, 60);
    public static readonly Vector2 DynamicRange = new(0, 2);

    public float FOV { get; init; }
    public float Height { get; init; }
    public float Distance { get; init; }
    public float Tilt { get; init; }
    /// <summary>
    /// Not neutral at 0 like the added values: 0 would mean no wait before the camera returns.
    /// </summary>
    public float OrbitDuration { get; init; } = 2;
    public float Dynamic { get; init; } = 1;

    /// <summary>
    /// One value outside its range makes the whole record invalid. A new property needs its check
    /// here too.
    /// </summary>
    public bool IsValid() =>
        FOV.IsInRange(FovRange)
        && Height.IsInRange(HeightRange)
        && Distance.IsInRange(DistanceRange)
        && Tilt.IsInRange(TiltRange)
        && OrbitDuration.IsInRange(OrbitDurationRange)
        && Dynamic.IsInRange(DynamicRange);
}

public sealed record FirstPersonRigCameraCustomValuesSaveEntity : ISavedRecord
{
    public static readonly Vector2 FovRange = new(-20, 20);
    public static readonly Vector2 VerticalOffsetRange = new(-0.1f, 0.1f);
    /// <summary>
    /// Starts at 0, the default, so the seat view can move forwards but not back.
    /// </summary>
    public static readonly Vector2 HorizontalOffsetRange = new(0, 0.3f);
    public static readonly Vector2 DynamicRange = new(0, 2);

    public float FOV { get; init; }
    public float VerticalOffset { get; init; }
    public float HorizontalOffset { get; init; }
    /// <summary>
    /// A factor, so 1 leaves the effects unchanged and 0 removes them.
    /// </summary>
    public float Dynamic { get; init; } = 1;

    public bool IsValid() =>
        FOV.IsInRange(FovRange)
        && VerticalOffset.IsInRange(VerticalOffsetRange)
        && HorizontalOffset.IsInRange(HorizontalOffsetRange)
        && Dynamic.IsInRange(DynamicRange);
}
