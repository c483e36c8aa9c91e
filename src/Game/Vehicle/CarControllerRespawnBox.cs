using Slipline.Engine.Physics;
using Slipline.Game.Driving;

namespace Slipline.Game.Vehicle;

/// <summary>
/// A sensor in places that no car should reach. It respawns the player's car on the road; other cars respawn by other
/// means.
/// </summary>
public sealed class CarControllerRespawnBox : Component, ITriggerListener
{
    private ITeleportationRequestFactory _teleportationRequestFactory = null!;

    public Transform? RespawnPoint { get; init; }

    public void SetDependencies(ITeleportationRequestFactory teleportationRequestFactory) =>
        _teleportationRequestFactory = teleportationRequestFactory;

    public void OnTriggerEnter(Collider own, Collider other)
    {
        if (RespawnPoint is not { } point || other.Body?.Get<EntityView>()?.Entity is not { isPlayer: true })
            return;
        _teleportationRequestFactory.CreateTeleportationForPlayer(point.Position, point.Rotation);
    }

    public void OnTriggerStay(Collider own, Collider other) { }

    public void OnTriggerExit(Collider own, Collider other) { }
}
