using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Game.Ecs;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>
/// Puts a car together: shell, wheels, colliders and markers, all named by its <see cref="CarModel"/>. What makes it
/// drive is added by whoever needs a car that drives.
/// </summary>
public static class CarTemplate
{
    private const float MinHeight = 0.2f;

    private static readonly Color BlackTrim = Color.Hex(0x2A2C30);

    /// <param name="rim">The index of one of the blueprint's rims.</param>
    public static SceneObject Build(CarBlueprint blueprint, CarShape shape, int rim = 0) => Build(blueprint, shape, blueprint.Rims[rim]);

    /// <param name="rim">A name from <see cref="RimList"/>.</param>
    public static SceneObject Build(CarBlueprint blueprint, CarShape shape, string rim)
    {
        var car = new SceneObject(blueprint.Name);
        car.Add<EntityView>();
        var body = new SceneObject("Body", car);
        var steering = new SceneObject("Steering Wheel", body)
        {
            Transform = { LocalPosition = shape.Seat + SteeringWheel.FromHips, LocalRotation = Angles.FromEuler(22, 0, 0) },
        };
        steering.Add(
            new MeshRenderer
            {
                Mesh = SteeringWheel.Mesh,
                CloseUp = new(shape.Cockpit!.SteeringWheel, Within: 1),
                Materials = SteeringWheel.Materials,
                VisibleTo = 12,
                CastsShadow = false,
            }
        );
        AddForDriver("Windscreen Reflections", shape.Cockpit.Windscreen, CarLook.WindscreenReflections);
        AddForDriver("Mirrors", shape.Cockpit.Mirrors, CarLook.MirrorGlass);
        Marker("Cabin", body, shape.Seat + CockpitBuilder.Eyes).Add(CockpitBuilder.Describe(shape.Cockpit));
        var materials = CarLook.Materials(blueprint.Paint, blueprint.Accent, shape.Prints);
        Instruments.Add(body, steering.Transform.LocalPosition, shape.Cockpit, materials[(int)CarSlot.Display]);
        return Assemble(car, body, steering, blueprint, shape, materials, () => RimList.Build(rim));

        void AddForDriver(string name, Mesh mesh, Material[] look) =>
            new SceneObject(name, body).Add(
                new MeshRenderer
                {
                    // No triangles for the view from outside; the vertices give the bounds for frustum culling.
                    Mesh = new("nothing", mesh.Vertices, []),
                    CloseUp = new(mesh, BakedCockpit.Reach, shape.Seat + CockpitBuilder.Eyes),
                    Materials = look,
                    VisibleTo = 12,
                    CastsShadow = false,
                }
            );
    }

    /// <summary>Builds a traffic car: without cockpit, with windows printed on opaque glass.</summary>
    /// <param name="trim">Chooses the rims, and bright or black window frames and door handles.</param>
    public static SceneObject BuildTraffic(CarBlueprint blueprint, CarShape shape, Color paint, int trim = 0)
    {
        var car = new SceneObject(blueprint.Name);
        car.Add<EntityView>();
        var materials = CarLook.Materials(paint, blueprint.Accent, shape.Prints);
        materials[(int)CarSlot.Paint].Smoothness = materials[(int)CarSlot.Accent].Smoothness = CarLook.TrafficSmoothness;
        if (trim % 2 != 0)
            materials[(int)CarSlot.Metal].BaseColor = BlackTrim;
        // Tinted, or head lamps would turn the printed windows into bright paper.
        materials[(int)CarSlot.Glass] = new("dark glass")
        {
            BaseMap = shape.Prints,
            BaseColor = Color.Hex(0xB4B8BC),
            Emission = blueprint.CabinLight,
            Smoothness = 1,
            HasCoat = true,
        };
        Assemble(
            car,
            new SceneObject("Body", car),
            null,
            blueprint,
            shape,
            materials,
            () => PlainWheel.Build(blueprint.Wheels.Radius, trim % PlainWheel.Looks)
        );
        ContactShadow.Add(car, car.Require<CarModel>().Size, visibleTo: 70);
        return car;
    }

