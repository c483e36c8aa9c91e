/*
 * Drives a car into walls, into other cars and onto its roof, and yields what each mishap costs
 * with the range accepted for it. Hit prepares the wall drives, while Shunts sets up its own
 * tracks. The private iterators run a drive only as their values are asked for, and All runs them
 * to the end in the listed order. A value reads the track as the steps before it left it, so their
 * order matters. Where one timed drive is the value, its time limit lies above the accepted range,
 * so a car that never gets there counts as wrong.
 */
using Slipline.Content.Cars;
using static Slipline.Tuning.Keys;

namespace Slipline.Tuning;

/// <summary>Crashes into walls and cars, and cars on their roof: a mistake costs speed, but does not end the ride.</summary>
internal static class MishapDrives
{
    public static IEnumerable<Measurement> All(PlayerCar card) =>
        [
            .. Glance(card, 150, 6, keeps: 90),
            .. Glance(card, 150, 20, keeps: 72),
            .. Glance(card, 110, 40, keeps: 45),
            .. Glance(card, card.MaxSpeed.Bought - 1, 12, keeps: 75),
            .. Scrape(card),
            .. NoseIn(card),
            .. HeadOn(card),
            .. Shunts(card),
        ];

    private static TestTrack Hit(PlayerCar card, float kmh, float angle)
    {
        var track = new TestTrack(card).RunUp(kmh);
        // Whatever the angle, the wall passes 1.2 m left of the car's centre line at 3 m ahead. It
        // crosses the centre line itself at 3 + 1.2 / 0.105 = 14.4 m for 6°, and at 3 m for 90°.
        track.AddWall(3 + 1.2f / MathF.Tan(angle * Angles.ToRadians), angle);
        return track;
    }

    private static IEnumerable<Measurement> Glance(PlayerCar card, float kmh, float angle, float keeps)
    {
        var track = Hit(card, kmh, angle);
        // Starting from the run-up speed caps the result at 100 %. A drop from 150 to 135 km/h
        // gives 90.
        var slowest = kmh;
        track.Hold(Gas, 1.5f, each: () => slowest = MathF.Min(slowest, track.Speed));
        yield return new(
            $"wall at {angle}° and {(kmh > 150 ? "top speed" : kmh + " km/h")}: speed kept, %",
            100 * slowest / kmh,
            keeps,
            100
        );
        // Zero is parallel to the wall, and a positive value means that the nose points away from
        // it.
        yield return new("  leaves it at, °", track.Heading - angle, -1, 8);
        yield return new("  leans by, °", track.GreatestLean, 0, 8);
    }

    private static IEnumerable<Measurement> Scrape(PlayerCar card)
    {
        const float angle = 5;
        var track = Hit(card, 100, angle);
        // The wall runs off to the right, so it is on the car's left, and steering left presses
        // the car against it.
        track.Hold(Gas | Left, 3);
        yield return new("steered into a wall for 3 s from 100 km/h: speed, km/h", track.Speed, 35, 95);
        // The second value is the wall's normal on the car's side. The dot product with it counts
        // movement away from the wall, but not along it.
        var (from, away) = (track.Place, Vector3.Transform(Vector3.UnitX, Angles.FromEuler(0, angle, 0)));
        yield return new(
            "  a metre away from it after, s",
            track.Hold(Gas | Right, 4, until: () => Vector3.Dot(track.Place - from, away) > 1),
            0,
            1
        );
    }

    private static IEnumerable<Measurement> NoseIn(PlayerCar card)
    {
        var track = Hit(card, 25, 50);
        track.Hold(None, 2);
        yield return new(
            "nose in a wall at 50°: along it at 30 km/h after, s",
            track.Hold(Gas | Right, 10, until: () => track.Speed > 30),
            0,
            4.5f
        );
    }

    private static IEnumerable<Measurement> HeadOn(PlayerCar card)
    {
        var track = Hit(card, 150, 90);
        var hop = 0f;
        track.Hold(Gas, 1.5f, each: () => hop = MathF.Max(hop, track.Place.Y));
        yield return new("head-on at 150 km/h: hops by, m", hop, 0, 0.4f);
        yield return new("  leans by, °", track.GreatestLean, 0, 12);
        // The wall lies square across the path, so a heading of 90° is parallel to it. Reversing
        // with the wheels to the left swings the nose right, and driving forwards to the right
        // does the rest. The left operand runs first.
        var away =
            track.Hold(Brake | Left, 6, until: () => track.Heading > 50) + track.Hold(Gas | Right, 6, until: () => track.Heading > 85);
        yield return new("  backed out and away at 40 km/h after, s", away + track.Hold(Gas, 10, until: () => track.Speed > 40), 2, 7.5f);
    }

    private static IEnumerable<Measurement> Shunts(PlayerCar card)
    {
        var track = new TestTrack(card).RunUp(130);
        var other = track.Put(card, new Vector3(1.3f, 0, 12), Quaternion.Identity);
        other.OverrideInputs(0, 0, 0, 0);
        other.Body.Velocity = new Vector3(0, 0, 20);
        track.Hold(Gas, 2.5f);
        yield return new("clips a slower car at 130 km/h: off its heading by, °", MathF.Abs(track.Heading), 0, 16);
        yield return new("  speed after 2 s, km/h", track.Speed, 90, 200);

        track = new TestTrack(card).RunUp(150);
        track.Put(card, new Vector3(0.4f, 0, 9), Quaternion.Identity).OverrideInputs(0, 0, 0, 0);
        var thrown = 0f;
        track.Hold(Gas, 3, each: () => thrown = MathF.Max(thrown, MathF.Abs(track.Heading)));
        yield return new("runs into a standing car at 150 km/h: thrown off its heading by, °", thrown, 10, 75);

        track = new TestTrack(card);
        track.Put(card, new Vector3(-5, 0, 0.6f), Angles.FromEuler(0, 90, 0)).Body.Velocity = new Vector3(30, 0, 0);
        // This second covers the impact, 5 m at 30 m/s, and is not part of the time measured next.
        track.Hold(None, 1);
        yield return new("rammed in the side at 108 km/h: on its wheels after, s", Recovers(), 0, 5);

        track = new TestTrack(card);
        track.Car.Teleport(new Vector3(0, 2, 0), Angles.FromEuler(0, 30, 170));
        yield return new("on its roof: on its wheels after, s", Recovers(), 2.5f, 5.5f);
        track.Car.Teleport(new Vector3(0, 1.2f, 0), Angles.FromEuler(0, 30, 100));
        yield return new("on its side", Recovers(), 0.5f, 5.5f);

        // Uses the track that the variable holds at the time of the call. A car already on its
        // wheels gives 0, since Hold tests the condition before its first frame. Being upright in
        // the air is not enough.
        float Recovers() => track.Hold(None, 10, until: () => track.Lean < 5 && track.Car.isAllWheelGrounded);
    }
}
