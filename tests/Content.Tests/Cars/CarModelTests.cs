/*
 * Checks the geometry of the shipped cars, rims and driver: triangle budgets, the parts that the
 * game relies on, faces that point outwards and clear lines of sight. Most tests build a car from
 * its key and read its CarModel and renderers. FormOf turns a mesh into a surface that rays can
 * hit, for the two tests about what a camera sees. AssertFacesOutward compares the winding of each
 * triangle with its normals.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;
using Slipline.Studio;

namespace Slipline.Content.Tests.Cars;

public class CarModelTests
{
    /// <summary>
    /// Limits in triangles. The near, far and studio budgets are for a car's renderers added up,
    /// while the cockpit's is for a single mesh.
    /// </summary>
    private const int NearBudget = 8000,
        CockpitBudget = 10000,
        FarBudget = 600,
        StudioBudget = 60000;

    /// <summary>
    /// Holds functions, so listing the names builds no car and each test gets a fresh one. The last
    /// ToDictionary throws if a traffic car has the key of a player's car.
    /// </summary>
    private static readonly Dictionary<string, Func<SceneObject>> Builders = CarList
        .All.ToDictionary(static car => car.Key, static car => (Func<SceneObject>)(() => CarList.Build(car)))
        .Concat(
            TrafficList.All.ToDictionary(
                static car => car.Key,
                static car => (Func<SceneObject>)(() => TrafficList.TemplateOf(car).Build())
            )
        )
        .ToDictionary();

    public static TheoryData<string> Names => [.. Builders.Keys];
    /// <summary>
    /// The tests of the views need a cockpit and a camera configuration, so they get only the cars
    /// from CarList.
    /// </summary>
    public static TheoryData<string> Drivable => [.. CarList.All.Select(static car => car.Key)];

    [Theory, MemberData(nameof(Names))]
    public void A_car_can_be_driven_lit_and_drawn(string name)
    {
        var car = Builders[name]();
        var model = car.Require<CarModel>();

        Assert.Equal(4, model.Wheels.Count);
        // Together with the next check this fixes the order of the wheels: front left, front
        // right, rear left, rear right. Code that picks a wheel by its index depends on it.
        Assert.Equal([true, true, false, false], model.Wheels.Select(static wheel => wheel.IsFront));
        Assert.Equal([true, false, true, false], model.Wheels.Select(static wheel => wheel.IsLeft));
        // A car with a steering wheel needs a pair of reverse lamps, one without needs turn
        // signals instead.
        Assert.All(
            [CarSlot.HeadLamp, CarSlot.BrakeLamp, model.SteeringWheel != null ? CarSlot.ReverseLamp : CarSlot.TurnLeft],
            slot => Assert.Equal(2, model.Lamps[slot].Places.Count)
        );
        // Only a car without a steering wheel may lack an exhaust.
        Assert.True(model.Exhausts.Count > 0 || model.SteeringWheel == null);

        var renderers = car.GetAllInChildren<MeshRenderer>();
        Assert.InRange(renderers.Sum(static r => r.Mesh!.TriangleCount), 1, NearBudget);
        // Counts the renderers that are still visible beyond 100. One without a far mesh counts
        // with its full mesh, so a forgotten far mesh quickly breaks the small budget.
        Assert.InRange(renderers.Where(static r => r.VisibleTo > 100).Sum(static r => (r.FarMesh ?? r.Mesh)!.TriangleCount), 1, FarBudget);
        Assert.All(renderers, static r => AssertFacesOutward(r.Mesh!));
        Assert.InRange(renderers.Sum(static r => (r.StudioMesh ?? r.Mesh)!.TriangleCount), 1, StudioBudget);
        Assert.All(renderers, static r => AssertFacesOutward((r.StudioMesh ?? r.Mesh)!));
    }

    [Fact]
    public void Every_rim_faces_outward_in_the_garage_and_at_speed() =>
        Assert.All(
            RimList.Designs.Values,
            static rim =>
            {
                AssertFacesOutward(StudioWheel.Build(rim));
                AssertFacesOutward(WheelShape.Blurred(rim));
            }
        );

    [Fact]
    public void Rims_and_tyres_have_hashes_of_their_own()
    {
        Assert.Distinct(RimList.Designs.Values.Select(static rim => rim.Hash));
        Assert.Distinct(TyreList.All.Select(static tyre => tyre.Hash));
    }

    [Fact]
    public void Every_car_has_two_rims_of_its_own_and_keeps_its_budget_on_both()
    {
        // The rims of all the cars are compared together, so two cars can't share one either.
        Assert.Distinct(CarList.All.SelectMany(static car => car.Shape.Rims));
        Assert.All(
            CarList.All,
            static car =>
            {
                Assert.Equal(2, car.Shape.Rims.Length);
                var meshes = CarTemplate
                    .Build(car.Shape, BakedCar.Open(car.Shape), rim: 1)
                    .GetAllInChildren<MeshRenderer>()
                    .Select(static r => r.Mesh!)
                    .ToArray();
                Assert.InRange(meshes.Sum(static mesh => mesh.TriangleCount), 1, NearBudget);
                Assert.All(meshes, AssertFacesOutward);
            }
        );
    }

    [Fact]
    public void A_livery_is_painted_where_its_pattern_is()
    {
        var body = BakedCar.Open(Vireo.Blueprint).Near;
        // White lies over black behind z = 0, so the colour of a paint corner tells on which side
        // the painter took it to be.
        var picture = new LiveryDesign(0, Color.Black, (Color.White, Patterns.Behind(0, slant: 0))).Paint(body);

        // Corners within 0.1 of the border are left out, because rounding to a pixel could put
        // them on either side.
        var corners = body.Parts[(int)CarSlot.Paint]
            .Select(i => body.Vertices[i])
            .Where(static corner => MathF.Abs(corner.Position.Z) > 0.1f);
        Assert.All(
            corners,
            corner =>
            {
                // Row times width plus column. In a picture of 1024×512, a Uv of (0.5, 0.25) is
                // row 128 and column 512, so pixel 131584. Each pixel takes four entries, hence
                // the factor in the next line.
                var pixel = (int)(corner.Uv.Y * picture.Height) * picture.Width + (int)(corner.Uv.X * picture.Width);
                Assert.Equal(corner.Position.Z < 0 ? 255 : 0, picture.Pixels[pixel * 4]);
            }
        );
    }

    [Theory, MemberData(nameof(Drivable))]
    public void The_driver_has_a_clear_view_of_the_road(string name)
    {
        var model = Builders[name]().Require<CarModel>();
        var eye = model.FirstPersonCameraPivot.Transform.Position;
        var (cockpit, reach, centre) = model.Shell.CloseUp!;
        // The close-up is shown within its reach, and the eye must stay 0.35 inside that limit.
        Assert.InRange(Vector3.Distance(eye, centre), 0, reach - 0.35f);
        Assert.InRange(cockpit.TriangleCount, 1, CockpitBudget);
        var form = FormOf(cockpit);

        // Casts 47 × 5 = 235 rays from the eye, from 15° above the horizon to 8° below it. A
        // single hit on the cockpit fails the test and its angles are reported.
        for (var down = -15f; down <= 8; down += 0.5f)
        for (var right = -10; right <= 30; right += 10)
            Assert.True(
                form.Hit(eye, Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(down, right, 0))) == null,
                $"Something is in the way {down}° down and {right}° to the right."
            );
    }

    [Theory, MemberData(nameof(Drivable))]
    public void The_chase_camera_sees_only_the_lower_half_of_the_rear_tyres(string name)
    {
        // For a picture of 1280×720 at 55°.
        const float PixelsPerRadian = 690,
            Readable = 11;
        var model = Builders[name]().Require<CarModel>();
        var player = CarList.All.First(car => car.Key == name);
        var camera = player.ToConfig(new(player.Picture.Open())).RigCameraConfig;
        // In a ride the camera settles at about twice the height of the point that it looks at.
        var (eye, form) = (new Vector3(0, camera.TargetOffsetY * 2, 0.2f - camera.Radius), FormOf(model.Shell.Mesh!));
        // Each rear tyre is examined at its middle and at 0.3 of its width to either side, so a
        // tyre that is half covered by the bodywork is noticed.
        foreach (var wheel in model.Wheels.Where(static wheel => !wheel.IsFront))
        foreach (var across in (float[])[-0.3f, 0, 0.3f])
        {
            var (pixels, highest) = (0f, 0);
            // Goes up the rear side in 60 steps of 3°: 0 is at the road, 90 is the rearmost point
            // and 180 the top.
            for (var degrees = 0; degrees < 180; degrees += 3)
            {
                var (tread, next) = (TreadAt(degrees), TreadAt(degrees + 3));
                var isFacing = Vector3.Dot(tread - Hub(), eye - tread) > 0;
                // Skips tread that faces away from the camera or lies behind the body. The form
                // holds the shell only, so other wheels hide nothing.
                if (!isFacing || form.Hit(eye, Vector3.Normalize(tread - eye)) is not null)
                    continue;
                // For so small an angle the distance between two unit vectors is nearly the angle
                // in radians. A step of 0.01 therefore adds 6.9 lines. The factor is about 360 /
                // tan 27.5°, half the picture's height over the tangent of half its angle.
                pixels += PixelsPerRadian * Vector3.Distance(Vector3.Normalize(tread - eye), Vector3.Normalize(next - eye));
                // The steps go upwards, so the last visible one is the highest. If none is visible
                // this stays 0, and the check of the lines fails first.
                highest = degrees;
            }
            Assert.True(pixels >= Readable, $"Only {pixels:F1} lines of the tyre at {Hub()} show.");
            // 90° is level with the hub, so 10° above it are tolerated.
            Assert.True(highest <= 100, $"The tyre at {Hub()} shows up to {highest}° from the ground.");

            Vector3 Hub() => wheel.Hub.Transform.Position + new Vector3(across * wheel.Width, 0, 0);

            // From the ground up the tyre's rear side.
            Vector3 TreadAt(int degrees)
            {
                var (sin, cos) = MathF.SinCos(degrees * Angles.ToRadians);
                return Hub() - new Vector3(0, cos, sin) * wheel.Radius;
            }
        }
    }

    [Fact]
    public void The_driver_is_drawn_whole_and_within_budget_from_outside_and_from_the_seat()
    {
        var renderers = DriverFigure.BuildPlayer().GetAllInChildren<MeshRenderer>();

        Assert.InRange(renderers.Sum(static r => r.Mesh!.TriangleCount), 1, 5000);
        // Renderers without a close-up add nothing to this sum.
        Assert.InRange(renderers.Sum(static r => r.CloseUp?.Mesh.TriangleCount ?? 0), 1, 12000);
        Assert.All(renderers, static r => AssertFacesOutward(r.Mesh!));
        Assert.All(renderers.Where(static r => r.CloseUp != null), static r => AssertFacesOutward(r.CloseUp!.Mesh));
    }

    [Theory, InlineData(-65), InlineData(0), InlineData(30), InlineData(65)]
    public void The_driver_holds_the_wheel_however_it_is_turned(float turn)
    {
        var host = new GameHost();
        var car = DriverPhotos.WithDriver(Solenne.Car);
        host.Scenes.Active.Add(car);
        var wheel = car.Require<CarModel>().SteeringWheel!.Transform;
        car.GetInChildren<CarDriver>()!.readOnlySteeringWheel = wheel;
        // Turned after the driver was given the wheel, so the hands have to follow it and can't
        // just keep the pose for a straight wheel.
        wheel.LocalRotation *= Angles.About(Vector3.UnitZ, turn);
        // 60 frames of 0.02 s give the arms 1.2 s to reach their place.
        for (var i = 0; i < 60; i++)
            host.Frame(0.02f);

        var hands = car.GetAllInChildren<MeshRenderer>().Where(static r => r.SceneObject.Name == "Arm End").ToArray();
        Assert.Equal(2, hands.Length);
        for (var i = 0; i < 2; i++)
        {
            // Takes the middle of the fist from the hand's space to the world and on into the
            // wheel's space. There the rim is a circle in the plane z = 0, whatever the turn. The
            // factor i * 2 - 1 gives -1 for the first hand and 1 for the second.
            var held = wheel.InverseTransformPoint(hands[i].Transform.TransformPoint(Glove.Fist(i * 2 - 1)));
            Assert.InRange(held.Length(), SteeringWheel.Radius - 0.005f, SteeringWheel.Radius + 0.005f);
            Assert.InRange(held.Z, -0.005f, 0.005f);
        }
    }

    /// <summary>
    /// For a car with a full speed of 250, the dial has to end between 250 and 290.
    /// </summary>
    [Fact]
    public void A_speedometer_ends_just_beyond_the_cars_full_speed() =>
        Assert.All(CarList.All, static car => Assert.InRange(BakedCar.Open(car.Shape).Cockpit!.DialSpeed - car.MaxSpeed.Full, 0, 40));

    /// <summary>
    /// Points are added in the order of the mesh's vertices, and before the triangles, so the
    /// mesh's indices stay valid on the surface.
    /// </summary>
    private static UncutSurface FormOf(Mesh mesh)
    {
        var surface = new PatchedSurface();
        foreach (var corner in mesh.Vertices)
            surface.Add(corner.Position, corner.Normal);
        foreach (var part in mesh.Parts)
            for (var i = 0; i < part.Length; i += 3)
                surface.Add((int)part[i], (int)part[i + 1], (int)part[i + 2], Patch.Paint());
        return new UncutSurface(surface);
    }

    /// <summary>A face that points against its normals would appear as a hole.</summary>
    private static void AssertFacesOutward(Mesh mesh)
    {
        var (wrong, all, where) = (0, 0, Vector3.Zero);
        foreach (var part in mesh.Parts)
            for (var i = 0; i < part.Length; i += 3, all++)
            {
                var (a, b, c) = (mesh.Vertices[part[i]], mesh.Vertices[part[i + 1]], mesh.Vertices[part[i + 2]]);
                // The cross product points to the side from which the winding is seen as the
                // front. For corners (0,0,0), (0,0,1), (1,0,0) it is (0,1,0), which fits normals
                // that point up; swapping the last two gives (0,-1,0) and counts as wrong. All
                // three normals are added so that one smoothed corner can't decide, and a triangle
                // without area gives 0 and passes.
                if (Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Normal + b.Normal + c.Normal) < 0)
                    (wrong, where) = (wrong + 1, a.Position);
            }
        Assert.True(wrong == 0, $"{mesh.Name}: {wrong} of {all} faces are inside out, one at {where}.");
    }
}
