/*
 * Builds the two cargo vehicles of the quays as static props, body first and details last. The
 * builder b holds on to the surface and colour of the last call to In, so a bare Block, Box or Bar
 * takes the paint set before it. Both functions leave early when b.IsFar is set, after one dark
 * block in place of the wheels, so what must be seen from afar has to come before that.
 */
namespace Slipline.Content.Maps;

/// <summary>What moves cargo on the quays. Its front points to +z.</summary>
internal static class DockVehicles
{
    private const uint Black = 0x222428;

    /// <summary>A heavy truck that holds a container at the end of its boom.</summary>
    public static readonly Prop ReachStacker = new(
        "reach stacker",
        // With the other containers, which saves draw calls.
        DrawDistance.Far,
        static b =>
        {
            var paint = b.Pick<uint>([0xE07820, 0xD8A820, 0xC83C2C]);
            // Height of the container's underside. The boom's tip and the frame that grips the
            // container are set from it, so the three move together.
            const float held = 3.4f;
            b.In(SurfaceKind.Satin, paint).Block(-1.5f, 0.9f, -4, 1.5f, 2.2f, 2.6f);
            b.Box(-1.7f, 1.2f, -4.6f, 1.7f, 2.7f, -3.4f);
            b.Leg(new(0, 2.6f, -3.4f), new(0, held + 3.4f, 5), 0.45f, 0.35f);
            // Starts half a container's length to the left, so that the load is centred on the
            // boom. The cast cuts the pick down to a whole row number.
            Containers.Stack(b, new(-Containers.Length / 2, held, 3.8f), 1, (int)b.Between(0, ContainerPainter.Rows), [0, 0, 0, 0]);
            b.In(SurfaceKind.Matt, 0x2C3A46).Block(-1.45f, 2.2f, -1.9f, -0.35f, 3.9f, -0.3f);
            if (b.IsFar)
            {
                b.In(SurfaceKind.Matt, Black).Block(-2, 0, -3.6f, 2, 1.3f, 2.7f, top: false);
                return;
            }
            b.In(SurfaceKind.Satin, paint).Box(-3.4f, held + 2.7f, 4.2f, 3.4f, held + 3.1f, 5.8f);
            b.Box(-1.5f, 3.9f, -2, -0.3f, 4, -0.2f);
            b.In(SurfaceKind.Satin, 0xFFA030).Box(-1, 4, -1.2f, -0.75f, 4.25f, -0.95f);
            b.In(SurfaceKind.Matt, Black).Box(-1.6f, 1, -4.7f, 1.6f, 1.4f, -4.55f);
            // Each axle lies at the height of its own radius, so the large front wheels and the
            // small rear ones both touch the ground.
            foreach (var (z, radius) in (ReadOnlySpan<(float, float)>)[(1.8f, 0.95f), (-2.9f, 0.75f)])
                b.Axle(new(-2, radius, z), new(2, radius, z), radius);
        }
    )
    {
        Solids = [new(4, 3.8f, 9.4f, 0, -0.4f)],
        Lights = [new(new(0, 3, 4), 12, Color: 0xFFC080, Halo: 0)],
    };

    /// <summary>A forklift with a pallet of boxes.</summary>
    public static readonly Prop Forklift = new(
        "forklift",
        DrawDistance.Midway,
        static b =>
        {
            b.In(SurfaceKind.Satin, 0xE8B020).Block(-0.6f, 0.3f, -1.2f, 0.6f, 1.15f, 0.7f);
            b.Box(-0.62f, 2.1f, -0.9f, 0.62f, 2.18f, 0.6f);
            b.In(SurfaceKind.Matt, b.Pick<uint>([0xC8A070, 0xD8D4C8, 0x5880A0])).Block(-0.65f, 0.45f, 1.05f, 0.65f, 1.5f, 2.15f);
            // Set before the test for IsFar because both the far block and the near posts rely on
            // it.
            b.In(SurfaceKind.Matt, Black);
            if (b.IsFar)
            {
                b.Block(-0.65f, 0, -1.1f, 0.65f, 0.4f, 0.8f, top: false);
                return;
            }
            // The rear posts carry the roof at 2.1. The mast's posts use the same x times 0.7,
            // about 0.39, and so stand closer together.
            foreach (var x in (ReadOnlySpan<float>)[-0.56f, 0.56f])
            {
                b.Bar(new(x, 1.1f, -0.8f), new(x, 2.1f, -0.8f), 0.05f, 3);
                b.Bar(new(x * 0.7f, 0.1f, 0.85f), new(x * 0.7f, 2.7f, 0.85f), 0.07f, 4);
            }
            b.Block(-0.3f, 1.1f, -0.5f, 0.3f, 1.7f, -0.1f);
            foreach (var z in (ReadOnlySpan<float>)[-0.8f, 0.45f])
                b.Axle(new(-0.65f, 0.32f, z), new(0.65f, 0.32f, z), 0.32f);
            b.In(SurfaceKind.Matt, 0xA88454).Box(-0.7f, 0.3f, 1, 0.7f, 0.45f, 2.2f);
            b.In(SurfaceKind.Satin, 0xFFA030).Box(-0.1f, 2.18f, -0.3f, 0.1f, 2.36f, -0.1f);
        }
    )
    {
        // The last two numbers shift the box: 3.4 long around z 0.5 gives -1.2 to 2.2, from the
        // back of the body to the front of the pallet.
        Solids = [new(1.4f, 2.2f, 3.4f, 0, 0.5f)],
    };
}
