/*
 * Carries the controls from the input entity to player components, and from there to the
 * CarController. The stop in between lets other systems of PlayerCarFeature, such as automatic
 * control and line assist, supply their own values before ApplyPlayerInputToCarControlSystem
 * passes them on. The remaining systems derive state from the throttle and read the drift state
 * back from the controller.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Driving;

// Applies the player's input to the car.

public sealed class ReadInputWhenNoAutoControlSystem(InputContext input, GameContext game) : IExecuteSystem
{
    /// <summary>
    /// All four inputs must be present. Otherwise nothing is copied and the player keeps the values
    /// of the previous run.
    /// </summary>
    private readonly Group<InputEntity> _controls = input.GetGroup(
        InputMatcher.AllOf(InputMatcher.SteerInput, InputMatcher.ThrottleInput, InputMatcher.BrakeInput, InputMatcher.HandbrakeInput)
    );
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player).NoneOf(GameMatcher.AutoControl));

    public void Execute()
    {
        foreach (var controls in _controls)
        {
            foreach (var player in _players)
            {
                player
                    .ReplaceSteerInput(controls.SteerInput)
                    .ReplaceThrottleInput(controls.ThrottleInput)
                    .ReplaceBrakeInput(controls.BrakeInput)
                    .ReplaceHandbrakeInput(controls.HandbrakeInput);
            }
        }
    }
}

public sealed class ApplyPlayerInputToCarControlSystem(GameContext game) : IExecuteSystem
{
    /// <summary>
    /// A player without all four inputs is left out, so the controller is not given a partial set.
    /// </summary>
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(
            GameMatcher.Player,
            GameMatcher.CarController,
            GameMatcher.SteerInput,
            GameMatcher.ThrottleInput,
            GameMatcher.BrakeInput,
            GameMatcher.HandbrakeInput
        )
    );

    public void Execute()
    {
        foreach (var player in _players)
            player.CarController.OverrideInputs(player.SteerInput, player.ThrottleInput, player.BrakeInput, player.HandbrakeInput);
    }
}

/// <summary>Measures the time since the player released the throttle.</summary>
public sealed class UpdatePlayerNoThrottleDurationSystem(GameContext game, ITimeService time) : IExecuteSystem
{
    /// <summary>
    /// Throttle below this counts as released: 0.02 lets the time run on, while 0.03 sets it back
    /// to 0.
    /// </summary>
    private const float MinThrottle = 0.025f;

    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.ThrottleInput, GameMatcher.NoThrottleDuration)
    );

    public void Execute()
    {
        foreach (var player in _players)
            player.ReplaceNoThrottleDuration(player.ThrottleInput >= MinThrottle ? 0 : player.NoThrottleDuration + time.DeltaTime);
    }
}

public sealed class ReadPlayerDoingDriftSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));

    public void Execute()
    {
        foreach (var player in _players)
        {
            player.isDoingDrift = player.CarController.IsDoingDrift;
            // Groups match on present flags, so the opposite state needs a flag of its own. The
            // two must change together, or the steering systems for drifting and for normal
            // driving could both match, or neither. Before the first run a new player has neither.
            player.isNotDoingDrift = !player.isDoingDrift;
        }
    }
}

public sealed class ReadPlayerDoingDriftDonutsSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));

    public void Execute()
    {
        foreach (var player in _players)
            player.isDoingDonuts = player.CarController.IsDoingDriftDonuts;
    }
}
