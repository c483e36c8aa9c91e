namespace Slipline.Game.Race;

/// <summary>Numbers for those who sit in the car, a flight around it for those who see it.</summary>
public interface ISmartCountdownFactory
{
    Task<MetaEntity> CreateCountdownAsync();
}
