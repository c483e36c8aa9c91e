using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

// Aerodynamic parts: splitters, skirts, diffusers, fins.
public sealed partial class CarBuilder
{
    /// <summary>A blade that sticks out along the body's lower edge, between two places along the car.</summary>
    public CarBuilder Blade(float fromZ, float toZ, float reach, float thick = 0.018f)
    {
        if (!Near)
            return this;
        var edge = new List<Vector3>();
        for (var i = 0; i < _edgeCorners; i += _body.ColumnCount)
        {
            var place = _body.Corners[i].Position;
            if (place.Z < fromZ || place.Z > toZ || edge.Count > 0 && Vector3.Distance(edge[^1], place) < 0.16f && place.X > 0.01f)
                continue;
            edge.Add(place);
        }
        var patch = Patch.Plastic();
        var last = default((Vector3 Root, Vector3 Rim, Vector3 Out));
        for (var i = 0; i < edge.Count; i++)
        {
            var along = edge[Math.Min(i + 1, edge.Count - 1)] - edge[Math.Max(i - 1, 0)];
            var outward = Vector3.Normalize(new Vector3(-along.Z, 0, along.X));
            if (edge[i].X < 0.01f)
                outward = new Vector3(0, 0, MathF.Sign(edge[i].Z));
            // The blade grows out of the body at its ends.
            var ends = MathF.Min(
                1,
                MathF.Min(
                    edge[i].X < 0.01f || i > 1 ? 1 : 0.4f + 0.3f * i,
                    edge[i].X < 0.01f || i < edge.Count - 2 ? 1 : 0.4f + 0.3f * (edge.Count - 1 - i)
                )
            );
            var root = edge[i] - outward * 0.03f + new Vector3(0, 0.012f, 0);
            var now = (Root: root, Rim: root + outward * (0.03f + reach * ends), Out: outward);
            if (i > 0)
            {
                var down = new Vector3(0, -thick, 0);
                _body.Wall(last.Root, last.Rim, now.Rim, now.Root, patch);
                _body.Wall(last.Rim, last.Rim + down, now.Rim + down, now.Rim, patch);
                _body.Wall(last.Rim + down, last.Root + down, now.Root + down, now.Rim + down, patch);
            }
            last = now;
        }
        return this;
    }

    /// <summary>
    /// A spoiler that carries the roof on beyond the rear window, with a side plate down along it.
    /// </summary>
    /// <param name="rise">Metres from the roof's edge up to the spoiler's.</param>
    public CarBuilder RoofSpoiler(float fromZ, float toZ, float halfWidth, float rise, CarSlot slot = CarSlot.Accent)
    {
        const float Thickness = 0.045f;
        const float Sunk = 0.006f;
        var (patch, under, pieces) = (new Patch(slot), Patch.Plastic(), Near ? 6 : 1);
        var first = 0;
        for (var i = 0; i <= pieces; i++)
        {
            var share = i / (float)pieces;
            var bend = share * share * share;
            var x = halfWidth * share;
            var root = _cabinForm.FromTop(x * 0.97f, fromZ) ?? throw new InvalidOperationException($"No roof at ({x}, {fromZ}).");
            var edge = new Vector3(x, root.Position.Y + rise, toZ + bend * 0.05f);
            var middle = Vector3.Lerp(root.Position, edge, 0.5f) + new Vector3(0, 0.006f, 0);
            var (slope, side) = (rise / (fromZ - toZ), bend * 0.5f);
            var up = Vector3.Normalize(new(side, 1, slope));
            var now = _body.Corners.Count;
            _body.Add(root.Position - new Vector3(0, Sunk, 0), Vector3.Normalize(root.Normal + up));
            _body.Add(middle, up);
            _body.Add(edge, Vector3.Normalize(up - Vector3.UnitZ * 0.5f));
            _body.Add(edge, new(0, 0, -1));
            _body.Add(edge - new Vector3(0, Thickness, -0.02f), new(0, 0, -1));
            _body.Add(edge - new Vector3(0, Thickness, -0.02f), -Vector3.UnitY);
            _body.Add(root.Position - new Vector3(0, Thickness + 0.03f, 0), -Vector3.UnitY);
            (int Corner, Patch Patch)[] faces = [(0, patch), (1, patch), (3, patch), (5, under)];
            foreach (var (j, surface) in faces)
            {
                if (i == 0)
                    break;
                _body.Add(first + j, first + j + 1, now + j + 1, surface);
                _body.Add(first + j, now + j + 1, now + j, surface);
            }
            first = now;
        }
        if (Near)
            SidePlate();
        return this;

        void SidePlate()
        {
            const float Thick = 0.02f;
            var (root, edge) = (_body.Corners[first].Position, _body.Corners[first + 2].Position);
            Vector3[] plate =
            [
                root + new Vector3(0, 0, 0.02f),
                edge,
                edge - new Vector3(0, 0.10f, -0.03f),
                OnPillar(root - new Vector3(0, 0.07f, 0)),
            ];
            var inward = new Vector3(-Thick, 0, 0);
            _body.Wall(plate[0], plate[3], plate[2], plate[1], patch);
            _body.Wall(plate[0] + inward, plate[1] + inward, plate[2] + inward, plate[3] + inward, patch);
            _body.Wall(plate[1], plate[2], plate[2] + inward, plate[1] + inward, patch);
            _body.Wall(plate[2], plate[3], plate[3] + inward, plate[2] + inward, patch);

            // Any further forward, it would show through the side window.
            Vector3 OnPillar(Vector3 place) =>
                _cabinForm.FromRear(place.X, place.Y) is { } pillar
                    ? place with
                    {
                        Z = MathF.Min(place.Z, pillar.Position.Z + 0.02f),
                    }
                    : place;
        }
    }

