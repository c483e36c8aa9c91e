/*
 * Checks that lowered, raised and cambered cars look right and still drive well. The geometric
 * test poses a standing car, takes world-space triangles from its meshes and looks for tyre edges
 * that pass through the paint. A second test compares that standing pose with one the physics has
 * settled into, which is what lets the first do without driving. The last slides a car and expects
 * it to recover.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;
using Slipline.Tuning;
using Triangle = (System.Numerics.Vector3 A, System.Numerics.Vector3 B, System.Numerics.Vector3 C);

namespace Slipline.Content.Tests.Cars;

public class StanceTests
{
    /// <summary>Metres that a wheel may move inwards. At full camber, its top alone leans out by 0.06 m.</summary>
    private const float MaxTuck = 0.12f;

    public static TheoryData<string> Names => [.. CarList.All.Select(static car => car.Name)];

    [Theory, MemberData(nameof(Names))]
    public void Every_setting_keeps_the_wheels_in_their_arches_and_the_body_off_the_ground(string name)
    {
        var card = CarList.All.Single(car => car.Name == name);
        var car = StanceRig.Add(new TestTrack(card).Car.SceneObject, card);
        car.Transform.SetPositionAndRotation(Vector3.Zero, Quaternion.Identity);
        car.Stand();
        // Leaves each axle 2 to 10 cm of travel between its resting and its shortest distance.
        Assert.All([car.Front, car.Rear], static axle => Assert.InRange(axle.DefaultDistance - axle.MinDistance, 0.02f, 0.1f));

        (float, float)[] heights = [(0.14f, 0.14f), (0.17f, 0.19f), (0.2f, 0.2f), (0.14f, 0.26f), (0.26f, 0.14f), (-5, 1e9f)];
        // Six pairs of heights by four angles give 24 stances per car. The last pair is absurd on
        // purpose: the same checks must hold, so such input has to end up as a usable stance.
        foreach (var (front, rear) in heights)
        foreach (var angle in (float[])[-10, 0, 5, 10])
        {
            var stance = new Stance(front, rear, angle, CarStance.MaxOffset);
            stance.ApplyTo(car);
            // The triangles are fixed world positions, so they have to be taken again after each
            // stance is applied.
            var paint = TrianglesOf(car.Model.Shell, (int)CarSlot.Paint);
            Assert.True(paint.Min(static t => t.A.Y) > 0.01f, $"The body touches the ground at {stance}");
            Assert.All(
                [car.Front, car.Rear],
                axle => Assert.True(axle.Wheels[0].Offset > -MaxTuck, $"A wheel stands under the middle of the car at {stance}")
            );
            Assert.All(
                [car.Model.Wheels[0], car.Model.Wheels[3]],
                wheel => Assert.False(Cuts(wheel, paint), $"A tyre cuts the paint at {stance}")
            );
        }
    }

    [Fact]
    public void A_standing_car_is_posed_as_a_driven_one_settles()
    {
        var (card, stance) = (CarList.All[0], new Stance(0.16f, 0.25f, 6, 0.04f));
        var driven = stance.ForAllCarsIn(() => new TestTrack(card));
        // Two seconds on the handbrake let the suspension come to rest before the poses are
        // compared.
        driven.Hold(Keys.Handbrake, 2);
        var standing = StanceRig.Add(new TestTrack(card).Car.SceneObject, card);
        stance.ApplyTo(standing);
        standing.Stand();

        var settled = driven.Car.SceneObject.Require<CarModel>();
        for (var i = 0; i < settled.Wheels.Count; i++)
            Assert.InRange(Vector3.Distance(TopOfTyre(settled, i), TopOfTyre(standing.Model, i)), 0, 0.015f);

        static Vector3 TopOfTyre(CarModel model, int index)
        {
            var (wheel, body) = (model.Wheels[index].Visuals.Transform, model.Body.Transform);
            // The axle direction does not change as the wheel rolls, so this cross product points
            // to the top of the tyre at any roll angle, and it leans with the camber. Body space
            // then removes where each car stands.
            var up = Vector3.Cross(body.Forward, wheel.Right);
            return body.InverseTransformPoint(wheel.Position + up * model.Wheels[index].Radius);
        }
    }

    [Theory]
    [InlineData("Ixion", "low")]
    [InlineData("Ixion", "nose-up")]
    [InlineData("Halcyon", "low")]
    public void A_lowered_car_comes_out_of_a_slide_with_the_gas_held(string name, string stance)
    {
        var card = CarList.All.Single(car => car.Name == name);
        var track = Stance.Extremes[stance].ForAllCarsIn(() => new TestTrack(card)).RunUp(card.MaxSpeed.Bought - 1);
        track.Hold(Keys.Gas | Keys.Right | Keys.Handbrake, 0.6f);
        track.Hold(Keys.Gas | Keys.Right, 3);
        Assert.True(track.Car.IsDoingDrift);
        // The wait also ends after 10 s, so the check below is what tells a recovery from a slide
        // that never stopped.
        track.Hold(Keys.Gas, 10, until: () => !track.Car.IsDoingDrift);
        Assert.False(track.Car.IsDoingDrift);
    }

    private static bool Cuts(CarWheel wheel, Triangle[] body)
    {
        var hub = wheel.Visuals.Transform.Position;
        // Keeps the triangles whose bounding box comes within 1.15 radii of the hub, to spare the
        // costly edge tests. Clamping the hub to the box gives the box's nearest point: for a box
        // from x = 1 to 2 and a hub at x = 0, that is x = 1. The box encloses its triangle, so no
        // triangle within reach is lost.
        var near = body.Where(t =>
                Vector3.Distance(Vector3.Clamp(hub, Vector3.Min(t.A, Vector3.Min(t.B, t.C)), Vector3.Max(t.A, Vector3.Max(t.B, t.C))), hub)
                < wheel.Radius * 1.15f
            )
            .ToArray();
        var tyre = TrianglesOf(wheel.RimParent.GetInChildren<MeshRenderer>()!, WheelShape.Tyre).Where(t => t.A.Y > hub.Y);
        return tyre.Any(edge => near.Any(t => Crosses(edge.A, edge.B, t) || Crosses(edge.B, edge.C, t)));
    }

    /// <summary>
    /// The segment crosses when its ends lie on opposite sides of the triangle's plane and its line
    /// passes the three sides in the same sense. For the corners (0,0,0), (1,0,0), (0,1,0) and a
    /// segment from (0.2,0.2,1) to (0.2,0.2,-1), the end volumes are -1 and 1, and the side volumes
    /// -0.4, -1.2 and -0.4, so it crosses. A mere touch gives a zero and does not count.
    /// </summary>
    private static bool Crosses(Vector3 from, Vector3 to, Triangle t)
    {
        var side = Volume(from, to, t.A, t.B);
        return Volume(from, t.A, t.B, t.C) * Volume(to, t.A, t.B, t.C) < 0
            && side * Volume(from, to, t.B, t.C) > 0
            && side * Volume(from, to, t.C, t.A) > 0;

        static double Volume(Vector3 a, Vector3 b, Vector3 c, Vector3 d) => Vector3.Dot(Vector3.Cross(b - a, c - a), d - a);
    }

    private static Triangle[] TrianglesOf(MeshRenderer renderer, int part)
    {
        var (mesh, place) = (renderer.Mesh!, renderer.Transform.LocalToWorld);
        return
        [
            .. mesh.Parts[part]
                .Select(i => Vector3.Transform(mesh.Vertices[i].Position, place))
                .Chunk(3)
                .Select(static p => (p[0], p[1], p[2])),
        ];
    }
}
