using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps.Props;

/// <summary>Houses of a small town by the sea, each a little different from the next.</summary>
internal static class Houses
{
    private static readonly uint[] Walls = [0xD8BE94, 0xD89C60, 0xC8765A, 0xDCD2BC, 0x7FA8B0, 0xD8B454, 0xC48878, 0x94A888];
    private static readonly uint[] Roofs = [0x9C4830, 0x8E3E2C, 0xA85638, 0x844A38];
    private static readonly uint[] Shutters = [0x3F6C74, 0x4E7F5C, 0x8C4A3C, 0x3C5A86, 0x6D6A5E];
    private static readonly uint[] Awnings = [0xC4473B, 0x2F7C7A, 0xE0A43A, 0x3D5E9A, 0x6B8F4E];

    /// <summary>Houses that stand wall to wall; their fronts are 11 m wide.</summary>
    public static readonly Prop Terrace = new("terrace house", Seen.Far, static b => House(b, 10.9f, b.Between(9, 11), (int)b.Between(2, 4.4f), shop: b.Chance() < 0.6f));

    /// <summary>A house with a garden around it.</summary>
    public static readonly Prop Cottage = new("cottage", Seen.Far, static b => House(b, b.Between(8, 11), b.Between(7, 9), b.Chance() < 0.6f ? 1 : 2, shop: false));

    public static readonly Prop Church = new("church", Seen.Landmark, static b =>
    {
        var (wall, roof) = (Color.Hex(0xF3EBDA), Color.Hex(0xA94B35));
        b.In(Stuff.Matt, wall).Block(-6, -1, -16, 6, 9, 10, top: false);
        b.Gable(-6, 6, -16, 10, 9, 14, 0.5f, roof, wall);
        // The tower at the front, with a clock and a pointed roof.
        b.In(Stuff.Matt, wall).Block(-3, -1, 9, 3, 21, 15);
        b.Box(-3.3f, 15.5f, 8.7f, 3.3f, 16, 15.3f);
        b.Spire(new(0, 21, 12), 3.4f, 9, Color.Hex(0x4E7F74));
        b.In(Stuff.Glass, 0xFFFFFF);
        b.Pane(-1, 17, 1, 20, 15.05f);
        b.In(Stuff.LitWindow, 0xFFFFFF).Pane(-0.9f, 9, 0.9f, 12.5f, 15.05f);
        if (b.IsFar) return;
        b.In(Stuff.Matt, 0x6B4630).Pane(-1.2f, -0.5f, 1.2f, 3.2f, 15.06f);
        b.In(Stuff.AlwaysLit, 0xFFF4DC).Disc(new(0, 14, 15.06f), 1.1f, 14);
        b.In(Stuff.Matt, 0x22252A).Pane(-0.06f, 14, 0.06f, 14.9f, 15.1f);
        b.Pane(-0.06f, 13.95f, 0.65f, 14.07f, 15.1f);
        b.In(Stuff.LitWindow, 0xFFFFFF);
        for (var z = -13; z < 8; z += 5)
        {
            b.SidePane(6.04f, z - 0.8f, 2.5f, z + 0.8f, 6.8f);
            b.SidePane(-6.04f, z - 0.8f, 2.5f, z + 0.8f, 6.8f);
        }
    });

    private static void House(Brush b, float width, float depth, int floors, bool shop)
    {
        const float floorHeight = 3.1f;
        var (wall, roof) = (Color.Hex(b.Pick(Walls)) * b.Between(0.92f, 1), Color.Hex(b.Pick(Roofs)) * b.Between(0.88f, 1.05f));
        var (shutter, awning) = (b.Pick(Shutters), b.Pick(Awnings));
        var (x, front, back, eaves) = (width / 2, 0f, -depth, floors * floorHeight + 0.4f);
        var isFlat = b.Chance() < 0.16f;

        b.In(Stuff.Matt, wall).Block(-x, -2, back, x, eaves, front, top: isFlat);
        if (isFlat)
        {
            b.In(Stuff.Matt, wall * 0.9f);
            b.Box(-x - 0.15f, eaves, back - 0.15f, x + 0.15f, eaves + 0.45f, front + 0.15f);
        }
        else b.Ridge(-x, x, back, front, eaves, eaves + depth * b.Between(0.24f, 0.33f), 0.45f, roof, wall);

        var windows = Math.Max(2, (int)(width / 2.9f));
        for (var floor = 0; floor < floors; floor++)
        {
            var low = floor * floorHeight + 1;
            if (floor == 0 && shop)
            {
                b.In(b.Chance() < 0.7f ? Stuff.LitWindow : Stuff.Glass, 0xFFFFFF).Pane(-x + 0.7f, 0.6f, x - 2.4f, 2.6f, front + 0.04f);
                if (b.IsFar) continue;
                b.In(Stuff.Matt, awning);
                b.Mesh.Face(new(-x + 0.4f, 2.5f, front + 1.5f), new(x - 0.4f, 2.5f, front + 1.5f), new(x - 0.4f, 3, front), new(-x + 0.4f, 3, front));
                b.In(Stuff.Matt, 0xF4EFE4);
                b.Pane(-x + 0.4f, 2.3f, x - 0.4f, 2.5f, front + 1.5f);
                b.In(Stuff.Matt, shutter).Pane(x - 1.9f, 0, x - 0.8f, 2.2f, front + 0.05f);
                continue;
            }
            for (var i = 0; i < windows; i++)
            {
                var at = -x + width * (i + 0.5f) / windows;
                var isDoor = floor == 0 && i == windows / 2;
                var isLit = b.Chance() < 0.45f;
                if (b.IsFar)
                {
                    if (!isDoor) b.In(isLit ? Stuff.LitWindow : Stuff.Glass, 0xFFFFFF).Pane(at - 0.55f, low, at + 0.55f, low + 1.45f, front + 0.06f);
                    continue;
                }
                if (isDoor)
                {
                    b.In(Stuff.Matt, shutter).Pane(at - 0.55f, -0.1f, at + 0.55f, 2.2f, front + 0.05f);
                    continue;
                }
                b.In(Stuff.Matt, 0xF8F4EA).Pane(at - 0.6f, low - 0.08f, at + 0.6f, low + 1.48f, front + 0.03f);
                b.In(isLit ? Stuff.LitWindow : Stuff.Glass, 0xFFFFFF).Pane(at - 0.5f, low, at + 0.5f, low + 1.4f, front + 0.06f);
                b.In(Stuff.Matt, shutter).Pane(at - 1.02f, low, at - 0.6f, low + 1.4f, front + 0.07f);
                b.Pane(at + 0.6f, low, at + 1.02f, low + 1.4f, front + 0.07f);
            }
        }
        if (b.IsFar) return;
        b.In(Stuff.LitWindow, 0xFFFFFF);
        b.SidePane(x + 0.04f, back + depth * 0.3f, eaves - 2.2f, back + depth * 0.3f + 1, eaves - 0.8f);
        b.SidePane(-x - 0.04f, back + depth * 0.6f, eaves - 2.2f, back + depth * 0.6f + 1, eaves - 0.8f);
        if (!isFlat) b.In(Stuff.Matt, wall * 0.85f).Block(x * 0.4f, eaves, back + depth * 0.25f, x * 0.4f + 0.7f, eaves + depth * 0.33f + 0.8f, back + depth * 0.25f + 0.7f);
    }
}
