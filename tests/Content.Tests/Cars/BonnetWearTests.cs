/*
 * Deals blows to each car's BonnetWear and measures through the paint's corners how far the bonnet
 * opens.
 */
using Slipline.Content.Cars;
using Slipline.Content.Effects;
using Slipline.Game.Garage;

namespace Slipline.Content.Tests.Cars;

public sealed class BonnetWearTests
{
    public static TheoryData<string> Cars => [.. CarList.All.Select(static car => car.Name)];

    [Theory]
    [MemberData(nameof(Cars))]
    public void Blows_from_ahead_open_the_bonnet_wider_and_wider(string name)
    {
        var model = CarList.Build(CarList.All.First(car => car.Name == name)).Require<CarModel>();
        var (whole, wear) = (model.Shell.Mesh!, new BonnetWear(model));
        var skin = whole.Parts[(int)CarSlot.Paint].Select(corner => whole.Vertices[corner].Position).ToArray();

        // A blow from behind and one from the side must both be refused.
        Assert.False(wear.Add(new(0, 0.5f, -2), Vector3.UnitZ, 1, whole));
        Assert.False(wear.Add(new(1, 0.5f, 1), -Vector3.UnitX, 1, whole));
        Assert.True(wear.Add(new(0, 0.5f, 2), -Vector3.UnitZ, 0.5f, whole));
        var ajar = Rise();
        Assert.True(wear.Add(new(0, 0.5f, 2), -Vector3.UnitZ, 1, whole));

        Assert.InRange(ajar, 0.1f, 0.5f);
        Assert.InRange(Rise(), ajar + 0.05f, 0.9f);
        // Paint behind the car's middle must not move at all.
        Assert.All(skin.Where(static place => place.Z < 0), place => Assert.Equal(place, wear.Bonnet!.Move(place)));
        wear.Repair();
        Assert.Null(wear.Bonnet);

        // The greatest lift of a paint corner under the current bonnet. Calling it after each blow
        // compares the two openings. It can't be called after Repair, which sets the bonnet to
        // null.
        float Rise() => skin.Max(place => wear.Bonnet!.Move(place).Y - place.Y);
    }
}
