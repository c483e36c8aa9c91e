/*
 * Builds the developer panel's scene tree and passes its controls to the components that run it.
 * The template's factory lays out the main sheet first; the layout calls give out buttons and
 * labels as variables, which then fill the initialiser of DevPanelScreen. While that initialiser
 * runs, two further views are hung on the same root, each hidden and each served by a component of
 * its own. Grants makes the currency buttons in pairs and collects them in a list that the screen
 * receives.
 */
using System.Globalization;
using Slipline.Content.Icons;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Developer;
using Slipline.Game.Economy;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The developer panel. Its two views stand at the left edge, so that the car can be driven beside them.</summary>
internal static class DevPanelView
{
    /// <summary>
    /// Also the base for the text width in AddCameraInfo, so a change here carries through to the
    /// paragraphs.
    /// </summary>
    private const float ViewWidth = 540;
    private const float ViewTop = 180;

    /// <summary>
    /// Each read makes a new template. The static lambda captures nothing, so whatever belongs to
    /// one panel, such as the list of grants, has to be created inside the factory.
    /// </summary>
    public static ScreenTemplate<DevPanelScreen> Template =>
        new(
            "DevPanel",
            static () =>
            {
                // Filled by the four Grants calls while the sheet below is being put together, so
                // it is complete by the time the screen takes it. It ends up with eight entries:
                // two amounts for each of four currencies.
                var grants = new List<DevPanelCurrencyButton>();
                var sheet = Panel(
                    Row(Theme.Gap, Heading("Dev.Title").Growing(), Strong().Colored(Theme.Accent).As(out var state)),
                    Line(),
                    Row(
                            48,
                            Column(
                                    Theme.Gap,
                                    SecondaryButton("Dev.FrameRate").As(out var frameRate),
                                    SecondaryButton("Dev.ShowConsole").As(out var showConsole),
                                    SecondaryButton("Dev.HideConsole").As(out var hideConsole),
                                    SecondaryButton("Dev.Inputs").As(out var showStats),
                                    SecondaryButton("Dev.Camera").As(out var showCamera)
                                )
                                .Wide(440),
                            Column(
                                    Theme.Gap,
                                    Grants(Row(0, Picture(Icon.Coin, 44)), CurrencyType.money, 1000, grants),
                                    Grants(Row(0, Picture(Icon.Gem, 44)), CurrencyType.gems, 10, grants),
                                    Grants(Body("Dev.Points"), CurrencyType.PerformancePoints, 10, grants),
                                    Grants(Body("Dev.Experience"), CurrencyType.XP, 100, grants),
                                    SecondaryButton("Dev.DeleteAll", null, KeyCap("Del", Theme.Worse)).As(out var deleteAll)
                                )
                                .Wide(720)
                        )
                        .FromTop(),
                    Line(),
                    PrimaryButton("Dev.Close").As(out var close).Main().GoesBack()
                );
                // SecondaryButton hands back the button and not its caption, so the label is
                // looked up among the children, inactive ones included. The exclamation mark
                // merely quiets the compiler: without a label this line would throw.
                deleteAll.SceneObject.GetInChildren<Label>(includeInactive: true)!.Color = Theme.Worse;
                // It does not ask, so Enter must not reach it: the arrows that drive the car behind the panel also move the focus.
                deleteAll.TakesFocus = false;
                // With focus turned off, this key is the keyboard's way to the button. The key cap
                // in the layout says "Del", so change both together.
                deleteAll.SceneObject.Add(new ShortcutKey { Button = deleteAll, Key = Key.Delete });
                // The dimming and the sheet form the screen's Holder, while the two views hang on
                // root beside it. Switching this part off therefore does not take the views along.
                var content = Layers(Dim(), sheet.At(Anchor.Center)).Filling();
                var root = Screen("DevPanel", content);
                // The initialiser is evaluated before Add is called, so both views and their
                // components are already on root when DevPanelScreen joins them.
                return root.SceneObject.Add(
                    new DevPanelScreen
                    {
                        Holder = content.SceneObject,
                        CloseButton = close,
                        DeleteAllDataButton = deleteAll,
                        ShowFpsButton = frameRate,
                        CurrentGsmLabel = state,
                        ShowPlayerStatsButton = showStats,
                        ShowPlayerCameraButton = showCamera,
                        PlayerStats = AddPlayerStats(root),
                        PlayerCameraInfo = AddCameraInfo(root),
                        DebugConsoleShowButton = showConsole,
                        DebugConsoleHideButton = hideConsole,
                        CurrencyButtons = grants,
                    }
                );
            }
        );

