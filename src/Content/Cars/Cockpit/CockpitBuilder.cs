using Slipline.Content.Painting;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>
/// Builds the cabin as the driver sees it: finer than the one that shows through the windows, with slimmer pillars and no
/// glass. All lengths are metres from the driver's eyes.
/// </summary>
internal sealed partial class CockpitBuilder
{
    /// <summary>The driver's eyes, in metres from the hips.</summary>
    public static readonly Vector3 Eyes = new(0, 0.78f, -0.03f);

    private const float CarMiddle = 0.36f,
        PillarZ = 0.76f,
        HeaderZ = 0.8f,
        RoofY = 0.222f;
    private const int Columns = 38;

    private static readonly Color Shadow = Color.Hex(0x0A0A0C),
        Lining = Color.Hex(0xB4B1AA);

    private readonly MeshBuilder _mesh = new(),
        _mirrors = new();
    private readonly Interior _look;
    private readonly PrintSheet _prints;
    private readonly Vector3[] _foot;
    private readonly float _halfWidth;
    private readonly bool _isOpen;

    /// <param name="foot">The right half of the line on which the cabin stands, from nose to tail, in the car's space.</param>
    public CockpitBuilder(Interior look, Vector3 seat, Vector3[] foot, bool isOpen, PrintSheet prints)
    {
        _look = look;
        _prints = prints;
        _isOpen = isOpen;
        _halfWidth = foot.Max(static place => place.X);
        _foot = [.. foot.Select(place => place - (seat + Eyes) with { X = 0 })];
        _mesh.Place = _mirrors.Place = Matrix4x4.CreateTranslation(seat + Eyes);
        // The sheet has to be complete before any mesh is mapped onto it.
        _dials = Print("dials", DialsHalf, DashboardArtwork.Black, DashboardArtwork.Dials(look), 1500);
        _centre = PrintCentreStack();
        _white = Print("white", new(0.01f), Color.White, [], 400);
        _black = Print("black", new(0.01f), DashboardArtwork.Black, [], 400);
    }

    /// <summary>Metres outside the doors; negative within them, where the body's ledge is cut away.</summary>
    public float BeyondDoors(Vector3 place) => MathF.Max(place.X - _halfWidth - 0.02f, place.Z - _mesh.Place.Translation.Z - PillarZ);

    /// <summary>The pixel of the print sheet that shows a place of the dials.</summary>
    public Func<Vector2, Vector2> DialPixels => _dials;

    /// <param name="front">The body before the windscreen.</param>
    public Mesh Build(Mesh front)
    {
        Dashboard();
        Instruments();
        CentreStackAndVents();
        foreach (var side in (int[])[-1, 1])
        {
            Door(side);
            Pillar(side);
        }
        Roof();
        DoorMirror();
        InnerMirror();
        var cabin = _mesh.Build("cockpit");
        var occlusion = new AmbientOcclusion(front, cabin);
        cabin = occlusion.Shade(cabin, [(int)CarSlot.Cabin], SkyLight, inside: 0.5f);
        // Lacquer mirrors less where it is dark, so it gets more light.
        return occlusion.Shade(cabin, [(int)CarSlot.Paint, (int)CarSlot.Metal], SkyLight, inside: 0.9f);

        // Most light comes through the windscreen, from above the road.
        static float SkyLight(Vector3 from) =>
            Smoothing.Ramp(from.Y, -0.3f, 0.5f) * float.Lerp(1.1f, 1.9f, Smoothing.Ramp(from.Z, -0.5f, 0.5f));
    }

    /// <param name="shell">The cabin together with the front of the body.</param>
    public BakedCockpit Bake(Mesh shell) =>
        new(
            shell,
            SteeringWheel.Build(_look),
            BuildWindscreen(),
            _mirrors.Build("mirrors"),
            _look.DialSpeed,
            _halfWidth,
            Waist,
            _isOpen,
            _look.Glow
        );

