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
        // The front edge of the bonnet, in its middle.
        var lamps = model.Lamps[CarSlot.HeadLamp].Places[0].Transform.LocalPosition.Y;
        var edge = whole
            .Parts[(int)CarSlot.Paint]
            .Select(corner => whole.Vertices[corner].Position)
            .Where(place => MathF.Abs(place.X) < 0.5f && place.Y > lamps + 0.05f)
            .MaxBy(static place => place.Z);

        Assert.False(wear.Add(new(0, 0.5f, -2), Vector3.UnitZ, 1, whole));
        Assert.False(wear.Add(new(1, 0.5f, 1), -Vector3.UnitX, 1, whole));
        Assert.True(wear.Add(new(0, 0.5f, 2), -Vector3.UnitZ, 0.5f, whole));
        var ajar = wear.Bonnet!.Move(edge);
        Assert.True(wear.Add(new(0, 0.5f, 2), -Vector3.UnitZ, 1, whole));
        var open = wear.Bonnet.Move(edge);

        Assert.InRange(ajar.Y - edge.Y, 0.1f, 0.5f);
        Assert.InRange(open.Y - ajar.Y, 0.05f, 0.5f);
        wear.Repair();
        Assert.Null(wear.Bonnet);
    }
}
