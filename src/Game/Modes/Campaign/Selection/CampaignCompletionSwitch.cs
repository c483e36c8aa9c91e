/*
 * Switches two lists of objects by whether all campaign races are completed. Completion is read in
 * OnEnabled alone, so a change while the component is enabled shows when it is next enabled.
 */
namespace Slipline.Game.Modes.Campaign;

/// <summary>Shows some objects until the campaign is complete, and others from then on.</summary>
public sealed class CampaignCompletionSwitch : Component
{
    private IEliminationRaceChapterProgressService _progress = null!;

    public required IReadOnlyList<SceneObject> UntilComplete { get; init; }
    public required IReadOnlyList<SceneObject> OnceComplete { get; init; }

    /// <summary>
    /// Must be called before the component is enabled, because OnEnabled uses the service without a
    /// null check.
    /// </summary>
    public void SetDependencies(IEliminationRaceChapterProgressService progress) => _progress = progress;

    protected override void OnEnabled()
    {
        var isComplete = _progress.IsAllRacesCompleted();
        foreach (var shown in UntilComplete)
            shown.SetActive(!isComplete);
        foreach (var shown in OnceComplete)
            shown.SetActive(isComplete);
    }
}
