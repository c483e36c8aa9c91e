using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Shows the race on the HUD as a bar with its gates and all cars.</summary>
public sealed class EliminationRaceProgressBar : UiComponent, IGameScreenPart
{
    /// <summary>Gaps of up to about this many metres are enlarged, since the whole race would show them as nothing.</summary>
    private const float NearMetres = 20;

    /// <summary>What the enlargement adds to a long gap, as a share of the bar.</summary>
    private const float NearWidth = 0.11f;

    private readonly List<float> _cachedCheckpointsProgresses = new(2);
    private readonly List<float> _leads = new(EliminationRaceModeConfigEntity.BotsCount);
    private float _playerProgress;
    private float _raceMetres;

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
        _raceMetres = distances[^1] - startDistance;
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

    /// <summary>The marks show how near the opponents are, and keep apart from each other and from the player's.</summary>
    public void SetOpponentsProgress01(IReadOnlyList<float> progresses)
    {
        _leads.Clear();
        for (var i = 0; i < progresses.Count; i++)
            _leads.Add(progresses[i] - _playerProgress);
        _leads.Sort();

        var ahead = 0;
        while (ahead < _leads.Count && _leads[ahead] <= 0)
            ahead++;
        var last = 0f;
        for (var i = ahead; i < _leads.Count; i++)
            _leads[i] = last = MathF.Max(Enlarge(_leads[i]), last + MarkWidth);
        last = 0;
        for (var i = ahead - 1; i >= 0; i--)
            _leads[i] = last = MathF.Min(Enlarge(_leads[i]), last - MarkWidth);

        for (var i = 0; i < OpponentMarks.Count; i++)
        {
            OpponentMarks[i].SceneObject.SetActive(i < _leads.Count);
            if (i < _leads.Count)
                OpponentMarks[i].SetProgress01(_playerProgress + _leads[i]);
        }
    }

    private float Enlarge(float lead) =>
        lead + MathF.CopySign(NearWidth * (1 - MathF.Exp(-MathF.Abs(lead) * _raceMetres / NearMetres)), lead);

    /// <param name="CheckpointProgressBar">Its value places the mark along the bar.</param>
    public sealed record Checkpoint(Image CheckpointImage, IProgressBar CheckpointProgressBar);
}
