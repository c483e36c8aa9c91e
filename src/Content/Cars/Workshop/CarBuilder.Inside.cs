using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

// The simple inside that shows through the windows. From the driver's seat, the detailed cockpit replaces it.
public sealed partial class CarBuilder
{
    private const float FloorHeight = 0.22f;
    private const float LiningDepth = 0.025f;
    private const float DoorTop = 0.1f;

    private static readonly Color Dash = Color.Hex(0x303136);
    private static readonly Color Lining = Color.Hex(0x6A6864);

    /// <summary>Dims the dials, which shine by themselves: from outside, two pale ones would look like eyes.</summary>
    private static readonly Color DialsFromOutside = Color.Hex(0x404040);

    /// <summary>From the steering wheel to the middle between the dials.</summary>
    public static readonly Vector3 ToDials = new(0, 0.053f, 0.135f);

    private CockpitBuilder? _cockpit;
    private Interior? _interior;

    /// <summary>The name on the dashboard.</summary>
    public string ModelName { get; init; } = "";

    /// <summary>The driver's hips.</summary>
    public Vector3 Seat { get; private set; } = new(-0.36f, 0.45f, -0.1f);

    /// <summary>Null for traffic.</summary>
    public BakedCockpit? BuildCockpit()
    {
        if (_cockpit == null)
            return null;
        var ahead = _body.Copy();
        var ledge = Patch.Shade();
        ahead.Cut(_skin, ledge, corner => _cockpit.BeyondDoors(corner.Position));
        ahead.Triangles.RemoveAll(triangle =>
            triangle.Patch == ledge || _doorMirror.Contains(triangle.Patch) || ahead.Corners[triangle.A].Position.Z < Seat.Z - 0.6f
        );
        var mesh = new MeshBuilder();
        AddBothHalves(mesh, ahead);
        mesh.Append(_cockpit.Build(mesh.Build("front")));
        var shell = FacingTo(Seat + CockpitBuilder.Eyes, BakedCockpit.Reach, mesh.Build("cockpit"));
        shell = AmbientOcclusion.Darken(shell, (int)CarSlot.Paint, _cockpit.LightOnBonnet);
        return _cockpit.Bake(CabinGrain.Cover(shell, (int)CarSlot.Cabin));
    }

    /// <summary>Removes the triangles that face away from all places around a point, and the vertices that only they used.</summary>
    private static Mesh FacingTo(Vector3 viewer, float reach, Mesh mesh)
    {
        var (places, vertices) = (new Dictionary<uint, uint>(), new List<Vertex>());
        var parts = mesh
            .Parts.Select(part => part.Chunk(3).Where(IsSeen).SelectMany(static corners => corners).Select(Keep).ToArray())
            .ToArray();
        return new(mesh.Name, [.. vertices], parts);

        bool IsSeen(uint[] corners)
        {
            var (a, b, c) = (mesh.Vertices[corners[0]].Position, mesh.Vertices[corners[1]].Position, mesh.Vertices[corners[2]].Position);
            var facing = Vector3.Cross(b - a, c - a);
            return Vector3.Dot(facing, viewer - a) > -reach * facing.Length();
        }

        uint Keep(uint i)
        {
            if (places.TryGetValue(i, out var kept))
                return kept;
            vertices.Add(mesh.Vertices[i]);
            return places[i] = (uint)vertices.Count - 1;
        }
    }

