/*
 * Copies the campaign's progress into a label and a bar each time the component is enabled, and
 * swaps the progress view for the completed view once all races are won.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Shows on a menu screen how many races of the campaign are won.</summary>
public sealed class EliminationRaceProgressionBadge : UiComponent
{
    private IEliminationRaceChapterProgressService _progress = null!;

    public required SceneObject ProgressionHolder { get; init; }
    public required ITextLabelFormatter ProgressionLabel { get; init; }
    public required IProgressBar ProgressionBar { get; init; }
    public required SceneObject CompletedHolder { get; init; }

    public void SetDependencies(IEliminationRaceChapterProgressService progress) => _progress = progress;

    /// <summary>
    /// The service must be set before the first enabling. Progress is read only here, so a later
    /// win shows at the next enabling.
    /// </summary>
    protected override void OnEnabled()
    {
        ProgressionLabel.SetTextParameters(_progress.GetCompletedRacesCount(), _progress.GetTotalRacesCount());
        ProgressionBar.SetProgress01(_progress.GetTotalProgress01());
        // Both holders are set every time, with opposite values, so one left on by an earlier
        // enabling is turned off.
        ProgressionHolder.SetActive(!_progress.IsAllRacesCompleted());
        CompletedHolder.SetActive(_progress.IsAllRacesCompleted());
    }
}
