/*
 * Derives all progress from the current race number and the sizes of the chapters, and stores
 * nothing itself. After the last race the current number points past the last chapter, which the
 * counting methods detect with HasChapter: the campaign count then becomes the total, and the
 * chapter counts use the chapter before.
 */
namespace Slipline.Game.Modes.Campaign;

/// <summary>Counts the completed races. After the end of the campaign the last chapter is the current one.</summary>
public interface IEliminationRaceChapterProgressService
{
    bool IsAllRacesCompleted();
    float GetTotalProgress01();

    /// <summary>Also the current race's place in the whole campaign, counted from 0.</summary>
    int GetCompletedRacesCount();
    int GetTotalRacesCount();
    float GetChapterProgress01();
    int GetCompletedRacesCountInChapter();
    int GetTotalRacesCountInChapter();
}

public sealed class EliminationRaceChapterProgressService(
    IEliminationRaceProgressionService progressionService,
    IEliminationRaceConfigProvider configProvider
) : IEliminationRaceChapterProgressService
{
    private RaceNumber Current => progressionService.GetCurrentRaceNumber();

    public bool IsAllRacesCompleted() => !configProvider.HasRace(Current);

    /// <summary>
    /// Without races the result is 0, where 0 / 0f would give NaN. The cast keeps the fraction: 3
    /// of 12 is 0.25.
    /// </summary>
    public float GetTotalProgress01() => GetTotalRacesCount() is > 0 and var total ? GetCompletedRacesCount() / (float)total : 0;

    /// <summary>
    /// With chapters of 5 and 6 races, race index 2 in chapter index 1 gives 5 + 2 = 7.
    /// </summary>
    public int GetCompletedRacesCount() =>
        configProvider.HasChapter(Current.ChapterIndex)
            ? GetCompletedRacesCountBeforeChapter(Current.ChapterIndex) + Current.RaceIndex
            : GetTotalRacesCount();

    public int GetTotalRacesCount() => GetCompletedRacesCountBeforeChapter(configProvider.GetChaptersCount());

    public float GetChapterProgress01() =>
        GetTotalRacesCountInChapter() is > 0 and var total ? GetCompletedRacesCountInChapter() / (float)total : 0;

    /// <summary>
    /// Past the end this equals GetTotalRacesCountInChapter, so the last chapter's progress stays
    /// at 1.
    /// </summary>
    public int GetCompletedRacesCountInChapter() =>
        configProvider.HasChapter(Current.ChapterIndex) ? Current.RaceIndex : configProvider.GetRacesCount(Current.ChapterIndex - 1);

    public int GetTotalRacesCountInChapter() =>
        configProvider.GetRacesCount(configProvider.HasChapter(Current.ChapterIndex) ? Current.ChapterIndex : Current.ChapterIndex - 1);

    /// <summary>
    /// Leaves out chapterIndex itself, so passing the number of chapters sums them all.
    /// </summary>
    public int GetCompletedRacesCountBeforeChapter(int chapterIndex)
    {
        var count = 0;
        for (var i = 0; i < chapterIndex; i++)
            count += configProvider.GetRacesCount(i);
        return count;
    }
}
