using System.Globalization;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens.Store;

/// <summary>What the tabs of the store have in common: a column on the right, and cards along the bottom.</summary>
internal static class StoreParts
{
    public const float ColumnWidth = 500, CardsHeight = 190, CardsBottom = 40;

    /// <summary>Lies along the bottom, left of the column.</summary>
    public static T LeftOfColumn<T>(this T part, float height, float bottom = CardsBottom) where T : UiComponent
    {
        part.Across(Spot.Bottom, height, y: -bottom);
        (part.RectTransform.OffsetMin, part.RectTransform.OffsetMax) = (new Vector2(Look.Margin, bottom), new Vector2(-Look.Margin - ColumnWidth - 60, bottom + height));
        return part;
    }

    public static Stack RightColumn(params ReadOnlySpan<UiComponent?> parts) => Column(Look.Gap, parts).Wide(ColumnWidth).At(Spot.TopRight, Look.Margin, 118);

    /// <summary>The class in the accent, and the points beside it.</summary>
    public static Image ClassLetter(float size, out Label letter) =>
        Box(Look.Accent, 7).Sized(size, size).With(Number(size * 0.68f).Colored(Look.OnAccent).Aligned(TextAlign.Center).Filling().As(out letter));

    public static CarAllStatsHolderUI Stats(out Stack column)
    {
        StatType[] shown = [StatType.MaxSpeed, StatType.Torque, StatType.Brake, StatType.Stability, StatType.Weight];
        var rows = shown.Select(static type => (type, Row: StatRow(out var holder), Holder: holder)).ToArray();
        column = Column(13, [.. rows.Select(static row => row.Row)]);
        return column.SceneObject.Add(new CarAllStatsHolderUI { StatHolders = [.. rows.Select(static row => (row.type, row.Holder))] });
    }

    private static Stack StatRow(out CarStatHolderUI holder)
    {
        var row = Column(5,
            Row(14,
                Quiet().Shadowed().Growing().As(out var name),
                Number(32).Shadowed().As(out var value),
                Number(28).Colored(Look.Accent).Aligned(TextAlign.Right).Wide(72).As(out var better),
                Number(28).Colored(Look.Worse).Aligned(TextAlign.Right).Wide(72).As(out var worse)),
            Box(Look.Track, 5).High(10).With(Fill(Look.Accent, out var betterBar), Fill(Look.Worse, out var worseBar), Fill(Look.Text, out var bar)));
        holder = row.SceneObject.Add(new CarStatHolderUI { NameLabel = name, ValueLabel = value, ValueBar = bar, Better = new(better, betterBar), Worse = new(worse, worseBar) });
        return row;
    }

    private static Image Fill(Color color, out IProgressBar bar)
    {
        var fill = Box(color, 5).Filling();
        fill.Fill = FillKind.ToRight;
        bar = fill.SceneObject.Add(new ProgressBarFill());
        return fill;
    }
}

/// <summary>Writes a class and its points where a screen has room for them.</summary>
internal sealed class ClassLabels(Label? letter, Label? points) : ICarClassHolder
{
    public void SetClass(CarTierLevel tierLevel, int performancePoints)
    {
        if (letter != null) letter.Text = tierLevel.ToFormattedString();
        if (points != null) points.Text = performancePoints.ToString(CultureInfo.InvariantCulture);
    }
}
