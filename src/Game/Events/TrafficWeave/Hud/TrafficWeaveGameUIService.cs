/*
 * Forwards the figures and animations of a weaving run to the progress bar on the game screen.
 * Every call goes through Bar, which finds the HUD on demand, and does nothing if there is none;
 * the value is not kept for later. Texts are written into the shared string builder and handed to
 * a label at once, before the next text can overwrite them.
 */
using System.Text;
using Slipline.Engine.Ui;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Game.Events.TrafficWeave;

/// <summary>Gives the scoring systems and the tutorial access to the weaving HUD.</summary>
public interface ITrafficWeaveGameUIService
{
    event Action? onProgressBarShown;

    RectTransform? GetTutorialHighlightTransform();
    void ShowUI();
    void HideUI();
    void SetSpeedMultiplier(float value);

    /// <summary>The HUD has no label for it: it is the same for the whole run.</summary>
    void SetMapMultiplier(float value);

    void SetTotalComboMultiplier(float value);
    void SetTimeLeft(float seconds);
    void SetPoints(int points);

    /// <summary>Shows what a pass has added to the combo.</summary>
    void AnimateComboMultiplier(float comboMultiplier);

    void AnimatePointsLose();
    void AnimateCrash(int leftLifesCount);
}

public sealed class TrafficWeaveGameUIService(IFullScreenUIService ui, IStringBuilderService texts) : ITrafficWeaveGameUIService
{
    public event Action? onProgressBarShown;

    /// <summary>
    /// Keeps the HUD it has found until that is destroyed, then searches again. A failed search
    /// stores null, so the next call searches once more.
    /// </summary>
    private TrafficWeaveGameProgressBar? Bar =>
        field is { IsDestroyed: false } ? field : field = ui.FindUI<GameScreen>()?.Part<TrafficWeaveGameProgressBar>();

    public RectTransform? GetTutorialHighlightTransform() => Bar?.TutorialHighlight;

    public void ShowUI()
    {
        if (Bar is not { } bar)
            return;

        bar.Show();
        // Raised after Show, so that listeners find the HUD already active, and not at all if
        // there is no HUD.
        onProgressBarShown?.Invoke();
    }

    public void HideUI() => Bar?.Hide();

    public void SetSpeedMultiplier(float value) => Bar?.SpeedMultiplierLabel.SetText(Multiplier(value));

    public void SetMapMultiplier(float value) { }

    public void SetTotalComboMultiplier(float value) => Bar?.TotalComboMultiplierLabel.SetText(Multiplier(value));

    public void SetTimeLeft(float seconds) => Bar?.LeftTimeLabel.SetText(texts.CleanReusableSb.AppendTime_MS(seconds));

    public void SetPoints(int points) => Bar?.PointsLabel.SetText(texts.CleanReusableSb.AppendPoints(points));

    /// <summary>
    /// The number goes along with its text because the badge chooses its colour by it.
    /// </summary>
    public void AnimateComboMultiplier(float comboMultiplier) => Bar?.AnimateComboMultiplier(Multiplier(comboMultiplier), comboMultiplier);

    public void AnimatePointsLose() => Bar?.AnimatePointsLose();

    public void AnimateCrash(int leftLifesCount) => Bar?.AnimateCrash(leftLifesCount);

    private StringBuilder Multiplier(float value) => texts.CleanReusableSb.AppendF1(value).Append('x');
}
