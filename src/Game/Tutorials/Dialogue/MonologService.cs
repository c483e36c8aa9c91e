using Slipline.Game.Ui;

namespace Slipline.Game.Tutorials;

/// <param name="Index">Of this line among the <paramref name="Count"/> lines of the dialogue, from 0.</param>
public readonly record struct MonologLine([property: LocalizationKey] string TextKey, int Index, int Count);

public enum MonologResult
{
    Continued,
    Skipped,
    Interrupted,
}

/// <summary>Speaks lines on the dialogue screen.</summary>
public interface IMonologService
{
    /// <summary>Shows a line and waits for the player's answer. The screen stays until <see cref="Hide"/>.</summary>
    Task<MonologResult> SayAsync(MonologLine line, Func<bool> isInterrupted);

    /// <summary>Answers the current line because the player has tried a key that it shows.</summary>
    void ContinueByDrivingKey();
    void Hide();
}

public sealed class MonologService(
    IFullScreenUIService ui,
    ILocalizationProvider localization,
    ITextModifier textModifier,
    FrameTasks tasks
) : IMonologService
{
    public async Task<MonologResult> SayAsync(MonologLine line, Func<bool> isInterrupted)
    {
        if (ui.IsHidden<MonologScreen>())
            ui.ShowAsync<MonologScreen>().Forget();

        var screen = ui.FindUI<MonologScreen>()!;
        var text = localization.GetLocalizationOrDefault(TextLocalizer.GameTable, line.TextKey, line.TextKey);
        screen.ShowLine(textModifier.ReplaceColorsPlaceholder(text), line.Index, line.Count);
        await tasks.Until(() => screen.Answer != null || isInterrupted());
        return isInterrupted() ? MonologResult.Interrupted : screen.Answer!.Value;
    }

    public void ContinueByDrivingKey() => ui.FindUI<MonologScreen>()!.ContinueByDrivingKey();

    public void Hide() => ui.InstantHide<MonologScreen>();
}
