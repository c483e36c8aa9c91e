/*
 * Builds and limits rotations, converts points and directions between world and local axes, and
 * shakes objects. The Constraint methods read Euler angles, pass them through Limit, which wraps
 * and then clamps, and write them back. Point conversions rest on WorldToLocal and LocalToWorld,
 * which undo each other for the same origin. UnitOrZero guards the vector work against division by
 * zero. ShakeLocalPosition reads its strength and speed from a ShakeParams that the caller owns
 * and updates.
 */
using Slipline.Engine.Physics;

namespace Slipline.Game.Foundation;

// Angles are in degrees. A limit clamps an angle to between minus and plus its value.
public static partial class Extensions
{
    /// <summary>A rotation that lies flat on a surface and looks as nearly as possible along a direction.</summary>
    public static Quaternion SurfaceAlignedRotation(Vector3 hitNormal, Vector3 approximateForward)
    {
        // Unit vectors make the dot product below the cosine of the angle between them.
        var (normal, forward) = (UnitOrZero(hitNormal), UnitOrZero(approximateForward));
        // A forward almost parallel to the normal has no usable direction on the surface, so any
        // perpendicular one is taken. The cross product with the Y axis would vanish for a nearly
        // vertical normal, hence the X axis there.
        if (MathF.Abs(Vector3.Dot(normal, forward)) > 0.999f)
            forward = Vector3.Cross(normal, MathF.Abs(normal.Y) < 0.99f ? Vector3.UnitY : Vector3.UnitX);
        // This is the squared length: about 1 for a unit normal, and 0 if UnitOrZero rejected it.
        // The check then prevents a division by zero.
        var length = Vector3.Dot(normal, normal);
        // Takes away the part of forward along the normal. Normal (0, 1, 0) and forward (0, -0.6,
        // 0.8) leave (0, 0, 0.8), which becomes (0, 0, 1) below.
        if (length > 0)
            forward -= normal * (Vector3.Dot(normal, forward) / length);
        return Angles.LookRotation(UnitOrZero(forward), normal);
    }

    /// <summary>Keeps only the rotation about the vertical axis.</summary>
    public static Quaternion IgnoreTiltRotationXZ(this Quaternion rotation) => Angles.FromEuler(0, Angles.ToEuler(rotation).Y, 0);

    /// <summary>
    /// Turns 350 into -10, while 180 stays 180.
    /// </summary>
    public static float GetWrappedAngle(this float angle) => angle % 360 is var rest && rest > 180 ? rest - 360 : rest;

    /// <summary>
    /// Works on world angles, so a parent's rotation counts; ConstraintLocalRotation works relative
    /// to the parent.
    /// </summary>
    public static void ConstraintRotation(this Transform transform, float maxX, float maxY, float maxZ) =>
        transform.EulerAngles = Limit(transform.EulerAngles, maxX, maxY, maxZ);

    public static void ConstraintLocalRotation(this Transform transform, float maxX, float maxY, float maxZ) =>
        transform.LocalEulerAngles = Limit(transform.LocalEulerAngles, maxX, maxY, maxZ);

    public static void ConstraintLocalRotationX(this Transform transform, float max) =>
        transform.SetLocalRotationX(Limit(transform.GetLocalRotationX(), max));

    public static void ConstraintLocalRotationY(this Transform transform, float max) =>
        transform.SetLocalRotationY(Limit(transform.GetLocalRotationY(), max));

    public static void ConstraintLocalRotationZ(this Transform transform, float max) =>
        transform.SetLocalRotationZ(Limit(transform.GetLocalRotationZ(), max));

    public static void ResetRotation(this Transform transform) => transform.Rotation = Quaternion.Identity;

    public static void ResetLocalRotation(this Transform transform) => transform.LocalRotation = Quaternion.Identity;

    public static void ResetLocalPosition(this Transform transform) => transform.LocalPosition = Vector3.Zero;

    public static float GetRotationX(this Transform transform) => transform.EulerAngles.X;

    public static float GetRotationY(this Transform transform) => transform.EulerAngles.Y;

    public static float GetRotationZ(this Transform transform) => transform.EulerAngles.Z;

    public static float GetLocalRotationX(this Transform transform) => transform.LocalEulerAngles.X;

    public static float GetLocalRotationY(this Transform transform) => transform.LocalEulerAngles.Y;

    public static float GetLocalRotationZ(this Transform transform) => transform.LocalEulerAngles.Z;

    /// <summary>
    /// The Euler angles are read and written as a whole, so the other two go back as they were
    /// read.
    /// </summary>
    public static void SetLocalRotationX(this Transform transform, float value) =>
        transform.LocalEulerAngles = transform.LocalEulerAngles with { X = value };

    public static void SetLocalRotationY(this Transform transform, float value) =>
        transform.LocalEulerAngles = transform.LocalEulerAngles with { Y = value };

