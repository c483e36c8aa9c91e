/*
 * Lays the road along StripCourse as separate objects, each with one mesh that is both drawn and
 * driven on. Build cuts the course into pieces, BuildPiece cuts a piece into rows with and without
 * dashes, and AddRow paints a row as one quad for each stripe. Lines are vertex colours, so a
 * single material serves the whole road.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;

namespace Slipline.Content.TestStrip;

/// <summary>Four lanes of asphalt with their lines, in pieces that can be left out when nobody sees them.</summary>
internal static class StripRoad
{
    public const float HalfWidth = 8.6f;
    /// <summary>
    /// Must stay a multiple of DashEvery, or rows would run past the end of a piece into the next.
    /// The last piece starts at 1560 and ends at 1680, beyond the course's 1600.
    /// </summary>
    private const float Piece = 120;
    private const float Dash = 4;
    private const float DashEvery = 12;

    private static readonly Color Asphalt = Color.Hex(0x4C4B50);
    private static readonly Color Shoulder = Color.Hex(0x58555A);
    private static readonly Color WhiteLine = Color.Hex(0xE6E3DA);
    private static readonly Color YellowLine = Color.Hex(0xE8B020);

    // From left to right: where a stripe ends, its colour, and whether it is dashed.
    private static readonly (float Right, Color Color, bool Dashed)[] Stripes =
    [
        (-7.7f, Shoulder, false), (-7.55f, WhiteLine, false), (-4.0f, Asphalt, false), (-3.85f, WhiteLine, true),
        (-0.25f, Asphalt, false), (-0.1f, YellowLine, false), (0.1f, Asphalt, false), (0.25f, YellowLine, false),
        (3.85f, Asphalt, false), (4.0f, WhiteLine, true), (7.55f, Asphalt, false), (7.7f, WhiteLine, false), (HalfWidth, Shoulder, false),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        var material = new Material("asphalt") { Smoothness = 0.32f };
        for (var from = 0f; from < StripCourse.Length; from += Piece)
        {
            var piece = new SceneObject("road") { Layer = Layers.Ground };
            var mesh = BuildPiece(from, from + Piece);
            piece.Add(new MeshRenderer { Mesh = mesh, Materials = [material], CastsShadow = false });
            piece.Add(new MeshCollider { Mesh = mesh });
            yield return piece;
        }
    }

    private static Mesh BuildPiece(float from, float to)
    {
        var mesh = new MeshBuilder();
        for (var z = from; z < to; z += DashEvery)
        {
            AddRow(mesh, z, z + Dash, dashes: true);
            AddRow(mesh, z + Dash, z + DashEvery, dashes: false);
        }
        return mesh.Build("road");
    }

    private static void AddRow(MeshBuilder mesh, float from, float to, bool dashes)
    {
        var left = -HalfWidth;
        foreach (var (right, color, dashed) in Stripes)
        {
            // In the gaps between dashes the stripe is still laid, in the colour of the asphalt,
            // so the road has no hole.
            mesh.Color = dashed && !dashes ? Asphalt : color;
            // Each quad gets four points of its own; shared ones would blend the colours of
            // neighbouring stripes.
            mesh.Quad(Point(left, from), Point(left, to), Point(right, to), Point(right, from));
            left = right;
        }

        uint Point(float x, float z)
        {
            var side = StripCourse.RightAt(z);
            return mesh.Point(StripCourse.PointAt(z) + side * x, Vector3.Cross(StripCourse.ForwardAt(z), side), new(x, z));
        }
    }
}
