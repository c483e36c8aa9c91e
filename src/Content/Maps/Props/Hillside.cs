namespace Slipline.Content.Maps;

/// <summary>What gives a bare slope its shape: rocks, and the walls of old terraces.</summary>
internal static class Hillside
{
    /// <summary>A length of dry stone wall that holds a terrace and follows the slope. In a row, the pieces join.</summary>
    public static readonly Prop DryWall = new(
        "dry stone wall",
        DrawDistance.Midway,
        static b =>
        {
            const float half = WallLength / 2 + 0.1f,
                thick = 0.35f;
            var (height, color) = (b.Between(0.9f, 1.25f), Color.Hex(0xB4A48A) * b.Between(0.9f, 1.08f));
            b.In(SurfaceKind.Stone, color)
                .Sheet(new(-half, -1, thick), new(half, -1, thick), new(half, height, thick), new(-half, height, thick), 2);
            b.In(SurfaceKind.Matt, color * 1.05f)
                .Mesh.Face(new(-half, height, thick), new(half, height, thick), new(half, height, -thick), new(-half, height, -thick));
        }
    )
    {
        Spread = WallLength / 2,
        MostLean = 1,
    };

    /// <summary>Metres from one piece of a wall to the next.</summary>
    public const float WallLength = 8;

    /// <summary>Weathered rock that breaks through the soil, with a smaller piece beside it.</summary>
    public static readonly Prop Outcrop = new(
        "rock outcrop",
        DrawDistance.Far,
        static b =>
        {
            var (size, low, high) = (b.Between(1.6f, 4.6f), Color.Hex(0x5E5448), Color.Hex(0xA89880));
            // On a boulder, the strata of the cliffs would look like masonry.
            b.In(SurfaceKind.Plaster, Color.White).Crag(new(0, -size * 0.7f, 0), size, size * b.Between(1.3f, 1.8f), 6, low, high);
            if (!b.IsFar)
                b.Crag(new(size * 1.3f, -size * 0.5f, size * 0.4f), size * 0.55f, size * 0.9f, 5, low, high);
        }
    );
}
