/*
 * Looks up chapters and races in the variant of the campaign config that the remote config
 * selects. Every lookup starts from Chapters, and the finders use ElementAtOrDefault, so negative
 * indexes are as harmless as those past the end. The count and the race check build on the finders
 * and need no range checks for the chapter.
 */
using Slipline.Game.Config;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Finds chapters and races of the campaign. Past its end it returns null, false or 0.</summary>
public interface IEliminationRaceConfigProvider
{
    /// <summary>
    /// Returns the config with its variants, not the one chosen for this player.
    /// </summary>
    EliminationRaceModeConfigEntity GetGlobalConfig();
    bool HasChapter(int chapterIndex);
    bool HasRace(int chapterIndex, int raceIndex);
    bool HasRace(RaceNumber raceNumber);
    int GetChaptersCount();
    ChapterConfigEntity? FindChapterConfig(int chapterIndex);
    int GetRacesCount(int chapterIndex);
    RaceConfigEntity? FindRaceConfig(int chapterIndex, int raceIndex);
    RaceConfigEntity? FindRaceConfig(RaceNumber raceNumber);
}

public sealed class EliminationRaceConfigProvider(IStaticDataProvider staticDataProvider, IRemoteConfigService remoteConfigService)
    : IEliminationRaceConfigProvider
{
    /// <summary>
    /// Resolved anew at each access. If the remote value changes, the next call may use another
    /// variant, and an index kept from before may then mean a different race.
    /// </summary>
    private ChapterConfigEntity[] Chapters =>
        GetGlobalConfig()
            .GetAbVariant(
                remoteConfigService.GetInt(
                    RemoteConfigKeys.EliminationRaceModeAbVariant,
                    RemoteConfigKeys.EliminationRaceModeAbVariantDefaultValue
                )
            )
            .Chapters;

    public EliminationRaceModeConfigEntity GetGlobalConfig() => staticDataProvider.GetEliminationRaceModeConfig();

    public bool HasChapter(int chapterIndex) => chapterIndex >= 0 && chapterIndex < GetChaptersCount();

    /// <summary>
    /// A missing chapter has 0 races, so no raceIndex passes.
    /// </summary>
    public bool HasRace(int chapterIndex, int raceIndex) => raceIndex >= 0 && raceIndex < GetRacesCount(chapterIndex);

    public bool HasRace(RaceNumber raceNumber) => HasRace(raceNumber.ChapterIndex, raceNumber.RaceIndex);

    public int GetChaptersCount() => Chapters.Length;

    public ChapterConfigEntity? FindChapterConfig(int chapterIndex) => Chapters.ElementAtOrDefault(chapterIndex);

    public int GetRacesCount(int chapterIndex) => FindChapterConfig(chapterIndex)?.Races.Length ?? 0;

    /// <summary>
    /// Null means that either the chapter or the race is missing; HasChapter tells the two apart.
    /// </summary>
    public RaceConfigEntity? FindRaceConfig(int chapterIndex, int raceIndex) =>
        FindChapterConfig(chapterIndex)?.Races.ElementAtOrDefault(raceIndex);

    public RaceConfigEntity? FindRaceConfig(RaceNumber raceNumber) => FindRaceConfig(raceNumber.ChapterIndex, raceNumber.RaceIndex);
}
