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
    IStaticDataProvider staticData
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
                    NoteWayToOncomingLanes(player, controls, strength);
                if (!player.isLineAssistAct)
                    continue;
                // Let a lane change finish by itself: the position to hold is the car's when the assist reaches full strength.
                if (!wasActing || strength < 1)
                    player.ReplaceLineAssistOffsetX(OffsetToHold(player));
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
        var road = lanes.GetMainRoadWidthAtDistance(player.SplineTravelDistanceInLoop);
        return road.FromX <= player.SplineOffsetX && player.SplineOffsetX <= road.ToX;
    }

    /// <summary>Tells a player who steers into the oncoming lanes from one who was thrown there, or let a bend carry the car there.</summary>
    private void NoteWayToOncomingLanes(GameEntity player, InputEntity controls, float strength)
    {
        if (controls.isHasSteerInput && controls.SteerInput < 0)
            player.isSteeredToOncomingLanes = true;
        else if (strength == 1 && OwnLanes(player).IsInRange(player.SplineOffsetX))
            player.isSteeredToOncomingLanes = false;
    }

    /// <summary>The position of the car, or the nearest one that is well on the road, and on the player's own side of it.</summary>
    private float OffsetToHold(GameEntity player)
    {
        var road = player.isSteeredToOncomingLanes ? lanes.GetMainRoadWidthAtDistance(player.SplineTravelDistanceInLoop) : OwnLanes(player);
        var room = road.WithoutEdges();
        return Math.Clamp(player.SplineOffsetX, room.FromX, room.ToX);
    }

    private RoadWidthData OwnLanes(GameEntity player) =>
        lanes.GetLanesWidthAtDistance(player.SplineTravelDistanceInLoop, player.MovingDirectionAlongSpline);

    /// <summary>
    /// Following the road's direction alone would drift outward in every bend, so the car also steers back to its position.
    /// </summary>
    private float SteerAlongRoad(GameEntity player)
    {
        var config = staticData.GetPlayerConfig();
        var ahead = player.SplineTravelDistanceInLoop + player.Speed * config.LineAssistDistanceMultiplier * FrameTime;
        var road = maps.GetCurrentRaceMap()!.MapSpline!.CalculatePointAtDistance(ahead, Vector3.Zero).Forward;
        var way = player.MovingDirectionAlongSpline.Way();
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
