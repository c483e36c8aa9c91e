/*
 * Builds the stance tab as two alike blocks of three sliders, front and rear, above one price
 * button that serves both. Axle makes the sliders of a block and gives them to a SuspensionBlock;
 * Build then gives both blocks and the button to a StoreCarSuspensionTab on the tab's own scene
 * object. The sliders hold metres and degrees throughout, and SliderLine converts nothing but the
 * text beside them.
 */
using System.Globalization;
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The tab for ride height, camber and offset of both axles.</summary>
internal static class StanceTabView
{
    private const float StepInMetres = 0.005f;
    private const float StepInDegrees = 1;
    /// <summary>
    /// Scales the shown number and never the slider's value: 0.035 m reads as 35, and one step of
    /// 0.005 m as 5.
    /// </summary>
    private const float MillimetresPerMetre = 1000;

    public static StoreCarSuspensionTab Build() =>
        StoreParts
            .Tab(
                "Stance",
                StoreParts.RightColumn(
                    StoreParts.TabTitle(Icon.Spring, "Store.Stance"),
                    Axle("Store.FrontAxle", isFirst: true).As(out var front),
                    Line(),
                    Axle("Store.RearAxle", isFirst: false).As(out var rear),
                    StoreParts.Hint("Store.Stance.Hint"),
                    PriceButton("Store.Apply", out var price)
                )
            )
            .SceneObject.Add(
                new StoreCarSuspensionTab
                {
                    FrontWheelsSuspensionBlock = front,
                    BackWheelsSuspensionBlock = rear,
                    ApplyModificationsButton = price,
                }
            );

    /// <summary>
    /// The flag marks the block's ride height row as the main one. Build passes true for the front
    /// axle alone, so the tab has a single main row.
    /// </summary>
    private static SuspensionBlock Axle(string key, bool isFirst)
    {
        // The sliders are made ahead of the rows because the same instances go into the layout and
        // into the SuspensionBlock below.
        var height = Slider(CarStance.MinHeight, CarStance.MaxHeight, StepInMetres);
        var angle = Slider(-CarStance.MaxAngle, CarStance.MaxAngle, StepInDegrees);
        var offset = Slider(0, CarStance.MaxOffset, StepInMetres);
        var block = Column(
            0,
            Row(
                    Theme.Gap,
                    Text(TypeStyle.Heading with { Size = 42 }, key).Growing(),
                    PillButton("Store.Reset", Icon.Replay).High(50).As(out var revert)
                )
                .High(64),
            SliderLine("Store.RideHeight", height, "Store.Millimetres", MillimetresPerMetre).As(out var first),
            SliderLine("Store.WheelAngle", angle, "", 1),
            SliderLine("Store.WheelOffset", offset, "Store.Millimetres", MillimetresPerMetre)
        );
        first.SceneObject.Require<SettingRow>().IsMain = isFirst;
        return block.SceneObject.Add(
            new SuspensionBlock
            {
                SuspensionHeightSlider = height,
                WheelAngleSlider = angle,
                WheelOffsetSlider = offset,
                RevertToDefaultButton = revert,
            }
        );
    }

    /// <param name="unitKey">Empty for degrees.</param>
    private static Stack SliderLine(string key, Slider slider, string unitKey, float scale)
    {
        var amount = NumberWithUnit(unitKey, out var number, 32);
        // Subscribing shows nothing until the first change, so the label is also filled once by
        // hand.
        slider.Changed += Show;
        Show(slider.Value);
        return StoreParts.SliderLine(key, Row(0, slider.Wide(236), Row(0, Spacer(), amount).Wide(96)));

        // Rounds before the cast, which would cut 34.99 down to 34. The degree sign joins the
        // number itself, as an empty unit key leaves the unit label without a text key.
        void Show(float value) =>
            number.Text = ((int)MathF.Round(value * scale)).ToString(CultureInfo.InvariantCulture) + (unitKey.Length == 0 ? "°" : "");
    }
}
