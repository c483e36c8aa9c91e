namespace Slipline.Content.Maps;

/// <summary>Houses of a small town by the sea, with random variations.</summary>
internal static class Houses
{
    private const float FloorHeight = 3.1f;
    private const uint Trim = 0xD8D2C4;

    private static readonly string[] Shops = ["Café", "Bakery", "Fish", "Books"];
    private static readonly uint[] Walls = [0xD8BE94, 0xD89C60, 0xC8765A, 0xDCD2BC, 0x7FA8B0, 0xD8B454, 0xC48878, 0x94A888];
    private static readonly uint[] Roofs = [0x9C4830, 0x8E3E2C, 0xA85638, 0x844A38];
    private static readonly uint[] Shutters = [0x3F6C74, 0x4E7F5C, 0x8C4A3C, 0x3C5A86, 0x6D6A5E];
    private static readonly uint[] Awnings = [0xC4473B, 0x2F7C7A, 0xE0A43A, 0x3D5E9A, 0x6B8F4E];

    /// <summary>Terraced houses without gaps. Their fronts are 11 m wide.</summary>
    public static readonly Prop Terrace = new(
        "terrace house",
        DrawDistance.Far,
        static b => House(b, 10.9f, b.Between(9, 11), (int)b.Between(2, 4.4f), shop: b.Chance() < 0.6f)
    );

    /// <summary>A house with a garden around it.</summary>
    public static readonly Prop Cottage = new(
        "cottage",
        DrawDistance.Far,
        static b => House(b, b.Between(8, 11), b.Between(7, 9), b.Chance() < 0.6f ? 1 : 2, shop: false)
    );

