namespace Slipline.Engine.Maths;

/// <summary>
/// Conversions of rotations in degrees. The space is left-handed: x right, y up, z forward, and a positive yaw turns right.
/// Euler angles apply z first, then x, then y, and are returned between 0 and 360.
/// </summary>
public static class Angles
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion FromEuler(float x, float y, float z) => FromEuler(new Vector3(x, y, z));

    public static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * ToRadians);

    public static Vector3 ToEuler(Quaternion q)
    {
        var sinPitch = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        float x,
            y,
            z;
        if (MathF.Abs(sinPitch) > 0.99999f)
        {
            // Straight up or down, yaw and roll have the same axis: assign it all to yaw.
            x = MathF.CopySign(MathF.PI / 2, sinPitch);
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            x = MathF.Asin(sinPitch);
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Wrap360(x * ToDegrees), Wrap360(y * ToDegrees), Wrap360(z * ToDegrees));
    }

    /// <summary>The rotation whose forward axis points along a direction.</summary>
    public static Quaternion LookRotation(Vector3 forward, Vector3? up = null)
    {
        if (forward.LengthSquared() < 1e-12f)
            return Quaternion.Identity;
        var f = Vector3.Normalize(forward);
        var r = Vector3.Cross(up ?? Vector3.UnitY, f);
        r =
            r.LengthSquared() < 1e-10f
                ? Vector3.Normalize(Vector3.Cross(MathF.Abs(f.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY, f))
                : Vector3.Normalize(r);
        var u = Vector3.Cross(f, r);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(r.X, r.Y, r.Z, 0, u.X, u.Y, u.Z, 0, f.X, f.Y, f.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The shortest turn that takes one unit direction to another.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        var cosine = Vector3.Dot(from, to);
        // For a half turn every perpendicular axis is equally short.
        if (cosine < -0.99999f)
            return Quaternion.CreateFromAxisAngle(
                Vector3.Normalize(Vector3.Cross(from, MathF.Abs(from.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY)),
                MathF.PI
            );
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + cosine));
    }

    /// <summary>Wraps an angle to 0 (included) to 360 (excluded).</summary>
    public static float Wrap360(float degrees)
    {
        var wrapped = degrees % 360;
        if (wrapped < 0)
            wrapped += 360;
        return wrapped >= 360 ? 0 : wrapped;
    }

    /// <summary>The shortest way from one angle to another: above -180, up to 180.</summary>
    public static float Delta(float from, float to)
    {
        var delta = Wrap360(to - from);
        return delta > 180 ? delta - 360 : delta;
    }

    /// <summary>The angle between two directions, 0 to 180 degrees.</summary>
    public static float Between(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * ToDegrees;
    }

    /// <summary>The angle from one direction to another. About the up axis, a turn to the right is positive.</summary>
    public static float Signed(Vector3 from, Vector3 to, Vector3 axis) =>
        Vector3.Dot(axis, Vector3.Cross(from, to)) < 0 ? -Between(from, to) : Between(from, to);

    /// <summary>The yaw of a rotation, also while it looks up or down.</summary>
    public static float Heading(Quaternion rotation)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        var flat = MathF.Abs(forward.Y) < 0.9999f ? forward : Vector3.Transform(Vector3.UnitY, rotation) * -MathF.Sign(forward.Y);
        return MathF.Atan2(flat.X, flat.Z) * ToDegrees;
    }
}
