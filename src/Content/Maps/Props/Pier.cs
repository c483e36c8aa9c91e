/*
 * Builds the whole pier as one prop: the callback adds boxes, bars and drums in the prop's own
 * space, from the shore at z = 0 to the far side of the round end. Each In call sets the surface
 * for the shapes after it, until the next In, so the order of statements decides how a shape is
 * painted. IsFar thins out only the drum and the piles.
 */
namespace Slipline.Content.Maps;

/// <summary>A pleasure pier that runs out to sea along +z, its deck at height 0, with a round place at its end.</summary>
internal static class Pier
{
    public const float Length = 120;
    public const float EndRadius = 30;

    public static readonly Prop Deck = new(
        "pier",
        DrawDistance.Landmark,
        static b =>
        {
            b.In(SurfaceKind.Matt, 0xB59468).Box(-5, -0.6f, 0, 5, 0, Length);
            // The centre is at z = 146 and the radius is 30, so the round end starts at z = 116
            // and overlaps the deck by 4 m. Its top lies 2 cm higher, which keeps the two surfaces
            // from flickering where they overlap.
            b.In(SurfaceKind.Matt, 0xA88A60)
                .Drum(new(0, -0.7f, Length + EndRadius - 4), new(0, 0.02f, Length + EndRadius - 4), EndRadius, b.IsFar ? 12 : 24);
            b.In(SurfaceKind.Matt, 0x5E4A36);
            for (var z = 4f; z < Length; z += b.IsFar ? 24 : 12)
            {
                b.Block(-4.4f, -14, z, -3.9f, -0.6f, z + 0.5f);
                b.Block(3.9f, -14, z, 4.4f, -0.6f, z + 0.5f);
            }
            for (var i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / 12);
                b.Bar(new(cos * 26, -14, Length + 26 + sin * 26), new(cos * 26, -0.6f, Length + 26 + sin * 26), 0.4f, 4);
            }
            b.In(SurfaceKind.Matt, 0xF4EFE4);
            b.Box(-5, 0.95f, 0, -4.9f, 1.05f, Length);
            b.Box(4.9f, 0.95f, 0, 5, 1.05f, Length);
            for (var z = 6f; z < Length; z += 15)
            {
                foreach (var x in (ReadOnlySpan<float>)[-4.9f, 4.9f])
                {
                    b.In(SurfaceKind.Matt, 0xF4EFE4).Bar(new(x, 0, z), new(x, 4, z), 0.07f, 3);
                    b.In(SurfaceKind.Lamp, 0xFFF0D0).Lump(new(x, 4.2f, z), new(0.26f, 0.26f, 0.26f), 5, Color.White, Color.White);
                }
            }
            // Booths with striped roofs, and the legs of the big wheel.
            ReadOnlySpan<uint> gay = [0xD8483E, 0x2E7FA0, 0xF0B23A, 0x3F8F72];
            for (var i = 0; i < 7; i++)
            {
                // Angles run from 0.3 to 2.82, inside 0 to pi, so the sine stays positive and the
                // booths stand on the seaward half of the circle.
                var angle = 0.3f + i * 0.42f;
                var (x, z) = (MathF.Cos(angle) * 22, Length + 26 + MathF.Sin(angle) * 22);
                var color = Color.Hex(gay[i % 4]);
                b.In(SurfaceKind.Matt, 0xF4EFE4).Block(x - 2, 0, z - 2, x + 2, 2.6f, z + 2);
                b.In(SurfaceKind.Lamp, 0xFFE2B0).Pane(x - 1.5f, 1, x + 1.5f, 2.2f, z + 2.03f);
                b.In(SurfaceKind.Matt, color).Spire(new(x, 2.6f, z), 2.5f, 1.8f, color);
            }
            b.In(SurfaceKind.Satin, 0xF0EDE6);
            foreach (var x in (ReadOnlySpan<float>)[-3.4f, 3.4f])
            foreach (var z in (ReadOnlySpan<float>)[-9, 9])
                b.Bar(new(x, 0, Length + 24 + z), new(x * 0.5f, 26, Length + 24), 0.45f, 5, 0.3f);
        }
    );
}
