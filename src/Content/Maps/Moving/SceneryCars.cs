using Slipline.Content.Cars;
using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Maps;

/// <summary>
/// Shows cars of the traffic that are only scenery: the body that the traffic has at a distance, with wheels, and a few boxes
/// from farther away.
/// </summary>
/// <param name="scenery">The map's materials, one for each <see cref="SurfaceKind"/>. Those of the car follow them.</param>
internal sealed class SceneryCars(Material[] scenery)
{
    /// <summary>Metres from which boxes replace a body.</summary>
    private const float BoxesFrom = 50;

    private const float ShadowVisibleTo = 60;

    private static readonly uint[] Paints = [0xB9BDC2, 0xEDEBE6, 0x2E3A4A, 0x8C2F2B, 0x3E6E86, 0x4B5A44, 0x26282C, 0x7F8C95];

    private readonly Dictionary<(string Kind, uint Paint), (Mesh Near, Mesh Far, Material[] Materials)> _looks = [];

    /// <summary>Gives a car with its lights off a paint that depends on its place.</summary>
    public void Park(SceneObject car, CarBlueprint kind)
    {
        var at = car.Transform.Position;
        var look = Add(car, kind, Paints[(int)(PositionRandom.Roll((int)at.X, (int)at.Z, 31) * Paints.Length)], visibleTo: 420);
        foreach (var lamp in (ReadOnlySpan<CarSlot>)[CarSlot.HeadLamp, CarSlot.BrakeLamp])
            look.Materials[scenery.Length + (int)lamp].Emission = Color.Black;
        (look.CastsShadow, look.ShadowMesh) = (true, look.FarMesh);
    }

    public MeshRenderer Add(SceneObject car, CarBlueprint kind, uint paint, float visibleTo)
    {
        if (!_looks.TryGetValue((kind.Name, paint), out var look))
            _looks[(kind.Name, paint)] = look = Build(kind, paint);
        ContactShadow.Add(car, look.Near.Max - look.Near.Min, ShadowVisibleTo);
        return car.Add(
            new MeshRenderer
            {
                Mesh = look.Near,
                FarMesh = look.Far,
                FarFrom = BoxesFrom,
                Materials = look.Materials,
                VisibleTo = visibleTo,
                CastsShadow = false,
            }
        );
    }

    private (Mesh, Mesh, Material[]) Build(CarBlueprint kind, uint paint)
    {
        var (shape, color) = (BakedCar.Open(kind), Color.Hex(paint));
        var (near, far) = (new PropBuilder(new MeshBuilder(), isFar: false, 0), new PropBuilder(new MeshBuilder(), isFar: true, 0));
        near.Mesh.Append(shape.Far, firstPart: scenery.Length);
        foreach (var (place, radius, width) in kind.Wheels.All)
            if (place.X > 0)
                near.Axle(place with { X = -place.X - width / 2 }, place with { X = place.X + width / 2 }, radius);
        if (kind == Lorry.Blueprint)
            LorryBoxes(far, shape.Far.Min, shape.Far.Max, color);
        else
            Boxes(far, shape.Far.Min, shape.Far.Max, color);
        var own = CarTemplate.BuildTraffic(kind, shape, color).Require<CarModel>().Shell.Materials;
        return (near.Mesh.Build("scenery car"), far.Mesh.Build("scenery car far"), [.. scenery, .. own]);
    }

    private static void LorryBoxes(PropBuilder b, Vector3 min, Vector3 max, Color paint)
    {
        const float cab = 1.7f;
        b.In(SurfaceKind.Matt, 0x202124).Block(min.X + 0.15f, 0, min.Z + 0.4f, max.X - 0.15f, 1.05f, max.Z - 0.5f, top: false);
        b.In(SurfaceKind.Matt, 0xC8C6BE).Box(min.X + 0.1f, 1, min.Z + 0.05f, max.X - 0.1f, max.Y, cab - 0.1f);
        b.In(SurfaceKind.Matt, paint).Frustum(0.45f, min.X + 0.1f, max.X - 0.1f, cab, max.Z, 2.5f, 0.06f, cab, max.Z - 0.35f);
        b.In(SurfaceKind.Glass, 0)
            .Frustum(1.55f, min.X + 0.12f, max.X - 0.12f, cab + 0.5f, max.Z - 0.1f, 2.3f, 0.04f, cab + 0.5f, max.Z - 0.28f);
    }

    private static void Boxes(PropBuilder b, Vector3 min, Vector3 max, Color paint)
    {
        const float belt = 0.95f;
        var isVan = max.Y > 2;
        var (rear, roof) = (isVan ? min.Z : -1.4f, max.Y);
        b.In(SurfaceKind.Matt, 0x202124).Block(min.X + 0.1f, 0, min.Z + 0.5f, max.X - 0.1f, 0.35f, max.Z - 0.5f, top: false);
        b.In(SurfaceKind.Matt, paint).Frustum(0.3f, min.X, max.X, min.Z, max.Z, belt, 0.06f, min.Z + 0.05f, max.Z - 0.2f);
        b.Box(min.X + 0.2f, roof - 0.06f, rear + 0.5f, max.X - 0.2f, roof, 0.35f);
        b.In(SurfaceKind.Glass, 0).Frustum(belt, min.X + 0.06f, max.X - 0.06f, rear, 1.1f, roof - 0.06f, 0.12f, rear + 0.5f, 0.3f);
    }
}
