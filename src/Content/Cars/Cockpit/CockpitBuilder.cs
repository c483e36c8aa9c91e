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

    private const float CarMiddle = 0.36f;
    private const float PillarZ = 0.76f;
    private const float HeaderZ = 0.8f;
    private const float RoofY = 0.24f;
    private const int Columns = 38;

    private static readonly Color Shadow = Color.Hex(0x0A0A0C);
    private static readonly Color Lining = Color.Hex(0xB4B1AA);
    private static readonly Color RoofCloth = Color.Hex(0xC8C4BC, CabinGrain.Cloth);

    private readonly MeshBuilder _mesh = new();
    private readonly MeshBuilder _mirrors = new();
    private readonly Interior _look;
    private readonly PrintSheet _prints;
    private readonly Vector3[] _foot;
    private readonly float _halfWidth;
    private readonly bool _isOpen;
    private MapScreen? _map;

    /// <param name="foot">The right half of the line on which the cabin stands, from nose to tail, in the car's space.</param>
    public CockpitBuilder(string model, Interior look, Vector3 seat, Vector3[] foot, bool isOpen, PrintSheet prints)
    {
        _look = look;
        _prints = prints;
        _isOpen = isOpen;
        _halfWidth = foot.Max(static place => place.X);
        _foot = [.. foot.Select(place => place - (seat + Eyes) with { X = 0 })];
        _mesh.Place = _mirrors.Place = Matrix4x4.CreateTranslation(seat + Eyes);
        // The sheet has to be complete before any mesh is mapped onto it.
        _dials = Print("dials", DialsHalf, DashboardArtwork.Black, DashboardArtwork.Dials(look), 1500);
        _milesDial = Print("miles dial", new(DashboardArtwork.DialRadius), DashboardArtwork.Black, DashboardArtwork.MilesDial(look), 1500);
        _centre = PrintCentreStack();
        _name = Print("name", NameHalf, DashboardArtwork.Black, DashboardArtwork.Name(model, look.Glow), 1500);
        _white = Print("white", new(0.01f), Color.White, [], 400);
        _black = Print("black", new(0.01f), DashboardArtwork.Black, [], 400);
    }

    /// <summary>Metres outside the doors; negative within them, where the body's ledge is cut away.</summary>
    public float BeyondDoors(Vector3 place) => MathF.Max(place.X - _halfWidth - 0.02f, place.Z - _mesh.Place.Translation.Z - PillarZ);

    /// <summary>The bonnet gets darker towards the windscreen, or a low sky in it would be a white patch above the dials.</summary>
    public float LightOnBonnet(Vector3 place)
    {
        const float Darkest = 0.5f;
        var ahead = place.Z - _mesh.Place.Translation.Z - PillarZ;
        return ahead < 0.04f ? 1 : float.Lerp(Darkest, 1, Smoothing.Ramp(ahead, 0.2f, 1.4f));
    }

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
        DoorStitches();
        DoorSpeaker();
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
            BuildMilesDial(),
            _map,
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
            (0.041f, -0.033f, Aluminium * 0.8f),
            (0.042f, -0.041f, Aluminium * 0.6f),
            (0.036f, -0.045f, Shadow),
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
                return (OnDoor(side, z, inward, up), color * (z > 0.7f ? 0.8f : 1));
            }
        );
    }

    /// <summary>A seam along the padding of the driver's door. The other door is out of the picture.</summary>
    private void DoorStitches()
    {
        const float Length = 0.012f;
        const float Apart = 0.019f;
        const float HalfThickness = 0.0007f;
        _mesh.Part = (int)CarSlot.Cabin;
        _mesh.Color = Color.Lerp(_look.Seats, Color.White, 0.25f) * 0.85f;
        for (var z = 0f; z < 0.6f; z += Apart)
            _mesh.Quad(Point(z, -1), Point(z, 1), Point(z + Length, 1), Point(z + Length, -1));

        // Just above the padding.
        uint Point(float z, int side) =>
            _mesh.Point(
                OnDoor(-1, z, 0.0385f - side * HalfThickness, 0.0275f + side * HalfThickness * 0.64f),
                Vector3.Normalize(new(0.6f, 1, 0))
            );
    }

    /// <summary>A round loudspeaker grille in the top of the driver's door.</summary>
    private void DoorSpeaker()
    {
        const int Slots = 9;
        const float Radius = 0.027f;
        const float Middle = 0.5f;
        const float Inward = -0.004f;
        for (var i = 0; i < Slots; i++)
        {
            var along = ((i + 0.5f) * 2 / Slots - 1) * Radius;
            var half = MathF.Sqrt(Radius * Radius - along * along);
            _mesh.Color = Shadow;
            _mesh.Quad(Point(along, half), Point(along, -half), Point(along + 0.0036f, -half), Point(along + 0.0036f, half));
        }
        _mesh.Sweep(
            t =>
                OnDoor(
                    -1,
                    Middle + MathF.Cos(t * MathF.Tau) * (Radius + 0.004f),
                    Inward + MathF.Sin(t * MathF.Tau) * (Radius + 0.004f),
                    0.0335f
                ),
            _ => new(0.0022f),
            Vector3.UnitY,
            (_, _) => Plastic,
            steps: 12,
            sides: 3
        );

        uint Point(float along, float across) => _mesh.Point(OnDoor(-1, Middle + along, Inward + across, 0.0345f), Vector3.UnitY);
    }

    /// <summary>A place by the upper edge of a door, whose top sweeps up into the dashboard's.</summary>
    private Vector3 OnDoor(int side, float z, float inward, float up)
    {
        var rise = inward > -0.04f ? (-0.294f - Waist) * Smoothing.Ramp(z, 0.4f, 0.74f) : 0;
        return new(CarMiddle + side * (_halfWidth - inward), Waist + rise + up, z);
    }

    private Vector3 RoofCorner(int side) => RoofCorner(side, _halfWidth);

    private static Vector3 RoofCorner(int side, float halfWidth) => new(CarMiddle + side * (halfWidth - 0.06f), RoofY - 0.01f, 0.45f);

    /// <summary>A pillar of the windscreen, with a flat lining towards the driver.</summary>
    private void Pillar(int side)
    {
        const int Steps = 12;
        var (foot, top) = (new Vector3(CarMiddle + side * (_halfWidth + 0.005f), Waist - 0.02f, PillarZ + 0.02f), RoofCorner(side));
        var path = SmoothShapes.Bend(foot, Vector3.Lerp(foot, top, 0.5f) + new Vector3(side * 0.015f, 0.03f, 0.02f), top);
        var (lining, seal) = _isOpen ? (Color.White, Color.White) : (Lining, Shadow);
        // The points beside the edges keep the face between them flat.
        (float Across, float Near, Color Color)[] section =
        [
            (-0.019f, -0.012f, seal),
            (-0.019f, 0.002f, lining * 0.6f),
            (-0.016f, 0.008f, lining * 0.8f),
            (-0.014f, 0.0085f, lining),
            (0.014f, 0.0085f, lining),
            (0.016f, 0.008f, lining * 0.8f),
            (0.019f, 0.002f, lining * 0.6f),
            (0.019f, -0.012f, seal),
        ];
        _mesh.Part = (int)(_isOpen ? CarSlot.Metal : CarSlot.Cabin);
        _mesh.Grid(
            section.Length - 1,
            Steps,
            (i, j) =>
            {
                var t = (float)j / Steps;
                var (place, (across, near, color)) = (path(t), section[i]);
                var axis = Vector3.Normalize(path(t + 0.002f) - path(t - 0.002f));
                var right = Vector3.Normalize(Vector3.Cross(axis, -place));
                var size = (1 + 1.3f * MathF.Pow(1 - t, 8) + 0.5f * MathF.Pow(t, 8)) * (_isOpen ? 0.7f : 1);
                return (place + (right * across + Vector3.Cross(right, axis) * near) * size, color);
            }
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
                steps: _isOpen ? 8 : 18
            );
        }
        if (!_isOpen)
            RoofLining(header);
    }

    private void RoofLining(Func<float, Vector3> header)
    {
        const int Pieces = 16;
        // The first row lies within the bar along the windscreen, which takes all light from it.
        (float Back, float Shade)[] rows = [(0, 0.9f), (0.02f, 0.9f), (0.16f, 0.85f), (0.4f, 0.6f), (1.2f, 0.3f)];
        _mesh.Grid(
            Pieces,
            rows.Length - 1,
            (i, j) => (header(1 - (float)i / Pieces) - new Vector3(0, 0, rows[j].Back), RoofCloth * rows[j].Shade)
        );
    }
}
