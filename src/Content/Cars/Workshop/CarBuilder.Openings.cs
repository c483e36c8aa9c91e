using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Workshop;

// What is cut into the surface: panes, wheel arches, air intakes, bands of another material.
public sealed partial class CarBuilder
{
    private const float RubberWidth = 0.02f, LipWidth = 0.045f;

    private readonly List<Outline> _panes = [];
    private readonly List<(float Z, float Y, float Radius)> _arches = [];

    /// <summary>A pane in a dark seal.</summary>
    public CarBuilder Pane(Outline shape)
    {
        var (seal, glass) = (Patch.Rubber(), new Patch(CarSlot.Glass));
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
        _body.Thin(Fineness);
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
        if (Near)
        {
            _body.Cut(_bodyPaint, _bodyPaint, Outline.Circle(z, y, radius + LipWidth));
            Flare(z, y, radius, LipWidth, flare);
        }
        _body.Cut(_bodyPaint, hole, Outline.Circle(z, y, radius));
        _body.Thin(Fineness);
        var border = _body.BorderOf(hole);
        _body.Remove(hole);
        Housing(z, y, radius * 1.01f);
        if (!Near) return this;
        var left = _body.Triangles.SelectMany(static t => ((int, int)[])[(t.A, t.B), (t.B, t.C), (t.C, t.A)]).ToHashSet();
        var edge = Patch.Paint();
        foreach (var (a, b) in border)
        {
            if (!left.Contains((b, a))) continue;
            var (p, q) = (_body.Corners[a].Position, _body.Corners[b].Position);
            _body.Wall(p, q, q with { X = q.X - 0.03f }, p with { X = p.X - 0.03f }, edge);
        }
        return this;
    }

    /// <summary>Half a drum over the wheel, open to the side.</summary>
    private void Housing(float z, float y, float radius)
    {
        const float Inner = 0.48f;
        var (shade, pieces) = (Patch.Shade(), Near ? 9 : 2);
        for (var i = 0; i < pieces; i++)
        {
            var (p, q) = (At(i), At(i + 1));
            _body.Wall(p, q, q with { X = Inner }, p with { X = Inner }, shade);
            _body.Wall(new(Inner, y, z), p with { X = Inner }, q with { X = Inner }, new(Inner, y - 0.1f, z), shade);
        }

        Vector3 At(int i)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (1.15f * i / pieces - 0.075f));
            var (up, along) = (y + sin * radius, z + cos * radius);
            return new Vector3((_bodyForm.FromSide(along, up)?.Position.X ?? 0.7f) - 0.02f, up, along);
        }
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
