namespace Slipline.Game.Driving;

/// <summary>Asks for cars to be put elsewhere. It happens in the next physics step.</summary>
public interface ITeleportationRequestFactory
{
    void CreateTeleportationForPlayer(Vector3 position, Quaternion rotation);
    void CreateTeleportationForPvpBot(Vector3 position, Quaternion rotation);
}
