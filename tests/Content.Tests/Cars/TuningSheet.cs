using Slipline.Content.Cars.Handling;

namespace Slipline.Content.Tests.Cars;

public class TuningSheet(ITestOutputHelper output)
{
    public static TheoryData<string> Cars => [.. CarSetups.All.Keys];

    [Theory]
    [MemberData(nameof(Cars))]
    public void Every_car_drives_as_its_looks_promise(string name)
    {
        var track = new TestTrack(name);
        var car = track.Car;
        var to100 = track.Drive(30, gas: 1, until: () => car.SpeedKmh >= 100);
        var toTop = to100 + track.Drive(90, gas: 1, until: () => car.SpeedKmh >= car.MaxSpeedKmh - 2);
        track.Drive(3, gas: 1);
        var top = car.SpeedKmh;
        output.WriteLine($"{name}: 0-100 in {to100:0.0} s, {top:0} of {car.MaxSpeedKmh:0} km/h after {toTop:0} s, gear {car.CurrentGear}, {car.EngineRPM} rpm, lean {track.Lean:0.0}");

        // A lane change by keys at top speed.
        var (x, worst) = (car.Body.Position.X, 0f);
        void Watch() => worst = MathF.Max(worst, car.DriftAngleAbs);
        track.Drive(0.3f, steer: 1, gas: 1, each: Watch);
        track.Drive(0.5f, gas: 1, each: Watch);
        track.Drive(0.3f, steer: -1, gas: 1, each: Watch);
        track.Drive(1.5f, gas: 1, each: Watch);
        output.WriteLine($"   lane change {car.Body.Position.X - x:0.0} m, slide {worst:0.0}, heading {track.Heading:0.0}");

        track.Drive(10, brake: 1, until: () => car.SpeedKmh < 200 || car.SpeedKmh < 100);
        var (place, speed) = (car.Body.Position, car.SpeedKmh);
        var stop = track.Drive(20, brake: 1, until: () => car.SpeedKmh < 3);
        output.WriteLine($"   stops from {speed:0} in {stop:0.0} s, {Vector3.Distance(place, car.Body.Position):0} m, heading {track.Heading:0.0}");

        foreach (var kmh in new[] { 60f, 100, 150 })
        {
            car.Teleport(new Vector3(0, 0.1f, 0), Quaternion.Identity);
            track.Drive(1);
            track.ReachSpeed(kmh);
            track.Drive(0.5f, steer: 0.7f, gas: 1, handbrake: 1);
            var broken = car.DriftAngleAbs;
            var (least, most) = (180f, 0f);
            // Holds the slide as a player would: gas, and steering against it when it grows.
            for (var t = 0f; t < 4; t += 0.02f)
            {
                var angle = car.DriftAngle;
                track.Drive(0.02f, steer: angle > 35 ? -1 : angle > 25 ? 0 : 1, gas: 1);
                if (t > 0.5f) (least, most) = (MathF.Min(least, car.DriftAngleAbs), MathF.Max(most, car.DriftAngleAbs));
            }
            var end = track.Drive(5, gas: 0.5f, until: () => car.DriftAngleAbs < 4);
            var after = 0f;
            track.Drive(1, gas: 0.5f, each: () => after = MathF.Max(after, car.DriftAngleAbs));
            output.WriteLine($"   drift at {kmh:0}: breaks to {broken:0}, held {least:0}-{most:0}, speed {car.SpeedKmh:0}, over in {end:0.0} s, then {after:0}");
        }
    }
}
