using Slipline.Content.Icons;
using Slipline.Content.Painting;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

// Attached parts: mirrors, handles, exhausts, wipers, wings.
public sealed partial class CarBuilder
{
    /// <summary>The patches of the door mirror, which the cockpit replaces by a finer one.</summary>
    private Patch[] _doorMirror = [];

    public CarBuilder Mirror(float z, float y, float reach = 0.115f, CarSlot slot = CarSlot.Paint, float height = 0.105f)
    {
        if (!Near)
            return this;
        var around = _detail == CarDetail.Studio ? 36 : 12;
        if (_bodyForm.FromSide(z, y) is not { } foot)
            throw new InvalidOperationException($"No door at ({z}, {y}) for a mirror.");
        var (middle, turn) = (foot.Position + new Vector3(reach, 0.025f + height / 2, -0.05f), Angles.FromEuler(0, 16, 0));
        var (housing, rim, glass) = (new Patch(slot), Patch.Rubber(), new Patch(CarSlot.Metal, Color.Hex(0x6A7480)));
        _doorMirror = [housing, rim, glass];
        _body.Tube(
            rim,
            foot.Position - new Vector3(0.012f, 0.012f, 0),
            middle + new Vector3(-0.04f, -height * 0.3f, 0.045f),
            0.02f,
            0.02f,
            4
        );
        Join(Loop(0, 0.095f, 0, 1), Loop(0.72f, 0.07f, 0.7f, 0.7f), housing);
        Join(Loop(0.72f, 0.07f, 0.7f, 0.7f), Loop(1, 0, 1, 0), housing);
        Join(Loop(1, 0, 0, -1), Loop(0.88f, 0, 0, -1), rim);
        // The glass bulges, so that it shows sky, horizon and ground.
        Join(Loop(0.88f, 0, 0.3f, -1, lift: 0.14f), Loop(0, 0, 0, -1, lift: 0.14f), glass);
        return this;

        int Loop(float size, float depth, float outward, float forward, float lift = 0)
        {
            for (var i = 0; i < around; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / around);
                var edge = new Vector3(Squared(cos) * 0.095f, Squared(sin) * height / 2 * (1 - cos * 0.14f), 0);
                _body.Add(
                    middle + Vector3.Transform(edge * size + new Vector3(0, 0, depth), turn),
                    Vector3.Normalize(Vector3.Transform(new Vector3(cos * outward, sin * outward + lift, forward), turn))
                );
            }
            return _body.Corners.Count - around;
        }

        void Join(int first, int second, Patch patch)
        {
            for (var i = 0; i < around; i++)
            {
                _body.Add(first + i, first + (i + 1) % around, second + i, patch);
                _body.Add(first + (i + 1) % around, second + (i + 1) % around, second + i, patch);
            }
        }

