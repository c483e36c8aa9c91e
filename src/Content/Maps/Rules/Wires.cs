namespace Slipline.Content.Maps;

/// <summary>Power poles in a line along the road with wires that sag between them.</summary>
internal sealed record Wires(Side Side, float Beside, float Every) : Scenery
{
    private const int Parts = 5;
    private const float Sag = 1.1f;

    public override void Build(Site site)
    {
        foreach (var side in Site.Factors(Side))
        {
            var poles = new List<Matrix4x4>();
            for (var at = site.From + Every / 2; at < site.To; at += Every)
            {
                var place = site.Place(at, side * (site.Road.HalfWidth + Beside), Facing.Traffic);
                poles.Add(place);
                site.Diorama.Put(Roadside.PowerPole, Matrix4x4.CreateRotationY(MathF.PI / 2) * place);
            }
            for (var i = 0; i + 1 < poles.Count; i++)
            {
                var (from, to) = (poles[i], poles[i + 1]);
                site.Diorama.Shape(from.Translation, DrawDistance.Near, i, brush => Hang(brush, from, to));
            }
        }
    }

    private static void Hang(PropBuilder brush, Matrix4x4 from, Matrix4x4 to)
    {
        // From afar the wires would only flicker.
        if (brush.IsFar)
            return;
        brush.In(SurfaceKind.Cloth, 0x5C6068);
        foreach (var across in (ReadOnlySpan<float>)[-1.05f, 1.05f])
        {
            var hook = new Vector3(across, 8.1f, 0);
            var (a, b) = (Vector3.Transform(hook, from), Vector3.Transform(hook, to));
            var last = a;
            for (var i = 1; i <= Parts; i++)
            {
                var t = i / (float)Parts;
                var next = Vector3.Lerp(a, b, t) - Vector3.UnitY * (4 * t * (1 - t) * Sag);
                // An upright ribbon is enough for a wire.
                brush.Mesh.Face(last, next, next + Vector3.UnitY * 0.05f, last + Vector3.UnitY * 0.05f);
                last = next;
            }
        }
    }
}