    /// <summary>Lining, dashboard and seats, around the driver's hips. It comes after all panes.</summary>
    /// <param name="rear">The z of the rear bench; 0 for none.</param>
    public CarBuilder Cockpit(float seatZ, float seatY, Interior look, float rear = 0)
    {
        Seat = new Vector3(-0.36f, seatY, seatZ);
        if (!Near)
            return this;
        var dials = Seat + SteeringWheel.FromHips + ToDials;
        var (edge, cloth) = (new Vector3(0, seatY + 0.47f, dials.Z + 0.02f), new Patch(CarSlot.Trim, look.Seats));
        var foot = Enumerable.Range(0, _footCorners / _cabin.ColumnCount).Select(row => _cabin.Corners[row * _cabin.ColumnCount].Position);
        _interior = look;
        _cockpit = new CockpitBuilder(ModelName, look, Seat, [.. foot], _isOpen, _prints);
        Tub(Line(), edge, (rear == 0 ? seatZ : rear) - 0.5f, cloth);
        DialHood(edge, dials with { X = -dials.X }, _cockpit.DialPixels);
        var (around, over) = _detail == CarDetail.Studio ? (16, 8) : (6, 4);
        var lean = Angles.FromEuler(-14, 0, 0);
        _cabin.Pebble(cloth, new(0.36f, seatY + 0.2f, seatZ - 0.2f), new(0.48f, 0.66f, 0.16f), 4, around, over, lean);
        _cabin.Pebble(cloth, new(0.36f, seatY + 0.6f, seatZ - 0.29f), new(0.25f, 0.2f, 0.11f), 3.5f, around, over);
        if (_detail == CarDetail.Studio)
            SeatTrim(cloth, new(CarSlot.Trim, look.Glow), new(0.36f, seatY, seatZ), lean);
        else
            _cabin.Block(new Patch(CarSlot.Trim, look.Glow * 0.4f), new(0.36f, seatY + 0.6f, seatZ - 0.29f), new(0.07f, 0.15f, 0.122f));
        _cabin.Block(cloth, new(0.36f, seatY - 0.08f, seatZ + 0.1f), new(0.48f, 0.14f, 0.5f), new(0.9f, 0.95f));
        _cabin.Block(Patch.Plastic(), new(0.05f, seatY, seatZ + 0.2f), new(0.1f, 0.2f, 0.9f));
        if (rear != 0)
            Bench(look.Seats, seatY, rear, (around, over), lean);
        return this;
    }

    /// <summary>
    /// A rear bench for two, with the headrests that the chase camera sees through the rear window. It is dark, so that the car
    /// does not look empty.
    /// </summary>
    private void Bench(Color seats, float seatY, float z, (int Around, int Over) detail, Quaternion lean)
    {
        const float Shade = 0.3f;
        var cloth = new Patch(CarSlot.Trim, seats * Shade);
        var middle = new Vector3(0.29f, seatY + 0.2f, z - 0.2f);
        _cabin.Pebble(cloth, middle, new(0.54f, 0.60f, 0.17f), 6, detail.Around, detail.Over, lean);
        _cabin.Pebble(cloth, middle + new Vector3(0, 0.37f, -0.09f), new(0.27f, 0.16f, 0.11f), 4, detail.Around, detail.Over);
    }

    /// <summary>A seat's side bolsters, the piping along them and the stripe down its headrest.</summary>
    private void SeatTrim(Patch cloth, Patch piping, Vector3 seat, Quaternion lean)
    {
        foreach (var side in (float[])[-1, 1])
        {
            var middle = seat + new Vector3(side * 0.205f, 0.17f, -0.165f);
            _cabin.Pebble(cloth, middle, new(0.085f, 0.54f, 0.2f), 3, 10, 8, lean);
            _cabin.Pebble(piping, middle + new Vector3(-side * 0.035f, 0.01f, 0.012f), new(0.02f, 0.5f, 0.19f), 3, 6, 8, lean);
            _cabin.Tube(
                Patch.Metal(),
                seat + new Vector3(side * 0.05f, 0.46f, -0.285f),
                seat + new Vector3(side * 0.05f, 0.56f, -0.29f),
                0.008f,
                0.008f,
                8
            );
        }
        _cabin.Pebble(piping, seat + new Vector3(0, 0.6f, -0.29f), new(0.035f, 0.204f, 0.114f), 3.5f, 12, 8);
    }