    public static readonly Prop Church = new(
        "church",
        DrawDistance.Landmark,
        static b =>
        {
            var (wall, roof) = (Color.Hex(0xF3EBDA), Color.Hex(0xA94B35));
            b.In(SurfaceKind.Matt, wall).Block(-6, -1, -16, 6, 9, 10, top: false);
            b.Gable(-6, 6, -16, 10, 9, 14, 0.5f, roof, wall);
            // The tower at the front, with a clock and a pointed roof.
            b.In(SurfaceKind.Matt, wall).Block(-3, -1, 9, 3, 21, 15);
            b.Box(-3.3f, 15.5f, 8.7f, 3.3f, 16, 15.3f);
            b.Spire(new(0, 21, 12), 3.4f, 9, Color.Hex(0x4E7F74));
            b.In(SurfaceKind.Glass, 0xFFFFFF);
            b.Pane(-1, 17, 1, 20, 15.05f);
            b.In(SurfaceKind.LitWindow, 0xFFFFFF).Pane(-0.9f, 9, 0.9f, 12.5f, 15.05f);
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Matt, 0x6B4630).Pane(-1.2f, -0.5f, 1.2f, 3.2f, 15.06f);
            b.In(SurfaceKind.AlwaysLit, 0xFFF4DC).Disc(new(0, 14, 15.06f), 1.1f, 14);
            b.In(SurfaceKind.Matt, 0x22252A).Pane(-0.06f, 14, 0.06f, 14.9f, 15.1f);
            b.Pane(-0.06f, 13.95f, 0.65f, 14.07f, 15.1f);
            b.In(SurfaceKind.LitWindow, 0xFFFFFF);
            for (var z = -13; z < 8; z += 5)
            {
                b.SidePane(6.04f, z - 0.8f, 2.5f, z + 0.8f, 6.8f);
                b.SidePane(-6.04f, z - 0.8f, 2.5f, z + 0.8f, 6.8f);
            }
        }
    );

    private static void House(PropBuilder b, float width, float depth, int floors, bool shop)
    {
        var (wall, roof) = (Color.Hex(b.Pick(Walls)) * b.Between(0.92f, 1), Color.Hex(b.Pick(Roofs)) * b.Between(0.95f, 1.15f));
        var (shutter, hasBalcony) = (b.Pick(Shutters), floors > 2 && b.Chance() < 0.7f);
        var (x, eaves) = (width / 2, floors * FloorHeight + 0.6f);

        b.In(SurfaceKind.Plaster, wall).Walls(-x, -3, -depth, x, eaves, 0, 12);
        b.Ridge(-x, x, -depth, 0, eaves, eaves + depth * b.Between(0.24f, 0.33f), 0.55f, roof, wall * 0.9f);
        // A rain pipe covers the gap to the next house, through which the sky would show as a row of dots.
        b.In(SurfaceKind.Matt, wall * 0.8f).Block(x - 0.02f, -3, -0.06f, x + 0.12f, eaves - 0.5f, 0.1f, top: false);
        if (shop)
            Shop(b, x, shutter);

        var windows = Math.Max(2, (int)(width / 2.9f));
        for (var floor = shop ? 1 : 0; floor < floors; floor++)
        {
            var low = floor * FloorHeight + 1.2f;
            for (var i = 0; i < windows; i++)
            {
                var at = -x + width * (i + 0.5f) / windows;
                var glass = b.Chance() < 0.45f ? SurfaceKind.LitWindow : SurfaceKind.Glass;
                if (floor == 0 && i == windows / 2)
                    b.In(SurfaceKind.Matt, shutter).Pane(at - 0.55f, -0.1f, at + 0.55f, 2.3f, 0.06f);
                else
                    b.In(glass, 0xFFFFFF).Pane(at - 0.5f, low, at + 0.5f, low + 1.5f, 0.1f);
                if (b.IsFar || floor == 0 && i == windows / 2)
                    continue;
                b.In(SurfaceKind.Matt, shutter).Pane(at - 1, low, at + 1, low + 1.5f, 0.05f);
                b.In(SurfaceKind.Matt, Trim).Pane(at - 0.7f, low - 0.16f, at + 0.7f, low, 0.1f);
            }
            // A driver sees the gables first.
            foreach (var side in (ReadOnlySpan<float>)[-x - 0.08f, x + 0.08f])
                b.In(b.Chance() < 0.45f ? SurfaceKind.LitWindow : SurfaceKind.Glass, 0xFFFFFF)
                    .SidePane(side, -depth / 2 - 0.5f, low, -depth / 2 + 0.5f, low + 1.5f);
        }
        if (b.IsFar)
            return;
        b.In(SurfaceKind.Matt, Trim).Pane(-x, eaves - 0.5f, x, eaves, 0.05f);
        b.In(SurfaceKind.Matt, wall * 0.8f)
            .Block(x * 0.4f, eaves, -depth * 0.45f, x * 0.4f + 0.7f, eaves + depth * 0.33f + 0.8f, -depth * 0.45f + 0.7f, top: false);
        if (!hasBalcony)
            return;
        b.In(SurfaceKind.Matt, Trim).Box(-x + 0.8f, 2 * FloorHeight + 0.3f, 0, x - 0.8f, 2 * FloorHeight + 0.5f, 1);
        b.In(SurfaceKind.Ribbed, shutter).Walls(-x + 0.8f, 2 * FloorHeight + 0.5f, 0, x - 0.8f, 2 * FloorHeight + 1.3f, 1, 2);
    }

    private static void Shop(PropBuilder b, float x, uint door)
    {
        const int stripes = 7;
        var (awning, sign) = (b.Pick(Awnings), b.Pick(Shops));
        b.In(SurfaceKind.LitWindow, 0xFFFFFF).Pane(-x + 0.7f, 0.6f, x - 2.4f, 2.6f, 0.08f);
        b.In(SurfaceKind.Matt, door).Pane(x - 1.9f, 0, x - 0.8f, 2.3f, 0.08f);
        var count = b.IsFar ? 1 : stripes;
        for (var i = 0; i < count; i++)
        {
            var (from, to) = (float.Lerp(-x + 0.4f, x - 0.4f, i / (float)count), float.Lerp(-x + 0.4f, x - 0.4f, (i + 1f) / count));
            b.In(SurfaceKind.Cloth, i % 2 == 0 ? awning : Trim)
                .Mesh.Face(new(from, 2.4f, 1.6f), new(to, 2.4f, 1.6f), new(to, 3.2f, 0), new(from, 3.2f, 0));
        }
        if (!b.IsFar)
            b.Written(sign, -1.2f, 3.2f, 1.2f, 4.1f, 0.14f, isLit: true);
    }
}
