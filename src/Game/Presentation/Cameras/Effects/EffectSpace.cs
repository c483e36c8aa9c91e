/*
 * Lets camera effects add movement, rotation and field of view to a camera state without knowing
 * how the chosen axes relate to it. Move and Turn convert their input through the two Get methods
 * and store the result as corrections, so effects that run one after another build on each other.
 */
using Slipline.Engine.Cameras;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>The axes along which an effect moves and rotates the camera: the camera's own, the car's or the world's.</summary>
public enum EffectSpace
{
    Camera = 0,
    Target = 1,
    Global = 2,
}

public static class CameraSpaceUtility
{
    public static void Move(this ref CameraState state, EffectSpace space, ICarController? car, Vector3 offset) =>
        state.PositionCorrection += state.GetPositionCorrection(space, car, offset);

    /// <summary>
    /// Assigns where Move adds, because the returned rotation already contains the earlier
    /// correction.
    /// </summary>
    public static void Turn(this ref CameraState state, EffectSpace space, ICarController? car, Vector3 euler) =>
        state.OrientationCorrection = state.GetOrientationCorrection(space, car, euler);

    public static void Widen(this ref CameraState state, float degrees)
    {
        // A field of view of zero or less is left as it is.
        if (state.Lens.FieldOfView > 0)
            state.Lens = state.Lens with { FieldOfView = state.Lens.FieldOfView + degrees };
    }

    /// <summary>
    /// Without a car, Target falls back to the world's axes.
    /// </summary>
    public static Vector3 GetPositionCorrection(this in CameraState state, EffectSpace space, ICarController? car, Vector3 offset) =>
        space switch
        {
            EffectSpace.Camera => Vector3.Transform(offset, state.Orientation),
            EffectSpace.Target when car != null => Vector3.Transform(offset, car.Transform.Rotation),
            _ => offset,
        };

    /// <summary>The camera's whole orientation correction, including earlier ones.</summary>
    public static Quaternion GetOrientationCorrection(this in CameraState state, EffectSpace space, ICarController? car, Vector3 euler)
    {
        var turn = Angles.FromEuler(euler);
        if (space == EffectSpace.Camera)
            return state.OrientationCorrection * turn;
        // Rewrites a turn about the car's axes as the same turn about the world's, which the last
        // line expects.
        if (space == EffectSpace.Target && car != null)
            turn = car.Transform.Rotation * turn * Quaternion.Inverse(car.Transform.Rotation);
        // Solves for the correction: the raw orientation times this result equals the turn applied
        // on top of the current orientation.
        return Quaternion.Inverse(state.RawOrientation) * turn * state.Orientation;
    }
}
