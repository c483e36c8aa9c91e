/*
 * Sets up the gearbox of the player's car and passes gear shifts to it. On spawn the saved gearbox
 * type is applied and, if the spawn parameters ask for it, neutral is engaged; the end of the
 * countdown releases it. After that, clicks arrive as input entities and reach the controller only
 * with the manual gearbox.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Driving;

public sealed class PlayerManualGearboxSetupOnSpawnSystem(GameContext game, IPlayerManualGearboxService gearbox) : IExecuteSystem
{
    private readonly Group<GameEntity> _newPlayers = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController, GameMatcher.ViewSpawnedCallback)
    );

    public void Execute()
    {
        // Reads the setting only at spawn. Changes made later reach the car through
        // ModifyPlayerCarControllerGearboxOnChangeService.
        foreach (var player in _newPlayers)
            player.CarController.SetIsAutomaticGearbox(gearbox.GetSavedGearboxType() == GearboxType.Automatic);
    }
}

/// <summary>Keeps the car in neutral before the start, in modes that let the player rev the engine.</summary>
public sealed class TryTurnOnPlayerNeutralGearOnSpawnSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _newPlayers = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.ViewSpawnedCallback, GameMatcher.CarController, GameMatcher.PlayerSpawnParams)
    );

    public void Execute()
    {
        foreach (var player in _newPlayers)
            if (player.PlayerSpawnParams.IsNeutralGearWhileCountdown)
                player.CarController.SetIsNeutralGear(true);
    }
}

public sealed class TurnOffPlayerNeutralGearOnCountdownFinishSystem(GameContext game, MetaContext meta) : IExecuteSystem
{
    /// <summary>
    /// Both components are required, so a countdown that is still running does not release neutral.
    /// </summary>
    private readonly Group<MetaEntity> _starts = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CountdownCallback, MetaMatcher.CountdownFinished)
    );
    private readonly Group<GameEntity> _players = game.GetGroup(
        GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController, GameMatcher.PlayerSpawnParams)
    );

    public void Execute()
    {
        if (_starts.Count == 0)
            return;
        // Tests the same parameter as the spawn system, so neutral is released only for cars that
        // were meant to be put into it.
        foreach (var player in _players)
            if (player.PlayerSpawnParams.IsNeutralGearWhileCountdown)
                player.CarController.SetIsNeutralGear(false);
    }
}

/// <summary>Ignores gear input with the automatic gearbox.</summary>
public sealed class ApplyPlayerGearShiftInputSystem(InputContext input, GameContext game, IPlayerManualGearboxService gearbox)
    : IExecuteSystem
{
    private readonly Group<InputEntity> _shiftsDown = input.GetGroup(InputMatcher.GearShiftDownClicked);
    private readonly Group<InputEntity> _shiftsUp = input.GetGroup(InputMatcher.GearShiftUpClicked);
    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController));

    public void Execute()
    {
        // The clicks are counted first, so the saved setting is looked up only when there is a
        // shift to apply.
        if (_shiftsDown.Count + _shiftsUp.Count == 0 || gearbox.GetSavedGearboxType() != GearboxType.Manual)
            return;
        // Each click shifts one gear. With a click of both kinds in the same run, both shifts are
        // carried out, down before up.
        foreach (var _ in _shiftsDown)
        foreach (var player in _players)
            player.CarController.ShiftGearDown();
        foreach (var _ in _shiftsUp)
        foreach (var player in _players)
            player.CarController.ShiftGearUp();
    }
}
