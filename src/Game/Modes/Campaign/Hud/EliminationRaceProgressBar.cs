using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes.Campaign;

/// <summary>Shows the race on the HUD as a bar with its gates and all cars.</summary>
public sealed class EliminationRaceProgressBar : UiComponent, IGameScreenPart
{
    /// <summary>Gaps of up to about this many metres are enlarged, since the whole race would show them as nothing.</summary>
    private const float NearMetres = 20;

    /// <summary>What the enlargement adds to a long gap, as a share of the bar, besides the width of a mark.</summary>
    private const float NearWidth = 0.05f;

    /// <summary>How far a mark may be from its car's real place, as a share of the car's distance to a gate. At 1 it would wait there.</summary>
    private const float ShiftPerDistance = 0.55f;

    /// <summary>Nearer than this to a gate, as a share of the bar, a mark hardly leaves its car's real place.</summary>
    private const float ExactWidth = 0.03f;

    private readonly List<float> _cachedCheckpointsProgresses = new(2);
    private readonly List<float> _opponents = new(EliminationRaceModeConfigEntity.BotsCount);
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

    /// <summary>
    /// The marks show how near the opponents are, and keep apart from each other and from the player's. Only near a gate or
    /// the finish may they overlap, since each mark reaches it together with its car.
    /// </summary>
    public void SetOpponentsProgress01(IReadOnlyList<float> progresses)
    {
        _opponents.Clear();
        for (var i = 0; i < progresses.Count; i++)
            _opponents.Add(progresses[i]);
        _opponents.Sort();

        var ahead = 0;
        while (ahead < _opponents.Count && _opponents[ahead] <= _playerProgress)
            ahead++;
        var last = _playerProgress;
        for (var i = ahead; i < _opponents.Count; i++)
        {
            last = MathF.Max(Enlarge(_opponents[i]), last + MarkWidth);
            _opponents[i] += LimitShift(last - _opponents[i], _opponents[i]);
        }
        last = _playerProgress;
        for (var i = ahead - 1; i >= 0; i--)
        {
            last = MathF.Min(Enlarge(_opponents[i]), last - MarkWidth);
            _opponents[i] -= LimitShift(_opponents[i] - last, _opponents[i]);
        }

        for (var i = 0; i < OpponentMarks.Count; i++)
        {
            OpponentMarks[i].SceneObject.SetActive(i < _opponents.Count);
            if (i < _opponents.Count)
                OpponentMarks[i].SetProgress01(_opponents[i]);
        }
    }

    private float Enlarge(float progress)
    {
        var lead = progress - _playerProgress;
        var near = 1 - MathF.Exp(-MathF.Abs(lead) * _raceMetres / NearMetres);
        return progress + MathF.CopySign(MarkWidth + NearWidth * near, lead);
    }

    /// <summary>
    /// Shrinks a mark's distance from its car's real place near a gate and the finish, down to nothing. A smooth minimum, so that
    /// marks keep their order and never stop.
    /// </summary>
    private float LimitShift(float shift, float progress)
    {
        var toGate = MathF.Abs(1 - progress);
        for (var i = 0; i < _cachedCheckpointsProgresses.Count; i++)
            toGate = MathF.Min(toGate, MathF.Abs(_cachedCheckpointsProgresses[i] - progress));
        var limit = ShiftPerDistance * toGate * toGate / (toGate + ExactWidth);
        return shift / MathF.Pow(1 + MathF.Pow(shift / limit, 4), 0.25f);
    }

    /// <param name="CheckpointProgressBar">Its value places the mark along the bar.</param>
    public sealed record Checkpoint(Image CheckpointImage, IProgressBar CheckpointProgressBar);
}
