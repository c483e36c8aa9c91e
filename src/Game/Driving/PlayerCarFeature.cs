/*
 * Lists the systems for the player's car in the order in which they depend on each other. A
 * spawned car is set up first, then the inputs are gathered, adjusted and applied, and the drift
 * state is read back. HP display and revive come last.
 */
using Slipline.Game.Race;

namespace Slipline.Game.Driving;

/// <summary>Applies the controls to the player's car and updates its HUD.</summary>
public sealed class PlayerCarFeature : Feature
{
    public PlayerCarFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<RegisterPlayerSystem>();
        Add<EnableSceneObjectActivationFromCameraModeRequestSystem>();
        Add<PlayerManualGearboxSetupOnSpawnSystem>();
        Add<TryTurnOnPlayerNeutralGearOnSpawnSystem>();
        Add<TurnOffPlayerNeutralGearOnCountdownFinishSystem>();
        Add<TurnOffAutoControlOnCountdownFinishSystem>();
        Add<TurnOnAutoControlOnGameFinishSystem>();
        Add<UpdateLineAssistActStatus_WhenEnabled_System>();
        Add<ResetLineAssistActStatus_WhenDisabled_System>();
        Add<ReadInputWhenNoAutoControlSystem>();
        Add<ReadInputWhenAutoControlSystem>();
        // Has to stay after both input readers, which would otherwise overwrite its steering, and
        // before the system that applies the inputs.
        Add<ReadSteerInputWhenLineAssistActSystem>();
        Add<ApplyPlayerInputToCarControlSystem>();
        Add<ApplyPlayerGearShiftInputSystem>();
        Add<UpdatePlayerNoThrottleDurationSystem>();
        Add<ReadPlayerDoingDriftSystem>();
        Add<ReadPlayerDoingDriftDonutsSystem>();
        Add<NotifyUIAboutPlayerHpChangeSystem>();
        Add<NotifyUIAboutPlayerMaxHpChangeSystem>();
        Add<ShowDamageEffectUIWhenPlayerCreatedSystem>();
        Add<HideDamageEffectUIWhenPlayerDestructedSystem>();
        Add<RevivePlayerSystem>();
        Add<TurnOffAutoControlOnReviveSystem>();
    }
}
