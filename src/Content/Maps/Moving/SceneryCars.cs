using Slipline.Content.Cars;
using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Maps;

/// <summary>
/// Shows cars of the traffic that are only scenery: the body and wheels that the traffic has at a distance, a
/// <see cref="DistantCar"/> from farther away, and the full model for a camera right beside a parked one.
/// </summary>
/// <param name="scenery">The map's materials, one for each <see cref="SurfaceKind"/>. Those of the car follow them.</param>
/// <param name="areLampsOn">Lamps that are off need no materials of their own, which saves draw calls.</param>
internal sealed class SceneryCars(Material[] scenery, bool areLampsOn)
{
    /// <summary>Metres from which the simplest model replaces the body.</summary>
    private const float DistantFrom = 60;

    /// <summary>Metres up to which a parked car has its full model.</summary>
    private const float FullWithin = 20;

    private const float ParkedVisibleTo = 350;
    private const float ShadowVisibleTo = 60;

    private static readonly uint[] Paints = [0xB9BDC2, 0xEDEBE6, 0x2C5490, 0xA8342C, 0x3E6E86, 0xC89A3C, 0x4A5058, 0x7F8C95];

    private readonly Dictionary<(string Kind, bool IsFull), Mesh> _bodies = [];
    private readonly Dictionary<(string Kind, uint Paint), (Mesh Far, Material[] Materials)> _looks = [];

    /// <summary>Gives a car with its lights off a paint that depends on its place.</summary>
    public void Park(SceneObject car, CarBlueprint kind)
    {
        var at = car.Transform.Position;
        var look = Add(car, kind, Paints[(int)(PositionRandom.Roll((int)at.X, (int)at.Z, 31) * Paints.Length)], ParkedVisibleTo);
        (look.CastsShadow, look.ShadowMesh) = (true, look.FarMesh);
        look.CloseUp = new(Body(kind, isFull: true), FullWithin, Vector3.UnitY);
    }

    public MeshRenderer Add(SceneObject car, CarBlueprint kind, uint paint, float visibleTo)
    {
        if (!_looks.TryGetValue((kind.Name, paint), out var look))
            _looks[(kind.Name, paint)] = look = Paint(kind, Color.Hex(paint));
        var body = Body(kind, isFull: false);
        ContactShadow.Add(car, body.Max - body.Min, ShadowVisibleTo);
        return car.Add(
            new MeshRenderer
            {
                Mesh = body,
                FarMesh = look.Far,
                FarFrom = DistantFrom,
                Materials = look.Materials,
                VisibleTo = visibleTo,
                CastsShadow = false,
            }
        );
    }

    private (Mesh, Material[]) Paint(CarBlueprint kind, Color paint)
    {
        var far = new PropBuilder(new MeshBuilder(), isFar: true, 0);
        DistantCar.Build(far, kind, paint);
        var car = CarTemplate.BuildTraffic(kind, BakedCar.Open(kind), paint).Require<CarModel>();
        var wheel = PlainWheel.Build(kind.Wheels.Radius).Require<MeshRenderer>();
        return (far.Mesh.Build("scenery car far"), [.. scenery, .. car.Shell.Materials, .. wheel.Materials]);
    }

    /// <summary>The body and its wheels as one mesh, whose materials follow those of the scenery.</summary>
    private Mesh Body(CarBlueprint kind, bool isFull)
    {
        if (_bodies.TryGetValue((kind.Name, isFull), out var known))
            return known;
        var (shape, wheel) = (BakedCar.Open(kind), PlainWheel.Build(kind.Wheels.Radius).Require<MeshRenderer>());
        var body = isFull ? shape.Near : shape.Far;
        var mesh = new MeshBuilder();
        mesh.Append(
            areLampsOn ? body : WithLampsOff(body, CarLook.Materials(kind.Paint, kind.Accent, shape.Prints)),
            firstPart: scenery.Length
        );
        foreach (var (place, radius, width) in kind.Wheels.All)
        {
            mesh.Place =
                Matrix4x4.CreateScale(width / WheelShape.Width, radius, radius)
                * Matrix4x4.CreateRotationY(place.X < 0 ? MathF.PI : 0)
                * Matrix4x4.CreateTranslation(place);
            mesh.Append(isFull ? wheel.Mesh! : wheel.FarMesh!, firstPart: scenery.Length + Enum.GetValues<CarSlot>().Length);
        }
        return _bodies[(kind.Name, isFull)] = mesh.Build("scenery car");
    }

    /// <summary>Moves the lamps to the material of the prints, which has the same texture.</summary>
    private static Mesh WithLampsOff(Mesh body, Material[] look)
    {
        var (vertices, parts) = ((Vertex[])body.Vertices.Clone(), (uint[][])body.Parts.Clone());
        for (var lamp = (int)CarSlot.HeadLamp; lamp < parts.Length; lamp++)
        {
            foreach (var corner in parts[lamp])
                vertices[corner] = vertices[corner] with { Rgba = look[lamp].BaseColor.ToRgba() };
            parts[(int)CarSlot.Print] = [.. parts[(int)CarSlot.Print], .. parts[lamp]];
            parts[lamp] = [];
        }
        return new Mesh(body.Name, vertices, parts);
    }
}
