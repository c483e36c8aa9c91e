namespace Slipline.Game.Race;

/// <summary>Creates a countdown with numbers for the cockpit camera, and with a camera flight around the car for the others.</summary>
public interface ISmartCountdownFactory
{
    Task<MetaEntity> CreateCountdownAsync();
}
