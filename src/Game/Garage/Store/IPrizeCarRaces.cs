namespace Slipline.Game.Garage;

/// <summary>Tells the store where the cars that it does not sell are won.</summary>
public interface IPrizeCarRaces
{
    /// <summary>The race's number in the whole campaign, from 1. Null when no race awards the car.</summary>
    int? FindRaceNumber(int carHash);
}
