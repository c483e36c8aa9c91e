using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Workshop;

// What shows through the panes and from the driver's seat.
public sealed partial class CarBuilder
{
    private bool _hasCockpit;
    private static readonly Color Cloth = Color.Hex(0x2B2D33), Dash = Color.Hex(0x1B1C20);

    /// <summary>A tub with seats and a dashboard. Every place is that of the driver's hips.</summary>
    public CarBuilder Cockpit(float seatZ, float seatY, float rear = 0, Color? cloth = null)
    {
        Seat = new Vector3(-0.36f, seatY, seatZ);
        _hasCockpit = true;
        if (!Near) return this;
        var (trim, seat) = (new Patch(CarSlot.Trim, Dash), new Patch(CarSlot.Trim, cloth ?? Cloth));
        var (front, back) = (seatZ + 0.95f, (rear == 0 ? seatZ : rear) - 0.5f);
        var (floor, side, top) = (0.24f, 0.74f, seatY + 0.42f);
        _cabin.Wall(new(0, floor, front), new(side, floor, front), new(side, floor, back), new(0, floor, back), trim);
        _cabin.Wall(new(side, floor, back), new(side, floor, front), new(side, top, front), new(side, top, back), trim);
        _cabin.Wall(new(0, floor, back), new(side, floor, back), new(side, top, back), new(0, top, back), trim);
        _cabin.Wall(new(side, floor, front), new(0, floor, front), new(0, top, front), new(side, top, front), trim);

        _cabin.Block(trim, new(side / 2, seatY + 0.3f, seatZ + 0.78f), new(side, 0.2f, 0.34f), new(1, 0.7f), new(0, 0, 0.05f));
        _cabin.Block(trim, new(0.05f, seatY - 0.05f, seatZ + 0.3f), new(0.1f, 0.2f, 0.9f));
        Sills(side, top, front, back, trim);
        SeatAt(seatZ);
        if (rear != 0) SeatAt(rear);
        return this;

        void SeatAt(float z)
        {
            _cabin.Pebble(seat, new(0.36f, seatY - 0.06f, z + 0.1f), new(0.5f, 0.18f, 0.52f), 4, 6, 3);
            _cabin.Pebble(seat, new(0.36f, seatY + 0.25f, z - 0.2f), new(0.48f, 0.62f, 0.15f), 4, 8, 3, Angles.FromEuler(-14, 0, 0));
            _cabin.Pebble(seat, new(0.36f, seatY + 0.62f, z - 0.29f), new(0.26f, 0.17f, 0.1f), 3.5f, 6, 3);
        }
    }

    /// <summary>Closes the way from the tub's rim to the lower edge of the panes.</summary>
    private void Sills(float side, float top, float front, float back, Patch trim)
    {
        var (last, lastRim) = (default(Vector3), default(Vector3));
        for (var i = 0; i < _footCorners; i += _cabin.ColumnCount)
        {
            var foot = _cabin.Corners[i].Position;
            if (i > 0 && i + _cabin.ColumnCount < _footCorners && Vector3.Distance(foot, last) < 0.2f) continue;
            var rim = new Vector3(MathF.Min(foot.X, side), top, Math.Clamp(foot.Z, back, front));
            if (i > 0) _cabin.Wall(last, foot, rim, lastRim, trim);
            (last, lastRim) = (foot, rim);
        }
    }

    /// <summary>The driver's hips.</summary>
    public Vector3 Seat { get; private set; } = new(-0.36f, 0.45f, -0.1f);

    public Vector3 SteeringWheel => Seat + new Vector3(0, 0.34f, 0.5f);

    /// <summary>The inner side of roof and pillars.</summary>
    private void Line()
    {
        var (paint, lining, pane) = (Patch.Paint(), new Patch(CarSlot.Trim, Color.Hex(0x3A3C42)), Patch.Shade());
        var inner = _cabinShell.Coarse((3, 7, 3)).Build(paint);
        foreach (var edges in _panes) inner.Cut(paint, pane, edges);
        inner.Remove(pane);
        if (_isKept != null)
        {
            inner.Cut(paint, pane, _isKept);
            inner.Remove(paint);
        }
        inner.Thin(0.004f, 0.97f);
        var first = _cabin.Corners.Count;
        foreach (var (position, normal, _) in inner.Corners) _cabin.Add(position - normal * 0.03f, -normal);
        foreach (var (a, b, c, _) in inner.Triangles)
            _cabin.Add(first + a, first + b, first + c, lining);
    }

    /// <summary>Opens the body below the cabin, so that one can look inside.</summary>
    private void OpenUnderCabin()
    {
        const float Ledge = 0.035f;
        var foot = new List<Vector2>();
        for (var i = 0; i < _footCorners; i += _cabin.ColumnCount) foot.Add(new(_cabin.Corners[i].Position.X, _cabin.Corners[i].Position.Z));
        var inside = Patch.Shade();
        _body.Cut(_bodyPaint, inside, static c => 0.25f - c.Normal.Y, c => Ledge - Depth(new(c.Position.X, c.Position.Z)));
        _body.Remove(inside);

        // How far a place, seen from above, lies within the cabin's foot.
        float Depth(Vector2 place)
        {
            var (nearest, depth) = (float.MaxValue, 0f);
            for (var i = 1; i < foot.Count; i++)
            {
                var (along, from) = (foot[i] - foot[i - 1], place - foot[i - 1]);
                var length = along.LengthSquared();
                if (length < 1e-8f) continue;
                var away = from - along * Math.Clamp(Vector2.Dot(from, along) / length, 0, 1);
                if (away.LengthSquared() >= nearest) continue;
                nearest = away.LengthSquared();
                depth = MathF.Sqrt(nearest) * MathF.Sign(along.X * from.Y - along.Y * from.X);
            }
            return -depth;
        }
    }

    /// <summary>Closes the car from below, but for its wheel housings.</summary>
    private void Floor()
    {
        var floor = Patch.Shade();
        var edge = Enumerable.Range(0, _edgeCorners / _body.ColumnCount).Select(i => _body.Corners[i * _body.ColumnCount].Position).ToList();
        var last = edge[0];
        for (var i = 1; i < edge.Count; i++)
        {
            var place = edge[i];
            if (i < edge.Count - 1 && Vector3.Distance(last, place) < (Near ? 0.25f : 1)) continue;
            var middle = (last.Z + place.Z) / 2;
            var width = _arches.Exists(arch => MathF.Abs(arch.Z - middle) < arch.Radius) ? HousingDepth : 9;
            var (p, q) = (last with { X = MathF.Min(last.X, width) }, place with { X = MathF.Min(place.X, width) });
            _body.Wall(q, p, p with { X = 0 }, q with { X = 0 }, floor);
            last = place;
        }
    }
}
