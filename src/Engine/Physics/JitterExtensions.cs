using Jitter2.LinearMath;
using JitterBody = Jitter2.Dynamics.RigidBody;

namespace Slipline.Engine.Physics;

internal static class JitterExtensions
{
    public static void PlaceAt(this JitterBody body, Pose pose)
    {
        body.Data.Orientation = pose.Rotation;
        body.Position = pose.Position;
    }

    /// <summary>
    /// Drops all contacts, so that the next step finds only those that still exist, and wakes bodies that rested on this
    /// one. The library would keep the contacts of sleeping bodies and of pairs that are now filtered out.
    /// </summary>
    public static void ForgetContacts(this JitterBody body)
    {
        foreach (var contact in body.Contacts)
        {
            contact.Handle.Data.UsageMask = 0;
            contact.Body1.SetActivationState(true);
            contact.Body2.SetActivationState(true);
        }
    }

    public static void ApplySurface(this JitterBody body, SurfaceMaterial surface) =>
        (body.Friction, body.Restitution) = (surface.Friction, surface.Bounciness);

    public static JSymmetricMatrix Diagonal(Vector3 values) => new(values.X, 0, 0, values.Y, 0, values.Z);
}
