using Slipline.Engine.Drawing;
using Slipline.Game.World;

namespace Slipline.Content.Maps;

/// <summary>The trains of a line: how many run, how fast in km/h, and the shapes of their wagons from the engine on.</summary>
internal sealed record TrainService(int Count, float Speed, Action<PropBuilder>[] Wagons)
{
    /// <summary>Metres of road from the player within which a train is shown.</summary>
    public float VisibleRange { get; init; } = 1200;
}

/// <summary>Puts trains on the railways of the maps.</summary>
internal static class Trains
{
    public const float WagonLength = 17;

    private const uint Red = 0xB5362C;
    private const uint Cream = 0xEFE4CC;

    public static readonly TrainService Passenger = new(
        Count: 4,
        Speed: 100,
        [static b => Wagon(b, isEngine: true), .. Enumerable.Repeat<Action<PropBuilder>>(static b => Wagon(b, isEngine: false), 5)]
    );

    public static void Add(TrainService service, Waypoint[] line, SceneObject to, Material[] materials)
    {
        var spline = to.Add(new WaypointSpline(line));
        var trains = to.Add(
            new TrainsController(spline, service.Count) { TrainSpeed = service.Speed, VisibleRange = service.VisibleRange }
        );
        to.Add(new TrainsControllersRoot(new Template<TrainView>("train", () => Build(service, materials)), [trains]));
    }

    public static SceneObject Build(TrainService service, Material[] materials)
    {
        var meshes = service.Wagons.Distinct().ToDictionary(static shape => shape, static shape => Make("wagon", shape));
        var train = new SceneObject("train");
        Transform[] wagons =
        [
            .. service.Wagons.Select(shape =>
                new SceneObject("wagon", train)
                    .Add(
                        new MeshRenderer
                        {
                            Mesh = meshes[shape],
                            Materials = materials,
                            VisibleTo = 4000,
                        }
                    )
                    .Transform
            ),
        ];
        train.Add(new TrainView(wagons, WagonLength + 0.6f));
        return train;
    }

    private static Mesh Make(string name, Action<PropBuilder> shape)
    {
        var mesh = new MeshBuilder();
        shape(new PropBuilder(mesh, isFar: false, 1));
        return mesh.Build(name);
    }

    private static void Wagon(PropBuilder b, bool isEngine)
    {
        const float x = 1.45f;
        const float z = WagonLength / 2;
        var front = isEngine ? z - 3 : z;
        b.In(SurfaceKind.Satin, Red).Box(-x, 0.9f, -z, x, 1.9f, front);
        b.In(SurfaceKind.Satin, Cream).Box(-x, 1.9f, -z, x, 3.3f, front);
        b.In(SurfaceKind.Satin, 0x8A8F94).Frustum(3.3f, -x, x, -z, front, 3.8f, 0.45f, -z, front);
        if (isEngine)
        {
            b.In(SurfaceKind.Satin, Red).Frustum(0.9f, -x, x, front, z, 1.9f, 0.12f, front, z - 0.2f);
            b.In(SurfaceKind.Glass, 0xFFFFFF).Frustum(1.9f, -x + 0.12f, x - 0.12f, front, z - 0.2f, 3.4f, 0.3f, front, z - 2.2f);
            b.In(SurfaceKind.AlwaysLit, 0xFFF0D0).Box(-0.9f, 1.2f, z - 0.1f, -0.5f, 1.5f, z + 0.03f);
            b.Box(0.5f, 1.2f, z - 0.1f, 0.9f, 1.5f, z + 0.03f);
        }
        b.In(SurfaceKind.LitWindow, 0xFFFFFF);
        for (var at = -z + 1.2f; at < front - 1.5f; at += 1.9f)
        {
            b.SidePane(x + 0.02f, at, 2.1f, at + 1.4f, 3);
            b.SidePane(-x - 0.02f, at, 2.1f, at + 1.4f, 3);
        }
        b.In(SurfaceKind.Matt, 0x26282C).Box(-1.1f, 0.2f, -z + 1, 1.1f, 0.9f, -z + 4);
        b.Box(-1.1f, 0.2f, z - 5, 1.1f, 0.9f, z - 2);
    }
}
