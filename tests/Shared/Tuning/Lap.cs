/*
 * Drives a lap by repeating one decision: find the car on the road's curve, choose keys from what
 * lies ahead, and hold them for 0.1 s. Drive adds up the way and keeps the widest distance from
 * the centre, while Pedals and Steering only read the track.
 */
using Slipline.Content.Cars;
using Slipline.Game.World;
using static Slipline.Tuning.Keys;

namespace Slipline.Tuning;

/// <summary>A lap of the coast by a driver with keys only, who decides ten times a second.</summary>
/// <param name="Widest">Largest distance in metres from the centre of the road.</param>
internal readonly record struct Lap(float Seconds, float Widest, Vector3 End)
{
    private const float SecondsBetweenDecisions = 0.1f;
    private const float LooksAhead = 0.9f;

    /// <summary>The driver's highest acceleration in bends and while braking, in m/s².</summary>
    private const float Cornering = 10,
        Braking = 8;

    /// <param name="share">Share of a whole lap.</param>
    public static Lap Drive(PlayerCar card, float framesPerSecond, float share = 1)
    {
        var track = new TestTrack(card, framesPerSecond: framesPerSecond, map: "coast");
        var road = track.Map!.Curve;
        var (start, way, widest) = (track.Time, 0f, 0f);
        // The limit of 600 s ends the drive of a car that is stuck, so a Lap may cover less than
        // the share.
        for (var last = road.Project(track.Place).Distance; way < share * road.Length && track.Time < 600; )
        {
            var (distance, middle, _) = road.Project(track.Place);
            // The remainder bridges the start line: on a road of 5000 m, going from 4990 to 10 is
            // -4980, which becomes 20. Driving backwards counts as negative.
            way += MathF.IEEERemainder(distance - last, road.Length);
            (last, widest) = (distance, MathF.Max(widest, ((track.Place - middle) with { Y = 0 }).Length()));
            track.Hold(Pedals(track, road, distance) | Steering(track, road, distance), SecondsBetweenDecisions);
        }
        return new(track.Time - start, widest, track.Place);
    }

    private static Keys Steering(TestTrack track, RoadCurve road, float distance)
    {
        var aim = road.At((distance + 8 + LooksAhead * track.Speed / 3.6f) % road.Length).Position - track.Place;
        // Subtracts the turn of the next 0.2 s, so that the driver lets go before the car swings
        // past the aim: 5° off while turning at 20°/s leaves 1°, and no key is pressed.
        var off = Angles.Signed(track.Car.Transform.Forward with { Y = 0 }, aim with { Y = 0 }, Vector3.UnitY) - track.Turning * 0.2f;
        return off > 1 ? Right
            : off < -1 ? Left
            : None;
    }

    private static Keys Pedals(TestTrack track, RoadCurve road, float distance)
    {
        const float stride = 20;
        var speed = track.Speed / 3.6f;
        for (var ahead = 0f; ahead < speed * speed / (2 * Braking); ahead += stride)
        {
            var bend = Angles.Between(
                road.At((distance + ahead) % road.Length).Forward,
                road.At((distance + ahead + stride) % road.Length).Forward
            );
            // Compares squared speeds: the bend allows cornering times radius, and braking on the
            // way there adds to that. A bend of 10° in 20 m has a radius of about 115 m and allows
            // 34 m/s, or 46 m/s from 60 m away. On a straight, the division by 0 gives infinity,
            // so the driver does not brake.
            if (speed * speed > Cornering * stride / (bend * Angles.ToRadians) + 2 * Braking * ahead)
                return Brake;
        }
        return Gas;
    }
}
