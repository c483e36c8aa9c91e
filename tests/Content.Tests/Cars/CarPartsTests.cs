/*
 * Drives a shipped car on a test track and reads what a player would see of it: lamps, lean,
 * damage, fire, shadow, smoke, marks, sparks and loose pieces. Each test has a track of its own.
 * RunUp brings the car to a speed, Hold presses keys for some seconds or until a condition is met,
 * and CarCondition.Show sets the damage directly where no crash is needed. Effects are found
 * through Particles, by the name of their emitter.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Game.Driving;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;
using Slipline.Tuning;
using static Slipline.Tuning.Keys;

namespace Slipline.Content.Tests.Cars;

/// <summary>Moving parts and lights of the shipped cars.</summary>
public class CarPartsTests
{
    private readonly TestTrack _track = new(Redoubt.Car);

    private Torvik_CarControllerV3 Car => _track.Car;

    [Fact]
    public void Brake_lamps_follow_the_pedal_which_drives_in_reverse()
    {
        var lamp = Car.SceneObject.GetAllInChildren<Torvik_Light>().First(static light => light.lightType == LightType.BrakeLight);
        // After half a second of braking from 60 the car still rolls forwards and the lamps are
        // fully lit. Held for 4 more seconds, the same pedal drives the car backwards, and the
        // lamps must be out.
        _track.RunUp(60).Hold(Brake, 0.5f);
        Assert.Equal(1, lamp.CurrentIntensity01, 0.02f);
        _track.Hold(Brake, 4);
        Assert.Equal((true, 0f), (Car.IsReverse, lamp.CurrentIntensity01));
    }

    [Fact]
    public void In_a_bend_the_body_leans_outwards_and_calipers_steer_without_spinning()
    {
        _track.RunUp(50).Hold(Gas | Right, 1);
        var model = Car.SceneObject.Require<CarModel>();
        // The product is the sine of the lean. Negative means away from the right, so outwards in
        // this bend, here by about 0.3° to 2.9°.
        Assert.InRange(Vector3.Dot(model.Body.Transform.Up, Car.Transform.Right), -0.05f, -0.005f);
        var caliper = model.Wheels[0].Caliper!.Transform;
        // A caliper that spun with its wheel would point its forward axis elsewhere and miss the
        // steering angle.
        Assert.Equal(
            Car.FrontLeftWheel.WheelModelSteerAngle,
            Angles.Signed(Car.Transform.Forward, caliper.Forward, Car.Transform.Up),
            0.1f
        );
        Assert.InRange(Vector3.Distance(caliper.Position, model.Wheels[0].Visuals.Transform.Position), 0, 0.01f);
    }

    [Fact]
    public void The_highlights_of_a_blurred_rim_stay_in_place_while_the_wheel_turns()
    {
        var rims = Car.SceneObject.GetAllInChildren<WheelBlur>();
        Assert.Equal(4, rims.Count);
        _track.RunUp(80);
        for (var i = 0; i < 5; i++)
        {
            // Goes on by single frames, so the rims are checked at several angles of the turning
            // wheels. A product above 0.98 allows a deviation of about 11°.
            _track.Hold(Gas, _track.FrameSeconds);
            Assert.All(rims, rim => Assert.InRange(Vector3.Dot(rim.Transform.Forward, Car.Transform.Forward), 0.98f, 1.001f));
        }
    }

    [Fact]
    public void Damage_shows_on_paint_lamps_and_glass_until_it_is_repaired()
    {
        var (model, condition) = (Car.SceneObject.Require<CarModel>(), Car.SceneObject.Require<CarCondition>());
        // Takes the materials that are in use at the moment of the call, to compare the look
        // before the damage with the one after the repair.
        Material[] Look() => [model[CarSlot.Paint], model[CarSlot.Glass]];
        var headLamps = model.Lamps[CarSlot.HeadLamp].Switch;
        // Shown undamaged first, so that what is remembered is the whole car.
        condition.Show(1);
        var whole = Look();

        condition.Show(0.4f);
        // The paint is scratched in the background.
        _track.Host.RunFrames(15);
        Assert.NotSame(whole[0], model[CarSlot.Paint]);
        Assert.True(headLamps.ActiveSelf);

        // The head lamps still worked at 0.4 and go out only now, with the car wrecked.
        condition.Show(0);
        Assert.NotSame(whole[1], model[CarSlot.Glass]);
        Assert.False(headLamps.ActiveSelf);

        condition.Show(1);
        Assert.Equal(whole, Look());
        Assert.True(headLamps.ActiveSelf);
    }

    [Fact]
    public void Cracks_in_the_windscreen_end_above_the_dashboard()
    {
        Car.SceneObject.Require<CarCondition>().Show(0.4f);
        // The lowest point of the cracks must lie at the foot of the pane or up to 0.1 above it.
        // Further down they would run behind the dashboard.
        Assert.InRange(FootOf("cracked windscreen") - FootOf("windscreen"), 0, 0.1f);

        // Looks through the close-up meshes only and skips parts without one. First throws if no
        // mesh has the name.
        float FootOf(string name) =>
            Car
                .SceneObject.GetAllInChildren<MeshRenderer>()
                .Select(static part => part.CloseUp?.Mesh)
                .First(mesh => mesh?.Name == name)!
                .Min.Y;
    }

    [Fact]
    public void A_wreck_burns_and_lights_the_road_until_it_is_repaired()
    {
        var condition = Car.SceneObject.Require<CarCondition>();
        var light = Car.SceneObject.Require<CarFire>().Light;
        // Heavy damage alone must not burn; only a condition of 0 does.
        condition.Show(0.1f);
        _track.Hold(None, 1);
        Assert.Empty(Particles("Fire"));

        condition.Show(0);
        _track.Hold(None, 1);
        Assert.NotEmpty(Particles("Fire"));
        Assert.InRange(light.Transform.Position.Y, 0.01f, 0.1f);

        condition.Show(1);
        // No frame runs between the repair and this check, so the flames have to vanish at once
        // and not burn out.
        Assert.Empty(Particles("Fire"));
        Assert.False(light.ActiveSelf);
    }

    [Fact]
    public void The_shadow_stays_on_the_ground_and_spreads_and_fades_as_the_car_lifts_off()
    {
        var shadow = _track.Host.Scenes.FindInScenes<CarShadow>()!;
        // Measured while the car stands on the road, as the reference for both ratios below.
        var (full, size) = (shadow.ShadowRenderer.Materials[0].BaseColor.A, shadow.Transform.LocalScale);
        Car.Teleport(new Vector3(5, 1, 0), Quaternion.Identity);
        // A single frame, so that the shadow follows while the car has hardly begun to fall from
        // its height of 1.
        _track.Hold(None, _track.FrameSeconds);
        Assert.Equal(2 / 3f, shadow.ShadowRenderer.Materials[0].BaseColor.A / full, 0.03f);
        Assert.InRange(Vector3.Distance(new Vector3(5, 0.05f, 0), shadow.Transform.Position), 0, 0.1f);
        Assert.InRange(shadow.Transform.LocalScale.X / size.X, 1.2f, 1.5f);
    }

    [Fact]
    public void A_slide_counts_smokes_and_leaves_marks_that_stay_until_the_race_ends()
    {
        _track.RunUp(90).Hold(Gas | Right, 1);
        // A bend at speed without the handbrake must not smoke, so the smoke below comes from the
        // slide.
        Assert.Empty(Particles("Smoke"));
        _track.Hold(Gas | Right | Handbrake, 0.3f);
        _track.Hold(Gas | Right, 1);
        Assert.True(Car.RearLeftWheel.DriftSlip < -0.2f);
        Assert.NotEmpty(Particles("Smoke"));
        var marks = _track.Host.Scenes.FindInScenes<Torvik_Skidmarks>()!.SceneObject.Require<MeshRenderer>().Mesh!;
        // Counts different vertices because the unused ones in the mesh are all alike. More than
        // 100 means that real marks were drawn.
        Assert.True(marks.Vertices.Distinct().Count() > 100);

        // The marks must not depend on the car that left them, so it is destroyed before they are
        // counted again.
        Car.SceneObject.Destroy();
        _track.Host.RunFrames(2);
        Assert.True(marks.Vertices.Distinct().Count() > 100);
        // Only the teardown, which ends a race, clears the marks. After it all the vertices are
        // equal again.
        new CleanSkidmarksSystem(_track.Host).TearDown();
        _track.Host.RunFrames(2);
        Assert.Single(marks.Vertices.Distinct());
    }

    [Fact]
    public void Flames_stay_on_their_pipes_and_a_scrape_throws_sparks_for_as_long_as_it_lasts()
    {
        // Stops as soon as there are flames above a speed of 100. If none come in 30 seconds, the
        // next check fails.
        _track.Hold(Gas, 30, until: () => _track.Speed > 100 && Particles("Flames").Any());
        Assert.NotEmpty(Particles("Flames"));
        // Measured in the car's own space, where negative z is behind. Flames that stayed in the
        // world would fall far behind at this speed.
        Assert.All(Particles("Flames"), flame => Assert.InRange(Car.Transform.InverseTransformPoint(flame.Position).Z, -3.8f, -1.7f));

        _track.RunUp(100).AddWall(15, 5);
        _track.Hold(Gas | Left, 2);
        Assert.NotEmpty(Particles("Sparks"));
        // Steering away ends the scrape, and 1.5 seconds are enough for the last sparks to die.
        _track.Hold(Gas | Right, 1.5f);
        Assert.Empty(Particles("Sparks"));
    }

    [Fact]
    public void Pieces_that_a_wall_breaks_off_come_to_lie_on_the_road_in_front_of_it()
    {
        _track.RunUp(100).AddWall(15, 90);
        _track.Hold(Gas, 3, until: () => Pieces().Any());
        // A lost wheel rolls on for some seconds.
        _track.Hold(None, 8);
        // Remembers where each piece lies. A second later the places must be exactly the same, so
        // the pieces have come to rest.
        var lying = Pieces().ToDictionary(static piece => piece, static piece => piece.Transform.Position);
        Assert.True(lying.Count > 8);
        foreach (var (piece, place) in lying)
        {
            // The lowest corner in world space, as a piece may lie at any angle. It may neither
            // sink into the road nor float above it.
            var lowest = piece.Mesh!.Vertices.Min(vertex => piece.Transform.TransformPoint(vertex.Position).Y);
            Assert.InRange(lowest, -0.02f, 0.05f);
            Assert.True(place.Z < 15);
        }
        _track.Hold(None, 1);
        Assert.All(lying, static piece => Assert.Equal(piece.Value, piece.Key.Transform.Position));

        // A piece that has broken off has no parent, while the parts still on the car hang below
        // it. Evaluated anew on each call, so it also finds pieces that came off since.
        IEnumerable<MeshRenderer> Pieces() =>
            _track.Host.Drawing.Renderers.Where(static part => part.Transform.Parent == null && part.CastsShadow);
    }

    /// <summary>
    /// Matches the start of the name, so several emitters of one effect are taken together. The
    /// particles are copied at the time of reading, and a later call shows the later state.
    /// </summary>
    private IEnumerable<Particle> Particles(string name) =>
        Car
            .SceneObject.GetAllInChildren<ParticleEmitter>()
            .Where(emitter => emitter.SceneObject.Name.StartsWith(name))
            .SelectMany(static emitter => emitter.Particles.ToArray());
}
