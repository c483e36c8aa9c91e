/*
 * Defines two screens as templates: the store with its seven tabs, and the preview in which the
 * player can rev the car. Each template holds a factory that first builds the layout, collecting
 * the parts it needs through As, and then adds the screen component to the root with those parts
 * assigned. Behaviour lives in these components; the code here does nothing but compose and
 * connect. Throttle builds the preview's rev control along with its sound and engine components.
 */
using Slipline.Engine.Sound;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using Slipline.Game.Vehicle;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The store screen, with all its tabs.</summary>
public static class StoreView
{
    /// <summary>
    /// Creates a new template at each read, and the tabs are built when its factory runs, not when
    /// the property is read.
    /// </summary>
    public static ScreenTemplate<SkinsStoreScreen> Template =>
        new(
            "Store",
            () =>
            {
                // A tab needs an entry here, to be part of the layout, and one in the component
                // below, to be known to the screen.
                var root = Screen(
                    "Store",
                    Shade(Anchor.Right, 800, 0.6f),
                    Shade(Anchor.Bottom, 340, 0.9f),
                    Shade(Anchor.Top, 240, 0.9f),
                    Shade(Anchor.Top, 150, 0.8f),
                    CarTabView.Build().As(out var cars),
                    ModifyTabView.Build().As(out var modify),
                    UpgradesTabView.Build().As(out var upgrades),
                    PaintTabView.Build().As(out var paint),
                    WheelsTabView.Build().As(out var wheels),
                    StanceTabView.Build().As(out var stance),
                    NewCarView.Build().As(out var newCar)
                );
                // The root serves twice: it carries the screen component and is also its
                // CanvasGroup.
                return root.SceneObject.Add(
                    new SkinsStoreScreen
                    {
                        CanvasGroup = root,
                        CarSelectionTab = cars,
                        ModifyCarTab = modify,
                        CarUpgradesTab = upgrades,
                        CarPaintTab = paint,
                        RimsSelectionTab = wheels,
                        CarSuspensionTab = stance,
                        NewCarTab = newCar,
                    }
                );
            }
        );

    public static ScreenTemplate<MenuCarPreviewScreen> CarPreview =>
        new(
            "CarPreview",
            () =>
            {
                // The blocker is clear yet a target, and fills the screen. It is handed on as a
                // scene object, so that the screen can switch it as a whole.
                var root = Screen(
                    "CarPreview",
                    BackButton().At(Anchor.TopLeft, Theme.Margin, Theme.TopMargin).As(out var close),
                    Throttle(out var engine).At(Anchor.BottomRight, Theme.Margin, Theme.Margin),
                    Element("Blocker", new Image { Color = Color.Clear, IsTarget = true }).Filling().As(out var blocker)
                );
                return root.SceneObject.Add(
                    new MenuCarPreviewScreen
                    {
                        CanvasGroup = root,
                        CloseButton = close,
                        Engine = engine,
                        Blocker = blocker.SceneObject,
                    }
                );
            }
        );

    /// <summary>
    /// Stacks the rev bar on the button and puts the sound source, the mixer assigner and the
    /// engine component on that one column. The engine goes out to the screen, the column into the
    /// layout.
    /// </summary>
    private static Stack Throttle(out PlayerCarPreviewEngine engine)
    {
        var button = PrimaryButton("Store.Rev", null, KeyCap("W", "RT", Theme.OnAccent));
        // Keeps the focus off this button; its key cap names W and RT as the way to press it.
        button.TakesFocus = false;
        var column = Column(Theme.Gap, ProgressBar(out var revs, Theme.Accent, 14), button).Wide(StoreParts.ColumnWidth);
        // Must exist before the engine component, which takes it as its Starter.
        var starter = column.SceneObject.Add(new AudioSource());
        column.SceneObject.Add<Torvik_AudioMixerAssigner>();
        engine = column.SceneObject.Add(
            new PlayerCarPreviewEngine
            {
                Starter = starter,
                ThrottleButton = button,
                Revs = revs,
            }
        );
        return column;
    }
}
