/*
 * Drifts on a road with barriers and measures how far the car moves aside as well as how far it
 * slides. Tap starts a slide with the handbrake and then lets the car straighten, while
 * FromSideToSide swings it to and fro in drift mode. Each has its own track, on which the
 * measurements follow one another.
 */
using Slipline.Content.Cars;
using static Slipline.Tuning.Keys;

namespace Slipline.Tuning;

/// <summary>Drifts between barriers, from the centre of the road.</summary>
internal static class HighwayDrives
{
    /// <summary>Distance in metres from the centre of the road within which a sideways car does not touch the barriers.</summary>
    private const float ClearDistance = 6.3f;

    public static IEnumerable<Measurement> All(PlayerCar card) => [.. Tap(card), .. FromSideToSide(card)];

    private static IEnumerable<Measurement> Tap(PlayerCar card)
    {
        var track = new TestTrack(card, isHighway: true).RunUp(150);
        track.Hold(Gas | Right | Handbrake, 0.25f);
        track.Hold(Gas | Right, 2);
        yield return new("handbrake tap at 150 km/h, keys held for 2 s: widest, °", track.WidestSlide, 25, 48);
        // X is signed, so a car that went to the left misses the lower bound of 2.
        yield return new("  aside, m", track.Place.X, 2, ClearDistance);
        var snap = 0f;
        var ended = track.Hold(Gas, 6, until: () => !track.Car.IsDoingDrift, () => snap = MathF.Max(snap, -track.Car.DriftAngle));
        yield return new("  steering let go: grips after, s", ended, 0.6f, 2.2f);
        yield return new("  snaps back by, °", snap, 0, 6);
        yield return new("  then off the road's way by, °", MathF.Abs(track.Heading), 0, 5);
    }

    private static IEnumerable<Measurement> FromSideToSide(PlayerCar card)
    {
        var track = new TestTrack(card, isHighway: true).RunUp(130);
        track.Car.TurnOnDriftMode();
        // The narrowest angle starts well above the expected 20 to 45, so that an ordinary first
        // swing replaces it.
        var (aside, narrowest) = (0f, 90f);
        for (var swing = 0; swing < 4; swing++)
        {
            track.Hold(Gas | (swing % 2 == 0 ? Right : Left), 1.5f, each: () => aside = MathF.Max(aside, MathF.Abs(track.Place.X)));
            // Angles to the left are negative and are turned round: -30 counts as 30. A car that
            // has not swung over by the end of its 1.5 s gives a negative number, below the range.
            narrowest = MathF.Min(narrowest, swing % 2 == 0 ? track.Car.DriftAngle : -track.Car.DriftAngle);
        }
        yield return new("drift mode from 130 km/h, 4 swings of 1.5 s: narrowest, °", narrowest, 20, 45);
        yield return new("  widest, °", track.WidestSlide, 28, 52);
        yield return new("  aside at most, m", aside, 2, ClearDistance);
        yield return new("  speed then, km/h", track.Speed, 72, 170);
    }
}
