/*
 * Orders the steering aids: the last three write the same multiplier, so line assist must stay
 * last to win over road angle and drifting.
 */
namespace Slipline.Game.Driving;

/// <summary>Steering assistance at speed.</summary>
public sealed class PlayerCarRacingFeature : Feature
{
    public PlayerCarRacingFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ApplyCounterSteerToPlayerWhenTBoneByPvpBotSystem>();
        Add<ModifyPlayerSteeringMultiplierFromRoadAngle_WhenNotDoingDrift_System>();
        Add<ResetPlayerSteeringMultiplier_WhenDrifting_System>();
        Add<ModifyPlayerSteeringMultiplier_WhenLineAssistAct_System>();
    }
}
