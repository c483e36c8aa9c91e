namespace Slipline.Content.Maps;

/// <summary>The paving, planting beds and lamps beside the harbour's road.</summary>
internal static class Promenade
{
    private const uint Kerbstone = 0xC8C2B4;
    public const uint Brick = 0x9C5640;
    private const uint Hedge = 0x54803C;
    private const uint Grass = 0x748A58;
    private const uint Setts = 0x54545C;

    private static readonly uint[] Blossoms = [0x6C9044, 0x84A04C, 0xD8588C, 0x6C9044, 0xE0A848];

    /// <summary>Metres above the paving at which paint on it is drawn.</summary>
    public const float PaintLift = 0.02f;

    // Metres from the asphalt, behind the red and white kerbs of the bends.
    private const float KerbFrom = 0.95f;
    private const float KerbWidth = 0.3f;
    private const float GutterWidth = 0.7f;

    /// <summary>A palm in a raised bed of shrubs, and a bench towards the road.</summary>
    public static readonly Prop PalmBed = Trees.Palm with
    {
        Name = "palm bed",
        Shape = static b =>
        {
            Trees.Palm.Shape(b);
            BedWithBench(b);
            Shrubs(b, 0.36f, 2.7f, 1.15f, Color.Hex(b.Pick(Blossoms)));
        },
        Solids = [new(2.5f, 1, 2.5f)],
    };

    /// <summary>A palm among shrubs, for a <see cref="Lawn"/>.</summary>
    public static readonly Prop LawnPalm = Trees.Palm with
    {
        Name = "lawn palm",
        Shape = static b =>
        {
            Trees.Palm.Shape(b);
            Shrubs(b, -0.1f, 4.4f, 1.5f, Color.Hex(b.Pick(Blossoms)));
        },
    };

    /// <summary>A lawn between kerbstones, level with the paving around it.</summary>
    public static readonly Prop Lawn = new(
        "lawn",
        DrawDistance.Midway,
        static b =>
        {
            // So small, the stones of the paving's texture look like blades of grass.
            const float grass = 0.9f;
            if (b.IsShadow)
                return;
            if (!b.IsFar)
                Sheet(7.8f, 3.3f, 0.02f, Kerbstone, PavingPainter.Size);
            Sheet(7.5f, 3, 0.05f, Grass, grass);

            void Sheet(float x, float z, float y, uint color, float mapSize) =>
                b.In(SurfaceKind.Paint, color).Sheet(new(-x, y, -z), new(-x, y, z), new(x, y, z), new(x, y, -z), mapSize);
        }
    );

    /// <summary>A clipped yew in the same bed, which needs no material of its own.</summary>
    public static readonly Prop YewBed = new(
        "yew bed",
        DrawDistance.Midway,
        static b =>
        {
            BedWithBench(b);
            b.In(SurfaceKind.Matt, 0)
                .Cone(new(0, b.IsFar ? 0 : 0.6f, 0), 0.95f, 3.4f, b.IsFar ? 4 : 7, Color.Hex(0x2E4C2C), Color.Hex(0x5C8040));
        }
    )
    {
        Solids = PalmBed.Solids,
    };

    /// <summary>A band of bricks across the paving between the road and the walkway.</summary>
    public static readonly Prop BrickBand = new(
        "brick band",
        DrawDistance.Midway,
        static b =>
        {
            const float x = 0.8f;
            const float z = 2.15f;
            b.In(SurfaceKind.Paint, Brick).Sheet(new(-x, 0, -z), new(-x, 0, z), new(x, 0, z), new(x, 0, -z), PavingPainter.Size);
        }
    );

    /// <summary>Paving along the road behind a row of kerbstones and a gutter of dark setts, up to so many metres from the asphalt.</summary>
    public static ExtrudedProfile Verge(Side side, float to, uint color)
    {
        var paving = Paving(side, KerbFrom, to, color);
        var (kerb, stones) = (paving.Bands[0], paving.Bands[1]);
        return paving with
        {
            Bands =
            [
                kerb,
                stones with
                {
                    Out1 = kerb.Out1 + GutterWidth,
                    Color = Setts,
                    IsOnlyNear = true,
                },
                stones with
                {
                    Out0 = kerb.Out1 + GutterWidth,
                },
            ],
        };
    }

    /// <summary>Paving between two distances from the asphalt, with a row of kerbstones on the side of the road.</summary>
    public static ExtrudedProfile Paving(Side side, float from, float to, uint color) =>
        new(
            side,
            new Band(from, 0, from + KerbWidth, 0, SurfaceKind.Paint, Kerbstone, IsOnlyNear: true),
            new Band(from + KerbWidth, 0, to, 0, SurfaceKind.Paint, color)
        )
        {
            DrawDistance = DrawDistance.Midway,
        };

    /// <summary>A lantern in a stone tub of flowers.</summary>
    public static Prop InFlowers(Prop lantern) =>
        lantern with
        {
            Shape = b =>
            {
                lantern.Shape(b);
                Bed(b, 0.5f);
                Shrubs(b, 0.36f, 1.25f, 0.7f, Color.Hex(b.Pick<uint>([0xD8586C, 0xE0B050, 0xE8DCD4])));
            },
            Solids = [new(1, 3, 1)],
        };

    /// <summary>A lamp on a concrete foot that is striped against lorries.</summary>
    public static Prop OnFoot(Prop lamp) =>
        lamp with
        {
            Shape = b =>
            {
                lamp.Shape(b);
                if (b.IsFar)
                    return;
                b.In(SurfaceKind.Matt, 0xD8A42C).Block(-0.36f, 0, -0.36f, 0.36f, 0.9f, 0.36f);
                b.In(SurfaceKind.Matt, 0x26282C).Block(-0.37f, 0.35f, -0.37f, 0.37f, 0.6f, 0.37f, top: false);
            },
            Solids = [new(0.72f, 3, 0.72f)],
        };

    private static void BedWithBench(PropBuilder b)
    {
        Bed(b, 1.25f);
        if (!b.IsFar)
            b.In(SurfaceKind.Matt, 0xA87448).Block(-1, 0.3f, 1.25f, 1, 0.46f, 1.75f);
    }

    /// <summary>A square bed of low green between walls of stone, so many metres from its middle to its sides.</summary>
    private static void Bed(PropBuilder b, float half)
    {
        if (b.IsFar)
            return;
        const float height = 0.46f;
        b.In(SurfaceKind.Matt, Kerbstone).Block(-half, 0, -half, half, height, half, top: false);
        b.In(SurfaceKind.Matt, Hedge)
            .Mesh.Face(new(-half, height, half), new(half, height, half), new(half, height, -half), new(-half, height, -half));
    }

    private static void Shrubs(PropBuilder b, float foot, float width, float height, Color tint)
    {
        if (!b.IsFar)
            b.Crossed(Plant.Bush, Vector3.UnitY * foot, width, height, 3, tint);
    }
}
