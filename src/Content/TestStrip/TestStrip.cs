using Slipline.Content.Studio;
using Slipline.Engine;
using Slipline.Engine.Drawing;

namespace Slipline.Content.TestStrip;

/// <summary>An evening road of 1.6 km for trying things out: everything that the engine can do should be visible here.</summary>
public static class TestStrip
{
    public static readonly Atmosphere Evening = new()
    {
        SunDirection = Vector3.Normalize(new Vector3(-0.55f, 0.28f, 0.75f)),
        SunColor = Color.Hex(0xFFC487) * 1.9f,
        SkyZenith = Color.Hex(0x5B7FB4),
        SkyHorizon = Color.Hex(0xF2B98A),
        GroundLight = Color.Hex(0x5F4C45),
        FogDistance = 1100,
    };

    public static IEnumerable<StudioSubject> Subjects =>
    [
        new("strip", static host => Build(host), Behind(8), new(new(-6, 3, 26), Angles.FromEuler(8, 155, 0), 50), new(new(-30, 14, 0), Angles.FromEuler(14, 35, 0), 60)),
        StudioSubject.Of("strip/car", static () => PlainCar.Build(Color.Hex(0xD8262C))),
    ];

    /// <summary>Builds the strip into a game and gives back its car.</summary>
    public static SceneObject Build(GameHost host)
    {
        var scene = host.Scenes.Active = host.Scenes.Create("Test strip");
        host.Drawing.Atmosphere = Evening;
        foreach (var item in StripRoad.Build().Concat(StripLand.Build())) scene.Add(item);
        var car = PlainCar.Build(Color.Hex(0xD8262C));
        car.Transform.Position = new Vector3(2, 0, 14);
        host.Drawing.Viewpoint = Behind(8);
        return scene.Add(car);
    }

    private static Viewpoint Behind(float distance) => new(new(2, 2.4f, 14 - distance), Angles.FromEuler(8, 0, 0), 58, 0.2f);
}
