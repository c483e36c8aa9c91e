/*
 * Holds the player's adjustments of the chase camera in one immutable record and offers each as a
 * property. A setter copies the record with one value replaced and hands the copy to Change in the
 * base class, and the resets go the same way with values from Defaults. The record carries the
 * allowed ranges and checks itself against them in IsValid.
 */
using Slipline.Engine;

namespace Slipline.Game.Presentation;

/// <summary>The player's adjustments of the older chase camera.</summary>
public interface IThirdPersonCameraCustomValuesService : IRigCameraCustomValuesService
{
    /// <summary>
    /// An adjustment and not the full distance: it is 0 by default and may be negative.
    /// </summary>
    float Distance { get; set; }
    float Height { get; set; }

    /// <summary>Degrees by which the camera looks further down.</summary>
    float Angle { get; set; }

    /// <summary>Seconds until the camera returns behind the car. About 0 switches dragging off.</summary>
    float OrbitDuration { get; set; }
    /// <summary>
    /// Follows from OrbitDuration, so it has no setter and is not saved.
    /// </summary>
    bool IsOrbitEnabled { get; }

    void ResetValues();
    void ResetDistance();
    void ResetHeight();
    void ResetAngle();
    void ResetOrbitDuration();
}

public sealed record ThirdPersonCameraCustomValuesSaveEntity : ISavedRecord
{
    /// <summary>
    /// In each range X is the lowest and Y the highest value.
    /// </summary>
    public static readonly Vector2 AngleRange = new(-20, 20);
    public static readonly Vector2 HeightRange = new(-1.15f, 1.5f);
    public static readonly Vector2 DistanceRange = new(-1.25f, 2);
    public static readonly Vector2 DynamicRange = new(0, 1);
    public static readonly Vector2 FovRange = new(-33, 27);
    public static readonly Vector2 OrbitDurationRange = new(0, 20);

    public float Angle { get; init; }
    public float Height { get; init; }
    public float Distance { get; init; }
    /// <summary>
    /// The default is the top of the range, so the player can only weaken the effects.
    /// </summary>
    public float Dynamic { get; init; } = 1;
    public float FOV { get; init; }
    public float OrbitDuration { get; init; } = 1;

    /// <summary>
    /// One bad value rejects the whole record: an angle of 25 fails even if the rest fits.
    /// </summary>
    public bool IsValid() =>
        Angle.IsInRange(AngleRange)
        && Height.IsInRange(HeightRange)
        && Distance.IsInRange(DistanceRange)
        && Dynamic.IsInRange(DynamicRange)
        && FOV.IsInRange(FovRange)
        && OrbitDuration.IsInRange(OrbitDurationRange);
}

public sealed class ThirdPersonCameraCustomValuesService(ISaveLoad saveLoad, GameHost host)
    : RigCameraCustomValuesService<ThirdPersonCameraCustomValuesSaveEntity>(saveLoad, host, SaveKey, 50021),
        IThirdPersonCameraCustomValuesService
{
    /// <summary>
    /// Names the saved record. With another key, values that players have already saved would not
    /// be found.
    /// </summary>
    public const string SaveKey = "cm.ovr.val";

    public float Distance
    {
        get => Values.Distance;
        // Replaces the record instead of changing it, so the other values carry over and a
        // reference to the old record still shows the old state. The range is not checked at this
        // point.
        set => Change(Values with { Distance = value });
    }
    public float Height
    {
        get => Values.Height;
        set => Change(Values with { Height = value });
    }
    public float Angle
    {
        get => Values.Angle;
        set => Change(Values with { Angle = value });
    }
    public float Dynamic
    {
        get => Values.Dynamic;
        set => Change(Values with { Dynamic = value });
    }
    public float FOV
    {
        get => Values.FOV;
        set => Change(Values with { FOV = value });
    }
    public float OrbitDuration
    {
        get => Values.OrbitDuration;
        set => Change(Values with { OrbitDuration = value });
    }

    /// <summary>
    /// A value of exactly 0.01 still counts as off, and 0.02 as on. The margin lets a slider that
    /// stops just above zero switch dragging off.
    /// </summary>
    public bool IsOrbitEnabled => OrbitDuration > 0.01f;

    /// <summary>
    /// Replaces all values in a single change, while the resets below touch one value each.
    /// </summary>
    public void ResetValues() => Change(Defaults);

    /// <summary>
    /// Goes through the property, so a reset takes the same path as a change by the player.
    /// </summary>
    public void ResetDistance() => Distance = Defaults.Distance;

    public void ResetHeight() => Height = Defaults.Height;

    public void ResetAngle() => Angle = Defaults.Angle;

    public void ResetDynamic() => Dynamic = Defaults.Dynamic;

    public void ResetFov() => FOV = Defaults.FOV;

    public void ResetOrbitDuration() => OrbitDuration = Defaults.OrbitDuration;
}
