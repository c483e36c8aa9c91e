namespace Slipline.Game.Garage;

/// <summary>Finds the campaign races that award cars. The store does not sell those.</summary>
public interface IPrizeCarRaces
{
    /// <summary>The race's number in the whole campaign, from 1. Null when no race awards the car.</summary>
    int? FindRaceNumber(int carHash);
}
