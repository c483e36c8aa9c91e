/*
 * Checks how RearWear takes the tail of a car apart over several blows. Add receives a place in
 * the car's space, a strength and the whole mesh, and returns whether the blow changed anything;
 * the result is read from Damage, either point by point through Move or as a mesh rebuilt by
 * DentedMesh. The tests cover the stages of damage, the beam behind a lost bumper and the wing on
 * the boot. Stages follow one another, so each test depends on its exact sequence of blows.
 */
using Slipline.Content.Cars;
using Slipline.Content.Damage;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Tests.Damage;

public sealed class RearDamageTests
{
    public static TheoryData<string> Cars => [.. CarList.All.Select(static car => car.Name)];

    /// <summary>
    /// Sides alternate along the list, -1 for the first car and 1 for the second, so both sides are
    /// covered with a single run per car.
    /// </summary>
    public static TheoryData<string, int> Hits =>
        [.. CarList.All.Select(static (car, i) => new TheoryDataRow<string, int>(car.Name, i % 2 == 0 ? -1 : 1))];

    [Theory]
    [MemberData(nameof(Hits))]
    public void Blow_after_blow_takes_the_rear_apart_on_the_side_that_was_hit(string name, int side)
    {
        var model = CarList.Build(CarList.All.First(car => car.Name == name)).Require<CarModel>();
        var (whole, wear) = (model.Shell.Mesh!, new RearWear(model));

        // The rear edge of the rearmost wheel with a margin of 0.1. A hub at z = -1.3 with a
        // radius of 0.3 gives -1.7.
        var behindWheels = model.Wheels.Min(static wheel => wheel.Hub.Transform.LocalPosition.Z - wheel.Radius) - 0.1f;
        var skin = Places(whole, CarSlot.Paint).Where(place => place.Z < behindWheels && MathF.Abs(place.X) > 0.56f).ToArray();
        // The bumper is taken to be the painted corners within 0.05 of the lowest one behind the
        // wheels.
        var bumper = skin.Where(place => place.Y < skin.Min(static other => other.Y) + 0.05f).ToArray();
        // Multiplying by side makes the largest value the outermost corner on the struck side,
        // whichever side that is.
        var (corner, other) = (bumper.MaxBy(place => place.X * side), bumper.MinBy(place => place.X * side));

        // A weak blow from behind and a strong one at the front are both refused, so the wear is
        // still whole at the first Hit.
        Assert.False(wear.Add(new(side, 0.5f, -2), 0.15f, whole));
        Assert.False(wear.Add(new(side, 0.5f, 2), 1, whole));
        // A separate RearWear with fromAhead set accepts the same frontal blow. Using another
        // instance keeps this stage out of wear.
        Assert.True(new RearWear(model, fromAhead: 0.7f).Add(new(side, 0.5f, 2), 1, whole));
        var once = Hit();
        Assert.Equal(0, Lit(once, side));
        Assert.True(Lit(once, -side) > 0);
        Assert.InRange(Drop(corner), 0.04f, 0.15f);
        // Only the blow matters here; Drop reads the new state from wear.
        Hit();
        Assert.InRange(Drop(corner), 0.1f, 0.4f);
        Assert.InRange(Drop(other), -0.05f, 0.05f);
        Assert.DoesNotContain(corner, Places(Hit(), CarSlot.Paint));
        // Three blows of this strength use up the stages, so an equal fourth one changes nothing.
        Assert.False(wear.Add(new(side, 0.5f, -2), 0.9f, whole));

        float Drop(Vector3 place) => place.Y - wear.Damage!.Move(place).Y;

        // Every call adds one more blow and moves the wear on a stage. The mesh is built from the
        // whole one each time, so its changes come only from wear.Damage.
        Mesh Hit()
        {
            Assert.True(wear.Add(new(side, 0.5f, -2), 0.9f, whole));
            return DentedMesh.Of(whole, [], DentedMesh.NearTolerance, wear.Damage);
        }
    }

