using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Vehicle;
using Slipline.Game.World;

namespace Slipline.Game.Driving;

/// <summary>Steers the car along a highway while the player does not steer. The assist strengthens with time.</summary>
public sealed class UpdateLineAssistActStatus_WhenEnabled_System(
    GameContext game,
    InputContext input,
    GameLifecycleContext lifecycle,
    IRaceMapSelector maps,
    IRoadLinesInfoProvider lanes,
    IStaticDataProvider staticData,
    ITimeService time
) : IExecuteSystem
{
    /// <summary>A fixed frame time in seconds, so that a slow frame does not jerk the wheel.</summary>
    private const float FrameTime = 1 / 60f;

    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.Player,
            GameMatcher.LineAssistEnabled,
            GameMatcher.CarController,
            GameMatcher.MovingDirectionAlongSpline,
            GameMatcher.Forward,
            GameMatcher.Speed,
            GameMatcher.SpeedKmh,
            GameMatcher.SplineTravelDistanceInLoop,
            GameMatcher.SplineOffsetX
        )
    );
    private readonly Group<InputEntity> _controls = input.GetGroup(InputMatcher.NoSteerInputDuration);
    private readonly Group<GameLifecycleEntity> _highways = lifecycle.GetGroup(GameLifecycleMatcher.HighwayMap);

    public void Execute()
    {
        foreach (var player in _players)
        {
            foreach (var controls in _controls)
            {
                var wasActing = player.isLineAssistAct;
                player.isLineAssistAct = ShouldAct(player, controls);
                var strength = Math.Clamp(
                    controls.NoSteerInputDuration / staticData.GetPlayerConfig().NoSteerInputDurationForMaxLineAssist,
                    0,
                    1
                );
                if (_highways.Count > 0)
                    MeasureSteeringToTheLeft(player, controls);
                if (!player.isLineAssistAct)
                    continue;
                // Let a lane change finish by itself: until the assist reaches full strength, the position to hold is where the car is heading.
                var isHolding = wasActing && strength == 1;
                player.ReplaceLineAssistOffsetX(OffsetToHold(player, isHolding ? player.LineAssistOffsetX : OffsetAhead(player)));
                player.ReplaceLineAssistSteerInput(strength * SteerAlongRoad(player));
            }
        }
    }

    private bool ShouldAct(GameEntity player, InputEntity controls)
    {
        if (player.isDoingDrift || player.isAutoControl || controls.isHasSteerInput || _highways.Count == 0)
            return false;
        if (
            player.CarController.Direction == CarMovementDirection.Backward
            || player.SpeedKmh < staticData.GetPlayerConfig().MinLineAssistSpeedKmh
        )
            return false;
        // It would turn a car that stands across the road the wrong way round.
        if (player.MovingDirectionAlongSpline != DirectionAlongSpline.ForwardAlongSpline && player.SpeedKmh < OncomingLanesIntent.MinSpeed)
            return false;
        var road = lanes.GetMainRoadWidthAtDistance(player.SplineTravelDistanceInLoop);
        return road.FromX <= player.SplineOffsetX && player.SplineOffsetX <= road.ToX;
    }

    private void MeasureSteeringToTheLeft(GameEntity player, InputEntity controls)
    {
        if (controls.NoSteerInputDuration >= OncomingLanesIntent.MaxPause && OwnLanes(player).IsInRange(player.SplineOffsetX))
            player.ReplaceSteeredLeftDuration(0);
        else if (controls.SteerInput < 0 && player.SpeedKmh >= staticData.GetPlayerConfig().MinLineAssistSpeedKmh)
        {
            // Beyond the line between the directions, a gently pushed stick counts as much as a key.
            var weight = OwnLanes(player).IsInRange(player.SplineOffsetX) ? -controls.SteerInput : 1;
            player.ReplaceSteeredLeftDuration(player.SteeredLeftDuration + weight * time.DeltaTime);
        }
    }

    /// <summary>The wanted position, or the nearest one that is well on the road, and on the player's own side of it.</summary>
    private float OffsetToHold(GameEntity player, float wanted)
    {
        var isAnySide = player.IsSteeredToOncomingLanes();
        var room = (isAnySide ? lanes.GetMainRoadWidthAtDistance(player.SplineTravelDistanceInLoop) : OwnLanes(player)).WithoutEdges();
        return Math.Clamp(wanted, room.FromX, room.ToX);
    }

    /// <summary>Where the car's present course leads it in the time that the assist takes to return to a position.</summary>
    private float OffsetAhead(GameEntity player)
    {
        var road = maps.GetCurrentRaceMap()!.MapSpline!.CalculatePointAtDistance(player.SplineTravelDistanceInLoop, Vector3.Zero).Forward;
        var aside = Vector3.Dot(player.Forward, Vector3.Cross(Vector3.UnitY, road));
        return player.SplineOffsetX + player.Speed * staticData.GetPlayerConfig().LineAssistReturnDuration * aside;
    }

    private RoadWidthData OwnLanes(GameEntity player) =>
        lanes.GetLanesWidthAtDistance(player.SplineTravelDistanceInLoop, player.MovingDirectionAlongSpline);

    /// <summary>
    /// Following the road's direction alone would drift outward in every bend, so the car also steers back to its position.
    /// </summary>
    private float SteerAlongRoad(GameEntity player)
    {
        var config = staticData.GetPlayerConfig();
        var way = player.MovingDirectionAlongSpline.Way();
        var ahead = player.SplineTravelDistanceInLoop + way * player.Speed * config.LineAssistDistanceMultiplier * FrameTime;
        var road = maps.GetCurrentRaceMap()!.MapSpline!.CalculatePointAtDistance(ahead, Vector3.Zero).Forward;
        var back =
            MathF.Atan2(way * (player.LineAssistOffsetX - player.SplineOffsetX), player.Speed * config.LineAssistReturnDuration)
            * Angles.ToDegrees;
        var angle = Angles.Signed(player.Forward with { Y = 0 }, new Vector3(way * road.X, 0, way * road.Z), Vector3.UnitY) + back;
        return config.SteerInputFromAngleDifference.Evaluate(Math.Abs(angle)) * (angle >= 0 ? 1 : -1);
    }
}

public sealed class ResetLineAssistActStatus_WhenDisabled_System(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player).NoneOf(GameMatcher.LineAssistEnabled)
    );

    public void Execute()
    {
        foreach (var player in _players)
            player.isLineAssistAct = false;
    }
}

public sealed class ReadSteerInputWhenLineAssistActSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.LineAssistAct, GameMatcher.LineAssistSteerInput)
    );

    public void Execute()
    {
        foreach (var player in _players)
            player.ReplaceSteerInput(player.LineAssistSteerInput);
    }
}
