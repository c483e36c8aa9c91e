/*
 * Holds the props of a desert ranch and lays them out: At returns a gate with the yard behind it
 * as a list of scenery for one place and side of the road. The wire fence is separate, made to be
 * repeated every FenceLength metres. Shapes are built by delegates on a PropBuilder, where In sets
 * the surface for the calls that follow and changes to Place move everything drawn after them. The
 * order of steps within a delegate therefore matters.
 */
namespace Slipline.Content.Maps;

/// <summary>What ranchers have built, and left, beside the road through the desert.</summary>
internal static class Ranch
{
    private const uint Timber = 0x7C6250;
    private const uint Rust = 0x8C4E30;

    /// <summary>Metres from one post of the wire fence to the next.</summary>
    public const float FenceLength = 5;

    /// <summary>A leaning post with two wires to the next one; some have snapped.</summary>
    public static readonly Prop WireFence = new(
        "wire fence",
        DrawDistance.Near,
        static b =>
        {
            var (lean, height) = (new Vector2(b.Between(-0.12f, 0.12f), b.Between(-0.12f, 0.12f)), b.Between(1.5f, 1.8f));
            b.In(SurfaceKind.Matt, Color.Lerp(Color.Hex(0x6C5442), Color.Hex(0x94806C), b.Chance()))
                .Bar(new(0, -0.3f, 0), new(lean.X, height, lean.Y), 0.09f, 3, 0.07f);
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Cloth, 0x6A5C50);
            // Each wire reaches half a fence length to both sides of its post, so wires of
            // neighbours spaced at FenceLength meet midway. Each is left out with a chance of
            // 0.15, so about 72 of 100 posts keep both.
            foreach (var up in (ReadOnlySpan<float>)[1.35f, 0.95f])
                if (b.Chance() < 0.85f)
                    b.Mesh.Face(
                        new(-FenceLength / 2, up, 0),
                        new(FenceLength / 2, up, 0),
                        new(FenceLength / 2, up + 0.035f, 0),
                        new(-FenceLength / 2, up + 0.035f, 0)
                    );
        }
    )
    {
        Spread = FenceLength / 2,
    };

    /// <summary>Two tall posts with a beam, from which the ranch's name hangs.</summary>
    public static readonly Prop Gate = new(
        "ranch gate",
        DrawDistance.Far,
        static b =>
        {
            b.In(SurfaceKind.Matt, Timber);
            foreach (var x in (ReadOnlySpan<float>)[-3.6f, 3.6f])
                b.Bar(new(x, -0.5f, 0), new(x, 5.4f, 0), 0.24f, b.IsFar ? 3 : 6);
            b.Bar(new(-4.6f, 5.1f, 0), new(4.6f, 5.2f, 0), 0.2f, b.IsFar ? 3 : 6);
            b.Box(-2.6f, 3.6f, -0.06f, 2.6f, 4.9f, 0.04f);
            // The lettering is 2 cm in front of the board's face at 0.04.
            b.Written("Ranch", -2.5f, 3.65f, 2.5f, 4.85f, 0.06f);
            if (b.IsFar)
                return;
            // One wing of the gate stands open, the other lies in the sand.
            foreach (var up in (ReadOnlySpan<float>)[0.4f, 0.9f, 1.4f])
                b.In(SurfaceKind.Matt, 0x94806C).Bar(new(-3.6f, up, 0), new(-4.4f, up - 0.15f, 3.2f), 0.06f, 3);
        }
    );

    /// <summary>A wind pump on a lattice mast, beside its round tank.</summary>
    public static readonly Prop WindPump = new(
        "wind pump",
        DrawDistance.Far,
        static b =>
        {
            const float height = 10;
            var hub = new Vector3(0, height + 0.3f, 0.7f);
            b.In(SurfaceKind.Matt, 0x7A6A60);
            foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-1.3f, -1.3f), (1.3f, -1.3f), (1.3f, 1.3f), (-1.3f, 1.3f)])
            {
                // The legs close in to 0.12 of their spread at the top, from 1.3 to about 0.16.
                b.Bar(new(x, -0.5f, z), new(x * 0.12f, height, z * 0.12f), 0.07f, 3);
                // The braces of this side of the mast.
                var (right, forward) = (-z, x);
                // A quarter turn gives the next corner, (-1.3, -1.3) to (1.3, -1.3), so the braces
                // of all four passes go round the mast.
                for (var level = 0; level < 3 && !b.IsFar; level++)
                {
                    // Has the same 0.12 at the top as the legs, so the braces stay close to them:
                    // the middle one runs from 0.71 of the spread to 0.41.
                    float Narrow(float up) => 1 - 0.88f * up;
                    var (low, high) = (level / 3f, (level + 1) / 3f);
                    b.Bar(
                        new(x * Narrow(low), height * low, z * Narrow(low)),
                        new(right * Narrow(high), height * high, forward * Narrow(high)),
                        0.035f,
                        3
                    );
                }
            }
            const int blades = 12;
            b.In(SurfaceKind.Cloth, 0xB8B0A4);
            for (var i = 0; i < blades; i++)
            {
                // Some blades are missing.
                if (i is 4 or 5)
                    continue;
                var angle = MathF.Tau * i / blades;
                // The sideways shift is an angle, so a blade widens outwards, from about 0.1 m
                // near the hub to about 0.54 m at its tip. The different z values give it its
                // twist.
                Vector3 P(float reach, float aside, float z) =>
                    hub + new Vector3(MathF.Cos(angle + aside) * reach, MathF.Sin(angle + aside) * reach, z);
                b.Mesh.Face(P(0.5f, -0.1f, 0), P(1.7f, -0.16f, 0), P(1.7f, 0.16f, 0.25f), P(0.5f, 0.1f, 0.1f));
            }
            // The tail is behind the hub at -z, and the shaft drawn next is 2 m long, so it ends
            // inside the vane.
            b.In(SurfaceKind.Cloth, Rust)
                .Mesh.Face(
                    hub + new Vector3(0, -0.5f, -3),
                    hub + new Vector3(0, -0.3f, -1.6f),
                    hub + new Vector3(0, 0.3f, -1.6f),
                    hub + new Vector3(0, 0.6f, -3)
                );
            b.In(SurfaceKind.Matt, 0x5A4C44).Bar(hub, hub - Vector3.UnitZ * 2, 0.06f, 3);
            b.In(SurfaceKind.Ribbed, 0xA0A098).Bar(new(5, -0.5f, 1), new(5, 1.9f, 1), 2, b.IsFar ? 6 : 12);
            // Moves the origin to the middle of the tank for the ring. The product puts this shift
            // before the prop's own placement; it comes last because any part drawn after it would
            // be shifted too.
            b.Place = Matrix4x4.CreateTranslation(5, 0, 1) * b.Place;
            b.In(SurfaceKind.Matt, 0x3C5C60).Ring(1.7f, 0, 2, b.IsFar ? 6 : 12);
        }
    );

    /// <summary>A pen of weathered rails with a gap where they have fallen.</summary>
    public static readonly Prop Corral = new(
        "corral",
        DrawDistance.Midway,
        static b =>
        {
            const int posts = 10;
            const float radius = 7;
            b.In(SurfaceKind.Matt, 0x8C7664);
            for (var i = 0; i < posts; i++)
            {
                // The last post connects to At(10), a full turn and so the same point as At(0),
                // which closes the pen.
                var (from, to) = (At(i), At(i + 1));
                b.Bar(from - Vector3.UnitY * 0.4f, from + Vector3.UnitY * 1.8f, 0.12f, b.IsFar ? 3 : 4);
                // The post is drawn before this skip, so the gap loses its rails but not its post.
                if (i == 3)
                    continue;
                for (var rail = 0; rail < (b.IsFar ? 1 : 3); rail++)
                {
                    var up = b.IsFar ? 1.1f : 0.55f + 0.48f * rail;
                    // A fallen rail keeps its near end and drops its far end to 0.1. This is
                    // fixed, not random: for i = 2 and rail = 1 the sum is 7, so that rail runs
                    // from 1.03 down to 0.1.
                    var fallen = !b.IsFar && (i * 3 + rail) % 7 == 0 ? up - 0.1f : 0;
                    b.Bar(from + Vector3.UnitY * up, to + Vector3.UnitY * (up - fallen), 0.065f, 3);
                }
            }

            static Vector3 At(int post)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * post / posts);
                // The factor 0.8 makes the pen an oval of 14 by 11.2 m.
                return new Vector3(cos * radius, 0, sin * radius * 0.8f);
            }
        }
    );

    /// <summary>A pickup truck that has rusted for decades, sunk into the sand.</summary>
    public static readonly Prop Pickup = new(
        "wrecked pickup",
        DrawDistance.Midway,
        static b =>
        {
            var paint = Color.Hex(b.Pick<uint>([0x6E9490, 0xA8683C, 0xB49C6C]));
            // Tilts the truck by 4 degrees, then sinks it by 0.12, and only then applies the
            // prop's own placement. It has to come before the first shape, or that part would
            // stand straight.
            b.Place = Matrix4x4.CreateRotationZ(0.07f) * Matrix4x4.CreateTranslation(0, -0.12f, 0) * b.Place;
            b.In(SurfaceKind.Matt, paint).Frustum(0.35f, -0.95f, 0.95f, -2.6f, 2.5f, 1.05f, 0.06f, -2.55f, 2.4f);
            b.Frustum(1.05f, -0.72f, 0.72f, 0.9f, 2.4f, 1.38f, 0.1f, 0.95f, 2.2f);
            b.In(SurfaceKind.Matt, 0x1E1C1A).Frustum(1.05f, -0.86f, 0.86f, -0.75f, 0.95f, 1.72f, 0.12f, -0.6f, 0.5f);
            b.In(SurfaceKind.Matt, Rust).Box(-0.78f, 1.7f, -0.66f, 0.78f, 1.8f, 0.56f);
            if (b.IsFar)
                return;
            // These bed walls have no In of their own and take the rust set for the roof, so a
            // surface change in between would recolour them.
            b.Box(-0.98f, 1.03f, -2.6f, -0.86f, 1.28f, -0.8f);
            b.Box(0.86f, 1.03f, -2.6f, 0.98f, 1.28f, -0.8f);
            b.In(SurfaceKind.Matt, 0x4A3426).Box(-0.82f, 1.05f, -2.5f, 0.82f, 1.08f, -0.85f);
            b.In(SurfaceKind.Matt, Rust).Box(-0.99f, 0.55f, 0.2f, 0.99f, 0.85f, 1.1f);
            b.Box(-1, 0.32f, 2.5f, 1, 0.5f, 2.62f);
            b.In(SurfaceKind.Matt, 0xC8C0A8).Box(-0.8f, 0.7f, 2.42f, -0.5f, 0.95f, 2.52f);
            foreach (var z in (ReadOnlySpan<float>)[-1.6f, 1.6f])
                b.In(SurfaceKind.Matt, 0x2C2622).Drum(new(-1, 0.36f, z), new(1, 0.36f, z), 0.38f, 8, Color.Hex(Rust));
        }
    );

    /// <summary>A ranch behind its gate at a distance along the road.</summary>
    public static Scenery[] At(float distance, Side side)
    {
        // Any side other than Left, Both included, counts as right. The sign mirrors the offsets:
        // At(500, Side.Left) puts the cabin at 530 and -44.
        var right = side == Side.Left ? -1 : 1;
        return
        [
            new Beside(Gate, distance, right * 15),
            new Beside(WindPump, distance + 26, right * 27, Facing.Traffic),
            new Beside(Corral, distance + 8, right * 36),
            new Beside(Pickup, distance + 16, right * 17.5f, Facing.Traffic),
            new Beside(DesertPlants.DeadTree, distance - 14, right * 20),
            new Beside(Country.Cabin, distance + 30, right * 44),
            new Beside(Roadside.Lantern, distance + 14, right * 38),
        ];
    }
}
