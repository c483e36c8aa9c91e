/*
 * Turns a baked map model into scene objects in three separate steps: the land, the moving
 * scenery, and the lamps with the collision meshes. No step uses what another has added; they
 * share only the materials, the road layout and the atmosphere, the last two worked out once from
 * the plan. The atmosphere's darkness decides which lamps are built and what the movers are told
 * about the night. Whatever needs injected services, or has no data in the model, is skipped.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using static Slipline.Game.Presentation.DirectionalLightIntensityFromPlayerSplinePosition;

namespace Slipline.Content.Maps;

/// <summary>Builds the scene of a baked map. Each of its three parts takes a noticeable time.</summary>
/// <param name="materials">The theme's, in the light of the map's time of day.</param>
/// <param name="hasServices">Whether injected services are available. Without them trains and the lighthouse's beam are left out.</param>
internal sealed class MapScene(ShippedMap map, Scene scene, MapModel model, Material[] materials, bool hasServices = false)
{
    /// <summary>
    /// Paired in AddLand with the range of each tunnel, so that the sun is dimmed while the player
    /// is between its ends.
    /// </summary>
    private const float SunInTunnels = 0.25f;

    private readonly RoadLayout _road = new(map.Plan);
    private readonly Atmosphere _air = map.Plan.Theme.Light(map.Time);

    public void AddLand(SpeedBlur? blur = null)
    {
        var land = new SceneObject("landscape");
        land.Add(new SceneAtmosphere(_air));
        // The renderers keep the order of model.Pieces, and the culler below receives them in that
        // order together with model.Sights. A piece without a shadow mesh casts no shadow.
        MeshRenderer[] pieces =
        [
            .. model.Pieces.Select(piece =>
                new SceneObject(piece.Mesh.Name, land).Add(
                    new MeshRenderer
                    {
                        Mesh = piece.Mesh,
                        FarMesh = piece.FarMesh,
                        FarFrom = piece.FarFrom,
                        VisibleTo = piece.VisibleTo,
                        ShadowMesh = piece.ShadowMesh,
                        CastsShadow = piece.ShadowMesh != null,
                        Materials = materials,
                    }
                )
            ),
        ];
        if (blur != null)
            land.Add(blur);
        if (model.Sights.Length > 0)
            land.Add(new OcclusionCuller(_road, pieces, model.Sights));
        // The dimming of the sun depends on services too, and is left out on a road without
        // tunnels.
        if (hasServices && _road.Tunnels.Any())
        {
            land.Add(
                new DirectionalLightIntensityFromPlayerSplinePosition
                {
                    IntensitiesAtRange =
                    [
                        .. _road.Tunnels.Select(static tunnel => new IntensityAtRange(SunInTunnels, new(tunnel.From, tunnel.To))),
                    ],
                }
            );
        }
        scene.Add(land);
    }

    public void AddMoving()
    {
        var moving = new SceneObject("moving");
        // This threshold is higher than that of the street lamps, which are built at any darkness
        // above 0. At a darkness of 0.1 the lamps are there, but this flag is still false.
        var movers = new Movers(materials, hasServices && _air.Darkness > 0.2f);
        foreach (var mover in model.Movers)
            movers.Add(mover, moving);
        map.Plan.Theme.AddMoving(_road, moving, materials);
        scene.Add(moving);
        if (hasServices && model.Railway.Length > 0)
        {
            var railway = new SceneObject("railway");
            Trains.Add(map.Plan.Theme.Train, model.Railway, railway, materials);
            scene.Add(railway);
        }
    }

    public void AddLampsAndGround()
    {
        scene.Add(BuildLamps(_road, model.Lamps, isDark: _air.Darkness > 0));
        scene.Add(new SceneObject("ground") { Layer = Layers.Ground }).Add(new MeshCollider { Mesh = model.Ground });
        var walls = scene.Add(new SceneObject("walls") { Layer = Layers.Wall });
        // All walls are one mesh with one surface, so a single stretch without barriers gives the
        // walls of the whole map the default surface. A tunnel counts as having them; any other
        // stretch needs a profile whose first band has an Out0 of at least WallBeside.
        walls.Add(new MeshCollider { Mesh = model.Walls, Surface = HasBarriers(map.Plan) ? CarAssets.Barrier : SurfaceMaterial.Default });
        walls.Add<HpHitMarker>();
        walls.Add<WallMarker>();
        if (hasServices)
            scene.Add(RespawnArea.Build(_road, model.Ground, map.Config.ControlVariant.PlayerSpawnOffset.X));
        if (model.Buildings.Length > 0)
            scene.Add(BuildCameraStops(model.Buildings));
    }

    /// <summary>Whether a rail or a wall stands beside the whole road. On other maps, only a kerb shows where cars are stopped.</summary>
    private static bool HasBarriers(MapPlan plan) =>
        plan.Stretches.All(static stretch =>
            stretch.Bed == RoadBed.Tunnel
            || stretch.Scenery.OfType<ExtrudedProfile>().Any(static profile => profile.Bands[0].Out0 >= RoadCollision.WallBeside)
        );

    /// <summary>The collision walls cannot stop the camera: most are much higher than the visible rails and kerbs.</summary>
    private static SceneObject BuildCameraStops(CollisionBox[] buildings)
    {
        // The boxes of all buildings go into one mesh, so that a single collider serves them.
        var mesh = new MeshBuilder();
        foreach (var building in buildings)
            building.AddTo(mesh);
        // Add returns the collider, hence the step back to the object that owns it.
        return new SceneObject("buildings") { Layer = Layers.Opaque }
            .Add(new MeshCollider { Mesh = mesh.Build("buildings") })
            .SceneObject;
    }

    private static SceneObject BuildLamps(RoadLayout road, LampPost[] posts, bool isDark)
    {
        var lamps = new SceneObject("lamps");
        var inTunnels = new List<Lamp>();
        // By day only the tunnels get lamps; in the dark every post does.
        foreach (var post in posts.Where(post => post.IsInTunnel || isDark))
        {
            var lamp = new SceneObject("lamp", lamps) { Transform = { Position = post.Position } }.Add(
                new Lamp
                {
                    Radius = post.Reach,
                    Color = Color.Hex(post.Color),
                    Halo = post.Halo,
                }
            );
            // Lamps in the open keep their halo and the default of OnlyAtNight. Those in tunnels
            // must burn by day as well, so both are overridden, and they are collected for
            // TunnelLamps.
            if (!post.IsInTunnel)
                continue;
            (lamp.OnlyAtNight, lamp.Halo) = (false, 0);
            inTunnels.Add(lamp);
        }
        if (inTunnels.Count > 0)
            lamps.Add(new TunnelLamps(road, [.. inTunnels]));
        return lamps;
    }
}