    [Theory]
    [MemberData(nameof(Cars))]
    public void A_lost_bumper_bares_a_beam_that_does_not_hang_in_the_air(string name)
    {
        var model = CarList.Build(CarList.All.First(car => car.Name == name)).Require<CarModel>();
        var (whole, wear) = (model.Shell.Mesh!, new RearWear(model));
        // The lamps sink by 0.1 after each blow, so the third Add meets them 0.2 below their
        // place. The beam must stay behind the body's metal all the same.
        for (var i = 0; i < 3; i++)
        {
            wear.Add(new(1, 0.5f, -2), 0.9f, whole);
            // The lamps move with the bent metal.
            foreach (var lamp in model.Lamps[CarSlot.BrakeLamp].Places)
                lamp.Transform.LocalPosition -= 0.1f * Vector3.UnitY;
        }
        Assert.True(Covers(whole, wear.Damage!.Beam!.Value));
    }

    [Theory]
    [InlineData("Halcyon", false)] // whose fins stand on the body ahead of the boot as well
    [InlineData("Ixion", true)]
    public void The_whole_wing_moves_with_the_boot_or_holds_it_shut(string name, bool moves)
    {
        var model = CarList.Build(CarList.All.First(car => car.Name == name)).Require<CarModel>();
        var (whole, wear) = (model.Shell.Mesh!, new RearWear(model));
        var wing = whole.Vertices.Select(static vertex => vertex.Position).Where(static p => p is { Y: > 1, Z: < -1.6f }).ToArray();
        // Guards the selection: it must reach almost to the car's side, where 0.5 of the width
        // would be the edge. An empty or partial selection would let the check below pass without
        // proving much.
        Assert.Contains(wing, place => place.X > model.Size.X * 0.44f);

        Assert.True(wear.Add(new(1, 0.5f, -2), 0.5f, whole));

        // Either every corner of the wing moves or none does; a wing torn in two fails in both
        // cases.
        Assert.All(wing, place => Assert.Equal(moves, wear.Damage!.Move(place) != place));
    }

    /// <summary>Whether painted metal hides a place from a viewer behind the car.</summary>
    private static bool Covers(Mesh car, Vector3 place)
    {
        // Beside the number plate.
        place.X += 0.4f;
        // Corners come in threes, one triangle each. Smaller Z is nearer to the viewer, so metal
        // hides the place when the triangle's first corner lies behind the place or at most 0.1
        // ahead of it.
        var skin = Places(car, CarSlot.Paint).ToArray();
        for (var i = 0; i < skin.Length; i += 3)
            if (skin[i].Z < place.Z + 0.1f && IsInside(skin[i], skin[i + 1], skin[i + 2]))
                return true;
        return false;

        bool IsInside(Vector3 a, Vector3 b, Vector3 c)
        {
            // A point is inside when it lies on the same side of all three edges. Comparing the
            // signs with each other accepts both winding orders.
            var (first, second, third) = (Side(a, b), Side(b, c), Side(c, a));
            return first == second && second == third;
        }

        // The sign of the cross product in the XY plane. For an edge from (0, 0) to (1, 0) and a
        // place at (0, 1) it is 1; at (0, -1) it is -1.
        int Side(Vector3 from, Vector3 to) => MathF.Sign((to.X - from.X) * (place.Y - from.Y) - (to.Y - from.Y) * (place.X - from.X));
    }

    /// <summary>
    /// Counts the lamp corners further than 0.5 from the middle on one side; 0 means that no lamp
    /// is left there.
    /// </summary>
    private static int Lit(Mesh mesh, int side) => Places(mesh, CarSlot.BrakeLamp).Count(place => place.X * side > 0.5f);

    private static IEnumerable<Vector3> Places(Mesh mesh, CarSlot slot) =>
        mesh.Parts[(int)slot].Select(corner => mesh.Vertices[corner].Position);
}
