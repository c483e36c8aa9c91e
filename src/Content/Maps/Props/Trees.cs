using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps.Props;

internal static class Trees
{
    private static readonly Color Bark = Color.Hex(0x5E4632);

    public static readonly Prop Pine = new("pine", Seen.Far, static b =>
    {
        var (height, width) = (b.Between(8.5f, 13), b.Between(2.1f, 2.9f));
        var (low, high) = (Color.Hex(0x1E3A26), Color.Lerp(Color.Hex(0x3F6638), Color.Hex(0x5C7638), b.Chance()));
        b.In(Stuff.Leaves, low);
        if (b.IsFar)
        {
            b.Cone(new(0, height * 0.06f, 0), width * 0.95f, height * 0.94f, 4, low, high);
            return;
        }
        b.Cone(new(0, height * 0.13f, 0), width, height * 0.42f, 7, low, high);
        b.Cone(new(0, height * 0.36f, 0), width * 0.78f, height * 0.38f, 6, low, high);
        b.Cone(new(0, height * 0.6f, 0), width * 0.55f, height * 0.4f, 5, low, high);
        b.In(Stuff.Matt, Bark).Bar(new(0, -0.4f, 0), new(0, height * 0.25f, 0), 0.24f);
    });

    public static readonly Prop Broadleaf = Round("broadleaf", 0x33502A, 0x6F8F3C, 0x8A9A40);
    public static readonly Prop Autumn = Round("autumn tree", 0x8A5A26, 0xE0A23C, 0xC9772E);

