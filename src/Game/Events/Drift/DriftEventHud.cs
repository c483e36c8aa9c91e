/*
 * Carries the clock and the points of the active run to the bar on the game screen. One system
 * shows the bar when a run starts, one writes the values at each execution, and one hides it at
 * tear-down. They reach it through IDriftEventGameUIService, whose calls do nothing while no bar
 * is found.
 */
using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Events.Drift;

/// <summary>Shows the time left and the points of a drift run. The current drift has its own panel, as in every mode.</summary>
public sealed class DriftEventGameProgressBar : UiComponent, IGameScreenPart
{
    public required Label TimerLabel { get; init; }
    public required Label PointsLabel { get; init; }

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>
    /// The bar stays hidden through the countdown, until ShowGameUIOnCountdownFinishSystem shows
    /// it.
    /// </summary>
    public void ClearViewBeforeGameStart() => Hide();
}

public interface IDriftEventGameUIService
{
    void ShowUI();
    void HideUI();
    void UpdateUI(float timeLeft, int totalPoints);
}

public sealed class DriftEventGameUIService(IFullScreenUIService ui, IStringBuilderService texts) : IDriftEventGameUIService
{
    /// <summary>
    /// A bar once found is kept until it is destroyed. After that, or if none was found, the next
    /// access searches the game screen again.
    /// </summary>
    private DriftEventGameProgressBar? Bar =>
        field is { IsDestroyed: false } ? field : field = ui.FindUI<GameScreen>()?.Part<DriftEventGameProgressBar>();

    public void ShowUI() => Bar?.Show();

    public void HideUI() => Bar?.Hide();

    public void UpdateUI(float timeLeft, int totalPoints)
    {
        // The builder is reused, so each text goes to its label before the next one is begun.
        Bar?.TimerLabel.SetText(texts.CleanReusableSb.AppendTime_MS_SM(timeLeft));
        Bar?.PointsLabel.SetText(texts.CleanReusableSb.AppendPoints(totalPoints));
    }
}

public sealed class ShowGameUIOnCountdownFinishSystem(MetaContext meta, IDriftEventGameUIService ui) : IExecuteSystem
{
    private readonly Group<MetaEntity> _starts = meta.GetGroup(EventRun.Start);

    public void Execute()
    {
        if (_starts.Count > 0)
            ui.ShowUI();
    }
}

public sealed class UpdateGameUISystem(GameLifecycleContext lifecycle, IDriftEventGameUIService ui) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _runs = lifecycle.GetGroup(EventRun.Active);

    public void Execute()
    {
        // With no active run nothing is written, and the labels keep their last text.
        foreach (var run in _runs)
            ui.UpdateUI(run.TimeLeft, run.TotalPoints);
    }
}

public sealed class HideGameUIOnTearDownSystem(IDriftEventGameUIService ui) : ITearDownSystem
{
    public void TearDown() => ui.HideUI();
}
