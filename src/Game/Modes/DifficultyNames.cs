/*
 * Gives the display name of a difficulty, using one word both to build the localization key and as
 * the fallback text.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.Modes;

public static class DifficultyNames
{
    public static string GetLocalizedDifficulty(this ILocalizationProvider localization, Difficulty difficulty)
    {
        // Expert is shown as "Unreal", so its key is Lbl.Diff.Unreal. A value outside the enum
        // throws.
        var name = difficulty switch
        {
            Difficulty.Easy => "Easy",
            Difficulty.Medium => "Medium",
            Difficulty.Hard => "Hard",
            Difficulty.Expert => "Unreal",
            _ => throw new ArgumentOutOfRangeException(nameof(difficulty)),
        };
        return localization.GetLocalizationOrDefault(TextLocalizer.GameTable, $"Lbl.Diff.{name}", name);
    }
}
