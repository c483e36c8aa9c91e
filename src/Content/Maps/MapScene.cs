using Slipline.Content.Maps.Moving;
using Slipline.Content.Maps.Workshop;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Game.Presentation.Lights;
using Slipline.Game.Race;

namespace Slipline.Content.Maps;

/// <summary>Sets a baked map up in a scene.</summary>
internal static class MapScene
{
    private const float SunInTunnels = 0.35f;

    /// <summary>A wall does not give way as a car does, so the same speed makes twice the blow.</summary>
    private const float WallDamage = 0.5f;

    /// <param name="hasServices">The scene's objects are given what they ask for. Without that, trains and the lighthouse's beam stay away.</param>
    public static void Build(ShippedMap map, Scene scene, MapModel model, bool hasServices = false)
    {
        var air = map.Time.Light();
        var materials = MapMaterials.For(air);
        var land = new SceneObject("landscape");
        land.Add(new SceneAtmosphere(air));
        foreach (var piece in model.Pieces)
        {
            new SceneObject(piece.Mesh.Name, land).Add(new MeshRenderer
            {
                Mesh = piece.Mesh, FarMesh = piece.FarMesh, FarFrom = piece.FarFrom, VisibleTo = piece.VisibleTo,
                CastsShadow = piece.CastsShadow, Materials = materials,
            });
        }
        if (hasServices && TunnelsOf(map.Plan) is { Count: > 0 } tunnels)
            land.Add(new DirectionalLightIntensityFromPlayerSplinePosition { IntensitiesAtRange = tunnels });
        scene.Add(land);

        var moving = new SceneObject("moving");
        var movers = new Movers(materials, hasServices && air.Darkness > 0.2f);
        foreach (var mover in model.Movers) movers.Add(mover, moving);
        scene.Add(moving);
        if (hasServices && model.Railway.Length > 0)
        {
            var railway = new SceneObject("railway");
            Trains.Add(model.Railway, railway, materials);
            scene.Add(railway);
        }

        if (air.Darkness > 0)
        {
            var lamps = new SceneObject("lamps");
            foreach (var lamp in model.Lamps) new SceneObject("lamp", lamps) { Transform = { Position = lamp.Position } }.Add(new Lamp { Radius = lamp.Reach });
            scene.Add(lamps);
        }
        scene.Add(new SceneObject("ground") { Layer = Layers.Ground }).Add(new MeshCollider { Mesh = model.Ground });
        var walls = scene.Add(new SceneObject("walls") { Layer = Layers.Wall });
        walls.Add(new MeshCollider { Mesh = model.Walls });
        walls.Add(new HpHitMarker { DamageMultiplier = WallDamage });
        walls.Add<WallMarker>();
    }

    private static List<DirectionalLightIntensityFromPlayerSplinePosition.IntensityAtRange> TunnelsOf(MapPlan plan) =>
    [
        .. plan.Stretches.Select((stretch, i) => (stretch, From: i > 0 ? plan.Stretches[i - 1].Until : 0))
            .Where(static part => part.stretch.Bed == RoadBed.Tunnel)
            .Select(static part => new DirectionalLightIntensityFromPlayerSplinePosition.IntensityAtRange(SunInTunnels, new(part.From, part.stretch.Until))),
    ];
}
