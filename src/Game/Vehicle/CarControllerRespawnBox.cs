using Slipline.Engine.Physics;
using Slipline.Game.Driving;

namespace Slipline.Game.Vehicle;

/// <summary>A sensor where no car should be: it sends the player's back to the road. Other cars have ways of their own.</summary>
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
