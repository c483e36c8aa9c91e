/*
 * Checks which contact and sensor events reach the listeners on both sides, and with what values.
 * Each test places objects in a FlatWorld, attaches ContactRecorders, runs steps and compares the
 * recorded story. The cases include contacts that end for reasons other than motion, such as a
 * removed collider or a changed layer, with bodies both awake and asleep.
 */
using Slipline.Engine.Physics;

namespace Slipline.Engine.Tests.Physics;

public class ReportTests
{
    private readonly FlatWorld _ground = new();
    private readonly ContactRecorder _ear = new();

    [Fact]
    public void Both_sides_receive_the_impulse_the_speed_and_the_point_of_a_crash()
    {
        var other = new ContactRecorder();
        var fast = _ground.Box(new Vector3(-2, 20, 0), others: _ear);
        var slow = _ground.Box(new Vector3(0, 20, 0), others: other);
        fast.UseGravity = slow.UseGravity = false;
        (fast.Mass, slow.Mass) = (2, 3);
        fast.Velocity = new Vector3(10, 0, 0);
        // Stops at the very step of the crash, so the velocities read below are those right after
        // it. The gap of 1 closes in about five steps.
        while (_ear.Heard.Count == 0)
            _ground.Steps(1);

        // The reported impulse equals the change of the slow body's momentum.
        Assert.Equal(3 * slow.Velocity.X, other.FirstImpulse.X, 0.01f);
        Assert.Equal(-other.FirstImpulse.X, _ear.FirstImpulse.X, 4);
        // If the boxes merely stopped each other, the impulse would be 2 · 3 / (2 + 3) · 10 = 12.
        Assert.True(other.FirstImpulse.X > 10);
        // The speed is that of the other body as seen from the listener's own: 0 - 10 for the fast
        // one, 10 - 0 for the slow one.
        Assert.Equal(-10, _ear.FirstSpeed.X, 0.01f);
        Assert.Equal(10, other.FirstSpeed.X, 0.01f);
        // The normal points from the other body towards the listener's own, here to the left.
        Assert.Equal(-1, _ear.FirstContact.Normal.X, 0.01f);
        Assert.Equal(-0.5f, _ear.FirstContact.Point.X, 0.2f);
    }

    [Fact]
    public void A_resting_body_reports_its_weight_until_it_sleeps()
    {
        var body = _ground.Box(new Vector3(0, 0.5f, 0), others: _ear);
        body.Mass = 100;
        _ground.Steps(20);
        // The floor must cancel the weight of one step, 100 · 9.81 · 0.02 = 19.62.
        Assert.Equal(100 * 9.81f * 0.02f, _ear.LastImpulse.Y, 0.5f);
        _ground.Steps(200);
        // By now the body sleeps. Its reports stop without an exit, since it still touches the
        // floor.
        var heard = _ear.Heard.Count;
        _ground.Steps(10);
        Assert.Equal(heard, _ear.Heard.Count);
        Assert.Equal("enter:floor stay:floor", _ear.Story);
    }

    /// <summary>
    /// Ways to part a box from the table it lies on. The names are also compared in the test, so
    /// renaming one changes what is checked.
    /// </summary>
    public static readonly TheoryData<string, Action<RigidBody, SceneObject>> Partings = new()
    {
        { "teleport", static (body, _) => body.Teleport(new Vector3(0, 50, 0), Quaternion.Identity) },
        { "written transform", static (body, _) => body.Transform.Position = new Vector3(0, 50, 0) },
        { "own layer", static (body, _) => body.SceneObject.Layer = Layers.IgnoreCollisions },
        { "other's layer", static (_, table) => table.Layer = Layers.IgnoreCollisions },
        { "other switched off", static (_, table) => table.SetActive(false) },
        { "other destroyed", static (_, table) => table.Destroy() },
        { "other moved away", static (_, table) => table.Transform.Position += new Vector3(0, 0, 100) },
        { "other's collider removed", static (_, table) => table.Require<BoxCollider>().Destroy() },
    };

