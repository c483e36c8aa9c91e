/*
 * Checks how a car answers the steering: full lock, a tap, a lane change, a stick held partly over
 * and rough handling. Most drives begin with a run-up, which puts the car at X = 0 and clears the
 * records of slide and lean. Values are read between drives on the same track, so moving a reading
 * makes it describe another moment. Place, heading and turning are positive to the right.
 */
using Slipline.Content.Cars;
using static Slipline.Tuning.Keys;

namespace Slipline.Tuning;

/// <summary>Steering with grip. Keys steer fully or not at all, so neither a tap nor full lock may make a car unstable.</summary>
internal static class SteeringDrives
{
    /// <summary>
    /// The sideways move that a lane change aims at, in metres; 2.45 to 4.9 m is accepted.
    /// </summary>
    private const float Lane = 3.5f;

    public static IEnumerable<Measurement> All(PlayerCar card) =>
        [
            .. FullLock(card, 60),
            .. FullLock(card, 120),
            .. FullLock(card, Top(card)),
            .. Taps(card),
            .. LaneChange(card),
            .. Stick(card),
            .. Abuse(card),
        ];

    /// <summary>
    /// One below the limit, so that the run-up reaches it instead of waiting out its 90 s.
    /// </summary>
    private static float Top(PlayerCar card) => card.MaxSpeed.Bought - 1;

    private static IEnumerable<Measurement> FullLock(PlayerCar card, float kmh)
    {
        var track = new TestTrack(card).RunUp(kmh);
        var (turning, hardest) = (new List<float>(), 0f);
        for (var i = 0; i < 120; i++)
        {
            // Drives one frame per call, because Hold keeps its keys for the whole call. Gas is
            // decided anew each time, to hold the speed near kmh while the bend slows the car.
            track.Hold(track.Speed < kmh ? Right | Gas : Right, track.FrameSeconds);
            turning.Add(track.Turning);
            hardest = MathF.Max(hardest, track.Cornering);
        }
        // Averages the last 30 of 120 frames, half a second, when the turn-in is over.
        var steady = turning[^30..].Average();
        yield return new($"key held at {(kmh == Top(card) ? "top speed" : kmh + " km/h")}: cornering, g", track.Cornering, 1.1f, 2.1f);
        // Turns an index into a time: frame 6 at 60 per second is 0.1 s.
        yield return new("  half the turning after, s", turning.FindIndex(rate => rate > steady / 2) * track.FrameSeconds, 0.05f, 0.2f);
        // The peak includes the frame that it is compared with, so the excess is not negative:
        // 1.65 g against 1.5 g gives 10.
        yield return new("  harder than that at first by, %", 100 * (hardest / track.Cornering - 1), 0, 20);
        yield return new("  slides by, °", track.WidestSlide, 0, 4);
        yield return new("  let go: straight after, s", track.Hold(Gas, 3, until: () => track.Turning < steady / 10), 0, 0.45f);
        var back = 0f;
        // Sums only turning to the left, as rate times time: 30° per second for 3 frames is 1.5°.
        track.Hold(Gas, 1.5f, each: () => back += MathF.Max(0, -track.Turning) * track.FrameSeconds);
        yield return new("  nose swings back by, °", back, 0, 1.8f);
    }

    private static IEnumerable<Measurement> Taps(PlayerCar card)
    {
        var track = new TestTrack(card).RunUp(150);
        track.Hold(Gas | Right, 0.1f);
        track.Hold(Gas, 0.9f);
        yield return new("a tap of 0.1 s at 150 km/h: aside after 1 s, m", track.Place.X, 0.3f, 1.2f);
    }

    private static IEnumerable<Measurement> LaneChange(PlayerCar card)
    {
        var track = new TestTrack(card).RunUp(Top(card));
        // Steers right until the car is 0.875 m aside, then left for as long, to bring the heading
        // back. With 0.5 s each way and 0.2 s straight, the change takes 1.2 s.
        var first = track.Hold(Gas | Right, 3, until: () => track.Place.X > Lane * 0.25f);
        var took = first + track.Hold(Gas | Left, first) + track.Hold(Gas, 0.2f);
        // Lets the car settle before its place and heading are read, without counting as part of
        // the change.
        track.Hold(Gas, 0.5f);
        yield return new("lane change at top speed: takes, s", took, 0.6f, 1.5f);
        yield return new("  aside, m", track.Place.X, Lane * 0.7f, Lane * 1.4f);
        yield return new("  off its heading afterwards, °", MathF.Abs(track.Heading), 0, 1);
        yield return new("  slides by, °", track.WidestSlide, 0, 4);
    }

    private static IEnumerable<Measurement> Stick(PlayerCar card)
    {
        var full = Cornering(1);
        yield return new("stick at 120 km/h, a third over: % of full cornering", 100 * Cornering(1 / 3f) / full, 8, 35);
        yield return new("  two thirds over", 100 * Cornering(2 / 3f) / full, 45, 80);

        var track = new TestTrack(card);
        track.Push(0, 0.6f, 25);
        yield return new("trigger at 60 %: gear after 25 s", track.Car.CurrentGear, 3, 7);

        float Cornering(float stick)
        {
            var track = new TestTrack(card).RunUp(120);
            track.Push(stick, 0.4f, 1.5f);
            // Push has released the stick by now, but no frame has run since, so this is still the
            // value with the stick held.
            return track.Cornering;
        }
    }

    private static IEnumerable<Measurement> Abuse(PlayerCar card)
    {
        var track = new TestTrack(card).RunUp(160);
        for (var i = 0; i < 8; i++)
            track.Hold(Gas | (i % 2 == 0 ? Left : Right), 0.7f);
        yield return new("slalom from 160 km/h: slides by, °", track.WidestSlide, 0, 5);
        yield return new("  leans by, °", track.GreatestLean, 0.5f, 5);

        track = new TestTrack(card).RunUp(160);
        track.Hold(Gas | Right, 1);
        track.Hold(Brake | Right, 5, until: () => track.Speed < 40);
        yield return new("full brakes in a bend from 160 km/h: slides by, °", track.WidestSlide, 0, 7);

        track = new TestTrack(card);
        var width = 0f;
        // The heading wraps from 180 to -180, so in a right turn this condition first holds just
        // past half a turn. The greatest X is then the width of the turn.
        track.Hold(Gas | Right, 10, until: () => track.Heading < -90, () => width = MathF.Max(width, track.Place.X));
        yield return new("turning round from rest, flat out: needs, m", width, 6, 28);
        yield return new("  slides by, °", track.WidestSlide, 0, 20);
    }
}
