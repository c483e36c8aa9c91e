namespace Slipline.Content.Maps;

/// <summary>
/// The edge of a yard, at its collision wall: a low striped kerb under a rail, over which the water is seen. Bollards stand on the
/// quays.
/// </summary>
internal sealed record YardEdge(Yard Yard) : Scenery
{
    private const float Part = 10;
    private const float KerbHeight = 0.45f;
    private const float RailHeight = 0.95f;

    /// <summary>Metres from a quay's wall to the water, and more.</summary>
    private const float QuayWidth = 10;

    public override void Build(Site site)
    {
        for (var i = 0; i < Yard.Corners.Length; i++)
        {
            var (from, to) = (Yard.Corners[i], Yard.Corners[(i + 1) % Yard.Corners.Length]);
            var length = Vector2.Distance(from, to);
            var turn = Matrix4x4.CreateRotationY(-MathF.Atan2(to.Y - from.Y, to.X - from.X));
            var parts = (int)MathF.Ceiling(length / Part);
            for (var step = 0; step < parts; step++)
            {
                var (middle, half) = (Vector2.Lerp(from, to, (step + 0.5f) / parts), length / parts / 2);
                var isQuay = site.Land.Shore.Measure(middle.X, middle.Y).Inland < QuayWidth;
                site.Diorama.Shape(
                    new(middle.X, 0, middle.Y),
                    DrawDistance.Far,
                    step,
                    b =>
                    {
                        b.Place = turn * Matrix4x4.CreateTranslation(middle.X, 0, middle.Y);
                        DrawPart(b, half, isQuay && step % 2 == 0, step % 2 == 0 ? 0xD8D4C8u : 0xD8982Au);
                    }
                );
            }
        }
    }

    private static void DrawPart(PropBuilder b, float half, bool hasBollard, uint stripe)
    {
        b.In(SurfaceKind.Matt, stripe);
        if (b.IsFar && !b.IsShadow)
        {
            b.Pane(-half, -0.1f, half, KerbHeight, -0.1f);
            return;
        }
        b.Frustum(-0.1f, -half, half, -0.55f, 0, KerbHeight, 0, -0.45f, -0.1f);
        b.In(SurfaceKind.Matt, 0xC83C2C).Bar(new(-half, RailHeight, -0.3f), new(half, RailHeight, -0.3f), 0.06f, 3);
        b.Bar(new(0, KerbHeight, -0.3f), new(0, RailHeight, -0.3f), 0.06f, 3);
        if (hasBollard)
            Bollard(b, new(half / 2, 0, -0.9f));
    }

    /// <summary>An iron bollard with a ship's rope, which leads down to the water.</summary>
    private static void Bollard(PropBuilder b, Vector3 foot)
    {
        var (neck, head) = (foot + Vector3.UnitY * 0.85f, foot + Vector3.UnitY * 1.15f);
        b.In(SurfaceKind.Matt, 0x26282C).Bar(foot, neck, 0.24f, 4, 0.18f);
        b.Bar(neck, head, 0.4f, 5, 0.1f);
        b.In(SurfaceKind.Matt, 0xC8B488).Bar(foot + Vector3.UnitY * 0.6f, foot + new Vector3(2.4f, -2.6f, -4), 0.07f, 3);
    }
}
