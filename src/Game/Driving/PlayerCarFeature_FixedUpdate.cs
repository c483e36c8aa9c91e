/*
 * Runs the collision work in the physics step. Counting comes before the cooldown, so a new
 * cooldown already loses one step's time in the step that sets it.
 */
using Slipline.Game.Race;

namespace Slipline.Game.Driving;

/// <summary>Shows and counts the player's collisions.</summary>
public sealed class PlayerCarFeature_FixedUpdate : Feature
{
    public PlayerCarFeature_FixedUpdate(ISystemFactory systems)
        : base(systems)
    {
        Add<NotifyDamageEffectUIAboutPlayerDamageSystem_Fixed>();
        Add<CalculatePlayerHitsCountWithBackgroundCarSystem>();
        Add<CalculatePlayerHitsCountWithPvpBotSystem>();
        Add<DecreaseCooldownOnPlayerHitsCountWithPvpBotSystem>();
    }
}
