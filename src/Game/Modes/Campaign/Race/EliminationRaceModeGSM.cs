/*
 * Runs a campaign race on the shared race state, supplying its set-up, analytics and update
 * features as type arguments and choosing the map on entry.
 */
using Slipline.Game.App;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Campaign;

/// <summary>The race state of the campaign. It selects the map of the current chapter.</summary>
public sealed class EliminationRaceModeGSM(
    RaceServices services,
    IEliminationRaceProgressionService progression,
    IEliminationRaceConfigProvider configs,
    IRaceMapSelector maps
)
    : BaseGameModeGSM<
        EliminationRaceGameInitializeSystem,
        EliminationRaceAnalytics,
        EliminationRaceModeUpdate_Feature,
        EliminationRaceModeFixedUpdate_Feature
    >(services)
{
    public override Task OnEnterAsync()
    {
        // Precedes the base entry, so that what it starts already finds the chapter's map
        // selected.
        ActualizeSelectedMap();
        return base.OnEnterAsync();
    }

    private void ActualizeSelectedMap()
    {
        // If no chapter is found, the earlier map selection stays.
        if (configs.FindChapterConfig(progression.GetCurrentRaceNumber().ChapterIndex) is { } chapter)
            maps.SetCurrentRaceMap(chapter.RaceMapHash);
    }
}
