/*
 * Registers TeleportCarControllerSystem in its constructor, which is all the setup this feature
 * does.
 */
namespace Slipline.Game.Driving;

/// <summary>Carries out teleportation requests.</summary>
public sealed class TeleportationFeature : Feature
{
    public TeleportationFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<TeleportCarControllerSystem>();
    }
}