    /// <summary>Describes the windows of a cockpit to the renderer. The object stands at the driver's eyes.</summary>
    public static Cabin Describe(BakedCockpit cockpit)
    {
        var top = RoofCorner(1, cockpit.HalfWidth);
        return new(CarMiddle, cockpit.HalfWidth)
        {
            Header = new(CarMiddle, RoofY + 0.015f, (top.Z + HeaderZ) / 2),
            RoofLength = cockpit.IsOpen ? 0.03f : 50,
            Pillar = (new(CarMiddle + cockpit.HalfWidth, cockpit.Waist, PillarZ + 0.02f), top),
            Instruments = SteeringWheel.FromHips + CarBuilder.ToDials - Eyes,
            InstrumentLight = cockpit.Glow,
        };
    }

    /// <summary>
    /// What the windscreen mirrors: the sunlit top of the dashboard low in the glass, and two streaks of sky. Only the places
    /// that show something are drawn.
    /// </summary>
    public Mesh BuildWindscreen()
    {
        var mesh = new MeshBuilder { Place = _mesh.Place };
        var header = Header();
        const int Pieces = 12;
        Band(0, 1, 0.3f, 0.04f);
        Band(0.16f, 0.52f, 0.2f, 0.035f);
        Band(0.60f, 0.74f, 0.15f, 0.05f);
        Streak(0.6f, 0.7f, 0.1f);
        Streak(0.715f, 0.735f, 0.11f);
        var built = mesh.Build("windscreen");
        // They are lit as what they mirror, which lies flat under the sky.
        return new(built.Name, [.. built.Vertices.Select(static vertex => vertex with { Normal = Vector3.UnitY })], built.Parts);

        // Along the foot of the glass, fading upwards.
        void Band(float from, float to, float height, float alpha) =>
            mesh.Grid(
                Pieces,
                2,
                (i, j) =>
                {
                    var t = 1 - i / (float)Pieces;
                    var ends = MathF.Min(1, MathF.Min(t, 1 - t) * 5);
                    var (v, strength) =
                        j == 0 ? (0f, 0.5f)
                        : j == 1 ? (0.03f, 1f)
                        : (height, 0f);
                    return (OnGlass(float.Lerp(from, to, t), v), Color.White.WithAlpha(alpha * ends * strength));
                }
            );

        // Leans across the whole height of the glass, with soft sides.
        void Streak(float from, float to, float alpha) =>
            mesh.Grid(
                3,
                6,
                (i, j) =>
                {
                    var v = j / 6f;
                    var u = float.Lerp(to, from, i / 3f) + 0.16f * v;
                    return (OnGlass(u, v), Color.White.WithAlpha(i is 1 or 2 ? alpha * (0.25f + 0.75f * v) : 0));
                }
            );

        Vector3 OnGlass(float u, float v)
        {
            var x = CarMiddle + (u * 2 - 1) * _halfWidth * 0.96f;
            return Vector3.Lerp(CowlAt(x) with { X = x }, header(u), v);
        }
    }

