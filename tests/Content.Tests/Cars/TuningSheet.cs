/*
 * Measures each car's acceleration, cornering, drifting, crash behaviour and hold on a slope,
 * prints the figures and asserts that they lie in a range. Each test builds its own TestTrack and
 * runs its manoeuvres in sequence, so a later figure depends on the state the earlier ones leave,
 * unless Restart or Teleport comes between. Most waits have a time limit; a car that never gets
 * there shows up as a figure out of range.
 */
using Slipline.Content.Cars;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Tests.Cars;

/// <summary>Drives every car through the same tests and prints what a tuner wants to know.</summary>
public class TuningSheet(ITestOutputHelper output)
{
    public static TheoryData<string> Cars => [.. CarList.All.Select(static car => car.Name)];

    [Theory]
    [MemberData(nameof(Cars))]
    public void Pace(string name)
    {
        var track = new TestTrack(name);
        var car = track.Car;
        var to100 = track.Drive(30, gas: 1, until: () => car.SpeedKmh >= 100);
        // Continues from 100 km/h, so the first time is added. The wait stops 2 km/h short of the
        // limit, and the next three seconds let the car gain the rest before its top speed is
        // read.
        var toTop = to100 + track.Drive(90, gas: 1, until: () => car.SpeedKmh >= car.MaxSpeedKmh - 2);
        track.Drive(3, gas: 1);
        var top = car.SpeedKmh;

        // A lane change by keys at top speed.
        var (x, slide) = (car.Body.Position.X, 0f);
        // Keeps the largest slide over the whole manoeuvre, including the 1.5 s after the last
        // key, when a late swing would show.
        void Watch() => slide = MathF.Max(slide, car.DriftAngleAbs);
        track.Drive(0.3f, steer: 1, gas: 1, each: Watch);
        track.Drive(0.5f, gas: 1, each: Watch);
        track.Drive(0.3f, steer: -1, gas: 1, each: Watch);
        track.Drive(1.5f, gas: 1, each: Watch);
        var lane = car.Body.Position.X - x;

        // Slows to 150 first, so that the stopping distance does not depend on the car's top
        // speed.
        track.Drive(10, brake: 1, until: () => car.SpeedKmh < 150);
        var place = car.Body.Position;
        track.Drive(20, brake: 1, until: () => car.SpeedKmh < 3);
        var stop = Vector3.Distance(place, car.Body.Position);

        track.Restart(100);
        var turn = 0f;
        // Time from turning the wheel to a clear yaw. The limit of 0.2 s asserted below is ten
        // steps of 0.02 s.
        var answer = track.Drive(1, steer: 1, gas: 0.6f, until: () => car.Body.AngularVelocity.Y > 0.3f);
        track.Drive(2, steer: 1, gas: 0.6f, each: () => turn = MathF.Max(turn, car.KinematicsTracker.LateralAcceleration.Length() / 9.81f));
        track.Drive(1, gas: 0.6f);
        // Yaw that remains one second after the wheel is straight; near zero means that the car
        // does not go on turning by itself.
        var left = car.Body.AngularVelocity.Y;

        output.WriteLine($"{name,-9} 0-100 {to100,4:0.0} s   top {top:0} after {toTop,2:0} s   lane change {lane:0.0} m, slide {slide,3:0.0}°   150-0 in {stop,3:0} m   "
            + $"turns after {answer:0.00} s with {turn:0.0} g, afterwards {left:0.00}");

        Assert.InRange(to100, 3.3f, 9.3f);
        Assert.Equal(car.MaxSpeedKmh, top, 3f);
        Assert.InRange(lane, 2, 6);
        Assert.InRange(slide, 0, 8);
        Assert.InRange(stop, 40, 95);
        Assert.InRange(answer, 0, 0.2f);
        Assert.InRange(turn, 0.9f, 2);
        Assert.Equal(0, left, 0.1f);
    }

