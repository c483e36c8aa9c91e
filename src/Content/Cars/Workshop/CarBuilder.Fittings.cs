using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Workshop;

// What is screwed on: mirrors, handles, exhausts, plates, wipers, wings.
public sealed partial class CarBuilder
{
    public CarBuilder Mirror(float z, float y, float reach = 0.15f, CarSlot slot = CarSlot.Paint)
    {
        if (_bodyForm.FromSide(z, y) is not { } foot) throw new InvalidOperationException($"No door at ({z}, {y}) for a mirror.");
        var housing = foot.Position + new Vector3(reach, 0.085f, -0.02f);
        if (!Near) { _body.Block(new Patch(slot), housing, new Vector3(0.2f, 0.12f, 0.09f)); return this; }
        _body.Pebble(new Patch(slot), housing, new Vector3(0.21f, 0.125f, 0.12f), 3.2f, 10, 5, Angles.FromEuler(0, 12, 0));
        _body.Block(Patch.Rubber(), foot.Position + new Vector3(reach * 0.3f, 0.03f, -0.01f), new Vector3(reach * 0.8f, 0.03f, 0.06f), new Vector2(0.9f, 0.8f), new Vector3(0.02f, 0, 0));
        var pane = housing + new Vector3(0.004f, 0, -0.0615f);
        _body.Wall(pane + new Vector3(0.078f, -0.04f, 0), pane + new Vector3(-0.078f, -0.04f, 0), pane + new Vector3(-0.078f, 0.042f, 0), pane + new Vector3(0.078f, 0.042f, 0), new Patch(CarSlot.Metal));
        return this;
    }

    public CarBuilder Handle(float z, float y, CarSlot slot = CarSlot.Paint)
    {
        if (!Near || _bodyForm.FromSide(z, y) is not { } place) return this;
        Ribbon(Patch.Rubber(), 0.05f, 0.002f, p => _bodyForm.FromSide(p.X, p.Y), [new(z - 0.07f, y), new(z + 0.07f, y)]);
        _body.Pebble(new Patch(slot), place.Position + new Vector3(0.016f, 0.006f, 0), new Vector3(0.026f, 0.026f, 0.19f), 4, 6, 4);
        return this;
    }

    /// <summary>An exhaust tip that looks a little out of the tail. Its mouth is where flames and smoke come from.</summary>
    public CarBuilder Exhaust(float x, float y, float radius = 0.04f, float length = 0.03f)
    {
        var mouth = new Vector3(x, y, (_bodyForm.FromRear(x, y)?.Position.Z ?? _bodyForm.FromRear(x, 0.5f)!.Value.Position.Z) - length);
        Exhausts.Add(mouth);
        if (x > 0.01f) Exhausts.Add(mouth with { X = -x });
        if (!Near) return this;
        _body.Tube(new Patch(CarSlot.Metal), mouth + new Vector3(0, 0, 0.16f), mouth, radius, radius, 12);
        _body.Tube(new Patch(CarSlot.Metal), mouth, mouth + new Vector3(0, 0, 0.012f), radius, radius * 0.84f, 12);
        _body.Disc(Patch.Shade(), mouth + new Vector3(0, 0, 0.012f), -Vector3.UnitZ, radius * 0.84f, 12);
        return this;
    }

    public List<Vector3> Exhausts { get; } = [];

    /// <summary>Number plates, a little in front of the surface.</summary>
    public CarBuilder Plates(float frontY, float rearY)
    {
        if (frontY > 0 && _bodyForm.FromFront(0.05f, frontY) is { } front) Plate(front.Position, 1);
        if (rearY > 0 && _bodyForm.FromRear(0.05f, rearY) is { } rear) Plate(rear.Position, -1);
        return this;

        void Plate(Vector3 at, float side)
        {
            if (!Near) return;
            at.X = 0;
            _body.Block(new Patch(CarSlot.Trim, Color.Hex(0xB4B7BA)), at + new Vector3(0.13f, 0, side * 0.012f), new Vector3(0.26f, 0.11f, 0.012f));
            Letters(at + new Vector3(0, 0, side * 0.0225f), side);
        }
    }

    /// <summary>A plain block on the middle of the car: a load, a sign, a beam.</summary>
    public CarBuilder Box(Patch patch, Vector3 centre, Vector3 size, bool onlyNear = false)
    {
        // The other half is its mirror image.
        if (Near || !onlyNear) _body.Block(patch, centre with { X = size.X / 4 }, size with { X = size.X / 2 });
        return this;
    }

