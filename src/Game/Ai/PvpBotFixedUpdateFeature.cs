namespace Slipline.Game.Ai;

/// <summary>Runs the opponents in the physics step: hits with the player, their effects, and the push towards the target speed.</summary>
public sealed class PvpBotFixedUpdateFeature : Feature
{
    public PvpBotFixedUpdateFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<UpdatePvpBotRidigbodyMaxAngularVelocitySystem>();
        Add<PvpBotHitWithPlayerSystem>();
        Add<UpdatePvpBotHitDurationWithPlayerSystem>();
        Add<UpdatePvpBotAutoControlConfigOnHitSystem>();
        Add<PvpBotHitCooldownExpirationSystem>();
        Add<UpdatePvpBotAutoControlConfigWithoutHitSystem>();
        Add<ResetPvpBotInteractableWithBackgroundCarsCooldownOnHitSystem>();
        Add<PvpBotInteractableWithBackgroundCarsCooldownExpirationSystem>();
        Add<ApplySpeedDifferenceAccelerationToRigidbodySystem>();
    }
}
