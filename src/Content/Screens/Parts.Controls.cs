using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Content.Screens;

public static partial class Parts
{
    private static readonly TypeStyle TabStyle = TypeStyle.Strong with { Size = 29 };

    private const float HintHeight = 32;

    /// <summary>The plate of a line reaches beyond its text, which stays flush with the headings.</summary>
    private static readonly Insets LineOverhang = new(-22, 0);

    /// <summary>A row of pills of which one is selected.</summary>
    public static SegmentButtonsBlock TabRow(params IEnumerable<string> keys) => MakeTabs(keys.Select(static key => Text(TabStyle, key)));

    /// <summary>A tab row with names that are not translated.</summary>
    public static SegmentButtonsBlock TabRowOf(params IEnumerable<string> names) =>
        MakeTabs(names.Select(static name => Text(TabStyle).Saying(name)));

    /// <summary>A tab row with untranslated names, after a first tab that stands for all.</summary>
    public static SegmentButtonsBlock FilterRowOf(string allKey, IEnumerable<string> names) =>
        MakeTabs([Text(TabStyle, allKey), .. names.Select(static name => Text(TabStyle).Saying(name))]);

    public static SegmentButtonsBlock TabGrid(IEnumerable<string> keys, int perRow) =>
        MakeTabs(keys.Select(static key => Text(TabStyle, key)), perRow);

    /// <summary>Several rows of pills, for names that the game fills in.</summary>
    public static SegmentButtonsBlock TabGrid(int count, int perRow, out IReadOnlyList<Label> captions)
    {
        captions = [.. Enumerable.Range(0, count).Select(static _ => Text(TabStyle))];
        return MakeTabs(captions, perRow);
    }

    public static Slider Slider(float least = 0, float most = 1, float step = 0)
    {
        var slider = Element(
                "Slider",
                new Slider
                {
                    Least = least,
                    Most = most,
                    Step = step,
                }
            )
            .Sized(420, 56);
        var target = slider.SceneObject.Add(new Image { Color = Color.Clear, IsTarget = true });
        slider.With(
            Box(Theme.Track, 4).Across(Anchor.Left, 8).With(Box(Theme.Accent, 4).Filling().As(out var fill)),
            Box(Theme.Text, 17).Sized(34, 34).At(Anchor.Left).As(out var handle),
            Outline(Theme.Accent, 18, 4).Filling(new Insets(-14, 6)).Hidden().As(out var ring)
        );
        slider.Fill = fill.RectTransform;
        slider.Handle = handle.RectTransform;
        slider.SceneObject.Add(
            new ButtonLook
            {
                Control = slider,
                Plate = target,
                Ring = ring,
                Group = slider.SceneObject.Add(new CanvasGroup()),
                Colors = ButtonColors.Bare with { Hovered = Color.Clear, Pressed = Color.Clear },
            }
        );
        return slider;
    }

    /// <summary>A line with a check box. The whole line can be pressed.</summary>
    public static CheckboxButton CheckBox(string key, string hintKey = "", int hintLines = 1)
    {
        var line = Element(key, new LayoutItem { Height = HeightOfLine(hintKey, hintLines), MinWidth = 360 });
        var on = Tick(Theme.Accent, border: 0).With(Picture(Icon.Check, 30, Theme.OnAccent).At(Anchor.Center));
        var off = Tick(Theme.FaintText, border: 4);
        line.With(
            TickLine(on).As(out var checkedButton),
            TickLine(off).As(out var uncheckedButton),
            Explained(Body(key), hintKey, hintLines).Filling(new Insets(0, 0, 64, 0))
        );
        var box = line.SceneObject.Add(new CheckboxButton { CheckedButton = checkedButton, UncheckedButton = uncheckedButton });
        box.SetIsCheckedWithoutNotify(false);
        return box;

        static Image Tick(Color color, float border) =>
            Element(
                    "Tick",
                    new Image
                    {
                        Color = color,
                        Radius = 9,
                        Border = border,
                    }
                )
                .Sized(42, 42)
                .At(Anchor.Right, -LineOverhang.Right);

        static ExtendedButton TickLine(Image tick) =>
            MakeButton<ExtendedButton>(ButtonColors.Bare, 72, 0, []).Filling(LineOverhang).With(tick);
    }

