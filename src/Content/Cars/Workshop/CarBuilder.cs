using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>
/// Builds a car's body: two shells, the body and the cabin on top of it, from which a blueprint's openings are cut and on
/// which its parts are set. Only the right half is built; the left one is its mirror image.
/// </summary>
public sealed partial class CarBuilder
{
    /// <summary>How much panes seem to bulge.</summary>
    private const float PaneBulge = 0.5f;

    /// <summary>How much roofs seem to bulge. With more of it, a roof would mirror the road ahead.</summary>
    private const float RoofBulge = 0.2f;

    /// <summary>How much an upright pane seems to lean.</summary>
    private const float UprightPaneLean = 0.8f;

    private readonly CarDetail _detail;
    private readonly PatchedSurface _body;
    private readonly PatchedSurface _cabin;
    private readonly UncutSurface _cabinForm;
    private readonly PrintSheet _prints;
    private readonly LoftedSurface _cabinShell;
    private readonly int _edgeCorners;
    private readonly int _footCorners;
    private readonly Patch _bodyPaint = Patch.Paint();
    private readonly Patch _cabinPaint = Patch.Paint();

    /// <summary>The patches of the body that more can be cut from.</summary>
    private readonly List<Patch> _skin;
    private UncutSurface _bodyForm;

    public CarBuilder(LoftedSurface body, LoftedSurface cabin, PrintSheet prints, CarDetail detail)
    {
        (_detail, _prints, _skin) = (detail, prints, [_bodyPaint]);
        _body = body.At(detail).Build(_bodyPaint);
        _bodyForm = new UncutSurface(_body);
        _edgeCorners = _body.Corners.Count;
        _cabinShell = cabin;
        _cabin = cabin.At(detail).Build(_cabinPaint);
        _footCorners = _cabin.Corners.Count;
        SeatOnBody(_cabin);
        _cabinForm = new UncutSurface(_cabin);
        OpenUnderCabin();
    }

    /// <summary>Whether to build the details that show only from close by.</summary>
    public bool Near => _detail != CarDetail.Far;

    /// <summary>The error that simplifying the mesh may cause: metres, and the cosine of the angle between normals.</summary>
    private (float Fineness, float Shine) Tolerance =>
        _detail switch
        {
            CarDetail.Far => (0.04f, 0.86f),
            CarDetail.Near => (0.0016f, 0.9992f),
            _ => (0.0002f, 0.99998f),
        };
    private float Fineness => Tolerance.Fineness;
    private float Shine => Tolerance.Shine;

    /// <summary>Moves the cabin's lowest row of vertices onto the body and blends their normals, for a soft joint.</summary>
    private void SeatOnBody(PatchedSurface cabin)
    {
        for (var i = 0; i < cabin.Corners.Count; i += cabin.ColumnCount)
        {
            var foot = cabin.Corners[i];
            if (_bodyForm.FromTop(foot.Position.X, foot.Position.Z) is not { } ground)
                continue;
            cabin.Corners[i] = new(
                foot.Position with
                {
                    Y = ground.Position.Y - 0.012f,
                },
                Vector3.Normalize(foot.Normal + ground.Normal),
                foot.Along
            );
        }
    }

    /// <summary>Both halves as one mesh, a part for each slot.</summary>
    public Mesh Build(string name)
    {
        Floor();
        var mesh = new MeshBuilder { Part = (int)CarSlot.TurnRight };
        foreach (var sheet in (PatchedSurface[])[_body, _cabin])
        {
            sheet.Weld();
            sheet.Thin(Fineness, Shine);
            sheet.RemoveSpecks();
            sheet.TurnSlivers();
            AddBothHalves(mesh, sheet);
        }
        var shell = mesh.Build(name);
        return Near && PrintedDriver == null ? Shaded(shell) : shell;
    }

