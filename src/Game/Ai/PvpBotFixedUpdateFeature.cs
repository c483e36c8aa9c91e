namespace Slipline.Game.Ai;

/// <summary>An opponent's physics step: hits with the player, what follows from them, and the push towards its target speed.</summary>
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
