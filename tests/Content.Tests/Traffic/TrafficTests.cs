/*
 * Runs traffic on single maps through TrafficDrive, without the menus, and checks how cars keep
 * lanes, brake, overtake, flash and recover from crashes. Most tests let some frames pass until
 * there is traffic, pick a car by its lane, length and distance, and mark the others as destructed
 * so that nothing else disturbs the scene. They then place the player with Keep or stage an
 * accident, and run on. Watch adds the general complaints of TrafficWatch to a test's own checks,
 * and AssertFindsItsWay is the common ending for cars that must recover.
 */
using Slipline.Game.Ecs;
using Slipline.Game.World;

namespace Slipline.Content.Tests.Traffic;

public class TrafficTests
{
    /// <summary>
    /// Lane centres in metres from the middle of the road. The forward lanes have positive offsets,
    /// and a minus sign gives the oncoming lane opposite.
    /// </summary>
    private const float InnerLane = 1.95f,
        OuterLane = 5.55f;

    [Fact]
    public void Traffic_on_the_coast_is_dense_but_always_leaves_a_gap()
    {
        var watch = Watch(new TrafficDrive("coast", 150), 180);
        Assert.InRange(watch.Passes, 100, 180);
        // The limit grows with the traffic met, by whole-number division: 100 passes allow 5, and
        // 119 still allow 5.
        Assert.InRange(watch.Walls, 0, watch.Passes / 20);
        Assert.InRange(watch.LaneChanges, 3, 40);
        Assert.InRange(watch.Brakings, 2, 40);
    }

    [Fact]
    public void Cars_on_four_lanes_overtake_and_come_back_without_cutting_anybody_off() =>
        Assert.InRange(Watch(new TrafficDrive("city", 150), 150).LaneChanges, 5, 60);

    [Fact]
    public void The_fastest_traffic_keeps_its_lane_in_the_bends_of_the_harbour()
    {
        var drive = new TrafficDrive("harbour", 150, TrafficDensityPreset.Extreme, TrafficSpeedPreset.Insane);
        drive.Keep(6, 150); // Beside the road, where the player blocks no car.
        Assert.InRange(Watch(drive, 60).AverageCars, 10, 60);
    }

    /// <summary>
    /// An offset of 4 lies between the lane centres at 1.95 and 5.55, so the player obstructs both
    /// lanes and nobody can get by.
    /// </summary>
    [Theory]
    [InlineData(InnerLane, true)]
    [InlineData(OuterLane, true)]
    [InlineData(4, false)]
    public void Traffic_behind_a_stopping_player_brakes_flashes_and_overtakes(float lane, bool isThereRoom)
    {
        var drive = new TrafficDrive("coast", 150);
        drive.Race.Host.RunFrames(600);
        // Clears 60 m before and behind the player, so that no car is already too close to brake
        // when he suddenly stands still.
        foreach (var car in drive.Cars.Where(car => MathF.Abs(drive.AheadOf(car)) <= 60))
            car.isDestructed = true;
        drive.Keep(lane, 0);
        drive.Race.Host.RunFrames(1);

        var watch = Watch(drive, 45);
        Assert.Equal(0, watch.Hits);
        Assert.InRange(watch.Flashes, 1, 20);
        // With room, no forward car may be left behind the player after the 45 seconds. Without
        // room, at least one must still be waiting there.
        Assert.Equal(isThereRoom, !drive.Cars.Any(car => car.isMovingForwardAlongSpline && drive.AheadOf(car) < 0));
    }

    [Fact]
    public void Oncoming_cars_flash_their_lights_at_a_player_in_their_lane()
    {
        var drive = new TrafficDrive("coast", 100);
        drive.Keep(-InnerLane, 100);
        var watch = new TrafficWatch(drive);
        // Stops at the first step that has a flash, so exactly one is expected, and gives up after
        // ten seconds.
        for (var seconds = 0f; watch.Flashes == 0 && seconds < 10; seconds += 0.1f)
            watch.Run(0.1f);
        Assert.Equal((1, 0), (watch.Flashes, watch.Hits));
    }

