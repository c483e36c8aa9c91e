/*
 * Holds the player's field of view change and glance strength for the seat camera; the setters
 * pass a changed copy of the immutable record to the inherited Change, and the resets go through
 * the same setters.
 */
using Slipline.Engine;

namespace Slipline.Game.Presentation;

/// <summary>The player's adjustments of the older camera in the driver's seat.</summary>
public interface IFirstPersonCameraCustomValuesService : IRigCameraCustomValuesService;

public sealed record FirstPersonCameraCustomValuesSaveEntity : ISavedRecord
{
    public const float MaxFovChange = 6;

    public float FOV { get; init; }
    public float Dynamic { get; init; } = 1;

    /// <summary>
    /// The limits are inclusive, and NaN in either value fails because comparisons with it are
    /// false.
    /// </summary>
    public bool IsValid() => MathF.Abs(FOV) <= MaxFovChange && Dynamic is >= 0 and <= 1;
}

public sealed class FirstPersonCameraCustomValuesService(ISaveLoad saveLoad, GameHost host)
    : RigCameraCustomValuesService<FirstPersonCameraCustomValuesSaveEntity>(saveLoad, host, "cm.ovr.val.fpv", 50020),
        IFirstPersonCameraCustomValuesService
{
    public float FOV
    {
        get => Values.FOV;
        set => Change(Values with { FOV = value });
    }
    public float Dynamic
    {
        get => Values.Dynamic;
        set => Change(Values with { Dynamic = value });
    }

    public void ResetFov() => FOV = Defaults.FOV;

    public void ResetDynamic() => Dynamic = Defaults.Dynamic;
}
