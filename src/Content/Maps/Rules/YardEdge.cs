using Slipline.Content.Maps.Workshop;

namespace Slipline.Content.Maps.Rules;

/// <summary>A low striped wall all round a yard, where cars are stopped.</summary>
internal sealed record YardEdge(Yard Yard) : Scenery
{
    private const float Part = 6;

    public override void Build(Site site)
    {
        for (var i = 0; i < Yard.Corners.Length; i++)
        {
            var (from, to) = (Yard.Corners[i], Yard.Corners[(i + 1) % Yard.Corners.Length]);
            var length = Vector2.Distance(from, to);
            var turn = Matrix4x4.CreateRotationY(-MathF.Atan2(to.Y - from.Y, to.X - from.X));
            for (var at = 0f; at < length; at += Part)
            {
                var middle = Vector2.Lerp(from, to, (at + Part / 2) / length);
                var step = (int)(at / Part);
                site.Diorama.Shape(new(middle.X, 0, middle.Y), Seen.Far, step, b =>
                {
                    b.Place = turn * Matrix4x4.CreateTranslation(middle.X, 0, middle.Y);
                    b.In(Stuff.Matt, step % 2 == 0 ? 0xDAD5CAu : 0xD8A02Cu).Frustum(-0.1f, -Part / 2, Part / 2, -0.55f, 0, 0.85f, 0, -0.4f, -0.14f);
                });
            }
        }
    }
}