    [Theory]
    [MemberData(nameof(Cars))]
    public void Drift(string name)
    {
        var track = new TestTrack(name);
        var car = track.Car;
        foreach (var kmh in new[] { 60f, 100, 150 })
        {
            track.Restart(kmh);
            // The handbrake tap that starts the drift; its angle is read before any correction.
            track.Drive(0.45f, steer: 1, gas: 1, handbrake: 1);
            var tap = car.DriftAngleAbs;

            // Holds it as a player does: gas, steering in while it is small and against it when it grows.
            var (least, most, sum, trace) = (180f, 0f, 0f, "");
            // 200 steps of 0.02 s make 4 s. The first 40 are left out of the figures while the
            // drift builds up, which leaves 160, so adding angle / 160 each time yields the mean.
            for (var i = 0; i < 200; i++)
            {
                // Driving on a right-hand bend, the car points to the right of its way.
                var angle = car.DriftAngle;
                // Between 26° and 38° the wheel stays straight. At 20° it steers in, at 45°
                // against.
                track.Drive(TestTrack.Step, steer: angle > 38 ? -1 : angle < 26 ? 1 : 0, gas: 1);
                if (i % 10 == 0) trace += $"{angle:0} ";
                if (i < 40) continue;
                (least, most, sum) = (MathF.Min(least, angle), MathF.Max(most, angle), sum + angle / 160);
            }
            var speed = car.SpeedKmh;
            // The wait lasts up to 4 s but 3.5 is the most allowed, so a drift that does not end
            // fails.
            var over = track.Drive(4, gas: 0.6f, until: () => car.DriftAngleAbs < 5);
            var snap = 0f;
            // Looks for a swing to either side after the drift has ended.
            track.Drive(1.5f, gas: 0.6f, each: () => snap = MathF.Max(snap, car.DriftAngleAbs));
            output.WriteLine($"{name,-9} drift from {kmh,3:0}: tap {tap,2:0}°, held {least,2:0} to {most,2:0}° (mean {sum:0}), {speed,3:0} km/h, over in {over:0.0} s, then {snap:0}°   {trace}");
            Assert.InRange(tap, 8, 25);
            Assert.InRange(most, 15, 58);
            Assert.InRange(over, 0, 3.5f);
            Assert.InRange(snap, 0, 8);
            // Cars with other drives need not hold a steady drift, so their mean is printed but
            // not checked.
            if (car.wheelTypeChoise == WheelType.RWD) Assert.InRange(sum, 20, 42);
        }
    }

    [Theory]
    [MemberData(nameof(Cars))]
    public void Rough_treatment(string name)
    {
        var track = new TestTrack(name);
        var car = track.Car;
        car.TurnOnDriftMode();
        var (turned, heading) = (0f, track.Heading);
        var start = car.Body.Position;
        track.Drive(5, steer: 1, gas: 1, each: () =>
        {
            // Summed frame by frame, because a heading alone cannot tell two turns from none: 720°
            // in total gives a spin of 2.
            turned += Angles.Delta(heading, track.Heading);
            heading = track.Heading;
        });
        var spin = turned / 360;
        var room = Vector3.Distance(start, car.Body.Position);
        // Has to be read before drift mode is switched off. The wall is added later still, so that
        // it cannot disturb the spin.
        var isSpin = car.IsDoingDriftDonuts;
        car.TurnOffDriftMode();

        track.AddWall(60);
        track.Restart(0);
        // Stops 3.5 m before the wall's near face at 59.5, to read the speed before the impact.
        track.Drive(20, gas: 1, until: () => car.Body.Position.Z > 56);
        var speed = car.SpeedKmh;
        var (hop, lean) = (0f, 0f);
        track.Drive(3, each: () => (hop, lean) = (MathF.Max(hop, car.Body.Position.Y), MathF.Max(lean, track.Lean)));

        // Dropped from 3 m and rolled by 170°, almost onto its roof. It counts as upright when it
        // leans less than 5° with its wheels on the ground.
        car.Teleport(new Vector3(0, 3, 0), Angles.FromEuler(0, 30, 170));
        var upright = track.Drive(10, until: () => track.Lean < 5 && car.isAllWheelGrounded);

        output.WriteLine($"{name,-9} on the spot {spin:0.0} turns within {room:0} m ({isSpin})   wall at {speed:0} km/h: hops {hop:0.00} m, leans {lean:0}°   from its roof on its wheels in {upright:0.0} s");
        Assert.InRange(spin, 1, 8);
        Assert.InRange(room, 0, 14);
        Assert.True(isSpin);
        Assert.InRange(hop, 0, 0.6f);
        Assert.InRange(lean, 0, 20);
        Assert.InRange(upright, 2, 9);
    }

    [Theory]
    [MemberData(nameof(Cars))]
    public void Standing_on_a_hill(string name)
    {
        var track = new TestTrack(name, slope: 12);
        // Settling comes first, so that the 5 mm allowed over the next 10 s covers creeping alone.
        track.Drive(3, handbrake: 1);
        var place = track.Car.Body.Position;
        track.Drive(10, handbrake: 1);
        Assert.Equal(0, Vector3.Distance(place, track.Car.Body.Position), 0.005f);
    }
}