    private void Dashboard()
    {
        var (top, seats) = (_look.Dashboard, _look.Seats);
        var panel = _look.Panel ?? Color.White;
        var panelSlot = _look.Panel == null ? CarSlot.Paint : CarSlot.Cabin;
        switch (_look.Form)
        {
            case DashboardForm.Padded:
                Top((0.735f, -0.265f, 1), (0.712f, -0.274f, 1), (0.706f, -0.288f, 0.85f), (0.716f, -0.298f, 0.5f), (0.75f, -0.301f, 0.1f));
                Across(
                    panelSlot,
                    (0.748f, -0.296f, panel * 0.25f),
                    (0.738f, -0.325f, panel * 0.8f),
                    (0.73f, -0.36f, panel),
                    (0.732f, -0.39f, panel * 0.8f)
                );
                Across(
                    CarSlot.Cabin,
                    (0.735f, -0.388f, Shadow),
                    (0.705f, -0.393f, seats * 0.8f),
                    (0.68f, -0.406f, seats),
                    (0.668f, -0.435f, seats),
                    (0.678f, -0.49f, seats * 0.6f),
                    (0.74f, -0.55f, Shadow)
                );
                Footwell(0.74f, -0.55f);
                Stitches(-0.2715f, 0.7165f, Color.Lerp(seats, Color.White, 0.45f));
                Stitches(-0.3985f, 0.6935f, Color.Lerp(seats, Color.White, 0.6f));
                GlowingLine(-0.384f, 0.724f);
                break;
            case DashboardForm.Sheet:
                Top((0.73f, -0.264f, 1), (0.706f, -0.27f, 1), (0.698f, -0.281f, 0.8f), (0.708f, -0.292f, 0.4f), (0.725f, -0.294f, 0.1f));
                Across(
                    panelSlot,
                    (0.722f, -0.29f, panel * 0.35f),
                    (0.712f, -0.305f, panel * 0.85f),
                    (0.7f, -0.35f, panel),
                    (0.698f, -0.4f, panel),
                    (0.704f, -0.44f, panel * 0.85f),
                    (0.72f, -0.458f, panel * 0.5f)
                );
                Across(
                    CarSlot.Cabin,
                    (0.71f, -0.449f, Aluminium * 0.3f),
                    (0.7f, -0.454f, Aluminium * 0.4f),
                    (0.712f, -0.459f, Shadow),
                    (0.76f, -0.5f, Shadow)
                );
                Footwell(0.76f, -0.5f);
                Stitches(-0.2675f, 0.7095f, Color.Lerp(top, Color.White, 0.45f));
                break;
            case DashboardForm.Block:
                Top(
                    (0.71f, -0.262f, 1),
                    (0.694f, -0.266f, 1),
                    (0.69f, -0.274f, 0.9f),
                    (0.69f, -0.304f, 0.8f),
                    (0.7f, -0.309f, 0.3f),
                    (0.78f, -0.312f, 0.1f)
                );
                Across(
                    panelSlot,
                    (0.78f, -0.31f, panel * 0.2f),
                    (0.775f, -0.352f, panel * 0.45f),
                    (0.7f, -0.362f, panel * 0.8f),
                    (0.684f, -0.366f, panel),
                    (0.68f, -0.374f, panel),
                    (0.676f, -0.43f, panel),
                    (0.68f, -0.442f, panel * 0.8f)
                );
                Across(
                    CarSlot.Cabin,
                    (0.684f, -0.44f, Shadow),
                    (0.668f, -0.446f, top * 0.9f),
                    (0.67f, -0.49f, top * 0.8f),
                    (0.7f, -0.52f, Shadow)
                );
                Footwell(0.7f, -0.52f);
                GrabHandle();
                break;
            case DashboardForm.Blade:
                Top((0.76f, -0.282f, 1), (0.742f, -0.291f, 0.9f), (0.742f, -0.302f, 0.5f), (0.79f, -0.31f, 0.1f), (0.79f, -0.345f, 0.1f));
                Across(
                    panelSlot,
                    (0.77f, -0.334f, panel * 0.4f),
                    (0.7f, -0.338f, panel),
                    (0.672f, -0.346f, panel),
                    (0.668f, -0.353f, panel),
                    (0.678f, -0.362f, panel * 0.5f),
                    (0.76f, -0.368f, panel * 0.2f)
                );
                Across(
                    CarSlot.Cabin,
                    (0.77f, -0.366f, Shadow),
                    (0.755f, -0.4f, seats * 0.35f),
                    (0.7f, -0.415f, seats * 0.8f),
                    (0.684f, -0.43f, seats),
                    (0.69f, -0.49f, seats * 0.6f),
                    (0.72f, -0.51f, Shadow)
                );
                Footwell(0.72f, -0.51f);
                Stitches(-0.4215f, 0.6905f, _look.Glow);
                GlowingLine(-0.372f, 0.745f);
                break;
        }

        // From the foot of the windscreen to the edge before the driver, and under it.
        void Top(params (float Z, float Y, float Shade)[] edge)
        {
            var (z, y, _) = edge[0];
            Across(
                CarSlot.Cabin,
                cowl =>
                    [
                        (cowl.Z + 0.015f, cowl.Y - 0.02f, Shadow),
                        (cowl.Z, cowl.Y + 0.022f, top * 0.4f),
                        (float.Lerp(cowl.Z, z + 0.045f, 0.3f), float.Lerp(cowl.Y + 0.03f, y + 0.003f, 0.5f), top * 0.65f),
                        (z + 0.045f, y + 0.003f, top * 0.95f),
                        .. edge.Select(place => (place.Z, place.Y, top * place.Shade)),
                    ]
            );
            Defroster(z + 0.045f, y + 0.003f);
        }
    }

