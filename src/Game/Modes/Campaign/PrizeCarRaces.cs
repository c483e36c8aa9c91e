/*
 * Numbers the campaign's races from 1 across all chapters in order and finds the first that awards
 * a given car, or null if none does.
 */
using Slipline.Game.Garage;

namespace Slipline.Game.Modes.Campaign;

public sealed class PrizeCarRaces(IEliminationRaceConfigProvider configs) : IPrizeCarRaces
{
    public int? FindRaceNumber(int carHash)
    {
        var races = Enumerable.Range(0, configs.GetChaptersCount()).SelectMany(chapter => configs.FindChapterConfig(chapter)!.Races);
        var index = races.ToList().FindIndex(race => race.CarRewardHash == carHash);
        return index < 0 ? null : index + 1;
    }
}