    /// <summary>A roll bar behind each seat of an open car.</summary>
    public CarBuilder Hoop(float x, float z, float foot, float height = 0.22f, float halfWidth = 0.17f)
    {
        var (metal, pieces) = (new Patch(CarSlot.Metal), Near ? 7 : 2);
        Vector3 At(int i)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / pieces);
            return new Vector3(x - cos * halfWidth, foot + MathF.Pow(MathF.Max(0, sin), 0.6f) * height, z);
        }
        for (var i = 0; i < pieces; i++) _body.Tube(metal, At(i), At(i + 1), 0.019f, 0.019f, Near ? 6 : 3);
        return this;
    }

    /// <summary>"H80 08H": the other half is the mirror image, so only letters that don't mind will do.</summary>
    private void Letters(Vector3 at, float side)
    {
        const float Thick = 0.011f, High = 0.03f, Wide = 0.04f;
        var ink = new Patch(CarSlot.Trim, Color.Hex(0x1A1C22));
        for (var i = 0; i < 3; i++)
        {
            var x = 0.055f + i * 0.07f;
            Stroke(x - Wide / 2, 0, Thick, High * 2);
            Stroke(x + Wide / 2, 0, Thick, High * 2);
            if (i > 0) Stroke(x, 0, Wide, Thick);
            if (i < 2) Stroke(x, High - Thick / 2, Wide, Thick);
            if (i < 2) Stroke(x, -High + Thick / 2, Wide, Thick);
        }

        void Stroke(float x, float y, float width, float height)
        {
            var (middle, w, h) = (at + new Vector3(x, y, 0), width / 2 * side, height / 2);
            _body.Wall(middle + new Vector3(-w, -h, 0), middle + new Vector3(w, -h, 0), middle + new Vector3(w, h, 0), middle + new Vector3(-w, h, 0), ink);
        }
    }

    public CarBuilder Wipers(float z, float width)
    {
        if (!Near) return this;
        foreach (var x in (float[])[width * 0.15f, width * 0.62f])
        {
            if (_cabinForm.FromTop(x, z) is not { } low || _cabinForm.FromTop(x + width * 0.32f, z - 0.08f) is not { } high) continue;
            _cabin.Tube(Patch.Rubber(), low.Position + low.Normal * 0.012f, high.Position + high.Normal * 0.012f, 0.008f, 0.005f, 4);
        }
        return this;
    }

    /// <summary>A wing across the tail, on two feet; without height it is a lip.</summary>
    public CarBuilder Wing(float z, float y, float halfWidth, float depth = 0.24f, float feet = 0, CarSlot slot = CarSlot.Accent)
    {
        var patch = new Patch(slot);
        var pieces = Near ? 5 : 1;
        var section = new (float Z, float Y, Vector3 Normal)[]
        {
            (0, 0, new(0, 0.5f, 1)), (-depth * 0.45f, 0.012f, new(0, 1, 0.1f)), (-depth, 0.05f, new(0, 1, -0.3f)), (-depth - 0.005f, 0.03f, new(0, -0.4f, -1)), (-depth * 0.5f, -0.018f, new(0, -1, 0)), (0, 0, new(0, -0.4f, 1)),
        };
        for (var i = 0; i <= pieces; i++)
        {
            var x = halfWidth * i / pieces;
            var droop = MathF.Pow(i / (float)pieces, 4) * 0.03f;
            foreach (var (dz, dy, normal) in section) _body.Add(new Vector3(x, y + dy - droop, z + dz), Vector3.Normalize(normal));
        }
        var first = _body.Corners.Count - (pieces + 1) * section.Length;
        for (var i = 0; i < pieces; i++)
            for (var j = 0; j + 1 < section.Length; j++)
            {
                var (a, b) = (first + i * section.Length + j, first + (i + 1) * section.Length + j);
                _body.Add(a, b, b + 1, patch);
                _body.Add(a, b + 1, a + 1, patch);
            }
        var end = new Vector3(halfWidth, y - 0.015f, z - depth / 2);
        _body.Block(patch, end, new Vector3(0.014f, feet > 0 ? 0.13f : 0.05f, depth * 1.05f));
        if (feet > 0) _body.Block(Patch.Plastic(), new Vector3(halfWidth * 0.62f, y - feet / 2, z - depth * 0.5f), new Vector3(0.02f, feet, depth * 0.5f), new Vector2(1, 0.7f));
        return this;
    }
}
