/*
 * Checks how FrontWear turns blows on the nose of a car into moved panels. Each test builds a car
 * from CarList, takes its undamaged shell mesh as the reference and passes Add a place, a
 * direction and a strength in the car's space, where the nose points along +Z. The outcome is
 * measured by sending points of the whole mesh through Move of a panel. Damage builds up from one
 * Add to the next, so the order and number of blows decide which panels exist.
 */
using Slipline.Content.Cars;
using Slipline.Content.Damage;
using Slipline.Game.Garage;

namespace Slipline.Content.Tests.Damage;

public sealed class FrontWearTests
{
    public static TheoryData<string> Cars => [.. CarList.All.Select(static car => car.Name)];

    [Theory]
    [MemberData(nameof(Cars))]
    public void Blows_from_ahead_open_the_bonnet_wider_and_wider(string name)
    {
        var model = CarList.Build(CarList.All.First(car => car.Name == name)).Require<CarModel>();
        var (whole, wear) = (model.Shell.Mesh!, new FrontWear(model));
        // A part lists indices into Vertices, so each one is resolved to a position. A shared
        // corner repeats, which does not disturb the maximum taken in Rise.
        var skin = whole.Parts[(int)CarSlot.Paint].Select(corner => whole.Vertices[corner].Position).ToArray();

        // Neither of these two counts as a blow from ahead: one lands at the tail and pushes
        // forwards, the other pushes sideways.
        Assert.False(wear.Add(new(0, 0.5f, -2), Vector3.UnitZ, 1, whole));
        Assert.False(wear.Add(new(1, 0.5f, 1), -Vector3.UnitX, 1, whole));
        Assert.True(wear.Add(new(0, 0.5f, 2), -Vector3.UnitZ, 0.5f, whole));
        // Read before the next blow, because Rise depends on the current state of wear.
        var ajar = Rise();
        Assert.True(wear.Add(new(0, 0.5f, 2), -Vector3.UnitZ, 1, whole));

        Assert.InRange(ajar, 0.1f, 0.5f);
        Assert.InRange(Rise(), ajar + 0.05f, 0.9f);
        // Compared without a tolerance: a corner behind the car's middle must come back from Move
        // exactly as it went in.
        Assert.All(skin.Where(static place => place.Z < 0), place => Assert.Equal(place, wear.Panels[0].Move(place)));
        wear.Repair();
        Assert.Empty(wear.Panels);

        float Rise() => skin.Max(place => wear.Panels[0].Move(place).Y - place.Y);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void The_second_hard_blow_tears_the_bumper_off_on_its_side(int side)
    {
        var model = CarList.Build(CarList.All[0]).Require<CarModel>();
        var (whole, wear) = (model.Shell.Mesh!, new FrontWear(model));
        // Both points lie on the front edge, mirrored across the middle. For side 1 the struck one
        // is at x = 0.8 and the other at x = -0.8.
        var (corner, other) = (new Vector3(side * 0.8f, 0.3f, whole.Max.Z), new Vector3(side * -0.8f, 0.3f, whole.Max.Z));

        wear.Add(corner, -Vector3.UnitZ, 0.5f, whole);
        Assert.Single(wear.Panels);
        wear.Add(corner, -Vector3.UnitZ, 1, whole);

        // The difference is positive when a point sinks, so the struck end hangs while the far end
        // stays within 0.03 of its height.
        Assert.InRange(corner.Y - wear.Panels[1].Move(corner).Y, 0.08f, 0.28f);
        Assert.InRange(other.Y - wear.Panels[1].Move(other).Y, -0.03f, 0.03f);
    }

    [Theory]
    [MemberData(nameof(Cars))]
    public void The_engine_stays_under_the_bonnet(string name)
    {
        var model = CarList.Build(CarList.All.First(car => car.Name == name)).Require<CarModel>();
        var (whole, wear) = (model.Shell.Mesh!, new FrontWear(model));
        wear.Add(new(0, 0.5f, 2), -Vector3.UnitZ, 0.5f, whole);
        var bonnet = wear.Panels[0];
        var skin = whole.Parts.SelectMany(static part => part).ToArray();

        Assert.All(
            bonnet.Inside!.Value.Vertices,
            part =>
            {
                Assert.InRange(part.Position.X, bonnet.Min.X, bonnet.Max.X);
                Assert.InRange(part.Position.Z, bonnet.Min.Z, whole.Max.Z);
                // Where no skin lies above the part, LidAbove gives 0, below the lower limit of
                // 0.15, so a part that sticks out sideways fails too.
                Assert.InRange(part.Position.Y, 0.15f, LidAbove(part.Position));
            }
        );

        float LidAbove(Vector3 place)
        {
            var highest = 0f;
            // Three indices in a row make one triangle, and the highest one over the place wins.
            for (var i = 0; i < skin.Length; i += 3)
                highest = MathF.Max(highest, HeightIn(Place(i), Place(i + 1), Place(i + 2), place));
            return highest;

            Vector3 Place(int corner) => whole.Vertices[(int)skin[corner]].Position;
        }
    }

    /// <summary>The height of a triangle at a place, or 0 beside it.</summary>
    private static float HeightIn(Vector3 a, Vector3 b, Vector3 c, Vector3 place)
    {
        // Solves for the place in the XZ plane as a + u * ab + v * ac. With a = (0, 1, 0), b = (2,
        // 1, 0), c = (0, 2, 2) and a place at x = z = 0.5, area is 4, u and v are 0.25 and the
        // height is 1.25. A triangle that stands upright has area 0, and the comparisons then fail
        // and give 0.
        var (ab, ac, ap) = (b - a, c - a, place - a);
        var area = ab.X * ac.Z - ab.Z * ac.X;
        var (u, v) = ((ap.X * ac.Z - ap.Z * ac.X) / area, (ab.X * ap.Z - ab.Z * ap.X) / area);
        return u >= 0 && v >= 0 && u + v <= 1 ? a.Y + u * ab.Y + v * ac.Y : 0;
    }
}
