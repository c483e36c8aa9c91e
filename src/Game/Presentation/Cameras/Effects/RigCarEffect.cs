using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>Base of the camera effects that react to the followed car. Without a car they do nothing.</summary>
public abstract class RigCarEffect : CameraEffect
{
    private ICarController? _car;
    private bool _resets;

    public EffectSpace EffectSpace { get; init; }

    /// <summary>
    /// The top speed, in km/h, from which on a car feels as fast as it is. A slower one feels faster, since it is nearer to its limit.
    /// 0: all cars feel as fast as they are.
    /// </summary>
    public float UsualTopSpeed { get; init; }

    /// <summary>The followed car, also before the first update.</summary>
    protected ICarController? Car => RigCarExtensions.EnsureCarController(ref _car, SceneObject.Require<VirtualCamera>());

    /// <summary>The speed that the player should feel, in km/h.</summary>
    protected float FeltSpeed(ICarController car) =>
        car.MaxSpeedKmh > 0 && car.MaxSpeedKmh < UsualTopSpeed ? car.SpeedKmh * MathF.Sqrt(UsualTopSpeed / car.MaxSpeedKmh) : car.SpeedKmh;

    public virtual void ResetCameraState() => _resets = true;

    public sealed override void Apply(VirtualCamera camera, ref CameraState state, float deltaTime)
    {
        if (RigCarExtensions.EnsureCarController(ref _car, camera) is not { } car)
            return;
        if (_resets)
            Restart();
        _resets = false;
        // A cut has a negative delta time. The effect is still applied, or the field of view would flicker.
        Apply(car, ref state, MathF.Max(0, deltaTime));
    }

    /// <summary>Applies the effect. While the game is paused the delta time is 0, and the picture has to stay as it is.</summary>
    protected abstract void Apply(ICarController car, ref CameraState state, float deltaTime);

    protected virtual void Restart() { }
}

public static class RigCarExtensions
{
    /// <summary>Below this intensity an effect is not visible.</summary>
    public const float MinVisibleIntensity = 0.001f;

    public static ICarController? EnsureCarController(ref ICarController? car, VirtualCamera camera)
    {
        if (car is { IsPlatformObjectDestroyed: false })
            return car;
        car = null;
        if ((camera.Follow ?? camera.LookAt)?.SceneObject is { } target && !target.IsGone())
            car = target.GetInParents<ICarController>();
        return car;
    }

    /// <summary>1 inside a range, falling to 0 towards its ends over the blend distance.</summary>
    public static float GetWindowMultiplier(float value, Vector2 window, float blend)
    {
        var (low, high) = (MathF.Min(window.X, window.Y), MathF.Max(window.X, window.Y));
        blend = Math.Clamp(blend, 0, (high - low) / 2);
        if (blend <= 0)
            return IsInsideWindow(value, low, high) ? 1 : 0;
        return MathF.Min(Math.Clamp((value - low) / blend, 0, 1), Math.Clamp((high - value) / blend, 0, 1));
    }

    public static bool IsInsideWindow(float value, float min, float max) => min <= value && value <= max;
}
