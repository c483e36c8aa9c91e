/*
 * Slides a car about with key presses and yields what it measures, each value with the least and
 * the most it should be. The methods create their own tracks, so nothing carries over from one to
 * the next. On one track the order matters, because each measurement continues from the state in
 * which the last keys left the car. The methods are iterators that drive between their yields, and
 * All runs them to the end.
 */
using Slipline.Content.Cars;
using static Slipline.Tuning.Keys;

namespace Slipline.Tuning;

/// <summary>Drifts to the right, in which the drift angle is positive.</summary>
internal static class DriftDrives
{
    /// <summary>The driver's reaction time in seconds.</summary>
    private const float Reaction = 0.2f;

    public static IEnumerable<Measurement> All(PlayerCar card) =>
        [.. Tap(card, 70), .. Tap(card, 140), .. Carelessly(card), .. InDriftMode(card), .. OnTheSpot(card)];

    private static IEnumerable<Measurement> Tap(PlayerCar card, float kmh)
    {
        var track = new TestTrack(card).RunUp(kmh);
        var car = track.Car;
        track.Hold(Gas | Right | Handbrake, 0.25f);
        track.Hold(Gas | Right, 0.45f);
        yield return new($"handbrake tap at {kmh} km/h: angle after 0.7 s, °", car.DriftAngle, 12, 35);

        // Steers into the drift while the angle is small and against it when it grows, with the reaction time as delay.
        var (angles, counterSteered) = (new List<float>(), false);
        // Reaction time in frames, rounded down: at 50 frames a second, 0.2 / 0.02 = 10.
        var late = (int)(Reaction / track.FrameSeconds);
        // 240 frames make the 4 s of the label at 60 frames a second.
        for (var i = 0; i < 240; i++)
        {
            // The driver sees the angle from the given number of frames ago, or the current one
            // until that many are recorded.
            var seen = i < late ? car.DriftAngle : angles[i - late];
            track.Hold(
                Gas
                    | (
                        seen > 36 ? Left
                        : seen < 28 ? Right
                        : None
                    ),
                track.FrameSeconds
            );
            angles.Add(car.DriftAngle);
            counterSteered |= car.FrontLeftWheel.WheelModelSteerAngle < -5;
        }
        // The minimum leaves out the first 30 frames, in which the driver is still bringing the
        // car to the wanted angle.
        yield return new("  held for 4 s: least, °", angles[30..].Min(), 12, 40);
        yield return new("  most, °", angles.Max(), 24, 50);
        yield return new("  speed then, km/h", track.Speed, kmh * 0.65f, kmh * 1.8f);
        yield return new("  front wheels seen against the slide", counterSteered ? 1 : 0, 1, 1);

        track.Hold(Gas | Left, 2, until: () => car.DriftAngle < 15);
        track.Hold(Gas | Left, Reaction / 2);
        // The largest angle to the other side, as a positive number: -6° gives 6, and a car that
        // does not swing past straight gives 0.
        var snap = 0f;
        var ended = track.Hold(Gas, 4, until: () => !car.IsDoingDrift, () => snap = MathF.Max(snap, -car.DriftAngle));
        yield return new("  caught by counter-steer: grips after, s", ended, 0, 1.8f);
        yield return new("  snaps back by, °", snap, 0, 8);
    }

    private static IEnumerable<Measurement> Carelessly(PlayerCar card)
    {
        var track = new TestTrack(card).RunUp(120);
        track.Hold(Handbrake, 1.5f);
        yield return new("handbrake without steering: slides by, °", track.WidestSlide, 0, 3);

        // A new track, because WidestSlide would otherwise still include the slide before.
        track = new TestTrack(card).RunUp(card.MaxSpeed.Bought - 1);
        track.Hold(Gas | Right | Handbrake, 0.6f);
        track.Hold(Gas | Right, 3);
        yield return new("a long pull at top speed, keys held: widest, °", track.WidestSlide, 30, 65);
        yield return new("  steering let go: grips after, s", track.Hold(Gas, 8, until: () => !track.Car.IsDoingDrift), 0.8f, 7);
    }

    private static IEnumerable<Measurement> InDriftMode(PlayerCar card)
    {
        var track = new TestTrack(card).RunUp(100);
        var car = track.Car;
        car.TurnOnDriftMode();
        yield return new(
            "drift mode at 100 km/h: at 15° after, s",
            track.Hold(Gas | Right, 3, until: () => car.DriftAngle > 15),
            0.4f,
            1.2f
        );
        track.Hold(Gas | Right, 4);
        yield return new("  keys just held for 4 s: widest, °", track.WidestSlide, 28, 55);
        yield return new("  speed then, km/h", track.Speed, 58, 140);
        yield return new("  over to the other side in, s", track.Hold(Gas | Left, 4, until: () => car.DriftAngle < -20), 0.5f, 1.7f);
        // WidestSlide keeps the largest value so far, so without this the drift to the right would
        // count for the left side too.
        track.WidestSlide = 0;
        track.Hold(Gas | Left, 2);
        yield return new("  widest there, °", track.WidestSlide, 28, 58);
        yield return new("  all keys let go: grips after, s", track.Hold(None, 5, until: () => !car.IsDoingDrift), 0.5f, 2.5f);
    }

    private static IEnumerable<Measurement> OnTheSpot(PlayerCar card)
    {
        var track = new TestTrack(card);
        track.Car.TurnOnDriftMode();
        var (turned, room) = (0f, 0f);
        // Adds up degrees as turn rate times frame time, so 1080 makes 3 turns. The room is the
        // largest distance from the world's origin, which is taken as the starting point.
        track.Hold(
            Gas | Right,
            8,
            each: () => (turned, room) = (turned + track.Turning * track.FrameSeconds, MathF.Max(room, track.Place.Length()))
        );
        yield return new("spin on the spot: turns in 8 s", turned / 360, 2, 5);
        yield return new("  room needed, m", room, 0, 10);
        yield return new("  counted as a spin", track.Car.IsDoingDriftDonuts ? 1 : 0, 1, 1);
        yield return new(
            "  steering let go: away at 40 km/h after, s",
            track.Hold(Gas, 10, until: () => track.Speed > 40 && track.Car.DriftAngleAbs < 10),
            0,
            4.5f
        );
    }
}
