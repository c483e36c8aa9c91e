/*
 * Shows a text in one of three colours and hides it as soon as the showing completes. The public
 * methods of the service differ only in the setter that they pass to the private ShowAsync, which
 * fills the screen, awaits it and hides it. The returned task ends after the hiding, so a caller
 * can await it before it opens the next screen.
 */
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Race;

/// <summary>Shows a short text such as "Eliminated" between the end of a race and the finish screen.</summary>
public sealed class TextBeforeFinishScreen : FullScreenUI
{
    public required Label Label { get; init; }
    public required Timeline ShowTimeline { get; init; }
    public required Color WinColor { get; init; }
    public required Color LoseColor { get; init; }
    public required Color NeutralColor { get; init; }

    /// <summary>
    /// Text and colour are set together, so that no colour is left over from an earlier text.
    /// </summary>
    public void SetWinText(string text) => (Label.Text, Label.Color) = (text, WinColor);

    public void SetLoseText(string text) => (Label.Text, Label.Color) = (text, LoseColor);

    public void SetNeutralText(string text) => (Label.Text, Label.Color) = (text, NeutralColor);

    protected override UIAnimation CreateShowAnimation() => new TimelineUIAnimation(ShowTimeline);
}

public interface ITextBeforeFinishScreenService
{
    Task ShowNeutralTextAsync(string text);
    Task ShowWinTextAsync(string text);
    Task ShowLoseTextAsync(string text);
}

public sealed class TextBeforeFinishScreenService(IFullScreenUIService ui) : ITextBeforeFinishScreenService
{
    public Task ShowNeutralTextAsync(string text) => ShowAsync(screen => screen.SetNeutralText(text));

    public Task ShowWinTextAsync(string text) => ShowAsync(screen => screen.SetWinText(text));

    public Task ShowLoseTextAsync(string text) => ShowAsync(screen => screen.SetLoseText(text));

    private async Task ShowAsync(Action<TextBeforeFinishScreen> setText)
    {
        // Filling the screen first keeps an earlier text from appearing. The screen must exist in
        // the UI service, as the "!" checks nothing at run time.
        setText(ui.FindUI<TextBeforeFinishScreen>()!);
        await ui.ShowAsync<TextBeforeFinishScreen>();
        ui.InstantHide<TextBeforeFinishScreen>();
    }
}
