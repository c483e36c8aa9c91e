/*
 * Registers the one system that creates a driver for each newly spawned car.
 */
namespace Slipline.Game.Driving;

/// <summary>Puts drivers into cars.</summary>
public sealed class DriverFeature : Feature
{
    public DriverFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<DriverSpawnSystem>();
    }
}
