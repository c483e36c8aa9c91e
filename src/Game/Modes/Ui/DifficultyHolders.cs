using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes;

/// <summary>Shows the difficulty of a race.</summary>
public abstract class IDifficultyHolder : Component
{
    public abstract void SetDifficultyLevel(Difficulty level);
}

public sealed class CompositeDifficultyHolder : IDifficultyHolder
{
    public required IReadOnlyList<IDifficultyHolder> Holders { get; init; }

    public override void SetDifficultyLevel(Difficulty level)
    {
        foreach (var holder in Holders)
            holder.SetDifficultyLevel(level);
    }
}

/// <summary>Shows one of several bars by the level. Levels without a bar use that of the highest one.</summary>
public sealed class DifficultyHolder : IDifficultyHolder
{
    public required IReadOnlyList<(Difficulty Level, SceneObject Holder)> LevelProgressBars { get; init; }

    public override void SetDifficultyLevel(Difficulty level)
    {
        foreach (var bar in LevelProgressBars)
            bar.Holder.SetActive(false);
        LevelProgressBars
            .OrderByDescending(bar => bar.Level == level)
            .ThenByDescending(static bar => bar.Level)
            .FirstOrDefault()
            .Holder?.SetActive(true);
    }
}

/// <summary>Shows the level's name and a row of marks that are lit up to it, both in its colour.</summary>
public sealed class PaintDifficultyHolder : IDifficultyHolder
{
    private ILocalizationProvider? _localization;

    public required Color DefaultColor { get; init; }
    public required IReadOnlyDictionary<Difficulty, Color> ColorByDifficulty { get; init; }
    public required IReadOnlyList<Image> Images { get; init; }
    public required Label DifficultyLabel { get; init; }

    public void SetDependencies(ILocalizationProvider localization) => _localization = localization;

    public override void SetDifficultyLevel(Difficulty level)
    {
        var color = ColorByDifficulty.GetValueOrDefault(level, DefaultColor);
        DifficultyLabel.Text = _localization?.GetLocalizedDifficulty(Enum.IsDefined(level) ? level : Difficulty.Medium) ?? "";
        DifficultyLabel.Color = color;
        for (var i = 0; i < Images.Count; i++)
            Images[i].Color = i <= (int)level ? color : DefaultColor;
    }
}

public sealed class DummyDifficultyHolder : IDifficultyHolder
{
    public override void SetDifficultyLevel(Difficulty level) { }
}
