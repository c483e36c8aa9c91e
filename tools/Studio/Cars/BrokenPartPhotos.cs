/*
 * Lays out the broken-off pieces as one scene for the studio, each shape twice: as it is, and
 * turned over behind that. ShowAll works out the grid, and its local Lay adds each piece to the
 * scene.
 */
using Slipline.Content.Damage;
using Slipline.Engine.Drawing;

namespace Slipline.Studio;

/// <summary>The pieces that a crash breaks off a car: one of each shape, from its outside and from its inside.</summary>
internal static class BrokenPartPhotos
{
    private const int Columns = 3;
    private const float Width = 1.7f;
    private const float Depth = 0.8f;

    public static IEnumerable<StudioSubject> Subjects => [StudioSubject.Of("crash/parts", ShowAll)];

    private static SceneObject ShowAll()
    {
        var show = new SceneObject("Crash parts");
        var paint = new Material("paint") { BaseColor = Color.Hex(0xE0A010), Smoothness = 0.8f };
        (Mesh Mesh, bool HasPaint)[] shapes = [.. BrokenParts.Shapes.Distinct()];
        for (var i = 0; i < shapes.Length; i++)
        {
            var (mesh, hasPaint) = shapes[i];
            Material[] materials = hasPaint ? [paint, BrokenParts.Plastic] : [BrokenParts.Plastic];
            // Each row of shapes takes two depths, the second for the turned copies: shape 4 lies
            // at X 1.7 and Z 1.6, its copy at Z 2.4.
            var place = new Vector3(i % Columns * Width, 0.4f, i / Columns * 2 * Depth);
            Lay(mesh, materials, place, 0);
            Lay(mesh, materials, place + Vector3.UnitZ * Depth, 180);
        }
        return show;

        void Lay(Mesh mesh, Material[] materials, Vector3 place, float turn) =>
            new SceneObject(mesh.Name, show) { Transform = { LocalPosition = place, LocalRotation = Angles.FromEuler(turn, 0, 0) } }.Add(
                new MeshRenderer { Mesh = mesh, Materials = materials }
            );
    }
}
