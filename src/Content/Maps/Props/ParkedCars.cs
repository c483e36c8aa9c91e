namespace Slipline.Content.Maps;

internal static class ParkedCars
{
    private static readonly uint[] Paints = [0xB9BDC2, 0xEDEBE6, 0x2E3A4A, 0x8C2F2B, 0x3E6E86, 0x4B5A44, 0xD8A53C, 0x26282C, 0x7F8C95];

    public static readonly Prop Hatchback = Parked(4.1f, 1.72f, 1.46f, -1.75f, -0.95f);
    public static readonly Prop Saloon = Parked(4.6f, 1.8f, 1.42f, -1.25f, -0.6f);
    public static readonly Prop Van = Parked(5, 1.95f, 2.3f, -2.4f, -2.3f);

    private static Prop Parked(float length, float width, float height, float rear, float rearTop) =>
        new("parked car", DrawDistance.Midway, b => Car(b, length, width, height, rear, rearTop)) { Solids = [new(width, height, length)] };

    /// <summary>
    /// Builds a parked car. The cabin reaches back to <paramref name="rear"/> at its foot and <paramref name="rearTop"/> at
    /// its roof.
    /// </summary>
    private static void Car(PropBuilder b, float length, float width, float height, float rear, float rearTop)
    {
        var (x, z, belt) = (width / 2, length / 2, 0.92f);
        var paint = Color.Hex(b.Pick(Paints));
        b.In(SurfaceKind.Satin, paint);
        if (b.IsFar)
        {
            b.Block(-x, 0.25f, -z, x, belt, z);
            b.In(SurfaceKind.Glass, 0xFFFFFF).Frustum(belt, -x + 0.08f, x - 0.08f, rear, 1.1f, height, 0.16f, rearTop, 0.3f);
            return;
        }
        b.Frustum(0.28f, -x + 0.03f, x - 0.03f, -z + 0.12f, z - 0.1f, 0.6f, -0.03f, -z, z);
        b.Frustum(0.6f, -x, x, -z, z, belt, 0.05f, -z + 0.08f, z - 0.3f);
        b.In(SurfaceKind.Glass, 0xFFFFFF).Frustum(belt, -x + 0.09f, x - 0.09f, rear, 1.15f, height - 0.06f, 0.16f, rearTop, 0.3f);
        b.In(SurfaceKind.Satin, paint).Box(-x + 0.24f, height - 0.06f, rearTop, x - 0.24f, height, 0.32f);
        foreach (var wheelZ in (ReadOnlySpan<float>)[-z + 0.8f, z - 0.85f])
        {
            b.In(SurfaceKind.Matt, 0x1B1C1F).Drum(new(-x - 0.01f, 0.32f, wheelZ), new(x + 0.01f, 0.32f, wheelZ), 0.33f, 8);
            b.In(SurfaceKind.Matt, 0x9A9DA2);
            foreach (var side in (ReadOnlySpan<float>)[-x - 0.02f, x + 0.02f])
                b.SidePane(side, wheelZ - 0.13f, 0.19f, wheelZ + 0.13f, 0.45f);
        }
        b.In(SurfaceKind.Satin, 0x8E1B1B).Box(-x + 0.06f, 0.64f, -z - 0.02f, -x + 0.42f, 0.8f, -z + 0.1f);
        b.Box(x - 0.42f, 0.64f, -z - 0.02f, x - 0.06f, 0.8f, -z + 0.1f);
        b.In(SurfaceKind.Satin, 0xF4F6F8).Box(-x + 0.06f, 0.58f, z - 0.14f, -x + 0.42f, 0.74f, z + 0.02f);
        b.Box(x - 0.42f, 0.58f, z - 0.14f, x - 0.06f, 0.74f, z + 0.02f);
    }
}
