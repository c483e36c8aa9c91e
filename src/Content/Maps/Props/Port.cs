using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps.Props;

/// <summary>Quays, yards and what is moored at them.</summary>
internal static class Port
{
    public const float ContainerLength = 12.2f;
    public const float ContainerWidth = 2.44f;
    public const float ContainerHeight = 2.6f;

    public static readonly uint[] Paints = [0xB5482F, 0x2E5E8C, 0x3F7A5A, 0xD08A32, 0x7A7E84, 0x8C2F3A, 0xE0DCCF, 0x2F6E78];

    /// <summary>A crane that reaches out over the ships, to its +z.</summary>
    public static readonly Prop Crane = new("quay crane", Seen.Landmark, static b =>
    {
        var paint = Color.Hex(b.Pick<uint>([0xD9582F, 0x2F6FA8, 0xE8E4DA]));
        b.In(Stuff.Satin, paint);
        foreach (var x in (ReadOnlySpan<float>)[-9, 9])
        {
            foreach (var z in (ReadOnlySpan<float>)[-9, 9])
            {
                b.Leg(new(x, 0, z), new(x * 0.75f, 34, z), 0.9f, 0.7f);
                b.Box(x - 1.6f, 0, z - 1.2f, x + 1.6f, 1.3f, z + 1.2f);
            }
            b.Box(x * 0.85f - 0.6f, 15, -9, x * 0.85f + 0.6f, 16.4f, 9);
            b.Bar(new(x * 0.75f, 32, -9), new(x * 0.85f, 16, 9), 0.35f, 4);
            b.Box(x * 0.3f - 0.5f, 33, -26, x * 0.3f + 0.5f, 35, 48);
            b.Bar(new(x * 0.3f, 52, 4), new(x * 0.3f, 35, 44), 0.22f, 3);
            b.Bar(new(x * 0.3f, 52, 4), new(x * 0.3f, 35, -22), 0.22f, 3);
            b.Leg(new(x * 0.75f, 34, 7), new(x * 0.3f, 52, 4), 0.6f, 0.4f);
        }
        b.Box(-8, 32.6f, -9, 8, 34, -7.6f);
        b.Box(-8, 32.6f, 7.6f, 8, 34, 9);
        b.In(Stuff.Matt, 0xE8E4DA).Box(-3.4f, 35, -24, 3.4f, 39, -14);
        b.In(Stuff.LitWindow, 0xFFFFFF).Box(-1.6f, 29.6f, 18, 1.6f, 32.4f, 21);
        b.In(Stuff.AlwaysLit, 0xFF3A2A).Box(-0.3f, 52, 3.7f, 0.3f, 52.7f, 4.3f);
        b.In(Stuff.Lamp, 0xFFF4DC);
        for (var z = -20; z < 48; z += 12) b.Box(-0.8f, 32.7f, z, 0.8f, 33, z + 1.2f);
    });

    /// <summary>A ship with containers on deck; its bow points to +z, its water line is at height 0.</summary>
    public static readonly Prop Freighter = new("freighter", Seen.Landmark, static b =>
    {
        const float length = 190, width = 28;
        var hull = Color.Hex(b.Pick<uint>([0x23405E, 0x7A2A26, 0x2C4A40]));
        b.In(Stuff.Satin, hull).Hull(length, width, 11, hull);
        b.In(Stuff.Matt, 0x8E2F2A).Box(-width * 0.4f, -0.5f, -length * 0.47f, width * 0.4f, 0.9f, length * 0.3f);
        b.In(Stuff.Matt, 0xF0EDE4).Block(-11, 8, -82, 11, 30, -70);
        b.Box(-14, 27, -80, 14, 30, -73);
        b.In(Stuff.LitWindow, 0xFFFFFF).Pane(-12, 28, 12, 29.4f, -69.9f);
        for (var y = 14f; y < 26; y += 3.4f) b.Pane(-9, y, 9, y + 1, -69.9f);
        b.In(Stuff.Matt, 0xD0482F).Block(-3, 30, -81, 3, 37, -75);
        for (var bay = 0; bay < 8; bay++)
        {
            var z = -62 + bay * 15.5f;
            var wide = bay > 6 ? 4 : 5;
            for (var row = -wide; row < wide; row += 2)
            {
                var high = 2 + (int)(b.Chance() * 3.9f);
                b.In(Stuff.Ribbed, b.Pick(Paints)).Box(row * 2.5f, 8.5f, z, row * 2.5f + 4.9f, 8.5f + high * 2.6f, z + 12.2f);
            }
        }
    });

