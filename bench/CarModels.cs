/*
 * Builds the player's and the traffic cars and adds up the meshes of their renderers for two
 * distances. It only prints, so the exit code is 0 whatever the figures are.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Bench;

/// <summary>Prints the triangles and draw calls of each car, near and from 100 m on.</summary>
internal static class CarModels
{
    public static int Run()
    {
        Console.WriteLine("car        triangles near (8,000)   far (600)   draws near   far");
        foreach (var car in CarList.All.Select(CarList.Build).Concat(TrafficList.All.Select(TrafficList.Look)))
            Console.WriteLine(Describe(car));
        return 0;
    }

    private static string Describe(SceneObject car)
    {
        var renderers = car.GetAllInChildren<MeshRenderer>();
        var near = renderers.Select(static r => r.Mesh!).ToList();
        // Renderers that end at 100 m or nearer drop out. The others count their far mesh, or the
        // near one again if they have none.
        var far = renderers.Where(static r => r.VisibleTo > 100).Select(static r => r.FarMesh ?? r.Mesh!).ToList();
        return $"{car.Name, -10} {near.Sum(static m => m.TriangleCount), 22:N0} {far.Sum(static m => m.TriangleCount), 11} {near.Sum(Draws), 12} {far.Sum(Draws), 5}";

        // A part without length is not counted as a draw.
        static int Draws(Mesh mesh) => mesh.Parts.Count(static part => part.Length > 0);
    }
}
