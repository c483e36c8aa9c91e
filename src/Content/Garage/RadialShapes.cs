using Slipline.Engine.Drawing;

namespace Slipline.Content.Garage;

/// <summary>Meshes around the middle of the hall. Angles are degrees to the right of +z.</summary>
internal static class RadialShapes
{
    private const float DegreesAPiece = 3.75f;

    /// <summary>
    /// Revolves a line of (radius, height, texture v) around the middle. Its faces look to the right of the line: a line that runs
    /// outward is a floor, one that rises a wall around the viewer.
    /// </summary>
    /// <param name="isBanded">The texture has only horizontal bands, and stays sharp at flat angles.</param>
    public static void Swing(
        this MeshBuilder mesh,
        ReadOnlySpan<(float R, float Y, float V)> line,
        float from = 0,
        float to = 360,
        bool isBanded = true
    )
    {
        var pieces = (int)MathF.Ceiling((to - from) / DegreesAPiece);
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var (a, b) = (line[i], line[i + 1]);
            for (var j = 0; j <= pieces; j++)
            {
                var (sin, cos) = MathF.SinCos(float.Lerp(from, to, j / (float)pieces) * Angles.ToRadians);
                var (normal, u) = (new Vector3(sin * (a.Y - b.Y), b.R - a.R, cos * (a.Y - b.Y)), isBanded ? 0.5f : j / (float)pieces);
                var first = mesh.Point(new(sin * a.R, a.Y, cos * a.R), normal, new(u, a.V));
                var second = mesh.Point(new(sin * b.R, b.Y, cos * b.R), normal, new(u, b.V));
                if (j > 0)
                    mesh.Quad(first - 2, second - 2, second, first);
            }
        }
    }

    /// <summary>A place on the floor, turned so that +z points away from the middle.</summary>
    public static Matrix4x4 At(float angle, float radius) =>
        Matrix4x4.CreateTranslation(0, 0, radius) * Matrix4x4.CreateRotationY(angle * Angles.ToRadians);
}