        static float Squared(float round) => MathF.CopySign(MathF.Sqrt(MathF.Abs(round)), round);
    }

    /// <summary>A bar in a shaded dent.</summary>
    public CarBuilder Handle(float z, float y, CarSlot slot = CarSlot.Paint)
    {
        if (!Near || _bodyForm.FromSide(z, y) is not { } place)
            return this;
        Sticker(
            Outline.Side(Outline.Box(z - 0.11f, y - 0.045f, z + 0.11f, y + 0.03f)),
            [new(Color.Black.WithAlpha(0.7f), Shapes.Line(0.035f, z - 0.07f, y - 0.01f, z + 0.07f, y - 0.01f), 0.03f)]
        );
        _body.Block(new Patch(slot), place.Position + new Vector3(0.006f, 0.004f, 0), new(0.03f, 0.022f, 0.17f), new(0.6f, 0.92f));
        return this;
    }

    /// <summary>A small turn light behind the front wheel. It is printed, and does not blink.</summary>
    public CarBuilder Repeater(float z, float y) =>
        Sticker(
            Outline.Side(Outline.Box(z - 0.055f, y - 0.025f, z + 0.055f, y + 0.025f)),
            new(Color.Hex(0x141518), Shapes.Line(0.034f, z - 0.03f, y, z + 0.03f, y)),
            new(Color.Hex(0xE87A12), Shapes.Line(0.022f, z - 0.03f, y, z + 0.03f, y))
        );

    /// <summary>A printed fuel flap: its gap, and the light on its lower edge.</summary>
    public CarBuilder FuelFlap(float z, float y)
    {
        const float Size = 0.15f;
        const float Gap = 0.009f;
        var flap = Shapes.Box(z, y, Size, Size, 0.035f);
        Shape outline = at => MathF.Abs(flap(at)) - Gap / 2;
        return Sticker(
            Outline.Side(Outline.Box(z - Size * 0.6f, y - Size * 0.6f, z + Size * 0.6f, y + Size * 0.6f)),
            new Ink(Color.White.WithAlpha(0.35f), outline.Moved(0, -Gap)),
            new Ink(Color.Black.WithAlpha(0.75f), outline)
        );
    }

    /// <summary>A fin on the middle of the roof.</summary>
    public CarBuilder Antenna(float z)
    {
        const float Height = 0.055f;
        if (Near && _cabinForm.FromTop(0.001f, z) is { } roof)
            _cabin.Block(
                Patch.Paint(),
                roof.Position + new Vector3(0.009f, Height / 2 - 0.01f, 0),
                new(0.02f, Height, 0.17f),
                new(0.5f, 0.3f),
                new(0, 0, -0.05f)
            );
        return this;
    }

    /// <summary>The hinges of upright rear doors.</summary>
    public CarBuilder RearHinges(float x, params float[] heights)
    {
        foreach (var y in heights)
            if (Near && (_bodyForm.FromRear(x, y) ?? _cabinForm.FromRear(x, y)) is { } door)
                _body.Block(Patch.Plastic(), door.Position, new(0.1f, 0.035f, 0.035f));
        return this;
    }

    /// <summary>A raised strip along the doors, of plastic unless a slot is given, with a bright upper edge.</summary>
    public CarBuilder Moulding(float fromZ, float toZ, float y, float height = 0.05f, CarSlot slot = CarSlot.Trim)
    {
        const int Pieces = 5;
        const float Taper = 0.04f;
        const float Thick = 0.013f;
        if (!Near)
            return this;
        var (face, edge, first) = (slot == CarSlot.Trim ? Patch.Plastic() : new Patch(slot), Patch.Metal(), 0);
        float[] places =
        [
            fromZ,
            .. Enumerable.Range(0, Pieces + 1).Select(i => float.Lerp(fromZ - Taper, toZ + Taper, i / (float)Pieces)),
            toZ,
        ];
        for (var i = 0; i < places.Length; i++)
        {
            if (_bodyForm.FromSide(places[i], y) is not { } place)
                throw new InvalidOperationException($"No door at ({places[i]}, {y}) for a moulding.");
            var up = Vector3.Normalize(Vector3.UnitY - place.Normal * place.Normal.Y) * height / 2;
            var outward = place.Normal * (i == 0 || i == places.Length - 1 ? 0 : Thick);
            var now = _body.Corners.Count;
            _body.Add(place.Position - up, Vector3.Normalize(place.Normal - Vector3.UnitY));
            _body.Add(place.Position - up * 0.7f + outward, Vector3.Normalize(place.Normal - Vector3.UnitY));
            _body.Add(place.Position - up * 0.7f + outward, place.Normal);
            _body.Add(place.Position + up * 0.5f + outward, place.Normal);
            _body.Add(place.Position + up * 0.5f + outward, Vector3.Normalize(place.Normal + Vector3.UnitY * 0.6f));
            _body.Add(place.Position + up, Vector3.Normalize(place.Normal + Vector3.UnitY));
            for (var j = 0; i > 0 && j < 6; j += 2)
            {
                _body.Add(first + j, first + j + 1, now + j + 1, j == 4 ? edge : face);
                _body.Add(first + j, now + j + 1, now + j, j == 4 ? edge : face);
            }
            first = now;
        }
        return this;
    }

    /// <summary>An exhaust tip that looks a little out of the tail. Its mouth is where flames and smoke come from.</summary>
    public CarBuilder Exhaust(float x, float y, float radius = 0.04f, float length = 0.06f)
    {
        var mouth = new Vector3(x, y, (_bodyForm.FromRear(x, y)?.Position.Z ?? _bodyForm.FromRear(x, 0.5f)!.Value.Position.Z) - length);
        Exhausts.Add(mouth);
        if (x > 0.01f)
            Exhausts.Add(mouth with { X = -x });
        if (!Near)
            return this;
        // A dark hole in the bumper, which the tip is set into.
        var (gap, surround) = (MathF.Max(x - radius * 1.6f, 0.001f), radius * 1.6f);
        Sticker(
            Outline.Rear(-0.9f, Outline.Box(gap, y - surround, x + surround, y + surround)),
            new Ink(Color.Black.WithAlpha(0.95f), Shapes.Circle(x, y, radius * 1.3f), radius * 0.25f)
        );
        _body.Tube(Patch.Metal(), mouth + new Vector3(0, 0, 0.16f), mouth, radius, radius, 10);
        // A rounded lip, the sooty wall within, which one sees from above, and the dark behind it.
        var inside = mouth - new Vector3(0, 0, radius * 0.25f);
        _body.Tube(Patch.Metal(), mouth, inside, radius, radius * 0.78f, 10);
        _body.Disc(new Patch(CarSlot.Trim, Color.Hex(0x5A4E46)), inside, -Vector3.UnitZ, radius * 0.78f, 10);
        _body.Disc(Patch.Shade(), inside + new Vector3(0, radius * 0.13f, -0.002f), -Vector3.UnitZ, radius * 0.64f, 8);
        return this;
    }

    public List<Vector3> Exhausts { get; } = [];

    /// <summary>A plain block on the middle of the car: a load, a sign, a beam.</summary>
    /// <param name="bevel">Metres that are cut off its edges, but for the lower ones.</param>
    public CarBuilder Block(Patch patch, Vector3 centre, Vector3 size, bool onlyNear = false, float bevel = 0)
    {
        if (Near && bevel > 0)
        {
            _body.BevelledBlock(patch, centre, size, bevel);
            return this;
        }
        // The other half is its mirror image.
        if (Near || !onlyNear)
            _body.Block(patch, centre with { X = size.X / 4 }, size with { X = size.X / 2 });
        return this;
    }

    /// <summary>A roll bar behind each seat of an open car.</summary>
    public CarBuilder Hoop(float x, float z, float foot, float height = 0.22f, float halfWidth = 0.17f)
    {
        var pieces = Near ? 8 : 2;
        Bar(_body, [.. Enumerable.Range(0, pieces + 1).Select(At)], 0.019f);
        return this;

        Vector3 At(int i)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / pieces);
            return new Vector3(x - cos * halfWidth, foot + MathF.Pow(MathF.Max(0, sin), 0.6f) * height, z);
        }
    }

    /// <summary>A bent bar of polished metal, rounder in the garage.</summary>
    private void Bar(PatchedSurface sheet, Vector3[] path, float radius)
    {
        var isStudio = _detail == CarDetail.Studio;
        if (isStudio)
            path = DetailMeshes.Rounded(DetailMeshes.Rounded(path));
        sheet.Pipe(
            Patch.Metal(),
            path,
            radius,
            sides: isStudio ? 14
                : Near ? 6
                : 3
        );
    }

    /// <summary>A bar across a pickup's bed, with a brace back to each side wall.</summary>
    public CarBuilder SportsBar(float halfWidth, float z, float foot, float top, float braceZ)
    {
        const float Radius = 0.03f;
        if (!Near)
            return this;
        var (metal, shoulder) = (Patch.Metal(), new Vector3(halfWidth - 0.06f, top - 0.07f, z));
        Vector3[] hoop = [new(halfWidth + 0.06f, foot, z), shoulder, new(halfWidth - 0.14f, top, z), new(0, top, z)];
        Bar(_body, hoop, Radius);
        _body.Tube(metal, shoulder, new(halfWidth + 0.07f, foot, braceZ), Radius, Radius, 6);
        return this;
    }

    /// <summary>Two rails along the roof, joined by crossbars that stand on it.</summary>
    public CarBuilder RoofRack(float halfWidth, float fromZ, float toZ, float height, int bars)
    {
        const float Radius = 0.02f;
        if (!Near)
            return this;
        var rail = Patch.Plastic();
        _cabin.Tube(rail, new(halfWidth, height, toZ), new(halfWidth, height, fromZ), Radius, Radius, 5);
        for (var i = 0; i < bars; i++)
        {
            var z = float.Lerp(fromZ, toZ, (i + 0.5f) / bars);
            var foot = _cabinForm.FromTop(halfWidth, z) ?? throw new InvalidOperationException($"No roof at ({halfWidth}, {z}).");
            _cabin.Block(rail, new(halfWidth / 2, height, z), new(halfWidth, 0.03f, 0.05f));
            _cabin.Tube(rail, foot.Position, new(halfWidth, height, z), Radius * 1.5f, Radius, 4);
        }
        return this;
    }

    /// <summary>A wheel that lies flat on the middle of the car.</summary>
    public CarBuilder SpareWheel(Vector3 ground, float radius)
    {
        const int Pieces = 7;
        if (!Near)
            return this;
        (float Reach, float Height, Patch Patch)[] section =
        [
            (1, 0, Patch.Plastic()),
            (1, 0.17f, Patch.Plastic()),
            (0.9f, 0.21f, Patch.Plastic()),
            (0.64f, 0.21f, Patch.Metal()),
            (0.52f, 0.15f, Patch.Plastic()),
            (0.01f, 0.19f, Patch.Plastic()),
        ];
        for (var i = 0; i < Pieces; i++)
        for (var j = 1; j < section.Length; j++)
            _body.Wall(At(i, j - 1), At(i + 1, j - 1), At(i + 1, j), At(i, j), section[j - 1].Patch);
        return this;

        Vector3 At(int piece, int point)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * piece / Pieces);
            var (reach, height, _) = section[point];
            return ground + new Vector3(sin * reach * radius, height, cos * reach * radius);
        }
    }

    /// <summary>The wipers, parked at the foot of the windscreen, below the driver's view.</summary>
    public CarBuilder Wipers()
    {
        if (!Near)
            return this;
        Vector3 Above(int row) => _cabin.Corners[row * _cabin.ColumnCount].Position + new Vector3(0, 0.016f, 0.01f);
        _cabin.Tube(Patch.Rubber(), Vector3.Lerp(Above(0), Above(1), 0.2f), Above(2), 0.009f, 0.012f, 3);
        return this;
    }

    /// <summary>The wiper at the foot of an upright rear window, from (x, y) to (x, y).</summary>
    public CarBuilder RearWiper((float X, float Y) from, (float X, float Y) to)
    {
        if (Near && _cabinForm.FromRear(from.X, from.Y) is { } foot && _cabinForm.FromRear(to.X, to.Y) is { } tip)
            _cabin.Tube(
                new Patch(CarSlot.Trim, Color.Hex(0x121315)) { IsLeftOnly = true },
                foot.Position + foot.Normal * 0.018f,
                tip.Position + tip.Normal * 0.018f,
                0.014f,
                0.007f,
                3
            );
        return this;
    }

    /// <summary>A wing across the tail, on two feet; without height it is a lip.</summary>
    public CarBuilder Wing(float z, float y, float halfWidth, float depth = 0.24f, float feet = 0, CarSlot slot = CarSlot.Accent)
    {
        // Highlights on the thin edge would break into dots, and so would the horizon, mirrored as a line along the blade: all of it
        // mirrors the sky.
        var (blade, edge) = (new Patch(slot), Patch.Plastic());
        var pieces = _detail switch
        {
            CarDetail.Far => 1,
            CarDetail.Near => 6,
            _ => 18,
        };
        var section = new (float Z, float Y, Vector3 Normal, Patch Patch)[]
        {
            (0, 0, new(0, 1, -0.1f), blade),
            (-depth * 0.45f, 0.012f, new(0, 1, -0.25f), blade),
            (-depth, 0.05f, new(0, 1, -0.4f), edge),
            (-depth - 0.005f, 0.02f, new(0, 0, -1), edge),
            (-depth * 0.5f, -0.018f, new(0, -1, 0), blade),
            (0, 0, new(0, -0.4f, 1), blade),
        };
        for (var i = 0; i <= pieces; i++)
        {
            var x = halfWidth * i / pieces;
            var droop = MathF.Pow(i / (float)pieces, 4) * 0.03f;
            foreach (var (dz, dy, normal, _) in section)
                _body.Add(new Vector3(x, y + dy - droop, z + dz), Vector3.Normalize(normal));
        }
        var first = _body.Corners.Count - (pieces + 1) * section.Length;
        for (var i = 0; i < pieces; i++)
        for (var j = 0; j + 1 < section.Length; j++)
        {
            var (a, b) = (first + i * section.Length + j, first + (i + 1) * section.Length + j);
            _body.Add(a, b, b + 1, section[j].Patch);
            _body.Add(a, b + 1, a + 1, section[j].Patch);
        }
        var end = new Vector3(halfWidth, y - 0.015f, z - depth / 2);
        if (Near)
            _body.Block(
                Patch.Plastic(),
                end,
                new Vector3(0.014f, feet > 0 ? 0.13f : 0.06f, depth * 1.05f),
                new Vector2(1, 0.72f),
                new Vector3(0, 0, -depth * 0.147f)
            );
        if (Near && feet > 0)
            _body.Block(
                Patch.Plastic(),
                new Vector3(halfWidth * 0.62f, y - feet / 2, z - depth * 0.5f),
                new Vector3(0.02f, feet, depth * 0.5f),
                new Vector2(1, 0.7f)
            );
        return this;
    }
}
