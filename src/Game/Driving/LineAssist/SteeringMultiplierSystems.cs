/*
 * Sets how strongly the player's steering acts, and reacts to a push from the side. Three of the
 * systems write the same curve steering multiplier on the CarController, so the last one to run
 * decides: PlayerCarRacingFeature adds them as road angle, drift reset, line assist. The
 * NotDoingDrift and DoingDrift flags from ReadPlayerDoingDriftSystem split the first two between
 * them, while the line assist value replaces either.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Config;
using Slipline.Game.World;

namespace Slipline.Game.Driving;

/// <summary>Countersteers while an opponent pushes into the side of the player's car.</summary>
public sealed class ApplyCounterSteerToPlayerWhenTBoneByPvpBotSystem(GameContext game, IStaticDataProvider staticData) : IExecuteSystem
{
    private readonly Group<GameEntity> _opponents = game.GetGroup(GameMatcher.PvpBot);
    private readonly Group<GameEntity> _pushing = game.GetGroup(GameMatcher.AllOf(GameMatcher.PvpBot, GameMatcher.TBoneHit));
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController, GameMatcher.NotDoingDrift)
    );

    public void Execute()
    {
        // Without opponents the system leaves the car's countersteering and turning limit as they
        // are.
        if (_opponents.Count == 0)
            return;
        var config = staticData.GetPlayerConfig();
        // One pushing opponent is enough, and the result is applied again on each run, so
        // countersteering ends on the first run after the last push is gone.
        var isHit = _pushing.Count > 0;
        foreach (var player in _players)
        {
            player.isTBoneHit = isHit;
            if (isHit)
                player.CarController.EnableCounterSteering();
            else
                player.CarController.DisableCounterSteering();
            player.CarController.SetMaxAngularVelocity(isHit ? config.TBoneMaxAngularVelocity : config.DefaultMaxAngularVelocity);
        }
    }
}

/// <summary>Strengthens the steering towards the road's direction.</summary>
public sealed class ModifyPlayerSteeringMultiplierFromRoadAngle_WhenNotDoingDrift_System(
    GameContext game,
    GameLifecycleContext lifecycle,
    IStaticDataProvider staticData
) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _highways = lifecycle.GetGroup(GameLifecycleMatcher.HighwayMap);
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.Player,
            GameMatcher.NotDoingDrift,
            GameMatcher.MovingDirectionAlongSpline,
            GameMatcher.CarController,
            GameMatcher.SpeedKmh,
            GameMatcher.SteerInput,
            GameMatcher.Forward,
            GameMatcher.SplineForward
        )
    );

    public void Execute()
    {
        foreach (var player in _players)
            player.CarController.SetCurveSteeringMultiplier(MultiplierFor(player));
    }

    /// <summary>
    /// A result of 1 leaves the steering at normal strength. It is returned off highways, below the
    /// minimum speed, and while the direction of travel is undefined, because there is then no road
    /// direction to compare with.
    /// </summary>
    private float MultiplierFor(GameEntity player)
    {
        var config = staticData.GetPlayerConfig();
        if (
            _highways.Count == 0
            || player.SpeedKmh < config.MinSpeedKmhForSteerMultiplierFromRoadAngle
            || player.MovingDirectionAlongSpline == DirectionAlongSpline.Undefined
        )
            return 1;
        // A car driving against the spline is compared with the reversed spline direction, so that
        // driving straight gives an angle near 0 and not a half turn.
        var road =
            player.MovingDirectionAlongSpline == DirectionAlongSpline.ForwardAlongSpline ? player.SplineForward : -player.SplineForward;
        var angle = Angles.Signed(road, player.Forward, Vector3.UnitY);
        // Equal signs of angle and input count as steering away, with 0 counted as positive.
        var steersAway = angle >= 0 == player.SteerInput >= 0;
        // The curve value is scaled by the input and never falls below 1. If the curve gives 3, an
        // input of 0.5 back towards the road gives 1.5, while an input of 0.2 gives 0.6, which is
        // raised to 1.
        return steersAway ? 1 : Math.Max(config.SteerMultiplierFromRoadAngle.Evaluate(Math.Abs(angle)) * Math.Abs(player.SteerInput), 1);
    }
}

public sealed class ResetPlayerSteeringMultiplier_WhenDrifting_System(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.DoingDrift, GameMatcher.CarController)
    );

    public void Execute()
    {
        foreach (var player in _players)
            player.CarController.SetCurveSteeringMultiplier(1);
    }
}

/// <summary>
/// Matches on LineAssistAct alone and not on drifting, so its configured multiplier also replaces
/// the reset to 1 of a drifting car.
/// </summary>
public sealed class ModifyPlayerSteeringMultiplier_WhenLineAssistAct_System(GameContext game, IStaticDataProvider staticData)
    : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController, GameMatcher.LineAssistAct)
    );

    public void Execute()
    {
        foreach (var player in _players)
            player.CarController.SetCurveSteeringMultiplier(staticData.GetPlayerConfig().LineAssistSteerMultiplier);
    }
}
