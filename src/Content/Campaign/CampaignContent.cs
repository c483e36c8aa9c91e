/*
 * Registers the arches and the race pictures, and checks the campaign's names against the lists of
 * maps, opponents and cars. Checked returns the same data if nothing is wrong and otherwise throws
 * one exception with all findings.
 */
using Slipline.Content.Cars;
using Slipline.Content.Maps;
using Slipline.Engine.Assets;
using Slipline.Engine.Ui;
using Slipline.Game.Config;
using Slipline.Game.Modes.Campaign;

namespace Slipline.Content.Campaign;

/// <summary>The assets that campaign.json names, and the check that it names only maps and cars that exist.</summary>
internal static class CampaignContent
{
    public const string File = "campaign.json";

    /// <summary>"race/picture-07" is the file Maps/Cards/race-07.jpg.</summary>
    private const string PictureKey = "race/picture-";
    private const string PictureFile = "race-";

    public static void Register(AssetRegistry assets)
    {
        RaceArches.Register(assets);
        // "race-07" loses its first five characters and becomes "race/picture-07". The picture is
        // opened inside the function, not while registering.
        foreach (var name in MapCard.Names.Where(static name => name.StartsWith(PictureFile)))
            assets.Register(PictureKey + name[PictureFile.Length..], () => new Sprite(MapCard.Open(name)!));
    }

    /// <exception cref="UserFacingException">Names all mistakes.</exception>
    public static StaticDataConfig Checked(StaticDataConfig data)
    {
        // The search is lazy; ToList runs it to the end, so that one message can list every
        // mistake.
        var mistakes = FindUnknownNames(data.EliminationRaceModeConfig!).ToList();
        return mistakes.Count == 0 ? data : throw new UserFacingException($"{File} has mistakes:\n{string.Join('\n', mistakes)}");
    }

    public static IEnumerable<string> FindUnknownNames(EliminationRaceModeConfigEntity campaign)
    {
        foreach (var chapter in campaign.AbVariants.SelectMany(static variant => variant.Chapters))
        {
            // A map that exists but isn't a highway counts as unknown too.
            if (!MapList.All.Any(map => map.Hash == chapter.RaceMapHash && map.IsHighway))
                yield return $"there is no highway \"{chapter.RaceMapHash}\"";
            // Except also drops duplicates, so a class is reported once per chapter.
            foreach (var tier in chapter.BotCarLevels.Except(OpponentLooks.All.Select(static look => look.Car.Class)))
                yield return $"no opponent drives a car of the class {tier}";
            // Races without a car reward are skipped, so their hash may hold anything.
            foreach (
                var race in chapter.Races.Where(static race => race.HasCarReward && CarList.All.All(car => car.Hash != race.CarRewardHash))
            )
                yield return $"there is no car {race.CarRewardHash} to be won";
        }
    }
}
