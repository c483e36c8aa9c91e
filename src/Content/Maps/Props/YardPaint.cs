namespace Slipline.Content.Maps;

/// <summary>Marks on the ground of a yard. Along the road is their z.</summary>
internal static class YardPaint
{
    private const uint Yellow = 0xC8982C;
    private const uint White = 0xC8C6BE;

    /// <summary>A hatched box in which nothing may stand.</summary>
    public static readonly Prop KeepClear = new(
        "hatched box",
        DrawDistance.Midway,
        static b =>
        {
            const float x = 2.4f;
            const float z = 5;
            b.In(SurfaceKind.Paint, Yellow);
            Outline(b, x, z, 0.2f);
            if (b.IsFar)
                return;
            for (var at = -z; at < z; at += 2)
                b.Line(new(-x, at), new(x, MathF.Min(at + 2 * x, z)), 0.16f);
        }
    );

    /// <summary>The number of a bay, as high as a car is long.</summary>
    public static readonly Prop Number = new(
        "bay number",
        DrawDistance.Midway,
        static b =>
        {
            var (tens, ones) = ((int)b.Between(1, 4.9f), (int)b.Between(0, 9.9f));
            b.In(SurfaceKind.Paint, White);
            Outline(b, 2.6f, 6, 0.14f);
            if (b.IsFar)
                return;
            // Readable from the road, as long as lorries drive by.
            b.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2) * b.Place;
            b.Digit(tens, new(1.1f, 0, 0), 3.4f);
            b.Digit(ones, new(-1.1f, 0, 0), 3.4f);
        }
    );

    /// <summary>A field in the colour of the firm that rents it, with its number.</summary>
    public static readonly Prop Field = new(
        "painted field",
        DrawDistance.Midway,
        static b =>
        {
            const float x = 2.9f;
            const float z = 8;
            b.In(SurfaceKind.Paint, b.Pick<uint>([0x2C6C7C, 0xA85034, 0x4C7448, 0xB88830, 0x34547C])).Line(new(0, -z), new(0, z), 2 * x);
            if (b.IsFar)
                return;
            b.In(SurfaceKind.Paint, White);
            // A little above the field's own paint.
            b.Place = Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.01f, 0) * b.Place;
            b.Digit((int)b.Between(1, 9.9f), Vector3.Zero, 6);
        }
    );

    /// <summary>Places for containers, side by side.</summary>
    public static readonly Prop Slots = new(
        "container slots",
        DrawDistance.Midway,
        static b =>
        {
            const float width = 3.1f;
            const float z = 6.5f;
            const int half = 2;
            b.In(SurfaceKind.Paint, White);
            Outline(b, half * width, z, 0.16f);
            if (b.IsFar)
                return;
            for (var i = 1 - half; i < half; i++)
                b.Line(new(i * width, -z), new(i * width, z), 0.12f);
        }
    );

    /// <summary>An arrow for the lorries.</summary>
    public static readonly Prop Arrow = new(
        "ground arrow",
        DrawDistance.Midway,
        static b =>
        {
            b.In(SurfaceKind.Paint, Yellow).Line(new(0, 4), new(0, -1), 0.5f);
            b.Mesh.Triangle(
                b.Mesh.Point(new(1.1f, 0, -1), Vector3.UnitY),
                b.Mesh.Point(new(0, 0, -4), Vector3.UnitY),
                b.Mesh.Point(new(-1.1f, 0, -1), Vector3.UnitY)
            );
        }
    );

    /// <summary>A place to park along the road.</summary>
    public static readonly Prop ParkingBay = new(
        "parking bay",
        DrawDistance.Midway,
        static b =>
        {
            b.In(SurfaceKind.Paint, White);
            Outline(b, 1.2f, 3.4f, 0.12f);
        }
    );

    private static void Outline(PropBuilder b, float x, float z, float width)
    {
        b.Line(new(-x, -z), new(x, -z), width);
        b.Line(new(-x, z), new(x, z), width);
        b.Line(new(-x, -z), new(-x, z), width);
        b.Line(new(x, -z), new(x, z), width);
    }
}
