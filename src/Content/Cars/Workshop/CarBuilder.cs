using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars.Workshop;

/// <summary>
/// Builds a car's body: two shells, the body and the cabin on top of it, from which a blueprint's openings are cut and on
/// which its parts are set. Only the right half is built; the left one is its mirror image.
/// </summary>
public sealed partial class CarBuilder
{
    private readonly Sheet _body, _cabin;
    private readonly Form _bodyForm, _cabinForm;
    private readonly Shell _cabinShell;
    private readonly int _edgeCorners, _footCorners;
    private readonly Patch _bodyPaint = Patch.Paint(), _cabinPaint = Patch.Paint();

    /// <param name="near">Whether details are wanted that nobody sees from afar.</param>
    public CarBuilder(Shell body, Shell cabin, bool near)
    {
        Near = near;
        _body = (near ? body : body.Coarse()).Build(_bodyPaint);
        _bodyForm = new Form(_body);
        _edgeCorners = _body.Corners.Count;
        _cabinShell = cabin;
        _cabin = (near ? cabin : cabin.Coarse()).Build(_cabinPaint);
        _footCorners = _cabin.Corners.Count;
        SeatCabin();
        _cabinForm = new Form(_cabin);
        OpenUnderCabin();
    }

    public bool Near { get; }

    /// <summary>How far, in metres, a surface may be off without being seen, and how much its normals may turn (as a cosine).</summary>
    private float Fineness => Near ? 0.0015f : 0.035f;
    private float Shine => Near ? 0.9974f : 0.86f;

    /// <summary>Lets the cabin's lowest line run on the body and turn softly into it.</summary>
    private void SeatCabin()
    {
        for (var i = 0; i < _cabin.Corners.Count; i += _cabin.ColumnCount)
        {
            var foot = _cabin.Corners[i];
            if (_bodyForm.FromTop(foot.Position.X, foot.Position.Z) is not { } ground) continue;
            _cabin.Corners[i] = foot with { Position = foot.Position with { Y = ground.Position.Y - 0.012f }, Normal = Vector3.Normalize(foot.Normal + ground.Normal) };
        }
    }

    /// <summary>Both halves as one mesh, a part for each slot.</summary>
    public Mesh Build(string name)
    {
        if (Near && _hasCockpit) Line();
        Floor();
        var mesh = new MeshBuilder { Part = (int)CarSlot.TurnRight };
        foreach (var sheet in (Sheet[])[_body, _cabin])
        {
            sheet.Thin(Fineness, Shine);
            AddBothHalves(mesh, sheet);
        }
        return mesh.Build(name);
    }

    private static void AddBothHalves(MeshBuilder mesh, Sheet sheet)
    {
        foreach (var patch in sheet.Triangles.GroupBy(static t => t.Patch))
            foreach (var mirrored in (bool[])[false, true])
            {
                mesh.Color = patch.Key.Tint;
                mesh.Part = (int)(mirrored && patch.Key.Slot == CarSlot.TurnRight ? CarSlot.TurnLeft : patch.Key.Slot);
                var side = mirrored ? new Vector3(-1, 1, 1) : Vector3.One;
                var points = new Dictionary<(int, bool), uint>();
                uint Point(int corner, bool flank)
                {
                    if (points.TryGetValue((corner, flank), out var point)) return point;
                    var (position, normal, _) = sheet.Corners[corner];
                    return points[(corner, flank)] = mesh.Point(position * side, normal * side, LiveryMap.Place(position * side, flank));
                }
                foreach (var (a, b, c, _) in patch)
                {
                    var flank = MathF.Abs(sheet.Corners[a].Normal.X + sheet.Corners[b].Normal.X + sheet.Corners[c].Normal.X) > 3 * LiveryMap.FlankFrom;
                    if (mirrored) mesh.Triangle(Point(a, flank), Point(c, flank), Point(b, flank));
                    else mesh.Triangle(Point(a, flank), Point(b, flank), Point(c, flank));
                }
            }
    }
}