    [Fact]
    public void A_hit_at_the_tail_spins_a_car_round_and_it_drives_on()
    {
        var drive = new TrafficDrive("coast", 0);
        drive.Keep(OuterLane - 2.6f, 0);
        drive.Race.Host.RunFrames(20);
        // Picks the forward car in Line1 with the smallest distance ahead, and only one shorter
        // than 6 m, which leaves out lorries.
        var car = drive
            .Cars.Where(static car => car is { isMovingForwardAlongSpline: true, CurrentRoadLine: RoadLine.Line1, Size3D.Z: < 6 })
            .MinBy(drive.AheadOf)!;
        foreach (var other in drive.Cars.Where(other => other != car && drive.AheadOf(other) < 400))
            other.isDestructed = true;
        // The player comes up at an offset of 3.35, beside the car's lane centre at 5.55. Once the
        // centres are 4.2 m apart he moves over into that lane, so he strikes the tail from the
        // side and not squarely.
        drive.Keep(OuterLane - 2.2f, 110);
        while (drive.AheadOf(car) > 4.2f)
            drive.Race.Host.RunFrames(1);
        drive.Keep(OuterLane, 60);
        // The range ends the loop if the cars miss each other; otherwise it would go on forever.
        while (!car.isHitAtFront && drive.AheadOf(car) is > -10 and < 10)
            drive.Race.Host.RunFrames(1);
        drive.Race.Host.RunFrames(8);
        // Takes the player out of the car's lane, so that he does not block its recovery.
        drive.Keep(0, 0);

        var turned = 0f;
        // Keeps the largest angle between car and road, because the car may have straightened up
        // again by the last frame.
        for (var frame = 0; frame < 100; frame++, drive.Race.Host.RunFrames(1))
            turned = MathF.Max(turned, Angles.Between(car.SplineForward, car.Forward));
        Assert.InRange(turned, 20, 180);
        AssertFindsItsWay(drive, car);
    }

    [Fact]
    public void Traffic_brakes_for_a_car_that_a_crash_has_stopped()
    {
        var drive = new TrafficDrive("coast", 0);
        drive.Keep(-9, 0);
        drive.Race.Host.RunFrames(300);
        // Pairs each forward car with each other one in its lane and takes the closest pair whose
        // centres are 40 to 70 m apart. A car paired with itself has a gap of 0 and drops out.
        // First throws if there is no such pair.
        var (crashed, follower) = (
            from ahead in drive.Cars
            from behind in drive.Cars
            where ahead is { isMovingForwardAlongSpline: true } && behind is { isMovingForwardAlongSpline: true }
            where ahead.CurrentRoadLine == behind.CurrentRoadLine
            let gap = drive.AheadOf(ahead) - drive.AheadOf(behind)
            where gap is > 40 and < 70
            orderby gap
            select (ahead, behind)
        ).First();
        foreach (var other in drive.Cars.Where(other => other != crashed && other != follower))
            other.isDestructed = true;
        // Stages the crash without a collision: the car loses its speed at once, and the skid and
        // stun keep it from simply driving on.
        crashed.Rigidbody.Velocity = default;
        var controller = (SimpleCarController)crashed.SimpleCarController;
        controller.Skid(3);
        controller.Stun(6);

        var closest = float.MaxValue;
        // Measures from bumper to bumper by taking half of both lengths off the distance between
        // the centres: 12 m between two cars of 4.5 m leave 7.5 m. The lower limit below demands
        // that they never touch.
        for (var frame = 0; frame < 300; frame++, drive.Race.Host.RunFrames(1))
            closest = MathF.Min(
                closest,
                Vector3.Distance(crashed.WorldPosition, follower.WorldPosition) - (crashed.Size3D.Z + follower.Size3D.Z) / 2
            );
        Assert.InRange(closest, 0.5f, 40);
    }

    [Theory]
    [InlineData(90, 2)]
    [InlineData(180, 2)]
    [InlineData(90, 6.4f)]
    [InlineData(180, 6)]
    [InlineData(0, -3)]
    public void A_traffic_car_returns_to_its_lane_after_a_crash(float turn, float offset)
    {
        var drive = new TrafficDrive("coast", 0, TrafficDensityPreset.Light);
        drive.Keep(InnerLane, 0);
        drive.Race.Host.RunFrames(20);
        var car = drive.Cars.Where(static car => car is { isMovingForwardAlongSpline: true, Size3D.Z: < 6 }).MinBy(drive.AheadOf)!;
        var (place, rotation) = drive.Map.PlaceAt(drive.Driver.Distance + 30, offset);
        // The turn is applied within the road's own direction, so 90 degrees is across the road
        // and 180 against it, whatever way the road runs there.
        car.Rigidbody.Teleport(place + Vector3.UnitY * 0.1f, rotation * Angles.FromEuler(0, turn, 0));
        car.isRelocated = true;
        AssertFindsItsWay(drive, car);
    }

    [Fact]
    public void A_lorry_nose_to_nose_with_the_player_backs_off_to_let_the_player_out()
    {
        var drive = new TrafficDrive("coast", 0);
        drive.Keep(-InnerLane, 0);
        drive.Race.Host.RunFrames(20);
        var lorry = drive.Cars.Where(static car => car is { isMovingForwardAlongSpline: false, Size3D.Z: > 6 }).MinBy(drive.AheadOf)!;
        foreach (var other in drive.Cars.Where(other => other != lorry))
            other.isDestructed = true;
        // The distance between the centres at which the noses touch: 7 m for a lorry of 10 m and a
        // car of 4 m. The lorry is put 0.1 m beyond that, so the final gap of at least 2.5 m can
        // only come from backing off.
        var noses = (lorry.Size3D.Z + drive.Player.Size3D.Z) / 2;
        var (place, rotation) = drive.Map.PlaceAt(drive.Driver.Distance + noses + 0.1f, -InnerLane);
        lorry.Rigidbody.Teleport(place + Vector3.UnitY * 0.1f, rotation * Angles.FromEuler(0, 180, 0));
        lorry.Rigidbody.Velocity = default;
        lorry.isRelocated = true;

        drive.Race.Host.RunFrames(400);
        Assert.InRange(drive.AheadOf(lorry) - noses, 2.5f, 12);
    }

