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
            const float half = WallLength / 2 + 0.1f;
            const float thick = 0.35f;
            var (height, color) = (b.Between(0.9f, 1.25f), Color.Hex(0xB4A48A) * b.Between(0.9f, 1.08f));
            b.In(SurfaceKind.Stone, color)
                .Sheet(new(-half, -1, thick), new(half, -1, thick), new(half, height, thick), new(-half, height, thick), 2);
            b.In(SurfaceKind.Matt, color * 1.05f)
                .Mesh.Face(new(-half, height, thick), new(half, height, thick), new(half, height, -thick), new(-half, height, -thick));
        }
    )
    {
        Spread = WallLength / 2,
        MaxLean = 1,
    };

    /// <summary>Metres from one piece of a wall to the next.</summary>
    public const float WallLength = 8;

    /// <summary>Weathered limestone with moss on top.</summary>
    public static readonly RockColors Limestone = new(Color.Hex(0x5C5840), Color.Hex(0xB4A88E), Color.Hex(0x8A9048));

    /// <summary>Broken rocks that lean against each other, with long grass at their feet.</summary>
    public static readonly Prop Outcrop = new(
        "rock outcrop",
        DrawDistance.Far,
        static b =>
        {
            var size = b.Between(1.4f, 3.8f);
            b.Rock(Vector3.Zero, new(size, size * b.Between(0.7f, 1.05f), size * 0.85f), Limestone);
            b.Rock(new(size * 1.05f, 0, size * 0.35f), new(size * 0.7f, size * b.Between(0.3f, 0.55f), size * 0.6f), Limestone);
            if (b.IsFar)
                return;
            b.Rock(new(-size * 1.2f, 0, size * 0.5f), new Vector3(0.35f, 0.25f, 0.3f) * size, Limestone, sides: 5);
            foreach (var x in (ReadOnlySpan<float>)[-0.9f, 0.5f])
                b.Tufts(Plant.Grass, new(x * size, -0.2f, size * 0.95f), 2.4f, 0.9f, Color.Hex(0x8C9848));
        }
    )
    {
        Spread = 2,
        SinksIntoSlopes = true,
    };
}