    /// <summary>A bar across the cabin behind the seats, with stays back to the tail. It is dark: a bright one would look like wipers on the rear window.</summary>
    public CarBuilder StrutBar(float halfWidth, float y, float z, float stayZ)
    {
        const float Radius = 0.024f;
        if (!Near)
            return this;
        var (bar, end) = (Patch.Rubber(), new Vector3(halfWidth, y, z));
        _cabin.Tube(bar, end with { X = 0 }, end, Radius, Radius, 6);
        _cabin.Tube(bar, end with { X = halfWidth * 0.3f }, new(halfWidth * 0.75f, y - 0.02f, stayZ), Radius, Radius, 6);
        return this;
    }

    /// <summary>The inner side of roof and pillars. Gives its lowest line, from the nose to the tail.</summary>
    private Vector3[] Line()
    {
        var (lining, pane) = (new Patch(CarSlot.Trim, Lining), Patch.Shade());
        var inner = _cabinShell.Coarse((6, 5, 3)).Build(lining);
        SeatOnBody(inner);
        var foot = new List<Vector3>();
        for (var i = 0; i < inner.Corners.Count; i += inner.ColumnCount)
        {
            // The lining begins within the ledge that the body leaves, and the tub beneath it.
            var (place, outward) = (inner.Corners[i].Position, Vector3.Normalize(inner.Corners[i].Normal with { Y = 0 }));
            foot.Add(place - outward * 0.025f);
            inner.Corners[i] = inner.Corners[i] with { Position = place - outward * 0.03f };
        }
        if (_isOpen)
            return [.. foot];
        foreach (var edges in _panes)
            inner.Cut([lining], pane, edges);
        inner.Remove(pane);
        inner.Thin(0.004f, 0.9f);
        _cabin.Append(inner, Inward);
        return [.. foot];

        static PatchedSurface.Corner Inward(PatchedSurface.Corner corner) =>
            new(corner.Position - corner.Normal with { Y = corner.Normal.Y > 0.95f ? 1 : 0 } * LiningDepth, -corner.Normal);
    }

    /// <summary>From the foot of the lining over dashboard, door tops and shelf down to the floor.</summary>
    private void Tub(Vector3[] foot, Vector3 dashboardEdge, float back, Patch cloth)
    {
        var (top, shade, width) = (new Patch(CarSlot.Trim, Dash), Patch.Rubber(), foot.Max(static place => place.X) - 0.05f);
        var rim = foot.Select(place => new Vector3(
                MathF.Min(place.X, width),
                MathF.Min(place.Y, dashboardEdge.Y),
                Math.Clamp(place.Z, back, dashboardEdge.Z)
            ))
            .ToArray();
        for (var i = 1; i < foot.Length; i++)
        {
            var (p, q) = (rim[i - 1], rim[i]);
            if (p.Z == dashboardEdge.Z)
                p.Y = dashboardEdge.Y;
            if (q.Z == dashboardEdge.Z)
                q.Y = dashboardEdge.Y;
            var (lowP, lowQ) = (p with { Y = FloorHeight }, q with { Y = FloorHeight });
            _cabin.Wall(foot[i - 1], foot[i], q, p, top, shine: Vector3.UnitY);
            var (waistP, waistQ) = (p with { Y = p.Y - DoorTop }, q with { Y = q.Y - DoorTop });
            // Closes the gap below the body's ledge, through which the road would show.
            if (p.Z > back)
                _cabin.Wall(Raised(foot[i - 1]), Raised(foot[i]), foot[i], foot[i - 1], top);
            _cabin.Wall(p, q, waistQ, waistP, top);
            _cabin.Wall(waistP, waistQ, lowQ, lowP, p.Z == q.Z ? shade : cloth);
            _cabin.Wall(lowP, lowQ, lowQ with { X = 0 }, lowP with { X = 0 }, shade);
        }

        static Vector3 Raised(Vector3 place) => place with { Y = place.Y + 0.018f };
    }

