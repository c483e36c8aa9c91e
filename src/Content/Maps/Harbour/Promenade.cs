namespace Slipline.Content.Maps;

/// <summary>The paving, planting beds and lamps beside the harbour's road.</summary>
internal static class Promenade
{
    private const uint Kerbstone = 0xC8C2B4;
    public const uint Brick = 0x9C5640;
    private const uint Hedge = 0x54803C;
    private const uint Setts = 0x54545C;

    /// <summary>Metres above the paving at which paint on it is drawn.</summary>
    public const float PaintLift = 0.02f;

    // Metres from the asphalt, behind the red and white kerbs of the bends.
    private const float KerbFrom = 0.95f;
    private const float KerbWidth = 0.3f;
    private const float GutterWidth = 0.7f;

    /// <summary>A palm in a raised bed with a box hedge, and a bench towards the road.</summary>
    public static readonly Prop PalmBed = Trees.Palm with
    {
        Name = "palm bed",
        Shape = static b =>
        {
            Trees.Palm.Shape(b);
            BedWithBench(b);
        },
        Solids = [new(2.5f, 1, 2.5f)],
    };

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
            const float x = 0.8f,
                z = 2.15f;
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
                Bed(b, 0.5f, Color.Hex(b.Pick<uint>([0xB84454, 0xD09C44, 0xD8CCC4])));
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
        Bed(b, 1.25f, Color.Hex(Hedge));
        if (!b.IsFar)
            b.In(SurfaceKind.Matt, 0xA87448).Block(-1, 0.3f, 1.25f, 1, 0.46f, 1.75f);
    }

    /// <summary>A square bed between kerbstones, so many metres from its middle to its sides.</summary>
    private static void Bed(PropBuilder b, float half, Color top)
    {
        if (b.IsFar)
            return;
        b.In(SurfaceKind.Matt, Kerbstone).Block(-half, 0, -half, half, 0.46f, half);
        var inner = half - 0.16f;
        b.In(SurfaceKind.Matt, Hedge).Block(-inner, 0.46f, -inner, inner, 0.8f, inner, top: false);
        b.In(SurfaceKind.Matt, top)
            .Mesh.Face(new(-inner, 0.8f, inner), new(inner, 0.8f, inner), new(inner, 0.8f, -inner), new(-inner, 0.8f, -inner));
    }
}