    /// <summary>A row with one button for a small amount and one for a hundred times as much.</summary>
    private static Stack Grants(UiComponent caption, CurrencyType currency, int smallAmount, List<DevPanelCurrencyButton> grants)
    {
        // The growing caption takes up the spare width, which lines the buttons up at the right in
        // each row.
        var row = Row(Theme.Gap, caption.Growing());
        // For example, 1000 gives buttons for 1000 and 100000. The product has to fit an int, so
        // the small amount may be at most 21474836.
        foreach (var amount in (int[])[smallAmount, smallAmount * 100])
        {
            // The plus sign is a literal in the format, and the invariant culture fixes the comma:
            // 1000 reads "+1,000" and 10 reads "+10" in any language.
            var button = SecondaryButton("", null, Number(36, amount.ToString("+#,0", CultureInfo.InvariantCulture))).Wide(200);
            grants.Add(new(button, currency, amount));
            row.With(button);
        }
        return row;
    }

    /// <summary>
    /// The two inputs stand above the line and the car's own values below it. The component goes on
    /// root and not on the view, so hiding the view does not switch the component off.
    /// </summary>
    private static DevPanelPlayerStats AddPlayerStats(CanvasGroup root)
    {
        var view = AddView(
            root,
            "Dev.Inputs",
            out var close,
            Body().As(out var throttle),
            Body().As(out var brake),
            Line(),
            Body().As(out var carThrottle),
            Body().As(out var carBrake),
            Quiet().As(out var clutch),
            Body().As(out var rpm),
            Body().As(out var autoControl)
        );
        return root.SceneObject.Add(
            new DevPanelPlayerStats
            {
                StatsHolder = view,
                CloseButton = close,
                ThrottleInput = throttle,
                BrakeInput = brake,
                CarThrottleInput = carThrottle,
                CarClutchInput = clutch,
                CarBrakeInput = carBrake,
                CarRPM = rpm,
                CarRPMAutoControl = autoControl,
            }
        );
    }

    private static DevPanelCameraInfo AddCameraInfo(CanvasGroup root)
    {
        // 540 - 96 = 444 units, which keeps the wrapped paragraphs narrower than the sheet.
        const float textWidth = ViewWidth - 96;
        var fields = Column(
            Theme.Gap,
            Field("Camera.Tilt", 0.5f, out var angle),
            Field("Camera.Distance", 0.1f, out var distance),
            Field("Camera.Height", 0.1f, out var height),
            Field("Camera.View", 1, out var fov),
            Paragraph("Dev.FieldHint", textWidth).Colored(Theme.QuietText)
        );
        // The fields and the notice share one view but are handed over as separate scene objects,
        // so that each can be switched without the other.
        var view = AddView(root, "Dev.Camera", out var close, fields, Paragraph("Dev.NoCamera", textWidth).As(out var notice));
        return root.SceneObject.Add(
            new DevPanelCameraInfo
            {
                Holder = view,
                CloseButton = close,
                AngleField = angle,
                DistanceField = distance,
                HeightField = height,
                FovField = fov,
                Fields = fields.SceneObject,
                NoCameraNotice = notice.SceneObject,
            }
        );
    }

    /// <summary>
    /// Returns the whole row for the layout and gives out the number field, which sits on the text
    /// box's own object. Six characters have to hold sign and point too: "-12.75" just fits.
    /// </summary>
    private static Stack Field(string key, float step, out NumberField field)
    {
        var box = TextBox(190, maxLength: 6);
        field = box.SceneObject.Add(new NumberField { Field = box, Step = step });
        return Row(Theme.Gap, Body(key).Growing(), box);
    }

    /// <summary>
    /// Frames the given lines with a title above and a back button below, and hangs the result on
    /// root. The view starts hidden, so the caller must keep the returned object to be able to show
    /// it.
    /// </summary>
    private static SceneObject AddView(CanvasGroup root, string titleKey, out ExtendedButton close, params ReadOnlySpan<UiComponent?> lines)
    {
        close = SecondaryButton("Lbl.Back").Main().GoesBack();
        var sheet = Panel([Strong(titleKey).Colored(Theme.Accent), .. lines, close])
            .Wide(ViewWidth)
            .At(Anchor.TopLeft, Theme.Margin, ViewTop);
        // The clear cover keeps the focus away from the screens below.
        var view = Layers(Dim().Tinted(Color.Clear), sheet).Filling().Hidden();
        root.With(view);
        return view.SceneObject;
    }
}