    /// <summary>Slots behind the windscreen, for warm air.</summary>
    /// <param name="z">Where the top of the dashboard becomes flat.</param>
    private void Defroster(float z, float y)
    {
        const int Margin = 4;
        _mesh.Part = (int)CarSlot.Cabin;
        _mesh.Color = _look.Dashboard * 0.3f;
        // As wide as the columns of the dashboard, or its curve would cover their ends.
        for (var i = Margin; i < Columns - Margin; i++)
            if (i % 3 != 0)
                _mesh.Quad(Point(i, 0.46f), Point(i + 1, 0.46f), Point(i + 1, 0.55f), Point(i, 0.55f));

        uint Point(int column, float t)
        {
            var x = OnDashboard(column, 0, 0).X;
            var cowl = CowlAt(x);
            var (farZ, farY) = (float.Lerp(cowl.Z, z, 0.3f), float.Lerp(cowl.Y + 0.03f, y, 0.5f));
            return _mesh.Point(new(x, float.Lerp(farY, y, t) + 0.0015f, float.Lerp(farZ, z, t)), Vector3.UnitY);
        }
    }

    /// <summary>Carpet from the lower edge of the dashboard over the bulkhead to the floor, with a tunnel in the middle.</summary>
    private void Footwell(float z, float y)
    {
        var carpet = (_look.Seats * 0.55f).WithAlpha(CabinGrain.Cloth);
        Across(
            CarSlot.Cabin,
            cowl =>
            {
                // It is closed at the doors.
                var depth = float.Lerp(0.99f, 0.8f, Smoothing.Ramp(cowl.X, _halfWidth - 0.16f, _halfWidth - 0.02f));
                var tunnel = Pictures.Bell(cowl.X, 0.13f);
                return
                [
                    (z, y, Shadow),
                    (depth, y - 0.02f, carpet * 0.3f),
                    (depth - 0.1f * tunnel, -0.68f, carpet * 0.8f),
                    (depth - 0.05f - 0.2f * tunnel, -0.8f + 0.05f * tunnel, carpet),
                    (depth - 0.2f - 0.1f * tunnel, -0.92f + 0.16f * tunnel, carpet),
                    (0.45f, -0.94f + 0.16f * tunnel, carpet * 0.7f),
                ];
            },
            columns: 14
        );
    }

    private void GlowingLine(float y, float z)
    {
        for (var i = 0; i < Columns; i++)
            Lit(_look.Glow * 0.9f, OnDashboard(i, y, z), OnDashboard(i + 1, y, z), 0.003f);
    }

    /// <summary>A bar to hold on to, before the tray.</summary>
    private void GrabHandle()
    {
        _mesh.Part = (int)CarSlot.Cabin;
        var (from, to) = (new Vector3(0.3f, -0.332f, 0.71f), new Vector3(0.6f, -0.332f, 0.71f));
        _mesh.Sweep(
            t => Vector3.Lerp(from, to, t) - new Vector3(0, 0, 0.05f * MathF.Min(1, MathF.Sin(t * MathF.PI) * 3)),
            _ => new(0.011f),
            Vector3.UnitY,
            (t, _) => t is < 0.12f or > 0.88f ? Aluminium * 0.5f : Plastic,
            16,
            8
        );
    }

    private void Across(CarSlot slot, params (float Z, float Y, Color Color)[] section) => Across(slot, _ => section);