    public static void SetLocalRotationZ(this Transform transform, float value) =>
        transform.LocalEulerAngles = transform.LocalEulerAngles with { Z = value };

    public static Vector3 InverseTransformPoint(this RigidBody body, Vector3 point) => point.WorldToLocal(body.Position, body.Rotation);

    public static Vector3 InverseTransformPoint(this Vector3 point, Vector3 position, Quaternion rotation) =>
        point.WorldToLocal(position, rotation);

    /// <summary>
    /// Subtracts the origin first, then undoes the rotation. The other order would turn the point
    /// about the world origin. Scale plays no part.
    /// </summary>
    public static Vector3 WorldToLocal(this Vector3 point, Vector3 originPosition, Quaternion originRotation) =>
        Vector3.Transform(point - originPosition, Quaternion.Inverse(originRotation));

    /// <summary>
    /// Reverses WorldToLocal: rotates first, then adds the origin.
    /// </summary>
    public static Vector3 LocalToWorld(this Vector3 local, Vector3 originPosition, Quaternion originRotation) =>
        originPosition + Vector3.Transform(local, originRotation);

    public static Vector3 LocalToWorld(this Vector3 local, Transform origin) => origin.TransformPoint(local);

    /// <summary>
    /// A direction has no place, so only the rotation applies and the length stays the same for a
    /// unit quaternion.
    /// </summary>
    public static Vector3 TransformDirection(this Vector3 local, Quaternion rotation) => Vector3.Transform(local, rotation);

    /// <summary>Converts a world direction to the axes of an upright viewer who looks along a forward direction.</summary>
    public static Vector3 InverseTransformDirection(this Vector3 direction, Vector3 forward)
    {
        // For forward (0, 0, 1) this gives (1, 0, 0). A forward straight up or down gives zero,
        // and then X and Y of the result are 0.
        var right = UnitOrZero(Vector3.Cross(Vector3.UnitY, forward));
        var up = UnitOrZero(Vector3.Cross(forward, right));
        // Forward goes in as given, so it should have length 1 for Z to match the scale of X and
        // Y.
        return new Vector3(Vector3.Dot(direction, right), Vector3.Dot(direction, up), Vector3.Dot(direction, forward));
    }

    /// <summary>Shakes an object about its local origin. Call it every frame until the power is 0, which puts the object back.</summary>
    public static void ShakeLocalPosition(this Transform transform, ShakeParams shake)
    {
        // Strength 0.5 and magnitude 0.2 give 0.1. A noise value of 0.75 then moves the object by
        // 0.1 * 0.25 = 0.025 along an axis.
        var power = shake.Power01 * shake.Magnitude;
        var moment = transform.SceneObject.Host.Clock.Time * shake.Frequency;
        // Sets the offset from zero instead of adding to the last one, so the shake can't drift.
        // An object whose rest position isn't zero needs a parent that holds it. Each axis samples
        // the noise along a different line, so they don't move in step.
        transform.LocalPosition =
            transform.Right * (power * (Noise.At(moment, 0) - 0.5f)) + transform.Up * (power * (Noise.At(0, moment) - 0.5f));
        transform.LocalRotation = Angles.FromEuler(0, 0, 4 * power * (Noise.At(moment, moment) - 0.5f));
    }

    public static void ResetVelocity(this RigidBody body) => body.Velocity = body.AngularVelocity = Vector3.Zero;

    private static Vector3 Limit(Vector3 angles, float maxX, float maxY, float maxZ) =>
        new(Limit(angles.X, maxX), Limit(angles.Y, maxY), Limit(angles.Z, maxZ));

    /// <summary>
    /// Wrapping must come first: 350 with a limit of 30 becomes -10 and stays, while clamping alone
    /// would give 30.
    /// </summary>
    private static float Limit(float angle, float max) => angle.GetWrappedAngle().Clamp(-max, max);

    /// <summary>
    /// A vector too short to have a dependable direction becomes zero, so callers get no NaN or
    /// infinity from the division.
    /// </summary>
    private static Vector3 UnitOrZero(Vector3 vector) =>
        vector.Length() is var length && length > 0.00001f ? vector / length : Vector3.Zero;
}

/// <summary>
/// Holds the settings of one shake. ShakeLocalPosition only reads them, so fading out is up to the
/// owner, who lowers Power01 to 0.
/// </summary>
public sealed class ShakeParams
{
    public float Time { get; set; }
    /// <summary>
    /// Scales both the movement and the roll in proportion.
    /// </summary>
    public float Power01 { get; set; }

    /// <summary>Changes per second. <see cref="Magnitude"/> is in metres, and 4 times as many degrees of roll.</summary>
    public float Frequency { get; set; }
    public float Magnitude { get; set; }
}