    /// <summary>An old tree whose crown reaches over the road.</summary>
    public static readonly Prop Plane = new("plane tree", Seen.Far, static b =>
    {
        var (height, width) = (b.Between(11.5f, 14), b.Between(4.6f, 5.6f));
        var (foot, top) = (Color.Hex(0x3A5428), Color.Lerp(Color.Hex(0x86983C), Color.Hex(0xB09A3C), b.Chance()));
        if (b.IsFar)
        {
            b.In(Stuff.Leaves, foot).Lump(new(0, height * 0.66f, 0), new(width, height * 0.34f, width), 5, foot, top, 0.2f);
            b.In(Stuff.Matt, 0x9A8F78).Bar(new(0, -0.4f, 0), new(0, height * 0.5f, 0), 0.4f, 3);
            return;
        }
        b.In(Stuff.Leaves, foot).Lump(new(0, height * 0.74f, 0), new(width * 0.8f, height * 0.25f, width * 0.8f), 7, foot, top, 0.2f);
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 + b.Chance());
            var size = width * b.Between(0.5f, 0.62f);
            b.Lump(new(cos * width * 0.62f, height * b.Between(0.58f, 0.72f), sin * width * 0.62f), new(size, size * 0.75f, size), 6, foot, top, 0.25f);
            b.In(Stuff.Matt, 0x9A8F78).Bar(new(0, height * 0.34f, 0), new(cos * width * 0.5f, height * 0.6f, sin * width * 0.5f), 0.22f, 4, 0.1f);
            b.In(Stuff.Leaves, foot);
        }
        b.In(Stuff.Matt, 0x9A8F78).Bar(new(0, -0.4f, 0), new(0, height * 0.38f, 0), 0.45f, 6, 0.34f);
    });

    public static readonly Prop Poplar = new("poplar", Seen.Far, static b =>
    {
        var height = b.Between(13, 18);
        b.In(Stuff.Leaves, Bark).Lump(new(0, height * 0.54f, 0), new(1.7f, height * 0.47f, 1.7f), b.IsFar ? 4 : 6, Color.Hex(0x34522A), Color.Hex(0x7C9440), 0.15f);
        if (!b.IsFar) b.In(Stuff.Matt, Bark).Bar(new(0, -0.3f, 0), new(0, 2.5f, 0), 0.25f);
    });

    public static readonly Prop Cypress = new("cypress", Seen.Far, static b =>
    {
        var height = b.Between(7, 11);
        b.In(Stuff.Leaves, Bark).Lump(new(0, height * 0.5f, 0), new(0.95f, height * 0.52f, 0.95f), b.IsFar ? 4 : 6, Color.Hex(0x253F26), Color.Hex(0x52703A), 0.1f);
    });

    public static readonly Prop Palm = new("palm", Seen.Far, static b =>
    {
        var (height, lean) = (b.Between(7, 10), b.Between(-0.9f, 0.9f));
        var top = new Vector3(lean, height, 0);
        b.In(Stuff.Matt, 0x8B7355).Bar(new(0, -0.3f, 0), top, 0.24f, b.IsFar ? 3 : 5, 0.15f);
        var fronds = b.IsFar ? 5 : 9;
        for (var i = 0; i < fronds; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + b.Chance() * 0.4f) / fronds);
            var (along, across) = (new Vector3(cos, 0, sin), new Vector3(-sin, 0, cos));
            var (middle, tip) = (top + along * 1.9f + Vector3.UnitY * 0.55f, top + along * 3.7f - Vector3.UnitY * b.Between(0.7f, 1.7f));
            Frond(b, top, middle, across, 0.15f, 0.62f);
            Frond(b, middle, tip, across, 0.62f, 0.05f);
        }

        static void Frond(Brush b, Vector3 from, Vector3 to, Vector3 across, float fromWidth, float toWidth)
        {
            b.In(Stuff.Leaves, 0x6E8C3C);
            var up = Vector3.UnitY;
            var m = b.Mesh;
            m.Quad(m.Point(from - across * fromWidth, up), m.Point(from + across * fromWidth, up), m.Point(to + across * toWidth, up), m.Point(to - across * toWidth, up));
        }
    });

    public static readonly Prop Bush = new("bush", Seen.Midway, static b =>
    {
        var size = b.Between(0.7f, 1.5f);
        b.In(Stuff.Leaves, Bark).Lump(new(0, size * 0.45f, 0), new(size, size * 0.75f, size), b.IsFar ? 4 : 6, Color.Hex(0x46582A), Color.Hex(0x8B9A45), 0.3f);
    });

    /// <summary>A tuft of long grass.</summary>
    public static readonly Prop Grass = new("grass", Seen.Near, static b =>
    {
        if (b.IsFar) return;
        var m = b.In(Stuff.Leaves, 0xA8A458).Mesh;
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.3f + b.Chance());
            var (foot, tip) = (new Vector3(cos, 0, sin) * 0.15f, new Vector3(cos * 0.6f, b.Between(0.7f, 1.1f), sin * 0.6f));
            var side = new Vector3(-sin, 0, cos) * 0.09f;
            m.Color = Color.Hex(0x7C7E3E);
            var (p, q) = (m.Point(foot - side, Vector3.UnitY), m.Point(foot + side, Vector3.UnitY));
            m.Color = Color.Hex(0xC8BE78);
            m.Triangle(p, q, m.Point(tip, Vector3.UnitY));
        }
    });

    public static readonly Prop Rock = new("rock", Seen.Far, static b =>
    {
        var size = b.Between(0.6f, 2.2f);
        b.In(Stuff.Matt, Bark).Lump(new(0, size * 0.2f, 0), new(size, size * 0.7f, size * 0.8f), b.IsFar ? 4 : 5, Color.Hex(0x6F655B), Color.Hex(0xB5A48F), 0.5f);
    });

    private static Prop Round(string name, uint low, uint high, uint otherHigh) => new(name, Seen.Far, b =>
    {
        var (height, width) = (b.Between(7, 10.5f), b.Between(2.3f, 3.3f));
        var (foot, top) = (Color.Hex(low), Color.Lerp(Color.Hex(high), Color.Hex(otherHigh), b.Chance()));
        if (b.IsFar)
        {
            b.In(Stuff.Leaves, low).Lump(new(0, height * 0.6f, 0), new(width * 1.1f, height * 0.4f, width * 1.1f), 5, foot, top, 0.2f);
            b.In(Stuff.Leaves, Bark).Bar(new(0, -0.4f, 0), new(0, height * 0.3f, 0), 0.3f, 3);
            return;
        }
        b.In(Stuff.Leaves, low).Lump(new(0, height * 0.64f, 0), new(width, height * 0.34f, width), 7, foot, top, 0.25f);
        var turn = b.Chance() * MathF.Tau;
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * 2.1f);
            var size = width * b.Between(0.5f, 0.68f);
            b.Lump(new(cos * width * 0.66f, height * b.Between(0.46f, 0.68f), sin * width * 0.66f), new(size, size * 0.85f, size), 5, foot, top, 0.2f);
        }
        b.In(Stuff.Matt, Bark).Bar(new(0, -0.4f, 0), new(0, height * 0.42f, 0), 0.26f, 5, 0.16f);
    });
}