    [Theory]
    [MemberData(nameof(Partings))]
    public void The_end_of_a_contact_is_reported_once_whatever_its_cause(string how, Action<RigidBody, SceneObject> part)
    {
        // A sleeping body reports no stays, so each parting must also be noticed while nothing
        // moves.
        foreach (var asleep in new[] { false, true })
        {
            var (ground, ear, tableEar) = (new FlatWorld(), new ContactRecorder(), new ContactRecorder());
            var table = new SceneObject("table") { Layer = Layers.Wall };
            table.Add(new BoxCollider { Size = new Vector3(4, 1, 4) });
            table.Add(tableEar);
            table.Transform.Position = new Vector3(0, 5, 0);
            ground.Host.Scenes.Active.Add(table);
            // The table's top and the underside of the box both lie at 5.5, so they touch from the
            // start.
            var body = ground.Box(new Vector3(0, 6, 0), others: ear);
            ground.Steps(asleep ? 200 : 10);
            Assert.Equal("enter:table stay:table", ear.Story);

            part(body, table);
            ground.Steps(3);
            Assert.True("enter:table stay:table exit:table" == ear.Story, $"{how}, asleep {asleep}: {ear.Story}");
            // Story hides repeats in a row, so only the raw list shows that the exit came once.
            Assert.Single(ear.Heard, "exit:table");
            // The table's own recorder is checked only if the table still exists and is switched
            // on.
            if (table.IsDestroyed || !table.ActiveSelf)
                continue;
            Assert.Equal("enter:box stay:box exit:box", tableEar.Story);
            ground.Steps(10);
            // Ten steps of free fall alone give almost 2 per second, so a body left asleep in the
            // air fails here. The two cases that move the body itself are left out.
            if (how != "written transform" && how != "teleport")
                Assert.True(body.Velocity.Y < -1, how);
        }
    }

    [Fact]
    public void Colliders_of_one_body_follow_their_own_layers()
    {
        // A body with a small box for traffic and a large one for all other layers.
        var car = new SceneObject("car") { Layer = Layers.PvpBotPlayerInteraction };
        car.Transform.Position = new Vector3(0, 20, 0);
        car.Add(new BoxCollider { Size = new Vector3(2, 1, 4) });
        var inner = new SceneObject("inner", car) { Layer = Layers.OnlyWithBackgroundCar };
        inner.Add(new BoxCollider { Size = new Vector3(1, 1, 2) });
        car.Add(_ear);
        car.Add<RigidBody>().UseGravity = false;
        _ground.Host.Scenes.Active.Add(car);
        var traffic = _ground.Box(new Vector3(0, 20, -4), layer: Layers.Traffic);
        traffic.UseGravity = false;
        traffic.SceneObject.Name = "traffic";
        traffic.Velocity = new Vector3(0, 0, 2);
        // The traffic box's front starts at -3.5 and has come to -1.7 after 45 steps. It is then
        // inside the large box, which ends at -2, but short of the small one at -1. About 63 steps
        // bring it there.
        _ground.Steps(45);
        Assert.Empty(_ear.Heard);
        _ground.Steps(30);
        Assert.Equal("enter:traffic", _ear.Heard[0]);
    }

    [Fact]
    public void A_sensor_reports_entry_and_exit_to_both_sides_and_blocks_nothing()
    {
        var gate = new SceneObject("gate");
        var gateEar = gate.Add(new ContactRecorder());
        gate.Add(new BoxCollider { Size = new Vector3(4, 4, 1), IsTrigger = true });
        gate.Transform.Position = new Vector3(0, 20, 0);
        _ground.Host.Scenes.Active.Add(gate);
        var body = _ground.Box(new Vector3(0, 20, -3), others: _ear);
        body.UseGravity = false;
        body.Velocity = new Vector3(0, 0, 5);
        // 1.2 seconds at speed 5 carry the body from -3 to 3, right through the gate.
        _ground.Steps(60);
        Assert.Equal(5, body.Velocity.Z, 3);
        Assert.Equal("in:gate inside:gate out:gate", _ear.Story);
        Assert.Equal("in:box inside:box out:box", gateEar.Story);

        body.Teleport(gate.Transform.Position, Quaternion.Identity);
        _ground.Steps(2);
        // Destroying the body inside the gate must still give the gate its exit event.
        body.SceneObject.Destroy();
        _ground.Steps(2);
        Assert.EndsWith("in:box inside:box out:box", gateEar.Story);
    }
}
