namespace Slipline.Content.Maps;

/// <summary>A low striped wall around a yard, at its collision wall.</summary>
internal sealed record YardEdge(Yard Yard) : Scenery
{
    private const float Part = 10;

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
                site.Diorama.Shape(
                    new(middle.X, 0, middle.Y),
                    DrawDistance.Far,
                    step,
                    b =>
                    {
                        b.Place = turn * Matrix4x4.CreateTranslation(middle.X, 0, middle.Y);
                        b.In(SurfaceKind.Matt, step % 2 == 0 ? 0xA8A49Au : 0xC8922Au);
                        if (b.IsFar && !b.IsShadow)
                            b.Pane(-half, -0.1f, half, 0.85f, -0.1f);
                        else
                            b.Frustum(-0.1f, -half, half, -0.55f, 0, 0.85f, 0, -0.4f, -0.14f);
                    }
                );
            }
        }
    }
}
