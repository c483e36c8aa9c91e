using Slipline.Engine.Drawing;

namespace Slipline.Content.Cars;

public static class Lathes
{
    private const float SharpTurn = 0.35f;

    /// <summary>
    /// Turns a line of (x, radius, picture height) about the x axis. Its left is outside: from the inner wall of a tyre over
    /// the tread to the outer wall. Where the line turns sharply, the surface has an edge.
    /// </summary>
    public static void Lathe(this MeshBuilder mesh, (float X, float R, float V)[] line, int sides)
    {
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var own = Outward(i);
            var (from, to) = (i > 0 ? Shared(own, Outward(i - 1)) : own, i + 2 < line.Length ? Shared(own, Outward(i + 1)) : own);
            var first = (uint)mesh.VertexCount;
            for (var j = 0; j <= sides; j++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * j / sides);
                mesh.Point(
                    new(line[i].X, cos * line[i].R, sin * line[i].R),
                    new(from.X, cos * from.Y, sin * from.Y),
                    new(j / (float)sides, line[i].V)
                );
                mesh.Point(
                    new(line[i + 1].X, cos * line[i + 1].R, sin * line[i + 1].R),
                    new(to.X, cos * to.Y, sin * to.Y),
                    new(j / (float)sides, line[i + 1].V)
                );
            }
            for (uint j = 0; j < sides; j++)
            {
                var a = first + j * 2;
                if (line[i].R > 0.002f)
                    mesh.Triangle(a, a + 2, a + 3);
                if (line[i + 1].R > 0.002f)
                    mesh.Triangle(a, a + 3, a + 1);
            }
        }

        Vector2 Outward(int i) => Vector2.Normalize(new Vector2(line[i].R - line[i + 1].R, line[i + 1].X - line[i].X));
        static Vector2 Shared(Vector2 a, Vector2 b) => Vector2.Dot(a, b) < SharpTurn ? a : Vector2.Normalize(a + b);
    }
}
