/*
 * Builds the campaign's two cards for the finish screen, one for the race and place and one for
 * the chapter and what comes next, and passes their labels to an EliminationResultLines component.
 * The chapter card has its own holder, so it can be hidden without the race card.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Modes.Campaign;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The campaign's cards on the finish screen.</summary>
internal static class CampaignResultView
{
    public static Stack Build()
    {
        var lines = Column(
            10,
            ResultParts.Card(Icon.Flag, HudCaption().As(out var race), out var place),
            ResultParts.Card(Icon.Trophy, HudCaption().As(out var chapter), out var next).As(out var chapterCard)
        );
        var root = Column(0, lines).Named("CampaignResult");
        root.SceneObject.Add(
            new EliminationResultLines
            {
                Holder = lines.SceneObject,
                RaceLabel = race,
                PlaceLabel = place,
                ChapterHolder = chapterCard.SceneObject,
                ChapterLabel = chapter,
                NextChapterLabel = next,
            }
        );
        return root;
    }
}
