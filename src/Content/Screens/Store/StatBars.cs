using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The bars of a car's stats: white for the present car, the accent for a gain, red for a loss.</summary>
internal static class StatBars
{
    public static CarAllStatsHolderUI Of(IEnumerable<StatType> stats)
    {
        (StatType Stat, CarStatHolderUI Row)[] rows = [.. stats.Select(static stat => (stat, StatRow(stat)))];
        return Column(8, [.. rows.Select(static row => row.Row)]).SceneObject.Add(new CarAllStatsHolderUI { StatHolders = rows });
    }

    /// <summary>
    /// A longer bar always means a better car, and so do a plus and the accent. A lighter car is better, which a number with a
    /// sign would not tell: the weight's row says in words what is better about it.
    /// </summary>
    private static CarStatHolderUI StatRow(StatType stat)
    {
        var isWeight = stat == StatType.Weight;
        var name = Quiet().Growing();
        var (better, worse) = (Number(28).Colored(Theme.Accent), Number(28).Colored(Theme.Worse));
        var (lighter, heavier) = (InWords(better, "Store.Lighter"), InWords(worse, "Store.Heavier"));
        return Column(
            2,
            Row(
                14,
                InWords(name, "Store.LowWeight").Growing(),
                lighter,
                heavier,
                Row(0, Spacer(), NumberWithUnit("", out var value, 34).As(out var amount)).Wide(120)
            ),
            Box(Theme.Track, 5)
                .High(10)
                .With(Fill(Theme.Accent).As(out var betterBar), Fill(Theme.Worse).As(out var worseBar), Fill(Theme.Text).As(out var bar))
        )
            .SceneObject.Add(
                new CarStatHolderUI
                {
                    NameLabel = name,
                    ValueLabel = value,
                    UnitLabel = amount.SceneObject.GetAllInChildren<Label>()[^1],
                    ValueBar = bar,
                    Better = new(better, betterBar) { Holder = lighter.SceneObject },
                    Worse = new(worse, worseBar) { Holder = heavier.SceneObject },
                }
            );

        Label InWords(Label label, string key) =>
            isWeight ? Text(TypeStyle.Quiet with { Color = label.Color }, key).With(label.Hidden()) : label;
    }

    private static GlidingBar Fill(Color color)
    {
        var fill = Box(color, 5).Filling();
        (fill.Fill, fill.FillAmount) = (FillKind.ToRight, 0);
        return fill.SceneObject.Add(new GlidingBar { Image = fill });
    }

    /// <summary>Animates the bars, so that changes stand out.</summary>
    private sealed class GlidingBar : IProgressBar
    {
        private const float Seconds = 0.3f;

        private Tween? _glide;
        private float _progress;

        public required Image Image { get; init; }

        public override float GetProgress01() => _progress;

        public override void SetProgress01(float progress)
        {
            _progress = progress;
            _glide?.Kill();
            _glide = Host.Tweens.Play(
                Tween.Between(Image.FillAmount, progress, Seconds, shown => Image.FillAmount = shown).Eased(Ease.CubicOut)
            );
        }
    }
}