    /// <summary>An upright fin that rises in a curve towards the tail; one at x = 0 stands on the car's spine.</summary>
    /// <param name="crest">The share of its length that has the full height.</param>
    /// <param name="overhang">Metres by which its top reaches further back than its foot.</param>
    public CarBuilder Fin(float x, float frontZ, float rearZ, float foot, float top, Patch patch, float crest, float overhang = 0.06f)
    {
        const float HalfFoot = 0.025f;
        const float HalfEdge = 0.01f;
        var pieces = Near ? 7 : 1;
        // Upright faces would mirror one bright colour of the horizon; these mirror the ground.
        var shine = Vector3.UnitY * -0.15f;
        var last = Place(0);
        for (var i = 1; i <= pieces + 1; i++)
        {
            var now = Place(i > pieces ? 1 : i * (1 - crest) / pieces);
            _body.Wall(last.Foot, now.Foot, now.Edge, last.Edge, patch, shine);
            _body.Wall(last.Edge, now.Edge, Inner(now.Edge, HalfEdge), Inner(last.Edge, HalfEdge), patch);
            if (x > 0)
                _body.Wall(
                    Inner(now.Foot, HalfFoot),
                    Inner(last.Foot, HalfFoot),
                    Inner(last.Edge, HalfEdge),
                    Inner(now.Edge, HalfEdge),
                    patch,
                    shine
                );
            last = now;
        }
        _body.Wall(last.Foot, Inner(last.Foot, HalfFoot), Inner(last.Edge, HalfEdge), last.Edge, patch);
        return this;

        (Vector3 Foot, Vector3 Edge) Place(float share)
        {
            var (z, rise) = (float.Lerp(frontZ, rearZ, share), Smoothing.Ramp(share, 0, 1 - crest));
            return (new(x + HalfFoot, foot, z), new(x + HalfEdge, float.Lerp(foot, top, rise), z - overhang * rise));
        }

        // The other side of the fin, or the car's middle plane.
        Vector3 Inner(Vector3 outer, float half) => outer with { X = x > 0 ? x - half : 0 };
    }

    /// <summary>
    /// A diffuser: a dark hollow under the bumper, closed towards the ground by a lip that upright fins stand on. Exhausts look
    /// out of it beside the fins.
    /// </summary>
    /// <param name="finsTo">The outermost fin's distance from the car's middle.</param>
    /// <param name="edge">The lip's narrow rear edge, where it differs from the lip.</param>
    public CarBuilder Diffuser(float halfWidth, float high, int fins, float finsTo, float foot = 0.265f, Patch? edge = null)
    {
        const int Pieces = 4;
        const float Depth = 0.13f;
        const float Length = 0.45f;
        const float Inset = 0.02f;
        const float Thick = 0.028f;
        if (!Near)
            return this;
        var hole = Patch.Shade();
        _body.Cut(
            _skin,
            hole,
            Outline.Rear(-0.9f, (-0.1f, 0), (halfWidth, 0), (halfWidth, high - 0.05f), (halfWidth - 0.06f, high), (-0.1f, high)).Edges()
        );
        _body.Remove(hole);
        var (shade, lip, fin) = (
            Patch.Rubber(),
            new Patch(CarSlot.Trim, Color.Hex(0x1B1C1F)),
            new Patch(CarSlot.Trim, Color.Hex(0x2C2E33))
        );
        var (down, inward, ahead) = (new Vector3(0, -Thick, 0.045f), new Vector3(0, 0.02f, Depth), new Vector3(0, Thick, Length));
        for (var i = 0; i < Pieces; i++)
        {
            var (p, q) = (Lip(halfWidth * i / Pieces), Lip(halfWidth * (i + 1) / Pieces));
            var (highP, highQ) = (p with { Y = high + 0.02f, Z = p.Z + Depth }, q with { Y = high + 0.02f, Z = q.Z + Depth });
            _body.Wall(highP, highQ, q + inward, p + inward, shade);
            _body.Wall(p, p + inward, q + inward, q, lip);
            _body.Wall(p + down, p, q, q + down, edge ?? lip);
        }
        var corner = Lip(halfWidth);
        var inner = corner with { Z = corner.Z + Depth };
        _body.Wall(corner + down, corner, corner + ahead, corner + down + ahead, lip);
        _body.Wall(inner, inner with { Y = high }, (inner + ahead) with { Y = high }, inner + ahead, shade);
        // The last fin closes the hollow's side.
        for (var i = 0; i <= fins; i++)
        {
            var place = Lip(i < fins ? finsTo * (i + 0.5f) / (fins - 0.5f) : halfWidth - 0.02f);
            _body.Block(
                fin,
                place + new Vector3(0, (high - foot) / 2, Depth / 2 + 0.005f),
                new Vector3(0.034f, high - foot + 0.01f, Depth),
                new Vector2(1, 0.8f)
            );
        }
        return this;

        // The lip's rear edge, just within the bumper above it.
        Vector3 Lip(float x) => new(x, foot, _bodyForm.FromRear(x, high + 0.01f)!.Value.Position.Z + Inset);
    }
}