    /// <summary>Darkens the paint in recesses and under edges.</summary>
    private static Mesh Shaded(Mesh shell)
    {
        CarSlot[] painted = [CarSlot.Paint, CarSlot.Accent];
        CarSlot[] thin = [CarSlot.Sticker, CarSlot.Glass, CarSlot.Display];
        var solid = new Mesh(shell.Name, shell.Vertices, [.. shell.Parts.Select((part, slot) => thin.Contains((CarSlot)slot) ? [] : part)]);
        return new AmbientOcclusion(solid).Shade(shell, painted.Select(static slot => (int)slot), static _ => 1, inside: 1);
    }

    /// <summary>A pane or a roof mirrors as if it bulged more than it does: a flat one would show one colour of the sky.</summary>
    private Vector3 Bulged(Vector3 normal, Vector3 fromMiddle, float strength)
    {
        if (PrintedDriver != null)
        {
            // Upright panes of traffic seem to lean back, and mirror the even sky: the horizon would show in them as ragged clouds.
            var flat = MathF.Abs(normal.X) > 0.7f ? 0 : Smoothing.Ramp(normal.Y, 0.25f, 0.5f);
            fromMiddle *= flat;
            normal.Y = float.Lerp(UprightPaneLean, normal.Y, flat);
        }
        return Vector3.Normalize(normal + (fromMiddle - normal * Vector3.Dot(fromMiddle, normal)) * strength);
    }

    /// <summary>Little light reaches the paint near the ground.</summary>
    private Color TintAt(Patch patch, float height) =>
        PrintedDriver != null ? RoadDust.Over(patch, height)
        : patch.Slot == CarSlot.Paint ? patch.Tint * float.Lerp(0.6f, 1, Smoothing.Ramp(height, 0.1f, 0.62f))
        : patch.Tint;

    private void AddBothHalves(MeshBuilder mesh, PatchedSurface sheet)
    {
        foreach (var patch in sheet.Triangles.GroupBy(static t => t.Patch))
        foreach (var mirrored in (bool[])[false, true])
        {
            var bulge =
                patch.Key.Slot == CarSlot.Glass ? PaneBulge
                : _roofs.Contains(patch.Key) ? RoofBulge
                : 0;
            var middle = bulge > 0 ? MiddleOf(patch.SelectMany(static t => (int[])[t.A, t.B, t.C])) : default;
            if (patch.Key.IsLeftOnly && !mirrored)
                continue;
            mesh.Part = (int)(mirrored && patch.Key.Slot == CarSlot.TurnRight ? CarSlot.TurnLeft : patch.Key.Slot);
            var side = mirrored ? new Vector3(-1, 1, 1) : Vector3.One;
            var points = new Dictionary<int, uint>();
            uint Point(int corner)
            {
                if (points.TryGetValue(corner, out var point))
                    return point;
                var (position, normal, along) = sheet.Corners[corner];
                if (bulge > 0)
                    normal = Bulged(normal, position - middle, bulge);
                mesh.Color = TintAt(patch.Key, position.Y);
                var uv = patch.Key.Map?.Invoke(new(position * side, normal * side, along)) / new Vector2(PrintSheet.Width, _prints.Height);
                return points[corner] = mesh.Point(position * side, normal * side, uv ?? LiveryMap.Place(position * side));
            }
            foreach (var (a, b, c, _) in patch)
            {
                if (mirrored)
                    mesh.Triangle(Point(a), Point(c), Point(b));
                else
                    mesh.Triangle(Point(a), Point(b), Point(c));
            }
        }

        // The middle of a pane, which may cross the car's middle plane.
        Vector3 MiddleOf(IEnumerable<int> corners)
        {
            var places = corners.Select(i => sheet.Corners[i].Position).ToArray();
            var (low, high) = (places.Aggregate(Vector3.Min), places.Aggregate(Vector3.Max));
            return (low + high) / 2 * (low.X < 0.01f ? new Vector3(0, 1, 1) : Vector3.One);
        }
    }
}
