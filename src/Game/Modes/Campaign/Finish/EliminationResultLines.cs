/*
 * Fills the campaign's part of the finish screen when it is enabled, so the dependencies must be
 * set before that. The lifecycle entities tell whether an elimination race was run and won; the
 * progression service gives the race that follows, from which the chapter lines are derived. After
 * another mode's race the holder is hidden and the labels are left as they are.
 */
using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Campaign;

/// <summary>The campaign's lines on the finish screen: the race, the player's place, and what follows a finished chapter.</summary>
public sealed class EliminationResultLines : UiComponent
{
    private GameLifecycleContext _lifecycle = null!;
    private GameContext _game = null!;
    private IEliminationRaceProgressionService _progression = null!;
    private IEliminationRaceChapterProgressService _progress = null!;
    private IEliminationRaceConfigProvider _configs = null!;
    private IRaceMapsProvider _maps = null!;
    private ILocalizationProvider _localization = null!;

    /// <summary>Hidden after a race of another mode.</summary>
    public required SceneObject Holder { get; init; }
    public required Label RaceLabel { get; init; }
    public required Label PlaceLabel { get; init; }
    public required SceneObject ChapterHolder { get; init; }
    public required Label ChapterLabel { get; init; }
    public required Label NextChapterLabel { get; init; }

    public void SetDependencies(
        GameLifecycleContext lifecycle,
        GameContext game,
        IEliminationRaceProgressionService progression,
        IEliminationRaceChapterProgressService progress,
        IEliminationRaceConfigProvider configs,
        IRaceMapsProvider maps,
        ILocalizationProvider localization
    )
    {
        _lifecycle = lifecycle;
        _game = game;
        _progression = progression;
        _progress = progress;
        _configs = configs;
        _maps = maps;
        _localization = localization;
    }

    protected override void OnEnabled()
    {
        Holder.SetActive(_lifecycle.EliminationRaces().Count > 0);
        if (!Holder.ActiveSelf)
            return;

        // A player who is out was the last of the cars that are still on the road.
        var isWon = _lifecycle.GetGroup(GameLifecycleMatcher.GameWin).Count > 0;
        // Three cars left when the player is out give place 3 of 4; the total is the three
        // opponents and the player.
        PlaceLabel.Text = Say("Campaign.Place", isWon ? 1 : _game.RacingCars().Count, EliminationRaceModeConfigEntity.BotsCount + 1);
        RaceLabel.Text = Say("Campaign.RaceOf", _progress.GetCompletedRacesCount() + 1, _progress.GetTotalRacesCount());

        var next = _progression.GetNextRaceNumber();
        // After a won race, index 0 means that the race was the last of its chapter, since
        // otherwise the next index is at least 1.
        ChapterHolder.SetActive(isWon && next.RaceIndex == 0);
        // The zero-based index of the next chapter is also the one-based number of the won one:
        // after the last race of chapter index 1, next is (2, 0) and the line gets 2.
        ChapterLabel.Text = Say("Campaign.ChapterWon", next.ChapterIndex);
        // Past the last chapter there is no config, and the line says that the campaign is
        // complete. A map that is not found leaves its name empty.
        NextChapterLabel.Text = _configs.FindChapterConfig(next.ChapterIndex) is { } chapter
            ? Say(
                "Campaign.NextChapter",
                _maps.FindRaceMapByHash(chapter.RaceMapHash)?.UIConfig.GetLocalizedName(_localization),
                chapter.RequiredPlayerCarLevel.ToFormattedString()
            )
            : Say("Campaign.Completed");
    }

    /// <summary>
    /// A text with a higher placeholder than there are values makes string.Format throw.
    /// </summary>
    private string Say(string key, params object?[] values) =>
        string.Format(CultureInfo.InvariantCulture, _localization.GetLocalizationOrDefault(TextLocalizer.GameTable, key), values);
}
