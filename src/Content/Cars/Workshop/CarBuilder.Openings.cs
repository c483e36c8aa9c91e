using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Workshop;

// What is cut into the surface: panes, wheel arches, air intakes, bands of another material.
public sealed partial class CarBuilder
{
    private const float RubberWidth = 0.02f, LipWidth = 0.045f, HousingDepth = 0.48f, BonnetEdge = 0.78f;

    private readonly List<Func<Sheet.Corner, float>[]> _panes = [];
    private readonly List<(float Z, float Y, float Radius)> _arches = [];
    private readonly Patch _wheelRoom = Patch.Shade();
    private Func<Sheet.Corner, float>[]? _isKept;
    private Func<Patch> _seal = Patch.Rubber;

    /// <summary>
    /// A pane in a dark seal. It can be held to a stretch around the cabin (0 is the middle of the windscreen, 3 that of the
    /// rear window), so that the pillars between panes follow the cabin's corners.
    /// </summary>
    public CarBuilder Pane(Outline shape, float from = -1, float to = 4)
    {
        var (seal, glass) = (_seal(), new Patch(CarSlot.Glass));
        if (Near) _cabin.Cut(_cabinPaint, seal, Edges(RubberWidth));
        _cabin.Cut(Near ? seal : _cabinPaint, glass, Edges(0));
        _panes.Add(Edges(0));
        return this;

        Func<Sheet.Corner, float>[] Edges(float margin) =>
            [.. shape.Edges(margin), c => from - margin * 1.4f - c.Along, c => c.Along - to - margin * 1.4f];
    }

    /// <summary>Frames the next panes in something better than rubber.</summary>
    public CarBuilder Frames(CarSlot slot)
    {
        _seal = () => new Patch(slot);
        return this;
    }

    /// <summary>Takes the roof off: what stays is the windscreen in its frame, below a height and as far round as the pillar.</summary>
    public CarBuilder OpenTop(float height, float pillar)
    {
        _isKept = [c => c.Position.Y - height, c => c.Along - pillar];
        var frame = new Patch(CarSlot.Accent);
        _cabin.Cut(_cabinPaint, frame, _isKept);
        _cabin.Remove(_cabinPaint);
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
        var inward = shape.IsFront ? -Vector3.UnitZ : shape.IsRear ? Vector3.UnitZ : shape.IsTop ? -Vector3.UnitY : -Vector3.UnitX;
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

    /// <summary>Marks the room for a wheel. Round cuts need the fine surface: all arches come before anything else.</summary>
    public CarBuilder Arch(float z, float y, float radius, float flare = 0.012f)
    {
        _arches.Add((z, y, radius));
        if (Near)
        {
            _body.Cut(_bodyPaint, _bodyPaint, Around(LipWidth));
            Flare(z, y, radius, LipWidth, flare);
        }
        _body.Cut(_bodyPaint, _wheelRoom, Around(0));
        return this;

        Func<Sheet.Corner, float>[] Around(float margin) => [.. Outline.Circle(z, y, radius + margin), c => c.Position.Y > y + radius * 0.3f ? BonnetEdge - c.Position.X : -1];
    }

    /// <summary>Opens the arches, with a rolled lip and a dark housing each.</summary>
    public CarBuilder OpenArches()
    {
        _body.Thin(Fineness, Shine);
        var border = _body.BorderOf(_wheelRoom);
        _body.Remove(_wheelRoom);
        foreach (var (z, y, radius) in _arches) Housing(z, y, radius * 1.01f);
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
        var (shade, pieces) = (Patch.Shade(), Near ? 9 : 2);
        for (var i = 0; i < pieces; i++)
        {
            var (p, q) = (At(i), At(i + 1));
            var (deepP, deepQ) = (UnderBonnet(p), UnderBonnet(q));
            _body.Wall(q, p, deepP, deepQ, shade, shine: Vector3.UnitX);
            _body.Wall(new(HousingDepth, y - 0.1f, z), deepQ, deepP, new(HousingDepth, y, z), shade);
        }

        Vector3 UnderBonnet(Vector3 place) =>
            new(HousingDepth, MathF.Min(place.Y, (_bodyForm.FromTop(HousingDepth, place.Z)?.Position.Y ?? 9) - 0.02f), place.Z);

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
            var (position, normal, along) = _body.Corners[i];
            var away = new Vector3(0, position.Y - y, position.Z - z);
            var beyond = away.Length() - radius;
            if (beyond > lip - 0.004f || position.X < 0.5f) continue;
            var pull = Math.Clamp(1 - beyond / lip, 0, 1);
            _body.Corners[i] = new(position with { X = position.X + height * pull }, Vector3.Normalize(normal + Vector3.Normalize(away) * (height / lip * 1.5f)), along);
        }
    }
}