    public static Prop Warehouse(string? sign) => new("warehouse", Seen.Far, b =>
    {
        const float x = 24, z = 15;
        var wall = Color.Hex(b.Pick<uint>([0xB8B2A4, 0xA65A42, 0x8FA0A6, 0xC9B98E]));
        b.In(Stuff.Ribbed, wall);
        b.Sheet(new(-x, 0, z), new(x, 0, z), new(x, 8, z), new(-x, 8, z), 4);
        b.Sheet(new(x, 0, -z), new(-x, 0, -z), new(-x, 8, -z), new(x, 8, -z), 4);
        b.Sheet(new(x, 0, z), new(x, 0, -z), new(x, 8, -z), new(x, 8, z), 4);
        b.Sheet(new(-x, 0, -z), new(-x, 0, z), new(-x, 8, z), new(-x, 8, -z), 4);
        b.In(Stuff.Matt, wall).Ridge(-x, x, -z, z, 8, 11.5f, 0.6f, Color.Hex(0x6C7276), wall);
        for (var i = 0; i < 4; i++)
        {
            var at = -18 + i * 12;
            b.In(Stuff.Matt, 0x4E5A60).Pane(at - 3, 0, at + 3, 5, z + 0.05f);
            if (b.IsFar) continue;
            b.In(Stuff.Lamp, 0xFFE8C0).Box(at - 0.4f, 5.6f, z, at + 0.4f, 5.85f, z + 0.5f);
        }
        if (sign != null) b.Written(sign, -7, 6, 7, 7.8f, z + 0.08f, isLit: true);
    });

    /// <summary>A tall mast with a ring of lights.</summary>
    public static readonly Prop Floodlight = new("floodlight", Seen.Far, static b =>
    {
        b.In(Stuff.Satin, 0x8A8F94).Bar(new(0, 0, 0), new(0, 22, 0), 0.3f, b.IsFar ? 4 : 7, 0.16f);
        b.Box(-1.5f, 21.6f, -1.5f, 1.5f, 21.9f, 1.5f);
        b.In(Stuff.Lamp, 0xFFF4DC);
        foreach (var x in (ReadOnlySpan<float>)[-1.3f, 0.7f])
            foreach (var z in (ReadOnlySpan<float>)[-1.3f, 0.7f]) b.Box(x, 21.2f, z, x + 0.6f, 21.6f, z + 0.6f);
        b.In(Stuff.Matt, 0xE0B23A).Block(-0.8f, 0, -0.8f, 0.8f, 1, 0.8f);
    });

    public static readonly Prop TyreStack = new("tyre stack", Seen.Near, static b =>
    {
        for (var i = 0; i < 4; i++) b.In(Stuff.Matt, i == 2 ? 0xE8E4DAu : 0x1E1F22u).Drum(new(0, i * 0.25f, 0), new(0, i * 0.25f + 0.24f, 0), 0.42f, b.IsFar ? 5 : 10);
    });

    /// <summary>A house of a large town, as it looks across the water.</summary>
    public static readonly Prop Tower = new("tower", Seen.Landmark, static b =>
    {
        var (x, z) = (b.Between(9, 16), b.Between(9, 16));
        var height = b.Chance() < 0.25f ? b.Between(60, 120) : b.Between(20, 52);
        var wall = Color.Lerp(Color.Hex(0xB9B4AE), Color.Hex(0xE4D2B8), b.Chance());
        b.In(Stuff.Facade, wall);
        const float size = 26;
        b.Sheet(new(-x, -4, z), new(x, -4, z), new(x, height, z), new(-x, height, z), size);
        b.Sheet(new(x, -4, -z), new(-x, -4, -z), new(-x, height, -z), new(x, height, -z), size);
        b.Sheet(new(x, -4, z), new(x, -4, -z), new(x, height, -z), new(x, height, z), size);
        b.Sheet(new(-x, -4, -z), new(-x, -4, z), new(-x, height, z), new(-x, height, -z), size);
        b.In(Stuff.Matt, 0x77777A).Mesh.Face(new(-x, height, z), new(x, height, z), new(x, height, -z), new(-x, height, -z));
        if (height > 60) b.In(Stuff.AlwaysLit, 0xFF3A2A).Box(-0.5f, height, -0.5f, 0.5f, height + 1.5f, 0.5f);
    });
}