    private static SceneObject Assemble(
        SceneObject car,
        SceneObject body,
        SceneObject? steering,
        CarBlueprint blueprint,
        CarShape shape,
        Material[] materials,
        Func<SceneObject> rim
    )
    {
        var (min, max) = (shape.Near.Min, shape.Near.Max);
        AddColliders(car, blueprint, min, max);
        car.Add(
            new CarModel
            {
                Body = body,
                Shell = body.Add(
                    new MeshRenderer
                    {
                        Mesh = shape.Near,
                        FarMesh = shape.Far,
                        FarFrom = 40,
                        StudioMesh = shape.Studio,
                        CloseUp = shape.Cockpit is { } cockpit
                            ? new(cockpit.Shell, BakedCockpit.Reach, shape.Seat + CockpitBuilder.Eyes)
                            : null,
                        Materials = materials,
                    }
                ),
                Wheels =
                [
                    .. blueprint.Wheels.All.Select(wheel =>
                        AddWheel(car, rim(), wheel.Place, wheel.Radius, wheel.Width, hasCaliper: steering != null)
                    ),
                ],
                Exhausts = [.. shape.Exhausts.Select(place => Marker("Exhaust", body, place, 180))],
                Lamps = CarLamps.Build(body, shape, materials, isPlayers: steering != null),
                SteeringWheel = steering,
                Seat = Marker("Seat", body, shape.Seat),
                FirstPersonCameraPivot = Marker("First Person Camera", body, shape.Seat + CockpitBuilder.Eyes),
                CameraTarget = Marker("Camera Target", car, new(0, max.Y * 0.6f, 0)),
                CentreOfMass = Marker("Centre Of Mass", car, new(0, 0.42f, (blueprint.Wheels.FrontZ + blueprint.Wheels.RearZ) / 2)),
                Size = new(blueprint.Wheels.HalfTrack * 2 + blueprint.Wheels.Width, max.Y, max.Z - min.Z),
            }
        );
        // A smeared car would break into copies at its edges, and hide its lettering and lamps.
        foreach (var part in car.GetAllInChildren<MeshRenderer>(includeInactive: true))
            part.StaysSharp = true;
        return car;
    }

    private static SceneObject Marker(string name, SceneObject parent, Vector3 place, float yaw = 0) =>
        new(name, parent) { Transform = { LocalPosition = place, LocalRotation = Angles.FromEuler(0, yaw, 0) } };

    private static void AddColliders(SceneObject car, CarBlueprint blueprint, Vector3 min, Vector3 max)
    {
        var colliders = new SceneObject("Colliders", car);
        var (width, waist) = (blueprint.Wheels.HalfTrack * 2 + blueprint.Wheels.Width * 0.9f, float.Lerp(MinHeight, max.Y, 0.56f));
        colliders.Add(
            new BoxCollider
            {
                Center = new(0, (MinHeight + waist) / 2, (min.Z + max.Z) / 2),
                Size = new(width, waist - MinHeight, max.Z - min.Z),
            }
        );
        var (front, rear) = (blueprint.Cabin.Front - 0.4f, blueprint.Cabin.Back + 0.3f);
        colliders.Add(
            new BoxCollider
            {
                Center = new(0, (waist + max.Y) / 2, (front + rear) / 2),
                Size = new(width * 0.68f, max.Y - waist, front - rear),
            }
        );
    }

    private static CarWheel AddWheel(SceneObject car, SceneObject rim, Vector3 place, float radius, float width, bool hasCaliper)
    {
        var (left, name) = (place.X < 0, $"{(place.Z > 0 ? "Front" : "Rear")} {(place.X < 0 ? "Left" : "Right")}");
        var hub = new SceneObject("Wheel " + name, car) { Transform = { LocalPosition = place } };
        var visuals = new SceneObject("Wheel Visuals " + name, hub);
        var parent = new SceneObject("Rim Parent", visuals)
        {
            Transform =
            {
                LocalRotation = Angles.FromEuler(0, left ? 180 : 0, 0),
                LocalScale = new(width / WheelShape.Width, radius, radius),
            },
        };
        rim.Transform.SetParent(parent.Transform, keepWorldPlace: false);
        return new CarWheel(hub, visuals, parent, hasCaliper ? Caliper.Build("Caliper " + name, hub, radius, left) : null, radius, width);
    }
}
