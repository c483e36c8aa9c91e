using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Shows the race on the HUD as a bar with its gates and all cars.</summary>
public sealed class EliminationRaceProgressBar : UiComponent, IGameScreenPart
{
    private readonly List<float> _cachedCheckpointsProgresses = new(2);
    private float _playerProgress;

    public required RectTransform TutorialHighlightHolder { get; init; }
    public required IReadOnlyList<IProgressBar> PlayerProgressBars { get; init; }
    public required IReadOnlyList<IProgressBar> OpponentMarks { get; init; }

    /// <summary>The width of a car's mark as a share of the bar.</summary>
    public required float MarkWidth { get; init; }
    public required Color CheckpointCompletedColor { get; init; }
    public required IReadOnlyList<Checkpoint> Checkpoints { get; init; }
    public required EliminationStandingDisplay Standing { get; init; }

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    public void ClearViewBeforeGameStart() => Hide();

    /// <summary>The finish has no mark: it is the end of the bar.</summary>
    public void SetCheckpointsDistances(float startDistance, float[] distances)
    {
        _cachedCheckpointsProgresses.Clear();
        for (var i = 0; i < Checkpoints.Count; i++)
        {
            var mark = Checkpoints[i].CheckpointProgressBar;
            var isUsed = i < distances.Length - 1;
            mark.SceneObject.SetActive(isUsed);
            if (!isUsed)
                continue;

            var progress = distances[i].RemapTo01(startDistance, distances[^1]);
            mark.SetProgress01(progress);
            _cachedCheckpointsProgresses.Add(progress);
        }
    }

    public void SetPlayerProgress01(float progress)
    {
        _playerProgress = progress;
        for (var i = 0; i < PlayerProgressBars.Count; i++)
            PlayerProgressBars[i].SetProgress01(progress);
        for (var i = 0; i < _cachedCheckpointsProgresses.Count; i++)
            Checkpoints[i].CheckpointImage.Color = progress >= _cachedCheckpointsProgresses[i] ? CheckpointCompletedColor : Color.White;
    }

    public void SetOpponentsProgress01(IReadOnlyList<float> progresses)
    {
        for (var i = 0; i < OpponentMarks.Count; i++)
        {
            OpponentMarks[i].SceneObject.SetActive(i < progresses.Count);
            if (i < progresses.Count)
                OpponentMarks[i].SetProgress01(WithRoomForMarks(progresses, progresses[i]));
        }
    }

    /// <summary>Moves an opponent away from the player, so that there is room for the marks of all cars from the one to the other.</summary>
    private float WithRoomForMarks(IReadOnlyList<float> opponents, float progress)
    {
        var lead = progress - _playerProgress;
        var marks = 0;
        for (var i = 0; i < opponents.Count; i++)
        {
            var other = opponents[i] - _playerProgress;
            if (other > 0 == lead > 0 && MathF.Abs(other) <= MathF.Abs(lead))
                marks++;
        }
        return _playerProgress + MathF.CopySign(MathF.Max(MathF.Abs(lead), marks * MarkWidth), lead);
    }

    /// <param name="CheckpointProgressBar">Its value places the mark along the bar.</param>
    public sealed record Checkpoint(Image CheckpointImage, IProgressBar CheckpointProgressBar);
}