    [Fact]
    public void Where_a_lane_ends_its_cars_signal_move_over_and_come_back_later()
    {
        var drive = new TrafficDrive("coast", 0, TrafficDensityPreset.Light);
        drive.Keep(-9, 0);
        drive.Race.Host.RunFrames(20);
        var car = drive
            .Cars.Where(static car => car is { isMovingForwardAlongSpline: true, InitialRoadLine: RoadLine.Line1 })
            .MinBy(drive.AheadOf)!;
        foreach (var other in drive.Cars.Where(other => other != car))
            other.isDestructed = true;
        // Builds a road of three pieces: all lanes up to 110 m ahead of the car, 60 m without
        // Line1, then all lanes to the end. For a car at 200 m, its lane is missing from 310 to
        // 370 m.
        var road = drive.Map.Lanes.RoadSegments[0] with { TillSplineEnd = false };
        var roadworks = road with { Length = 60, Lines = [.. road.Lines.Where(static line => line.RoadLine != RoadLine.Line1)] };
        drive
            .Race.Container.Resolve<IRoadLinesInfoProvider>()
            .ActualizeData(
                new([road with { Length = car.SplineTotalTravelDistance + 110 }, roadworks, road with { TillSplineEnd = true }]),
                drive.Race.Container.Resolve<TestMap>().MapSpline!
            );
        drive.Race.Host.RunFrames(1);

        // After 6 seconds the car has to be in the inner lane, and 12 seconds later back in the
        // outer one, each within a metre.
        Watch(drive, 6);
        Assert.Equal(InnerLane, car.SplineOffsetX, 1f);
        Watch(drive, 12);
        Assert.Equal(OuterLane, car.SplineOffsetX, 1f);
    }

    [Fact]
    public void Traffic_stays_when_a_short_cut_costs_a_lap_and_is_new_at_once_after_a_revive()
    {
        var drive = new TrafficDrive("coast", 0);
        drive.Race.Host.RunFrames(30);
        // ToArray keeps the ids of this moment; a lazy query would read the later cars and compare
        // them with themselves.
        var before = drive.Cars.Select(static car => car.Id).ToArray();
        drive.Player.ReplaceSplineTravelLoopsCount(-1);
        drive.Race.Host.RunFrames(3);
        Assert.Empty(before.Except(drive.Cars.Select(static car => car.Id)));
        Assert.All(drive.Cars, car => Assert.InRange(drive.AheadOf(car), 0, 600));

        // The entity is only a message: one flag announces the revive, the other has the entity
        // removed again.
        var revive = CreateEntity.EmptyGameLifecycle();
        revive.isReviveCallback = revive.isDestructed = true;
        drive.Race.Host.RunFrames(15);
        Assert.Empty(before.Intersect(drive.Cars.Select(static car => car.Id)));
        Assert.Contains(drive.Cars, car => car.isMovingForwardAlongSpline && drive.AheadOf(car) < 120);
    }

    [Fact]
    public void Driving_allocates_nothing_while_traffic_spawns_and_despawns()
    {
        var drive = new TrafficDrive("coast", 150);
        // A long run first lets buffers grow and code get compiled, so that the measured 200
        // frames show only what steady driving allocates.
        drive.Race.Host.RunFrames(2000);
        Assert.Equal(0, Allocations.Of(() => drive.Race.Host.RunFrames(200)));
    }

    /// <summary>
    /// Runs a fresh watch over the drive and fails with all its complaints in one message. The
    /// counts begin at zero with each call, while the drive goes on from where it was.
    /// </summary>
    private static TrafficWatch Watch(TrafficDrive drive, float seconds)
    {
        var watch = new TrafficWatch(drive);
        watch.Run(seconds);
        Assert.True(watch.Complaints.Count == 0, string.Join('\n', watch.Complaints));
        return watch;
    }

    /// <summary>
    /// Gives the car 900 frames, then expects it to point along the road within 10 degrees, to be
    /// within 0.8 m of the offset that it steers for, and to drive at normal speed.
    /// </summary>
    private static void AssertFindsItsWay(TrafficDrive drive, GameEntity car)
    {
        drive.Race.Host.RunFrames(900);
        Assert.InRange(Angles.Between(car.SplineForward, car.Forward), 0, 10);
        Assert.Equal(car.SplineTargetOffsetX, car.SplineOffsetX, 0.8f);
        Assert.InRange(car.SimpleCarController.SpeedKmh, 30, 110);
    }
}
