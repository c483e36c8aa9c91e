/*
 * Measures a car on a straight: from rest to speed, flat out, braking, reversing and standing
 * still. FlatOut is one unbroken drive in which each step goes on from where the last one stopped,
 * so its steps cannot be reordered. The other methods start on tracks of their own. SecondsTo100
 * gives the accepted range for the car's tier, and Upgraded derives its limit from the same table.
 */
using Slipline.Content.Cars;
using Slipline.Game.Garage;
using static Slipline.Tuning.Keys;

namespace Slipline.Tuning;

/// <summary>Straight-line tests: acceleration, top speed, braking and standstill.</summary>
internal static class PaceDrives
{
    public static IEnumerable<Measurement> All(PlayerCar card) =>
        [.. FlatOut(card), .. Upgraded(card), .. Backwards(card), .. Standing(card)];

    private static (float Least, float Most) SecondsTo100(CarTierLevel tier) =>
        tier switch
        {
            CarTierLevel.Level1 => (8.5f, 9.3f),
            CarTierLevel.Level2 => (6.2f, 8),
            CarTierLevel.Level3 => (4.5f, 6),
            _ => (3.3f, 3.7f),
        };

    private static IEnumerable<Measurement> FlatOut(PlayerCar card)
    {
        var track = new TestTrack(card);
        var (car, top) = (track.Car, card.MaxSpeed.Bought);
        var (lowestRevs, atLimit) = (1f, 0f);
        void Listen()
        {
            // First gear is left out because the car pulls away from rest in it, and those low
            // revs would hide the drop after a shift. Gears count from 1, so the top one equals
            // gears.Length.
            if (car.CurrentGear > 1)
                lowestRevs = MathF.Min(lowestRevs, car.engineRPM / car.maxEngineRPM);
            // Adds up single frames: at 60 per second, the accepted 0.2 s is 12 of them.
            if (car.RPMPercent > 0.98f)
                atLimit += track.FrameSeconds;
        }

        var to100 = track.Hold(Gas, 30, until: () => track.Speed >= 100, Listen);
        var (least, most) = SecondsTo100(card.Class);
        yield return new("0 to 100 km/h, s", to100, least, most);
        // The second drive goes on from 100 km/h, so the time to get there is added. Waiting for 1
        // km/h less than the top speed lets the drive end even if the car settles just below it.
        yield return new("0 to top speed, s", to100 + track.Hold(Gas, 90, until: () => track.Speed >= top - 1, Listen), 15, 45);
        track.Hold(Gas, 3, each: Listen);
        yield return new("top speed, km/h", track.Speed, top - 1, top + 1);
        yield return new("  gears left there", car.gears.Length - car.CurrentGear, 0, 0);
        yield return new("lowest revs after a shift, % of the limit", 100 * lowestRevs, 42, 70);
        yield return new("at the rev limit on the way, s", atLimit, 0, 0.2f);

        // Sheds the speed above 150 km/h first, so that the distance is counted from there.
        track.Hold(Brake, 10, until: () => track.Speed < 150);
        var place = track.Place;
        // Ends at 3 km/h, because a brake held at rest drives the car backwards.
        track.Hold(Brake, 20, until: () => track.Speed < 3);
        yield return new("150 to 0 km/h, m", Vector3.Distance(place, track.Place), 40, 70);
    }

    private static IEnumerable<Measurement> Upgraded(PlayerCar card)
    {
        var track = new TestTrack(card);
        track.Car.SetMaxSpeedKmh(card.MaxSpeed.Full);
        track.Car.SetMaxEngineTorque(card.Torque.Full);
        var to100 = track.Hold(Gas, 30, until: () => track.Speed >= 100);
        // The limit is a tenth below the slowest time accepted without upgrades: 7.2 s for Level2,
        // from 8 s.
        yield return new("all upgrades: 0 to 100 km/h, s", to100, 2.5f, 0.9f * SecondsTo100(card.Class).Most);
        yield return new(
            "all upgrades: 0 to top speed, s",
            to100 + track.Hold(Gas, 90, until: () => track.Speed >= card.MaxSpeed.Full - 1),
            15,
            50
        );
    }

    private static IEnumerable<Measurement> Backwards(PlayerCar card)
    {
        var track = new TestTrack(card);
        yield return new("5 m backwards from rest, s", track.Hold(Brake, 5, until: () => track.Place.Z < -5), 1, 2.3f);
        track.Hold(Brake, 8);
        yield return new("backwards at most, km/h", track.Speed, 25, 35);
    }

    private static IEnumerable<Measurement> Standing(PlayerCar card)
    {
        yield return new("creeps in 10 s on a slope of 12°, handbrake, mm", Creep(new TestTrack(card, slope: 12), Handbrake), 0, 5);
        yield return new("creeps in 10 s on a slope of 4°, no key, mm", Creep(new TestTrack(card, slope: 4), None), 0, 5);
        var rolled = new TestTrack(card).RunUp(10);
        rolled.Hold(None, 10);
        yield return new("creeps in 10 s after rolling out, mm", Creep(rolled, None), 0, 5);

        static float Creep(TestTrack track, Keys keys)
        {
            // Lets the car settle under the same keys first, so that only lasting movement is
            // measured.
            track.Hold(keys, 3);
            var place = track.Place;
            track.Hold(keys, 10);
            return 1000 * Vector3.Distance(place, track.Place);
        }
    }
}
