using Slipline.Content.Cars;
using Slipline.Content.Cars.Traffic;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Tests.Cars;

public class CarModelTests
{
    private const int NearBudget = 8000, FarBudget = 600;

    private static readonly Dictionary<string, Func<SceneObject>> Builders = CarList.All.ToDictionary(static car => car.Key, static car => (Func<SceneObject>)(() => CarList.Build(car)))
        .Concat(TrafficList.All.ToDictionary(static car => car.Key, static car => (Func<SceneObject>)(() => TrafficList.TemplateOf(car).Build()))).ToDictionary();

    public static TheoryData<string> Names => [.. Builders.Keys];

    [Theory, MemberData(nameof(Names))]
    public void A_car_can_be_driven_lit_and_drawn(string name)
    {
        var car = Builders[name]();
        var model = car.Require<CarModel>();

        Assert.Equal(4, model.Wheels.Count);
        Assert.Equal([true, true, false, false], model.Wheels.Select(static wheel => wheel.IsFront));
        Assert.Equal([true, false, true, false], model.Wheels.Select(static wheel => wheel.IsLeft));
        Assert.All([CarSlot.HeadLamp, CarSlot.BrakeLamp], slot => Assert.Equal(2, model.Lamps[slot].Places.Count));
        Assert.True(model.Exhausts.Count > 0 || model.SteeringWheel == null);

        var renderers = car.GetAllInChildren<MeshRenderer>();
        // The dials are drawn for the driver alone.
        Assert.InRange(renderers.Where(static r => r.VisibleTo > 2).Sum(static r => r.Mesh!.TriangleCount), 1, NearBudget);
        Assert.InRange(renderers.Where(static r => r.VisibleTo > 100).Sum(static r => (r.FarMesh ?? r.Mesh)!.TriangleCount), 1, FarBudget);
        Assert.All(renderers, static r => AssertFacesOutward(r.Mesh!));
    }

    /// <summary>A face that is turned against its own normals would show as a hole.</summary>
    private static void AssertFacesOutward(Mesh mesh)
    {
        var (wrong, all, where) = (0, 0, Vector3.Zero);
        foreach (var part in mesh.Parts)
            for (var i = 0; i < part.Length; i += 3, all++)
            {
                var (a, b, c) = (mesh.Vertices[part[i]], mesh.Vertices[part[i + 1]], mesh.Vertices[part[i + 2]]);
                if (Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), a.Normal + b.Normal + c.Normal) < 0) (wrong, where) = (wrong + 1, a.Position);
            }
        Assert.True(wrong == 0, $"{mesh.Name}: {wrong} of {all} faces are inside out, one at {where}.");
    }
}
