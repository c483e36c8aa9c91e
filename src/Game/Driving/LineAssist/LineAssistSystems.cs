using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.Race;
using Slipline.Game.Vehicle;
using Slipline.Game.World.Maps;
using Slipline.Game.World.Roads;

namespace Slipline.Game.Driving;

/// <summary>On a highway, steers the car along the road while the player leaves the wheel alone: the longer, the firmer.</summary>
public sealed class UpdateLineAssistActStatus_WhenEnabled_System(
    GameContext game, InputContext input, GameLifecycleContext lifecycle, IRaceMapSelector maps, IRoadLinesInfoProvider lanes, IStaticDataProvider staticData)
    : IExecuteSystem
{
    /// <summary>Not the real one: a slow frame must not jerk the wheel.</summary>
    private const float FrameTime = 1 / 60f;

    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(
        GameMatcher.Player, GameMatcher.LineAssistEnabled, GameMatcher.CarController, GameMatcher.MovingDirectionAlongSpline, GameMatcher.Forward,
        GameMatcher.Speed, GameMatcher.SpeedKmh, GameMatcher.SplineTravelDistanceInLoop, GameMatcher.SplineOffsetX));
    private readonly Group<InputEntity> _controls = input.GetGroup(InputMatcher.NoSteerInputDuration);
    private readonly Group<GameLifecycleEntity> _highways = lifecycle.GetGroup(GameLifecycleMatcher.HighwayMap);

    public void Execute()
    {
        foreach (var player in _players)
        {
            foreach (var controls in _controls)
            {
                player.isLineAssistAct = ShouldAct(player, controls);
                if (player.isLineAssistAct) player.ReplaceLineAssistSteerInput(SteerAlongRoad(player, controls.NoSteerInputDuration));
            }
        }
    }

    private bool ShouldAct(GameEntity player, InputEntity controls)
    {
        if (player.isDoingDrift || player.isAutoControl || controls.isHasSteerInput || _highways.Count == 0) return false;
        if (player.CarController.Direction == CarMovementDirection.Backward || player.SpeedKmh < staticData.GetPlayerConfig().MinLineAssistSpeedKmh) return false;
        var road = lanes.GetMainRoadWidthAtDistance(player.SplineTravelDistanceInLoop);
        return road.FromX <= player.SplineOffsetX && player.SplineOffsetX <= road.ToX;
    }

    private float SteerAlongRoad(GameEntity player, float handsOff)
    {
        var config = staticData.GetPlayerConfig();
        var ahead = player.SplineTravelDistanceInLoop + player.Speed * config.LineAssistDistanceMultiplier * FrameTime;
        var road = maps.GetCurrentRaceMap()!.MapSpline!.CalculatePointAtDistance(ahead, Vector3.Zero).Forward;
        if (player.MovingDirectionAlongSpline != DirectionAlongSpline.ForwardAlongSpline) road = road with { X = -road.X, Z = -road.Z };
        var angle = Angles.Signed(player.Forward with { Y = 0 }, road, Vector3.UnitY);
        var strength = Math.Clamp(handsOff / config.NoSteerInputDurationForMaxLineAssist, 0, 1);
        return strength * config.SteerInputFromAngleDifference.Evaluate(Math.Abs(angle)) * (angle >= 0 ? 1 : -1);
    }
}

public sealed class ResetLineAssistActStatus_WhenDisabled_System(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player).NoneOf(GameMatcher.LineAssistEnabled));

    public void Execute() { foreach (var player in _players) player.isLineAssistAct = false; }
}

public sealed class ReadSteerInputWhenLineAssistActSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.LineAssistAct, GameMatcher.LineAssistSteerInput));

    public void Execute() { foreach (var player in _players) player.ReplaceSteerInput(player.LineAssistSteerInput); }
}
