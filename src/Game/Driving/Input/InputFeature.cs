/*
 * Adds the reading system first, because the duration system uses the isHasSteerInput flag it
 * sets.
 */
namespace Slipline.Game.Driving;

/// <summary>Reads the player's controls.</summary>
public sealed class InputFeature : Feature
{
    public InputFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<ReadMobileInputSystem>();
        Add<UpdateNoSteerInputDuration>();
    }
}
