/*
 * Registers the systems in an order that carries data from one to the next within a frame:
 * requests switch the collisions, the tracking systems mark which cars are near, the fading
 * systems react to those marks, and the last two clean up the marks and the requests.
 */
namespace Slipline.Game.Ai;

/// <summary>Switches the collisions of ghost opponents, fades them near the player, and hides traffic that blocks the view.</summary>
public sealed class NearPlayerFeature : Feature
{
    public NearPlayerFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<Process_EnableCollisionBetweenCharactersRequest_System>();
        Add<Process_DisableCollisionBetweenCharactersRequest_System>();
        Add<Player_MarkAsObstacle_WhenEnableCollisionBetweenCharacters_System>();
        Add<Player_MarkAsNonObstacle_WhenDisableCollisionBetweenCharacters_System>();
        Add<PvpBot_EnableCollisionWithPlayer_WhenEnableCollisionBetweenCharacters_System>();
        Add<PvpBot_DisableCollisionWithPlayer_WhenDisableCollisionBetweenCharacters_System>();
        Add<PassBlockingPlayerSystem>();
        Add<TrackEnterNearPlayerSystem>();
        Add<TrackExitNearPlayerSystem>();
        Add<InitializeNearPlayerBehaviourOnSpawnSystem>();
        Add<ApplyTransparentWhenNearPlayerSystem>();
        Add<ApplyOpaqueWhenNotNearPlayerSystem>();
        Add<UpdateNearPlayerBehaviourPercentageSystem>();
        Add<HideBlockingTrafficSystem>();
        Add<TrackHiddenByPlayerSystem>();
        // Has to follow both apply systems, which find their cars by this mark. Cleared earlier, a
        // car would come near without fading.
        Add<ResetNearPlayerStatusChangedSystem>();
        Add<MarkAsDestructed_CompletedEnableDisableCollisionRequests_System>();
    }
}
