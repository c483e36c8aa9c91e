using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Workshop;

// Thin lines on the surface: the gaps between panels, mouldings, the bars of a grille.
public sealed partial class CarBuilder
{
    private const float GapWidth = 0.008f, Lift = 0.004f, Piece = 0.09f, CornerReach = 0.09f;
    private static readonly Color GapTint = new(0.07f, 0.07f, 0.07f);

    /// <summary>A panel gap on the right side, through (z, y).</summary>
    public CarBuilder SideGap(params (float Z, float Y)[] line) => Gap(static (f, p) => f.FromSide(p.X, p.Y), line);

    /// <summary>A panel gap seen from above, through (x, z).</summary>
    public CarBuilder TopGap(params (float X, float Z)[] line) => Gap(static (f, p) => f.FromTop(p.X, p.Y), line);

    /// <summary>A panel gap on the tail, through (x, y).</summary>
    public CarBuilder RearGap(params (float X, float Y)[] line) => Gap(static (f, p) => f.FromRear(p.X, p.Y), line);

    /// <summary>A panel gap on the nose, through (x, y).</summary>
    public CarBuilder FrontGap(params (float X, float Y)[] line) => Gap(static (f, p) => f.FromFront(p.X, p.Y), line);

    private CarBuilder Gap(Func<Form, Vector2, Sheet.Corner?> place, (float, float)[] line)
    {
        if (Near) Ribbon(new Patch(CarSlot.Paint, GapTint), GapWidth, Lift, p => place(_bodyForm, p), Rounded([.. line.Select(static p => new Vector2(p.Item1, p.Item2))]));
        return this;
    }

    /// <summary>Panels have round corners.</summary>
    private static Vector2[] Rounded(Vector2[] line)
    {
        var round = new List<Vector2> { line[0] };
        for (var i = 1; i + 1 < line.Length; i++)
        {
            var (into, away) = (line[i - 1] - line[i], line[i + 1] - line[i]);
            var reach = MathF.Min(CornerReach, MathF.Min(into.Length(), away.Length()) * 0.45f);
            var (from, to) = (line[i] + Vector2.Normalize(into) * reach, line[i] + Vector2.Normalize(away) * reach);
            round.AddRange([from, from * 0.25f + line[i] * 0.5f + to * 0.25f, to]);
        }
        return [.. round, line[^1]];
    }

    /// <summary>A strip that lies on the surface along a line of a view, bent wherever the surface bends.</summary>
    private void Ribbon(Patch patch, float width, float lift, Func<Vector2, Sheet.Corner?> place, Vector2[] line)
    {
        var path = new List<Sheet.Corner>();
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var pieces = Math.Max(1, (int)MathF.Round(Vector2.Distance(line[i], line[i + 1]) / Piece));
            for (var j = 0; j < pieces; j++) Follow(Vector2.Lerp(line[i], line[i + 1], j / (float)pieces), Vector2.Lerp(line[i], line[i + 1], (j + 1f) / pieces), 3);
        }
        if (place(line[^1]) is { } end) path.Add(end);
        for (var i = 0; i < path.Count; i++)
        {
            var along = path[Math.Min(i + 1, path.Count - 1)].Position - path[Math.Max(i - 1, 0)].Position;
            if (along.LengthSquared() < 1e-10f) along = Vector3.UnitZ;
            var (position, normal, _) = path[i];
            var side = Vector3.Normalize(Vector3.Cross(normal, along)) * width / 2;
            var corner = _body.Add(position + normal * lift - side, normal);
            _body.Add(position + normal * lift + side, normal);
            if (i == 0) continue;
            _body.Add(corner - 2, corner, corner + 1, patch);
            _body.Add(corner - 2, corner + 1, corner - 1, patch);
        }

        void Follow(Vector2 from, Vector2 to, int finer)
        {
            if (place(from) is not { } start || place(to) is not { } end) return;
            if (finer > 0 && place((from + to) / 2) is { } middle &&
                Vector3.Dot(middle.Position - (start.Position + end.Position) / 2, middle.Normal) > lift * 0.5f)
            {
                Follow(from, (from + to) / 2, finer - 1);
                Follow((from + to) / 2, to, finer - 1);
                return;
            }
            path.Add(start);
        }
    }

    /// <summary>A solid bar across an opening, bent like the surface that was there.</summary>
    private void Bar(Patch patch, Outline shape, float y, Vector3 inward, float height = 0.018f, float thick = 0.02f)
    {
        const int Pieces = 3;
        var (from, to) = shape.Across(y);
        from = MathF.Max(0, from);
        var before = default(Vector3?);
        for (var i = 0; i <= Pieces; i++)
        {
            var x = float.Lerp(from, to, i / (float)Pieces);
            if ((shape.IsRear ? _bodyForm.FromRear(x, y) : _bodyForm.FromFront(x, y)) is not { } place) continue;
            var now = place.Position + inward;
            if (before is { } last)
            {
                var (up, deep) = (new Vector3(0, height / 2, 0), Vector3.Normalize(inward) * thick);
                if (shape.IsRear) (last, now) = (now, last);
                _body.Wall(now - up, last - up, last + up, now + up, patch);
                _body.Wall(now + up, last + up, last + up + deep, now + up + deep, patch);
                if (shape.IsRear) (last, now) = (now, last);
            }
            before = now;
        }
    }
}
