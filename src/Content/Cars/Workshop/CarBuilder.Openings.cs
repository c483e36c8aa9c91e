namespace Slipline.Content.Cars.Workshop;

// What is cut into the surface: panes, wheel arches, air intakes, bands of another material.
public sealed partial class CarBuilder
{
    private const float RubberWidth = 0.02f;

    private readonly List<Outline> _panes = [];
    private readonly List<(float Z, float Y, float Radius)> _arches = [];

    /// <summary>A pane in a dark seal.</summary>
    public CarBuilder Pane(Outline shape)
    {
        var (seal, glass) = (Patch.Rubber(), new Patch(Slot.Glass));
        if (Near) _cabin.Cut(_cabinPaint, seal, shape.Edges(RubberWidth));
        _cabin.Cut(Near ? seal : _cabinPaint, glass, shape.Edges());
        _panes.Add(shape);
        return this;
    }

    /// <summary>Another material on a part of the body: cladding, a black roof, a two-tone side.</summary>
    public CarBuilder Band(Patch patch, Func<Sheet.Corner, float>[] edges, bool onCabin = false)
    {
        (onCabin ? _cabin : _body).Cut(onCabin ? _cabinPaint : _bodyPaint, patch, edges);
        return this;
    }

    /// <summary>An air intake: a dark hollow with bars across.</summary>
    public CarBuilder Intake(Outline shape, float depth = 0.06f, Patch? back = null, int bars = 0, Patch? bar = null)
    {
        var hollow = back ?? Patch.Shade();
        _body.Cut(_bodyPaint, hollow, shape.Edges());
        if (!Near) return this;
        var inward = shape.IsFront ? -Vector3.UnitZ : shape.IsRear ? Vector3.UnitZ : -Vector3.UnitX;
        _body.Sink(_ => inward * depth, Patch.Rubber(), hollow);
        var (low, high) = shape.Span;
        for (var i = 1; i <= bars; i++)
        {
            var y = float.Lerp(low.Y, high.Y, i / (bars + 1f));
            Bar(bar ?? Patch.Plastic(), shape, y, inward * depth * 0.3f);
        }
        return this;
    }

    /// <summary>Cuts room for a wheel, with a rolled lip and a dark housing.</summary>
    public CarBuilder Arch(float z, float y, float radius, float flare = 0.012f)
    {
        _arches.Add((z, y, radius));
        var hole = Patch.Shade();
        var lip = 0.045f;
        if (Near)
        {
            _body.Cut(_bodyPaint, _bodyPaint, Outline.Circle(z, y, radius + lip));
            Flare(z, y, radius, lip, flare);
        }
        _body.Cut(_bodyPaint, hole, Outline.Circle(z, y, radius));
        var border = _body.BorderOf(hole);
        _body.Remove(hole);
        var left = _body.Triangles.SelectMany(static t => ((int, int)[])[(t.A, t.B), (t.B, t.C), (t.C, t.A)]).ToHashSet();
        var (edge, housing) = (Patch.Paint(), Patch.Shade());
        foreach (var (a, b) in border)
        {
            if (!left.Contains((b, a))) continue;
            var (p, q) = (_body.Corners[a].Position, _body.Corners[b].Position);
            var (innerP, innerQ) = (p with { X = p.X - 0.03f }, q with { X = q.X - 0.03f });
            var (deepP, deepQ) = (p with { X = 0.5f }, q with { X = 0.5f });
            if (Near) _body.Wall(p, q, innerQ, innerP, edge);
            _body.Wall(innerP, innerQ, deepQ, deepP, housing);
            if (Near) _body.Wall(deepP, deepQ, new Vector3(0.5f, y, z), new Vector3(0.5f, y, z), housing);
        }
        return this;
    }

    /// <summary>Pulls the paint around an arch outward, so that its edge catches the light.</summary>
    private void Flare(float z, float y, float radius, float lip, float height)
    {
        for (var i = 0; i < _body.Corners.Count; i++)
        {
            var (position, normal) = _body.Corners[i];
            var away = new Vector3(0, position.Y - y, position.Z - z);
            var beyond = away.Length() - radius;
            if (beyond > lip - 0.004f || position.X < 0.5f) continue;
            var pull = Math.Clamp(1 - beyond / lip, 0, 1);
            _body.Corners[i] = new(position with { X = position.X + height * pull }, Vector3.Normalize(normal + Vector3.Normalize(away) * (height / lip * 1.5f)));
        }
    }
}
