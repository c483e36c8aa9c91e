/*
 * Walks the road's stations in the stretch and lays kerbs on both sides wherever the road turns
 * enough around a station. Each station gets a red and a pale half on either side, as separate
 * shapes that follow the curve.
 */
namespace Slipline.Content.Maps;

/// <summary>Red and white kerbs at the edges of bends, flat enough to drive over.</summary>
internal sealed record Kerbs : Scenery
{
    private const float Look = 12;
    private const float SharpAngle = 9;
    private const float Width = 0.9f;
    private const float Height = 0.03f;

    public override void Build(Site site)
    {
        var stations = site.Road.Stations;
        for (var i = stations.At(site.From); i < stations.At(site.To); i++)
        {
            var at = stations[i];
            // Compares the directions 12 m before and after the station. Only the size counts, so
            // left and right bends are treated alike.
            var turn = Angles.Signed(site.Road.Curve.At(at - Look).Forward, site.Road.Curve.At(at + Look).Forward, Vector3.UnitY);
            if (MathF.Abs(turn) < SharpAngle)
                continue;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                for (var half = 0; half < 2; half++)
                {
                    // With a step of 4, the station at 100 gets red from 100 to 102 and pale from
                    // 102 to 104.
                    var (from, to, isRed) = (at + half * stations.Step / 2, at + (half + 1) * stations.Step / 2, half == 0);
                    site.Diorama.Shape(
                        site.Road.Point(at, 0),
                        DrawDistance.Midway,
                        i,
                        b =>
                        {
                            Vector3 P(float along, float beside, float up) =>
                                site.Road.Point(along, side * (site.Road.HalfWidth + beside), up);
                            b.In(SurfaceKind.Matt, isRed ? 0xB02C24u : 0xD8D4CCu);
                            // Starts 0.1 m inside the asphalt's edge, so no gap shows, and rises
                            // outwards from 1 to 3 cm.
                            var (p, q, r, s) = (P(from, -0.1f, 0.01f), P(to, -0.1f, 0.01f), P(to, Width, Height), P(from, Width, Height));
                            // Mirroring to the left reverses the winding, so the corners are
                            // reversed there to keep the face upwards.
                            if (side > 0)
                                b.Mesh.Face(p, q, r, s);
                            else
                                b.Mesh.Face(s, r, q, p);
                        }
                    );
                }
            }
        }
    }
}