    /// <param name="section">From the windscreen to the floor, by the foot of the windscreen at that place.</param>
    private void Across(CarSlot slot, Func<Vector3, (float Z, float Y, Color Color)[]> section, int columns = Columns)
    {
        _mesh.Part = (int)slot;
        var outline = section(CowlAt(CarMiddle)).Select(static point => new Vector2(point.Z, point.Y)).ToArray();
        // Lacquer mirrors a sharp horizon, which would break on flat faces. Carpet has no edges.
        var rows = slot == CarSlot.Paint || columns < Columns ? [.. outline.Select(static (_, i) => (i, 0f))] : Rows(outline);
        _mesh.Grid(
            columns,
            rows.Length - 1,
            (i, j) =>
            {
                var column = i * (float)Columns / columns;
                var ((from, t), points) = (rows[j], section(CowlAt(OnDashboard(column, 0, 0).X)));
                var (a, b) = (points[from], points[Math.Min(from + 1, points.Length - 1)]);
                var (z, y, color) = (float.Lerp(a.Z, b.Z, t), float.Lerp(a.Y, b.Y, t), Color.Lerp(a.Color, b.Color, t));
                var place = OnDashboard(column, y, z);
                // The steering column and the binnacle shade what lies around them.
                var shade = 1 - 0.45f * Pictures.Bell(place.X, 0.17f) * Smoothing.Ramp(z, 0.95f, 0.75f);
                return (place, color * shade);
            }
        );
    }

    /// <summary>
    /// Divides the outline of a surface: closely beside its corners, which keeps the faces between them flat, and often enough
    /// for soft shade.
    /// </summary>
    private static (int From, float Share)[] Rows(Vector2[] outline)
    {
        const float Bevel = 0.0035f,
            Longest = 0.05f;
        var rows = new List<(int, float)>();
        for (var i = 0; i < outline.Length - 1; i++)
        {
            var length = Vector2.Distance(outline[i], outline[i + 1]);
            rows.Add((i, 0));
            if (length < Bevel * 7)
                continue;
            var (edge, pieces) = (Bevel / length, (int)MathF.Ceiling((length - Bevel * 2) / Longest));
            for (var piece = 0; piece <= pieces; piece++)
                rows.Add((i, float.Lerp(edge, 1 - edge, (float)piece / pieces)));
        }
        return [.. rows, (outline.Length - 1, 0)];
    }

    /// <summary>A seam along the dashboard, sewn with thread of another colour.</summary>
    private void Stitches(float y, float z, Color thread)
    {
        const float Length = 0.011f,
            Apart = 0.0175f,
            HalfThickness = 0.0011f;
        var up = new Vector3(0, HalfThickness, -HalfThickness * 0.4f);
        _mesh.Part = (int)CarSlot.Cabin;
        _mesh.Color = thread;
        for (var x = CarMiddle - _halfWidth + 0.01f; x < CarMiddle + _halfWidth - 0.01f; x += Apart)
        {
            var (from, to) = (new Vector3(x, y, z), new Vector3(x + Length, y, z));
            _mesh.Quad(Point(from - up), Point(from + up), Point(to + up), Point(to - up));
        }

        uint Point(Vector3 place) => _mesh.Point(place, new Vector3(0, 0.4f, -1));
    }

    private Vector3 OnDashboard(float column, float y, float z) => new(CarMiddle + (column * 2 / Columns - 1) * (_halfWidth + 0.02f), y, z);

    private Vector3 CowlAt(float x)
    {
        var fromMiddle = MathF.Min(MathF.Abs(x - CarMiddle), _halfWidth);
        var i = Math.Max(1, Array.FindIndex(_foot, place => place.X >= fromMiddle));
        var cowl = Vector3.Lerp(_foot[i - 1], _foot[i], (fromMiddle - _foot[i - 1].X) / (_foot[i].X - _foot[i - 1].X));
        return cowl with { Z = MathF.Max(cowl.Z, PillarZ + 0.06f) };
    }

    private float Waist => _foot.MinBy(static place => MathF.Abs(place.Z - 0.5f)).Y;

