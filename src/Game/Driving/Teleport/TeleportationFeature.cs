namespace Slipline.Game.Driving;

/// <summary>Moves cars that asked for another place.</summary>
public sealed class TeleportationFeature : Feature
{
    public TeleportationFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<TeleportCarControllerSystem>();
    }
}