    /// <summary>A setting: its name on the left, its control on the right, and its hint below both.</summary>
    public static Stack SettingLine(string key, UiComponent control, string hintKey = "")
    {
        foreach (var inner in control.SceneObject.GetAllInChildren<Control>(includeInactive: true))
            inner.TakesFocus = false;
        var line = Explained(Row(Theme.WideGap, Text(TypeStyle.Body with { MinSize = 21 }, key).Wide(0).Growing(), control), hintKey)
            .High(HeightOfLine(hintKey))
            .Named(key);
        var plate = Element(
                "Plate",
                new Image
                {
                    Color = Color.Clear,
                    Radius = Theme.Radius,
                    IsTarget = true,
                }
            )
            .Filling(LineOverhang)
            .With(FocusRing(ButtonColors.Bare, Theme.Radius).As(out var ring));
        line.With(plate);
        plate.Transform.SiblingIndex = 0;
        var row = line.SceneObject.Add(new SettingRow { Value = control });
        line.SceneObject.Add(
            new ButtonLook
            {
                Control = row,
                Plate = plate,
                Ring = ring,
                Group = line.SceneObject.Add(new CanvasGroup()),
                Colors = ButtonColors.Bare,
            }
        );
        return line;
    }

    /// <summary>A slider from 0 to 1 that shows its value in per cent.</summary>
    public static Stack PercentSlider(float width, out Slider slider)
    {
        var row = Row(
            Theme.Gap,
            Slider(step: 0.05f).Wide(width).As(out slider),
            Number(36).Aligned(TextAlign.Right).Wide(100).As(out var label)
        );
        slider.Changed += share => label.Text = $"{MathF.Round(share * 100)}%";
        label.Text = "0%";
        return row;
    }

    /// <summary>Lets all pills of a block share its width evenly.</summary>
    public static SegmentButtonsBlock Even(this SegmentButtonsBlock tabs)
    {
        foreach (var tab in tabs.Buttons)
            tab.Wide(0).Growing().SceneObject.Require<Stack>().Padding = new Insets(12, 0);
        return tabs;
    }

    private static float HeightOfLine(string hintKey, int hintLines = 1) => hintKey.Length > 0 ? 66 + hintLines * HintHeight : 72;

    private static Stack Explained(UiComponent line, string hintKey, int hintLines = 1)
    {
        var column = Column(0, line);
        column.Spread = StackAlign.Middle;
        if (hintKey.Length == 0)
            return column;

        var hint = Text(TypeStyle.Quiet with { Size = 26, MinSize = 20 }, hintKey).High(hintLines * HintHeight);
        hint.Wraps = hintLines > 1;
        hint.VerticalAlign = hintLines > 1 ? VerticalAlign.Top : VerticalAlign.Middle;
        return column.With(hint);
    }

    private static SegmentButtonsBlock MakeTabs(IEnumerable<Label> captions, int perRow = int.MaxValue)
    {
        var tabs = new List<ISegmentButton>();
        var rows = captions.Chunk(perRow).Select(line => Row(10, [.. line.Select(MakeTab)])).ToArray();
        var block = (rows.Length == 1 ? rows[0] : Column(10, rows)).Named("Tabs");
        return block.SceneObject.Add(new SegmentButtonsBlock { Buttons = tabs });

        ExtendedButton MakeTab(Label caption)
        {
            var button = MakeButton<ExtendedButton>(ButtonColors.Tab, 58, 28, [caption.Aligned(TextAlign.Center).Growing()], radius: 29)
                .Named(caption.SceneObject.Name);
            tabs.Add(
                button.SceneObject.Add(
                    new TabButton
                    {
                        Button = button,
                        Look = button.Get<ButtonLook>()!,
                        Caption = caption,
                    }
                )
            );
            return button;
        }
    }
}
