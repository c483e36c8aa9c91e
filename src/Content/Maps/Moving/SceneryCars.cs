using Slipline.Content.Cars;
using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Maps;

/// <summary>
/// Shows cars of the traffic that are only scenery: the body that the traffic has at a distance, with wheels, and a
/// <see cref="DistantCar"/> from farther away.
/// </summary>
/// <param name="scenery">The map's materials, one for each <see cref="SurfaceKind"/>. Those of the car follow them.</param>
internal sealed class SceneryCars(Material[] scenery)
{
    /// <summary>Metres from which the simplest model replaces the body.</summary>
    private const float DistantFrom = 42;

    private const float ShadowVisibleTo = 60;

    private static readonly uint[] Paints = [0xB9BDC2, 0xEDEBE6, 0x2C5490, 0xA8342C, 0x3E6E86, 0xC89A3C, 0x4A5058, 0x7F8C95];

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
                FarFrom = DistantFrom,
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
        DistantCar.Build(far, kind, color);
        var own = CarTemplate.BuildTraffic(kind, shape, color).Require<CarModel>().Shell.Materials;
        return (near.Mesh.Build("scenery car"), far.Mesh.Build("scenery car far"), [.. scenery, .. own]);
    }
}
