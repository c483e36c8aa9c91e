/*
 * Runs real collisions between a box that stands for the player's car and vehicles of the traffic,
 * then inspects the vehicle's meshes, lamps and glass. AddCar must come first, as it lays the
 * floor and puts the vehicle at the origin; Hit then adds the moving box and runs the frames in
 * which they meet. Switching the vehicle off stands for its return to the pool and has to undo the
 * damage.
 */
using Slipline.Content.Cars;
using Slipline.Content.Damage;
using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Game.Garage;
using Slipline.Game.World;

namespace Slipline.Content.Tests.Damage;

/// <summary>A player's car of 1.3 t runs into each vehicle of the traffic on a flat floor.</summary>
public sealed class TrafficWearTests
{
    /// <summary>
    /// xUnit creates the class anew for every case, so each collision starts in its own scene.
    /// </summary>
    private readonly GameHost _host = TestGame.Create();

    public static TheoryData<string, float, float> Hits()
    {
        var hits = new TheoryData<string, float, float>();
        foreach (var car in TrafficList.All)
        {
            // Each vehicle is hit twice, in separate cases: head-on at 25 m/s and from behind at
            // 15 m/s.
            hits.Add(car.Key, 180, 25);
            hits.Add(car.Key, 0, 15);
        }
        return hits;
    }

    /// <param name="yaw">180: head-on. 0: from behind.</param>
    /// <param name="closing">m/s.</param>
    [Theory]
    [MemberData(nameof(Hits))]
    public void A_hard_hit_dents_any_vehicle_and_its_lights_stay_on_the_body(string key, float yaw, float closing)
    {
        var kind = TrafficList.All.Single(car => car.Key == key);
        var whole = BakedCar.Open(kind.Shape);
        var car = AddCar(kind, yaw);
        var shell = car.Require<CarModel>().Shell;
        // An undamaged vehicle shows the very mesh object that BakedCar hands out. The dent must
        // therefore go into another mesh, and the last check expects the shared one back.
        Assert.Same(whole.Near, shell.Mesh);

        Hit(car, closing);

        Assert.InRange(DeepestDent(whole.Near, shell.Mesh!), 0.1f, 1);
        // The mesh for the distance is checked as well, or a dent could vanish as the car moves
        // away.
        Assert.InRange(DeepestDent(whole.Far!, shell.FarMesh!), 0.1f, 1);
        // A glow left hanging where the metal used to be would have no corner of the dented mesh
        // within 0.2 of it.
        foreach (var place in GlowsOf(car))
            Assert.InRange(shell.Mesh!.Vertices.Min(vertex => Vector3.Distance(vertex.Position, place)), 0, 0.2f);

        car.SetActive(false);
        Assert.Same(whole.Near, shell.Mesh);
    }

    /// <summary>The corner that was hit is dark, the other one still shines, and a car from the pool has both again.</summary>
    [Fact]
    public void A_lamp_in_a_dent_breaks_until_the_car_returns_to_its_pool()
    {
        var car = AddCar(TrafficList.All[0], yaw: 180);
        var lamps = car.Require<CarModel>().Lamps[CarSlot.HeadLamp].Places;

        // The box is 1.8 wide, so at 1.1 aside it spans x from 0.2 to 2 and meets only one half of
        // the vehicle. The default of 0.5 spans -0.4 to 1.4 and crosses the middle.
        Hit(car, closing: 35, aside: 1.1f);

        Assert.Single(lamps, static lamp => lamp.ActiveSelf);
        car.SetActive(false);
        Assert.All(lamps, static lamp => Assert.True(lamp.ActiveSelf));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(180, false)]
    public void Only_a_hit_from_behind_scatters_the_glass_of_the_rear_lamps(float yaw, bool scatters)
    {
        var car = AddCar(TrafficList.All[0], yaw);
        Hit(car, closing: 10);
        Assert.Equal(
            scatters,
            car.GetAllInChildren<ParticleEmitter>().Exists(static part => part.Look == TailDebris.RedGlass && part.Count > 0)
        );
    }

    private SceneObject AddCar(TrafficCar kind, float yaw)
    {
        var floor = new SceneObject("floor") { Layer = Layers.Ground };
        // The box is 10 high with its centre at -5, which puts its upper face at y = 0.
        floor.Add(new BoxCollider { Size = new(4000, 10, 4000), Center = new(0, -5, 0) });
        _host.Scenes.Active.Add(floor);
        var car = CarTemplate.BuildTraffic(kind.Shape, BakedCar.Open(kind.Shape), kind.Colors[0]);
        TrafficChassis.Mount(car, kind);
        // Turned before it joins the scene and before Initialize, so the controller starts with
        // the final heading.
        car.Transform.LocalRotation = Angles.FromEuler(0, yaw, 0);
        _host.Scenes.Active.Add(car);
        car.Require<SimpleCarController>().Initialize();
        return car;
    }

    /// <param name="aside">Metres between the two cars' middles.</param>
    private void Hit(SceneObject car, float closing, float aside = 0.5f)
    {
        // The front of the box starts at z = -9 + 2.1 = -6.9. Without gravity it keeps its height,
        // with its underside 0.275 above the floor.
        var player = new SceneObject("player") { Layer = Layers.Player, Transform = { Position = new(aside, 0.05f, -9) } };
        player.Add(new BoxCollider { Size = new(1.8f, 0.65f, 4.2f), Center = new(0, 0.55f, 0) });
        var body = player.Add(new RigidBody { Mass = 1300, UseGravity = false });
        _host.Scenes.Active.Add(player);
        body.Velocity = new(0, 0, closing);
        // The frames must last until the slowest box, at 10 m/s, has crossed the gap. A larger
        // starting distance needs more of them.
        _host.RunFrames(50);
    }

    /// <summary>
    /// Inactive objects are included in the search and then filtered by their own switch, so a glow
    /// counts if it is itself on, even under a parent that is off.
    /// </summary>
    private static IEnumerable<Vector3> GlowsOf(SceneObject car) =>
        from part in car.Require<CarModel>().Body.GetAllInChildren<MeshRenderer>(includeInactive: true)
        where part.Mesh == LampGlow.Quad && part.SceneObject.ActiveSelf
        select part.Transform.LocalPosition;

    /// <summary>Metres. The first vertices of a dented mesh are those of the whole one.</summary>
    private static float DeepestDent(Mesh whole, Mesh dented) =>
        whole.Vertices.Zip(dented.Vertices, static (from, to) => Vector3.Distance(from.Position, to.Position)).Max();
}
