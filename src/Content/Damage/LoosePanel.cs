using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Damage;

/// <summary>A part of a car's body that hangs askew on what is left of its mounts, or is lost. In the car's own space.</summary>
/// <param name="Min">The corners of the box that holds the panel. Sides at infinity cut nothing.</param>
/// <param name="Hinge">The point about which it has turned.</param>
internal sealed record LoosePanel(Vector3 Min, Vector3 Max, Vector3 Hinge, Quaternion Turn)
{
    /// <summary>Metres by which the frame behind a panel is smaller.</summary>
    private const float Frame = 0.035f;

    /// <summary>Metres between a panel's two sides.</summary>
    private const float Thickness = 0.008f;

    /// <summary>Metres from the edge of a hollow to its floor.</summary>
    private const float SlopeOfHollow = 0.1f;

    /// <summary>The slots of a panel's skin.</summary>
    private static readonly CarSlot[] Skin =
    [
        CarSlot.Paint,
        CarSlot.Accent,
        CarSlot.Print,
        CarSlot.Sticker,
        CarSlot.HeadLamp,
        CarSlot.BrakeLamp,
        CarSlot.ReverseLamp,
        CarSlot.TurnLeft,
        CarSlot.TurnRight,
    ];

    /// <summary>The slots of what a panel carries. A lost bumper leaves the exhausts on the car.</summary>
    private static readonly CarSlot[] Fittings = [CarSlot.Trim, CarSlot.Metal];

    /// <summary>The colour of a bare frame.</summary>
    private static readonly uint FrameColor = Color.Hex(0x17181B).ToRgba();

    /// <summary>The shade of a painted frame.</summary>
    private static readonly uint FrameShade = Color.Hex(0xB4B4B8).ToRgba();

    public bool IsLost { get; init; }

    /// <summary>Whether there is anything behind the panel. Through the place of a wing one sees the road.</summary>
    public bool HasFrame { get; init; } = true;

    /// <summary>Whether the frame closes the places of trim and broken lamps as well.</summary>
    public bool HasTrimFrame { get; init; }

    /// <summary>Metres by which the frame sinks away from the panel's edges, as it does under a bonnet.</summary>
    public float Hollow { get; init; }

    /// <summary>What stands in the hollow: a mesh with one part, built when it is first seen.</summary>
    public Lazy<Mesh>? Inside { get; init; }

    /// <summary>What has crumpled the panel itself.</summary>
    public Dent[] Dents { get; init; } = [];

    /// <summary>Whether the frame has the colour of the car.</summary>
    public bool HasPaintedFrame { get; init; }

    /// <summary>The height above which lamps are not part of the panel.</summary>
    public float LampsTo { get; init; } = float.PositiveInfinity;

    public Vector3 Move(Vector3 point) => Holds(point) && !IsLost ? Turned(DentedMesh.Move(point, Dents)) : point;

    /// <summary>Cuts the panel out of the parts of a mesh, moves it, and leaves a dark frame in its place.</summary>
    public void TakeOff(List<Vertex> vertices, uint[][] parts, float tolerance)
    {
        var bare = new List<uint>();
        foreach (var slot in IsLost ? Skin : [.. Skin, .. Fittings])
        {
            var i = (int)slot;
            for (var axis = 0; axis < 3; axis++)
                foreach (var at in (ReadOnlySpan<float>)[Min[axis], Max[axis]])
                    if (float.IsFinite(at))
                        parts[i] = new MeshSplitter(vertices, (a, b) => Crossing(a[axis], b[axis], at)).Split(parts[i]);
            if (Dents.Length > 0)
                parts[i] = DentedMesh.Refine(parts[i], vertices, Dents, tolerance);
            // Stickers lie on the paint.
            var hasFrame = HasFrame && slot is not (CarSlot.Sticker or CarSlot.Metal) && (slot != CarSlot.Trim || HasTrimFrame);
            var isPainted = HasPaintedFrame && slot is (CarSlot.Paint or CarSlot.Accent);
            var frame = isPainted ? [] : bare;
            parts[i] = Hang(
                vertices,
                parts[i],
                hasFrame ? frame : null,
                isPainted ? FrameShade : FrameColor,
                IsLamp(slot) ? LampsTo : float.PositiveInfinity
            );
            if (isPainted)
                parts[i] = [.. parts[i], .. frame];
        }
        if (Inside is { Value: var inside })
        {
            var first = (uint)vertices.Count;
            vertices.AddRange(inside.Vertices);
            bare.AddRange(inside.Parts[0].Select(corner => first + corner));
        }
        parts[(int)CarSlot.Trim] = [.. parts[(int)CarSlot.Trim], .. bare];
    }

    private uint[] Hang(List<Vertex> vertices, uint[] triangles, List<uint>? frame, uint frameColor, float upTo)
    {
        var moved = new Dictionary<uint, uint>();
        var left = new List<uint>(triangles.Length);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var corners = triangles.AsSpan(i, 3);
            var middle = (vertices[(int)corners[0]].Position + vertices[(int)corners[1]].Position + vertices[(int)corners[2]].Position) / 3;
            if (!Holds(middle) || middle.Y > upTo)
            {
                left.AddRange(corners);
                continue;
            }
            foreach (var corner in corners)
            {
                if (!moved.TryGetValue(corner, out var copy))
                {
                    var vertex = vertices[(int)corner];
                    copy = moved[corner] = (uint)vertices.Count;
                    var bent = DentedMesh.Move(vertex, Dents);
                    vertices.Add(bent with { Position = Turned(bent.Position), Normal = Vector3.Transform(bent.Normal, Turn) });
                    vertices.Add(vertex with { Position = Sunk(vertex), Rgba = frameColor });
                    vertices.Add(
                        vertex with
                        {
                            Position = Turned(bent.Position - bent.Normal * Thickness),
                            Normal = -Vector3.Transform(bent.Normal, Turn),
                            Rgba = frameColor,
                        }
                    );
                }
                frame?.Add(copy + 1);
                if (!IsLost)
                    left.Add(copy);
            }
            if (!IsLost)
                frame?.AddRange([moved[corners[0]] + 2, moved[corners[2]] + 2, moved[corners[1]] + 2]);
        }
        return [.. left];
    }

    private static bool IsLamp(CarSlot slot) =>
        slot is CarSlot.HeadLamp or CarSlot.BrakeLamp or CarSlot.ReverseLamp or CarSlot.TurnLeft or CarSlot.TurnRight;

    private bool Holds(Vector3 point) => Vector3.Clamp(point, Min, Max) == point;

    /// <summary>The frame is closed at the panel's edges, where one would otherwise see through the car.</summary>
    private Vector3 Sunk(in Vertex vertex)
    {
        var (point, toEdge) = (vertex.Position, float.PositiveInfinity);
        for (var axis = 0; axis < 3; axis++)
            toEdge = MathF.Min(toEdge, MathF.Min(MathF.Abs(point[axis] - Min[axis]), MathF.Abs(Max[axis] - point[axis])));
        return point
            - vertex.Normal * (Frame * Smoothing.Ramp(toEdge, 0, Frame))
            - Vector3.UnitY * (Hollow * Smoothing.Ramp(toEdge, 0, SlopeOfHollow));
    }

    private Vector3 Turned(Vector3 point) => Hinge + Vector3.Transform(point - Hinge, Turn);

    private static float Crossing(float from, float to, float at) => from < at != to < at ? (at - from) / (to - from) : 0;
}
