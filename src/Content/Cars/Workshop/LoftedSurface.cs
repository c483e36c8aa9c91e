namespace Slipline.Content.Cars;

/// <summary>
/// A closed surface lofted through rings from the lowest to the topmost. Each ring is a control line that pulls the surface
/// towards itself; how closely it follows is the ring's softness.
/// </summary>
public sealed class LoftedSurface(params Ring[] rings)
{
    private const float Step = 0.004f;

    /// <summary>A ring that is less soft than this needs a single facet.</summary>
    private const float Crisp = 0.45f;

    /// <summary>Rows and facets in a close-up for each one on the road.</summary>
    private const int Finer = 3;
    private const float MaxSharpnessInStudio = 0.42f;

    /// <summary>Rows around the nose, along the side and around the tail.</summary>
    public (int Nose, int Side, int Tail) Rows { get; init; } = (7, 22, 6);

    /// <summary>Facets over each ring.</summary>
    public int Facets { get; init; } = 2;

    /// <summary>Facets over a crisp ring.</summary>
    private int CrispFacets { get; init; } = 1;

    public float Front => rings.Max(static ring => ring.Nose);
    public float Back => rings.Min(static ring => ring.Tail);

    /// <summary>The height half way along the highest ring.</summary>
    public float Top => rings.Max(static ring => ring.Height[(ring.Nose + ring.Tail) / 2]);

    /// <summary>The same surface with as many facets as a mesh of this detail needs.</summary>
    public LoftedSurface At(CarDetail detail) =>
        detail switch
        {
            CarDetail.Far => Coarse(),
            CarDetail.Near => this,
            // On a sharper edge the highlight would be thinner than a pixel, and break into dots.
            _ => new([.. rings.Select(static ring => ring with { Soft = MathF.Max(ring.Soft, MaxSharpnessInStudio) })])
            {
                Rows = (Rows.Nose * Finer, Rows.Side * Finer, Rows.Tail * Finer),
                Facets = Facets * Finer,
                CrispFacets = Finer,
            },
        };

    /// <summary>The same surface with few facets, for the distance.</summary>
    public LoftedSurface Coarse((int Nose, int Side, int Tail)? rows = null) => new(rings) { Rows = rows ?? (2, 7, 2), Facets = 1 };

    /// <summary>Where the surface reaches a height, at a place round its rings. Its lowest point there, if that is higher.</summary>
    public Vector3 PointAt(float s, float height)
    {
        var line = Columns().ConvertAll(column => On(s, column).Position);
        var i = line.FindIndex(place => place.Y >= height);
        return i == 0 ? line[0] : Vector3.Lerp(line[i - 1], line[i], (height - line[i - 1].Y) / (line[i].Y - line[i - 1].Y));
    }

    public PatchedSurface Build(Patch patch)
    {
        var (rows, columns) = (Places(), Columns());
        var sheet = new PatchedSurface { ColumnCount = columns.Count };
        foreach (var s in rows)
        foreach (var column in columns)
        {
            var (position, normal) = At(s, column);
            sheet.Add(position, normal, s);
        }
        for (var i = 0; i < rows.Count - 1; i++)
        for (var j = 0; j < columns.Count - 1; j++)
        {
            var (a, b) = (i * columns.Count + j, (i + 1) * columns.Count + j);
            var (c, d) = (b + 1, a + 1);
            var position = sheet.Corners;
            var shorter =
                Vector3.DistanceSquared(position[a].Position, position[c].Position)
                <= Vector3.DistanceSquared(position[b].Position, position[d].Position);
            if (shorter)
            {
                sheet.Add(a, b, c, patch);
                sheet.Add(a, c, d, patch);
            }
            else
            {
                sheet.Add(a, b, d, patch);
                sheet.Add(b, c, d, patch);
            }
        }
        return sheet;
    }

    private List<float> Places()
    {
        var places = new List<float>();
        for (var i = 0; i < Rows.Nose; i++)
            places.Add(i / (float)Rows.Nose);
        for (var i = 0; i < Rows.Side; i++)
            places.Add(1 + i / (float)Rows.Side);
        for (var i = 0; i <= Rows.Tail; i++)
            places.Add(2 + i / (float)Rows.Tail);
        return places;
    }

    /// <summary>Each column is a ring and how far along its turn: 0 begins it, 1 ends it.</summary>
    private List<(int Ring, float Turn)> Columns()
    {
        var columns = new List<(int, float)> { (0, 0) };
        for (var k = 1; k < rings.Length - 1; k++)
        {
            var joined = k > 1 && rings[k].Soft + rings[k - 1].Soft > 1.99f;
            var facets = rings[k].Soft < Crisp ? CrispFacets : Facets;
            for (var i = joined ? 1 : 0; i <= facets; i++)
                columns.Add((k, i / (float)facets));
        }
        columns.Add((rings.Length - 1, 0));
        return columns;
    }

    private (Vector3 Position, Vector3 Normal) At(float s, (int Ring, float Turn) column)
    {
        var (position, up) = On(s, column);
        var spine = position.X < 1e-4f && column.Ring == rings.Length - 1;
        var before =
            s - Step >= 0 ? On(s - Step, column).Position
            : spine ? position
            : On(Step, column).Position * new Vector3(-1, 1, 1);
        var after =
            s + Step <= 3 ? On(s + Step, column).Position
            : spine ? position
            : On(3 - Step, column).Position * new Vector3(-1, 1, 1);
        var normal = Vector3.Cross(after - before, up);
        if (s <= 0 || s >= 3 || spine)
            normal.X = 0;
        return (position, normal.LengthSquared() < 1e-16f ? Vector3.UnitY : Vector3.Normalize(normal));
    }

    private (Vector3 Position, Vector3 Up) On(float s, (int Ring, float Turn) column)
    {
        var k = column.Ring;
        var ring = rings[k].At(s);
        if (k == 0)
            return (ring, rings[1].At(s) - ring);
        if (k == rings.Length - 1)
            return (OnSpine(ring.Z), new Vector3(-1, 0, 0));
        var from = Vector3.Lerp(ring, rings[k - 1].At(s), rings[k].Soft / 2);
        var to = Vector3.Lerp(ring, rings[k + 1].At(s), rings[k].Soft / 2);
        var t = column.Turn;
        return (Vector3.Lerp(Vector3.Lerp(from, ring, t), Vector3.Lerp(ring, to, t), t), Vector3.Lerp(ring - from, to - ring, t));
    }

    /// <summary>
    /// The spine ends well within the ring around it. Close to that, the surface would bend sharply in the middle of the bonnet, the
    /// roof and the boot, and show it in every reflection.
    /// </summary>
    private Vector3 OnSpine(float z)
    {
        const float Inset = 0.4f;
        var spine = rings[^1];
        var place =
            z
            + Inset * spine.TailCorner * Smoothing.Ramp(z, spine.Tail + spine.TailCorner, spine.Tail)
            - Inset * spine.NoseCorner * Smoothing.Ramp(z, spine.Nose - spine.NoseCorner, spine.Nose);
        return new(0, spine.Height[place], place);
    }
}