    /// <param name="middle">On the right, where everything is built; the dials are its mirror image.</param>
    private void DialHood(Vector3 edge, Vector3 middle, Func<Vector2, Vector2> dialMap)
    {
        const int Pieces = 8;
        var half = CockpitBuilder.DialsHalf;
        var face = new Patch(CarSlot.Display, DialsFromOutside)
        {
            IsLeftOnly = true,
            Map = corner => dialMap(new(corner.Position.X + middle.X, corner.Position.Y - middle.Y)),
        };
        var hood = new Patch(CarSlot.Trim, Dash) { IsLeftOnly = true };
        for (var i = 0; i < Pieces; i++)
        {
            var (p, q, near) = (Arc(i), Arc(i + 1), new Vector3(0, 0.004f, -0.05f));
            _cabin.Wall(q, p, p with { Y = middle.Y - half.Y }, q with { Y = middle.Y - half.Y }, face);
            _cabin.Wall(p + near, q + near, Outer(q) + near, Outer(p) + near, hood);
            _cabin.Wall(p, q, q + near, p + near, hood);
            _cabin.Wall(Outer(p) + near, Outer(q) + near, Behind(q), Behind(p), hood);
        }

        Vector3 Arc(int i)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / Pieces);
            return middle
                + new Vector3(MathF.CopySign(MathF.Pow(MathF.Abs(cos), 0.55f), cos) * half.X, MathF.Pow(MathF.Abs(sin), 0.55f) * half.Y, 0);
        }
        Vector3 Outer(Vector3 place) => Vector3.Lerp(middle, place, 1.1f);
        Vector3 Behind(Vector3 place) => Outer(place) with { Y = edge.Y - 0.03f, Z = edge.Z + 0.25f };
    }

    /// <summary>Opens the body below the cabin, so that the inside can be seen.</summary>
    private void OpenUnderCabin()
    {
        const float Ledge = 0.04f;
        var foot = new List<Vector2>();
        for (var i = 0; i < _footCorners; i += _cabin.ColumnCount)
            foot.Add(new(_cabin.Corners[i].Position.X, _cabin.Corners[i].Position.Z));
        var inside = Patch.Shade();
        _body.Cut(_skin, inside, static c => 0.25f - c.Normal.Y, c => Ledge - Depth(new(c.Position.X, c.Position.Z)));
        // From afar it stays closed, or the sun would shine through the car.
        if (Near)
            _body.Remove(inside);

        // How far a place, seen from above, lies within the cabin's foot.
        float Depth(Vector2 place)
        {
            var (nearest, depth) = (float.MaxValue, 0f);
            for (var i = 1; i < foot.Count; i++)
            {
                var (along, from) = (foot[i] - foot[i - 1], place - foot[i - 1]);
                var length = along.LengthSquared();
                if (length < 1e-8f)
                    continue;
                var away = from - along * Math.Clamp(Vector2.Dot(from, along) / length, 0, 1);
                if (away.LengthSquared() >= nearest)
                    continue;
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
        var edge = Enumerable
            .Range(0, _edgeCorners / _body.ColumnCount)
            .Select(i => _body.Corners[i * _body.ColumnCount].Position)
            .ToList();
        var last = edge[0];
        for (var i = 1; i < edge.Count; i++)
        {
            var place = edge[i];
            if (i < edge.Count - 1 && Vector3.Distance(last, place) < (Near ? 0.3f : 1))
                continue;
            var middle = (last.Z + place.Z) / 2;
            var width = _arches.Exists(arch => MathF.Abs(arch.Z - middle) < arch.Radius) ? HousingDepth : float.MaxValue;
            var (p, q) = (last with { X = MathF.Min(last.X, width) }, place with { X = MathF.Min(place.X, width) });
            _body.Wall(q, p, p with { X = 0 }, q with { X = 0 }, floor);
            last = place;
        }
    }
}