    private void Door(int side)
    {
        var (top, seats) = (_look.Dashboard, _look.Seats);
        (float Inward, float Up, Color Color)[] section =
        [
            (-0.045f, -0.03f, Shadow),
            (-0.035f, 0.03f, top * 0.4f),
            (0.025f, 0.034f, top),
            (0.05f, 0.018f, top),
            (0.056f, -0.015f, top * 0.7f),
            (0.035f, -0.03f, Shadow),
            (0.04f, -0.06f, seats * 0.8f),
            (0.06f, -0.14f, seats),
            (0.045f, -0.3f, seats * 0.75f),
            (0.06f, -0.7f, seats * 0.45f),
        ];
        float[] places = [-0.6f, 0.3f, 0.45f, 0.55f, 0.62f, 0.68f, 0.74f, PillarZ + 0.07f];
        _mesh.Part = (int)CarSlot.Cabin;
        _mesh.Grid(
            places.Length - 1,
            section.Length - 1,
            (i, j) =>
            {
                var (z, (inward, up, color)) = (places[side < 0 ? i : places.Length - 1 - i], section[j]);
                // Its top sweeps up into the dashboard's.
                var rise = inward > -0.04f ? (-0.294f - Waist) * Smoothing.Ramp(z, 0.4f, 0.74f) : 0;
                return (new(CarMiddle + side * (_halfWidth - inward), Waist + rise + up, z), color * (z > 0.7f ? 0.8f : 1));
            }
        );
    }

    private Vector3 RoofCorner(int side) => RoofCorner(side, _halfWidth);

    private static Vector3 RoofCorner(int side, float halfWidth) => new(CarMiddle + side * (halfWidth - 0.06f), RoofY - 0.01f, 0.45f);

    private void Pillar(int side)
    {
        var (foot, top) = (new Vector3(CarMiddle + side * (_halfWidth + 0.005f), Waist - 0.02f, PillarZ + 0.02f), RoofCorner(side));
        var path = SmoothShapes.Bend(foot, Vector3.Lerp(foot, top, 0.5f) + new Vector3(side * 0.015f, 0.03f, 0.02f), top);
        _mesh.Part = (int)(_isOpen ? CarSlot.Metal : CarSlot.Cabin);
        _mesh.Sweep(
            path,
            t => new Vector2(0.0165f, 0.011f) * (1 + 1.3f * MathF.Pow(1 - t, 8) + 0.5f * MathF.Pow(t, 8)) * (_isOpen ? 0.7f : 1),
            Vector3.UnitX,
            (t, outward) =>
                _isOpen ? Color.White
                : outward.Z > 0.5f ? Shadow
                : Color.Lerp(_look.Dashboard, Lining, Smoothing.Ramp(t, 0, 0.12f)),
            steps: 12,
            sides: 10
        );
    }

    /// <summary>The upper edge of the windscreen, from left to right.</summary>
    private Func<float, Vector3> Header() => SmoothShapes.Bend(RoofCorner(-1), new(CarMiddle, RoofY + 0.04f, HeaderZ), RoofCorner(1));

    private void Roof()
    {
        var header = Header();
        _mesh.Sweep(
            header,
            _ => new(0.014f),
            Vector3.UnitY,
            (_, outward) =>
                _isOpen ? Color.White
                : outward.Z > 0.3f ? Shadow
                : Lining,
            16
        );
        foreach (var corner in (Vector3[])[RoofCorner(-1), RoofCorner(1)])
        {
            // A rail over the door, whose round end closes the joint of pillar and header. An open car has only that end.
            var (radius, length) = _isOpen ? (0.026f, 0.052f) : (0.028f, 0.3f);
            _mesh.Sweep(
                t => corner + new Vector3(0, 0, radius - t * length),
                t => new(radius * MathF.Sqrt(MathF.Max(0.001f, 1 - MathF.Pow(MathF.Min(t * length / radius - 1, _isOpen ? 1 : 0), 2)))),
                Vector3.UnitY,
                (_, _) => _isOpen ? Color.White : Lining,
                steps: _isOpen ? 8 : 24
            );
        }
        if (_isOpen)
            return;
        _mesh.Grid(
            16,
            1,
            (i, j) => (j == 0 ? header(1 - i / 16f) : header(1 - i / 16f) with { Z = -0.6f }, Lining * (j == 0 ? 0.9f : 0.3f))
        );
    }
}
