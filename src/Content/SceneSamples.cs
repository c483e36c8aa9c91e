using Slipline.Content.Campaign;
using Slipline.Content.Cars;
using Slipline.Content.Effects;
using Slipline.Content.Garage;
using Slipline.Content.Maps;
using Slipline.Engine;
using Slipline.Engine.Drawing;
using Slipline.Game.Ecs;

namespace Slipline.Content;

/// <summary>One of each look that a place may show, for compiling its shaders without loading it.</summary>
public static class SceneSamples
{
    /// <summary>Puts the garage, with a car, into a scene of its own.</summary>
    public static Scene ShowGarage(GameHost host)
    {
        var scene = host.Scenes.Active = host.Scenes.Create(Showroom.SceneKey);
        foreach (var item in Showroom.Build())
            scene.Add(item);
        scene.Add(CarList.Build(CarList.All[0]));
        ContactShadow.Add(scene.Add(new SceneObject("shadow")), Vector3.One);
        scene.Add(SampleOf([Livery(), .. InRace()]));
        return scene;
    }

    /// <summary>Puts what a race on the map may show into a scene of its own, in the light of the map.</summary>
    public static Scene ShowRace(GameHost host, string mapHash)
    {
        var map = MapList.All.First(map => map.Hash == mapHash);
        var scene = host.Scenes.Active = host.Scenes.Create(mapHash);
        scene.Add(new SceneObject("light")).Add(new SceneAtmosphere(map.Plan.Theme.Light(map.Time)));
        AddRival(scene);
        var driver = DriverFigure.BuildPlayer();
        driver.Require<EntityView>().DestroyNow();
        scene.Add(driver);
        foreach (var car in TrafficList.All)
            scene.Add(TrafficList.Look(car));
        scene.Add(ArchModel.Gate(RaceArches.HalfSpanOn(map.Plan)));
        new Flags().Add(scene.Add(new SceneObject("flag")));
        ContactShadow.Add(scene.Add(new SceneObject("shadow")), Vector3.One);
        var livery = Livery();
        livery.MayFade = true;
        scene.Add(SampleOf([.. map.Materials(), livery, .. InRace()]));
        return scene;
    }

    private static Material Livery() => BakedLivery.MaterialOf(OpponentLooks.All[0].OpenPaint());

    private static Material[] InRace() => [CarEffects.Marks("marks", Color.Black), CarEffects.Scratches()];

    /// <summary>Looks like the player's car too, but fades where it is in the way.</summary>
    private static void AddRival(Scene scene)
    {
        var look = new List<MeshRenderer>();
        scene.Add(CarList.Build(CarList.All[0])).CollectInChildren(look);
        foreach (var material in look.SelectMany(static renderer => renderer.Materials))
            material.MayFade = true;
    }

    /// <summary>A triangle without a size for each material.</summary>
    private static SceneObject SampleOf(Material[] materials)
    {
        var sample = new SceneObject("surfaces");
        var triangles = Enumerable.Repeat<uint[]>([0, 1, 2], materials.Length).ToArray();
        sample.Add(new MeshRenderer { Mesh = new Mesh("surfaces", new Vertex[3], triangles), Materials = materials });
        return sample;
    }
}
