/*
 * Advances a drive frame by frame and compares each car with what was noted about it in the frame
 * before. Run steps the clock, and Look first updates the cars that exist, then finds the ids in
 * _seen whose entities are gone. What looks wrong to a player, such as a car that pops up,
 * vanishes, gets stuck or overlaps another, ends as text in Complaints. The notes and counts last
 * as long as the watch, so Run may be called repeatedly.
 */
using System.Numerics;
using Slipline.Engine.Entities;
using Slipline.Game.Ecs;

namespace Slipline;

/// <summary>Looks at a drive in every frame, and remembers what a player would complain about.</summary>
public sealed class TrafficWatch(TrafficDrive drive)
{
    /// <summary>
    /// Metres ahead, metres behind, and seconds. A car may vanish from 45 m behind the player, but
    /// ahead of him only from 350 m.
    /// </summary>
    private const float InView = 350, OutOfSight = 45, LongestStop = 15;

    private readonly Dictionary<int, (float Ahead, float StoodFor, bool WasHit)> _seen = [];
    private readonly List<int> _gone = [];
    private readonly Group<GameEntity> _all = drive.Race.Contexts.game.GetGroup(GameMatcher.Id);
    private int _frames, _cars;

    public List<string> Complaints { get; } = [];
    public int MostCars { get; private set; }
    public int MostEntities { get; private set; }
    public int Hits { get; private set; }
    /// <summary>
    /// The average per frame watched, and NaN before the first one.
    /// </summary>
    public float AverageCars => (float)_cars / _frames;

    public void Run(float seconds)
    {
        for (var end = drive.Race.Host.Clock.Time + seconds; drive.Race.Host.Clock.Time < end;)
        {
            drive.Race.Host.Frame(TestGame.FrameSeconds);
            Look();
        }
    }

    private void Look()
    {
        _frames++;
        _cars += drive.Cars.Count;
        MostCars = Math.Max(MostCars, drive.Cars.Count);
        MostEntities = Math.Max(MostEntities, _all.Count);
        foreach (var car in drive.Cars) Look(car);
        foreach (var (id, last) in _seen)
        {
            if (drive.Race.Contexts.game.GetEntityWithId(id) != null) continue;
            _gone.Add(id);
            if (last.Ahead is > -OutOfSight and < InView) Complain($"car {id} vanished {last.Ahead:0} m ahead");
        }
        foreach (var id in _gone) _seen.Remove(id);
        _gone.Clear();
    }

    private void Look(GameEntity car)
    {
        var ahead = drive.AheadOf(car);
        if (!_seen.TryGetValue(car.Id, out var last))
        {
            last.Ahead = ahead;
            // The first two seconds are exempt, because the road is being filled then.
            if (drive.Race.Host.Clock.Time > 2 && MathF.Abs(ahead) < InView) Complain($"car {car.Id} appeared {ahead:0} m ahead");
        }
        var isHit = car.isHitAtBack || car.isHitAtFront;
        // WasHit stays set once it is true, so a car counts as one hit however long or often it is
        // struck.
        if (isHit && !last.WasHit) Hits++;
        var stoodFor = car.SimpleCarController.SpeedKmh < 3 ? last.StoodFor + TestGame.FrameSeconds : 0;
        // Complains only in the frame that crosses the limit, not in each one after it. Any speed
        // from 3 km/h sets the time back to 0.
        if (stoodFor > LongestStop && last.StoodFor <= LongestStop) Complain($"{Describe(car)} is stuck");
        if (!last.WasHit && !isHit) LookForGhosts(car);
        _seen[car.Id] = (ahead, stoodFor, last.WasHit || isHit);
    }

    /// <summary>Whoever drives through another car.</summary>
    private void LookForGhosts(GameEntity car)
    {
        foreach (var other in drive.Cars)
        {
            // Comparing the ids skips the car itself and leaves each pair to be tested once.
            if (other.Id <= car.Id || Vector3.Distance(car.WorldPosition, other.WorldPosition) > 12) continue;
            var (along, across) = (MathF.Abs(other.SplineTotalTravelDistance - car.SplineTotalTravelDistance), MathF.Abs(other.SplineOffsetX - car.SplineOffsetX));
            // The boxes must overlap both along and across the road, by more than a small
            // tolerance: two cars of 4.5 by 1.8 m count when they are less than 4 m apart along it
            // and less than 1.5 m across.
            if (along < (car.Size3D.Z + other.Size3D.Z) / 2 - 0.5f && across < (car.Size3D.X + other.Size3D.X) / 2 - 0.3f) Complain($"{Describe(car)} is in {Describe(other)}");
        }
    }

    private string Describe(GameEntity car) =>
        $"{car.View.SceneObject.Name} {car.Id} ({drive.AheadOf(car):0} m ahead, {car.SplineOffsetX:0.0} m from the middle, {car.CurrentRoadLine}, {car.SimpleCarController.SpeedKmh:0} km/h, steers {car.SteerInput:0.0}, brakes {car.BrakeInput:0.0}, {car.TargetMovingDirectionAlongSpline})";

    private void Complain(string what)
    {
        if (Complaints.Count < 50) Complaints.Add($"After {drive.Race.Host.Clock.Time:0} s {what}.");
    }
}
