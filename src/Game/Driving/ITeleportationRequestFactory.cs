namespace Slipline.Game.Driving;

/// <summary>Creates requests to teleport cars, which the next physics step carries out.</summary>
public interface ITeleportationRequestFactory
{
    void CreateTeleportationForPlayer(Vector3 position, Quaternion rotation);
    void CreateTeleportationForPvpBot(Vector3 position, Quaternion rotation);
}
