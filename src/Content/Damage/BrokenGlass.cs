using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Damage;

/// <summary>The lamps and windows that the dents in a car have broken.</summary>
/// <param name="hasCracks">Whether the windows crack. From afar, nobody would see the thousands of triangles that this takes.</param>
internal sealed class BrokenGlass(CarModel model, Dent[] dents, bool hasCracks = true)
{
    /// <summary>Metres by which a lamp has to be pushed away to break.</summary>
    private const float BreaksLamp = 0.17f;

    /// <summary>Metres: the depth of a dent in an end of the car that breaks the window there.</summary>
    private const float BreaksWindow = 0.28f;

    /// <summary>Metres: the depth of a dent in the car's side that breaks the window there.</summary>
    private const float BreaksSideWindow = 0.08f;

    /// <summary>Metres from the dent, along the push, within which windows break.</summary>
    private const float Inwards = 3;

    /// <summary>Metres from the dent, to either side, within which windows break.</summary>
    private const float Aside = 1;

    /// <summary>Cosine between a window's normal and the way to the hit from which it breaks.</summary>
    private const float Faces = 0.25f;

    /// <summary>The dark socket behind the broken glass of a lamp.</summary>
    private static readonly Color Socket = Color.Hex(0x0C0D0F);

    /// <summary>What is left of the lamp's reflector.</summary>
    private static readonly Color Reflector = Color.Hex(0x3C4248);

    private readonly ILookup<CarSlot, Vector3> _lamps = model
        .Lamps.SelectMany(static lamp => lamp.Value.Places, static (lamp, place) => (lamp.Key, place.Transform.LocalPosition))
        .ToLookup(static lamp => lamp.Key, static lamp => lamp.LocalPosition);

    public static bool Breaks(Vector3 lamp, Dent[] dents) => Vector3.Distance(DentedMesh.Move(lamp, dents), lamp) > BreaksLamp;

    /// <summary>Moves broken glass to the trim of a whole mesh: lamps become dark, and windows crack.</summary>
    public void Replace(List<Vertex> vertices, uint[][] parts)
    {
        var broken = new List<uint>(parts[(int)CarSlot.Trim]);
        foreach (var lamps in _lamps)
        {
            ref var glass = ref parts[(int)lamps.Key];
            (glass, var dark) = Separate(
                vertices,
                glass,
                triangle => Breaks(lamps.MinBy(lamp => Vector3.Distance(lamp, triangle.Middle)), dents)
            );
            Paint(vertices, dark, static place => Color.Lerp(Socket, Reflector, Noise.At(place.X * 30, place.Y * 30)).ToRgba(), broken);
        }
        foreach (var dent in hasCracks ? dents : [])
        {
            if (dent.Depth < (MathF.Abs(dent.Push.X) > MathF.Abs(dent.Push.Z) ? BreaksSideWindow : BreaksWindow))
                continue;
            ref var windows = ref parts[(int)CarSlot.Glass];
            (windows, var pane) = Separate(vertices, windows, triangle => IsAbove(dent, triangle));
            if (pane.Length == 0)
                continue;
            var star = new CrackStar(dent, pane.Select(corner => vertices[(int)corner].Position));
            (var whole, pane) = Separate(vertices, star.Split(vertices, pane), triangle => star.ColorAt(triangle.Middle) != null);
            windows = [.. windows, .. whole];
            Paint(vertices, pane, place => star.ColorAt(place)!.Value.ToRgba(), broken);
        }
        parts[(int)CarSlot.Trim] = [.. broken];
    }

    private static bool IsAbove(Dent dent, (Vector3 Middle, Vector3 Normal) triangle) =>
        Vector3.Dot(triangle.Normal, -dent.Push) > Faces
        && Vector3.Dot(triangle.Middle, dent.Push) - dent.Start < Inwards
        && MathF.Abs(Vector3.Dot(triangle.Middle - dent.Place, dent.Aside)) < dent.HalfWidth + Aside;

    private static (uint[] Kept, uint[] Taken) Separate(
        List<Vertex> vertices,
        uint[] triangles,
        Predicate<(Vector3 Middle, Vector3 Normal)> takes
    )
    {
        var (kept, taken) = (new List<uint>(triangles.Length), new List<uint>());
        for (var i = 0; i < triangles.Length; i += 3)
            (takes((MiddleOf(vertices, triangles, i), vertices[(int)triangles[i]].Normal)) ? taken : kept).AddRange(triangles.AsSpan(i, 3));
        return ([.. kept], [.. taken]);
    }

    /// <summary>Adds copies of triangles in one colour each.</summary>
    private static void Paint(List<Vertex> vertices, uint[] triangles, Func<Vector3, uint> colorOf, List<uint> to)
    {
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var color = colorOf(MiddleOf(vertices, triangles, i));
            foreach (var corner in triangles.AsSpan(i, 3))
            {
                to.Add((uint)vertices.Count);
                vertices.Add(vertices[(int)corner] with { Rgba = color });
            }
        }
    }

    private static Vector3 MiddleOf(List<Vertex> vertices, uint[] triangles, int first) =>
        (
            vertices[(int)triangles[first]].Position
            + vertices[(int)triangles[first + 1]].Position
            + vertices[(int)triangles[first + 2]].Position
        ) / 3;
}
