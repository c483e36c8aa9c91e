/*
 * Advances a drive frame by frame and inspects the traffic after each one. A car is compared with
 * the Seen stored under its id in the frame before, which is how passes, lane changes and lasting
 * faults are noticed. Checks add to a counter, at most once per car through Once, or write a
 * complaint, in some cases only after Lasts has seen the condition for long enough. The new state
 * is stored after the checks, since they need the old one.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline;

/// <summary>Checks a drive in every frame, and counts what a player would notice or complain about.</summary>
public sealed class TrafficWatch(TrafficDrive drive)
{
    // In metres, degrees and seconds.
    private const float Sight = 380,
        HalfView = 55,
        Near = 150,
        PileUp = 250;
    private const float LaneTolerance = 1.2f,
        ShortestHeadway = 0.25f,
        Abreast = 10;
    /// <summary>
    /// Curtain serves twice: as the time at the start in which cars may appear in view, and as the
    /// time for which a hit marks the cars around it.
    /// </summary>
    private const float Curtain = 0.4f,
        LongestStop = 15,
        LongestWall = 20,
        TimeToRecover = 20,
        TimeToChange = 6,
        LongestBlink = 0.7f;

    private readonly Dictionary<int, Seen> _seen = [];
    /// <summary>
    /// Neighbours needed to block the player's direction: with three forward lanes, two besides the
    /// car itself. A single lane would give 0, and a lone car would close the road, hence the
    /// minimum of 1.
    /// </summary>
    private readonly int _neighboursInAWall = Math.Max(
        1,
        drive.Map.Lanes.RoadSegments[0].Lines.Count(static lane => lane.IsForwardAlongSpline) - 1
    );
    private readonly List<int> _gone = [];
    private readonly Group<GameEntity> _all = drive.Race.Contexts.game.GetGroup(GameMatcher.Id);
    private (float Distance, float Time) _crash = (0, float.MinValue);
    private int _frames,
        _cars;

    public List<string> Complaints { get; } = [];
    public int MostCars { get; private set; }
    public int MostEntities { get; private set; }
    public float AverageCars => (float)_cars / _frames;

    // Numbers of cars, each counted once. Lane changes and brake lights count only close ahead of the player.
    public int Hits { get; private set; }
    public int Passes { get; private set; }

    /// <summary>Passes in which cars blocked all lanes of the player's direction.</summary>
    public int Walls { get; private set; }
    public int LaneChanges { get; private set; }
    public int Brakings { get; private set; }
    public int Flashes { get; private set; }

    private float Now => (float)drive.Race.Host.Clock.Time;

    public void Run(float seconds)
    {
        for (var end = Now + seconds; Now < end; )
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
        foreach (var car in drive.Cars)
            Look(car);
        foreach (var (id, last) in _seen)
        {
            // A car may leave the group and still exist, so only a missing entity counts as gone.
            // Its last known place is then checked against where the player is now.
            if (drive.Race.Contexts.game.GetEntityWithId(id) != null)
                continue;
            _gone.Add(id);
            if (IsInView(last.Place))
                Complain($"car {id} vanished in view, {last.Ahead:0} m ahead");
        }
        foreach (var id in _gone)
            _seen.Remove(id);
        _gone.Clear();
    }

    private void Look(GameEntity car)
    {
        var ahead = drive.AheadOf(car);
        // A new car takes its present distance and target as the previous ones, so its first frame
        // counts as neither a pass nor a lane change.
        if (!_seen.TryGetValue(car.Id, out var seen))
        {
            seen = new()
            {
                Ahead = ahead,
                Target = car.SplineTargetOffsetX,
                CrashAt = float.MinValue,
                BlinkedLeftAt = float.MinValue,
                BlinkedRightAt = float.MinValue,
            };
            if (_frames * TestGame.FrameSeconds > Curtain && IsInView(car.WorldPosition))
                Complain($"{Describe(car)} appeared in view");
        }
        var isHit = car.isHitAtBack || car.isHitAtFront;
        if (isHit)
            _crash = (car.SplineTotalTravelDistance, Now);
        // A hit marks the cars within 250 m along the road. Those looked at before the hit car are
        // marked in the next frame, as the crash stays fresh for 0.4 s.
        if (Now - _crash.Time < Curtain && MathF.Abs(car.SplineTotalTravelDistance - _crash.Distance) < PileUp)
            seen.CrashAt = Now;
        Hits += Once(ref seen.WasHit, isHit);

        if (Lasts(ref seen.StoodFor, car.SimpleCarController.SpeedKmh < 3 && drive.Driver.Speed > 0, LongestStop))
            Complain($"{Describe(car)} is stuck");
        var isAstray =
            MathF.Abs(car.SplineOffsetX - car.SplineTargetOffsetX) > LaneTolerance || Angles.Between(car.Forward, car.SplineForward) > 30;
        var isInQueue = drive.Driver.Speed == 0 && car is { hasBrakeInput: true, BrakeInput: > 0 };
        var hasSignalled = Now - MathF.Max(seen.BlinkedLeftAt, seen.BlinkedRightAt) < TimeToChange;
        // WasNearCrash reads the stored state, which is from the frame before. Cars near a crash
        // get 20 s to return to their lane, those that signalled in the last 6 s get 6 s, and the
        // others 1 s.
        var allowed =
            WasNearCrash(car) ? TimeToRecover
            : hasSignalled ? TimeToChange
            : 1;
        if (Lasts(ref seen.AstrayFor, isAstray && !isInQueue, allowed))
            Complain($"{Describe(car)} is not in its lane");

        LookAtLights(car, ref seen, isNear: car.isMovingSameDirectionAsPlayer && ahead is > 0 and < Near);
        LookAtNeighbours(car, ref seen);
        // Has to follow LookAtNeighbours, which updates AbreastFor: its sign is 1 while the car is
        // part of a wall and 0 otherwise.
        if (Once(ref seen.WasPassed, car.isMovingSameDirectionAsPlayer && seen.Ahead > 0 && ahead <= 0) > 0)
            (Passes, Walls) = (Passes + 1, Walls + MathF.Sign(seen.AbreastFor));
        // Seen is a struct, so the changes above were made to a copy and would be lost without
        // this.
        _seen[car.Id] = seen with { Ahead = ahead, Place = car.WorldPosition, Target = car.SplineTargetOffsetX };
    }

    private void LookAtLights(GameEntity car, ref Seen seen, bool isNear)
    {
        var lights = (CarLightsController)car.CarLightsController;
        if (lights.LeftTurnLights!.ActiveSelf)
            seen.BlinkedLeftAt = Now;
        if (lights.RightTurnLights!.ActiveSelf)
            seen.BlinkedRightAt = Now;
        var move = car.SplineTargetOffsetX - seen.Target;
        // Turns the move into the car's own left (-1) or right (1). Offsets grow to the right of
        // the road's centre, so the sign is flipped for a car driving against the spline: from 2 m
        // to 5.5 m is a move to its left.
        var movesTo = MathF.Abs(move) < 0.01f ? 0 : MathF.Sign(move) * (car.isMovingForwardAlongSpline ? 1 : -1);
        // Turn lights go dark between blinks, so the last light on that side may be up to 0.7 s
        // old.
        var isRude = movesTo != 0 && Now - (movesTo < 0 ? seen.BlinkedLeftAt : seen.BlinkedRightAt) > LongestBlink;
        if (Once(ref seen.WasRude, isRude) > 0)
            Complain($"{Describe(car)} moves over without a signal");
        LaneChanges += Once(ref seen.HasChangedLane, isNear && movesTo != 0);
        Brakings += Once(ref seen.HasBraked, isNear && car.View.SceneObject.Get<BrakeLights>()!.Lights.ActiveSelf);
        Flashes += Once(ref seen.HasFlashed, lights.HeadLights[0].ActiveSelf && lights.Horn!.IsPlaying);
    }

    private void LookAtNeighbours(GameEntity car, ref Seen seen)
    {
        var abreast = 0;
        foreach (var other in drive.Cars)
        {
            var along = MathF.Abs(other.SplineTotalTravelDistance - car.SplineTotalTravelDistance);
            // Handles each pair once, from the car with the lower id, and skips the car itself. A
            // wall is therefore noticed at its car with the lowest id, and its other cars do not
            // count it again.
            if (other.Id <= car.Id || along > 30)
                continue;
            // Free space between the bumpers: centres 10 m apart and lengths of 4 m and 5 m leave
            // 5.5 m. The slower car's speed sets the least gap, which is 5 m at 20 m/s.
            var gap = along - (car.Size3D.Z + other.Size3D.Z) / 2;
            var isTooClose = gap < ShortestHeadway * MathF.Min(car.SimpleCarController.Speed, other.SimpleCarController.Speed);
            if (MathF.Abs(other.SplineOffsetX - car.SplineOffsetX) > (car.Size3D.X + other.Size3D.X) / 2)
                abreast += along < Abreast && other.isMovingForwardAlongSpline == car.isMovingForwardAlongSpline ? 1 : 0;
            else if (!WasNearCrash(car) && !WasNearCrash(other) && Once(ref seen.WasTooClose, isTooClose) > 0)
                Complain($"{Describe(car)} is {gap:0.0} m from {Describe(other)}");
        }
        if (Lasts(ref seen.AbreastFor, abreast >= _neighboursInAWall && drive.Driver.Speed > 0, LongestWall))
            Complain($"{Describe(car)} and its neighbours close the road");
    }

    /// <summary>Consequences of the player's own crash do not count.</summary>
    private bool WasNearCrash(GameEntity car) => _seen.TryGetValue(car.Id, out var seen) && Now - seen.CrashAt < 2 * TimeToRecover;

    private bool IsInView(Vector3 place)
    {
        var to = place - drive.Player.WorldPosition;
        return to.Length() < Sight && Angles.Between(drive.Player.Forward, to) < HalfView;
    }

    /// <summary>Returns 1 when the condition holds for the first time.</summary>
    private static int Once(ref bool was, bool isSo)
    {
        if (was || !isSo)
            return 0;
        was = true;
        return 1;
    }

    /// <summary>True in the one frame in which the condition has held for too long.</summary>
    private static bool Lasts(ref float seconds, bool isSo, float longest)
    {
        // Only the step across the limit is reported. The time starts again from 0 as soon as the
        // condition fails.
        var before = seconds;
        seconds = isSo ? before + TestGame.FrameSeconds : 0;
        return before <= longest && seconds > longest;
    }

    private string Describe(GameEntity car) =>
        $"{car.View.SceneObject.Name} {car.Id} ({drive.AheadOf(car):0} m ahead, {car.SplineOffsetX:0.0} m from the middle, {car.CurrentRoadLine}, "
        + $"{car.SimpleCarController.SpeedKmh:0} km/h, {car.TargetMovingDirectionAlongSpline})";

    private void Complain(string what)
    {
        if (Complaints.Count < 50)
            Complaints.Add($"After {Now:0} s {what}.");
    }

    /// <summary>The state of one car.</summary>
    private struct Seen
    {
        public Vector3 Place;
        public float Ahead,
            Target,
            CrashAt,
            BlinkedLeftAt,
            BlinkedRightAt,
            StoodFor,
            AstrayFor,
            AbreastFor;
        public bool WasHit,
            WasPassed,
            WasRude,
            WasTooClose,
            HasChangedLane,
            HasBraked,
            HasFlashed;
    }
}
