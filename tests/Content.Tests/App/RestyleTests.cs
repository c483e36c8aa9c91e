/*
 * Customises the player's car through the store and compares what the scene really shows. Look.Of
 * reads colours, meshes and stance from the live car, and the record's equality then compares a
 * look from the garage with one from a race or after a restart. The first test buys a full set of
 * looks, tries on others without paying and expects just the bought ones to remain. The other two
 * cover a livery that is taken off and the engine sound of the car preview.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Garage;
using Slipline.Game.Ui;
using Slipline.Game.Vehicle;
using static Slipline.Content.Tests.App.StoreVisit;

namespace Slipline.Content.Tests.App;

/// <summary>Customising paint, wheels and stance in the whole game.</summary>
public sealed class RestyleTests
{
    private const int Plenty = 100_000;

    [Fact]
    public void Bought_looks_are_on_the_car_in_the_garage_in_a_race_and_after_a_restart()
    {
        using var visit = new StoreVisit(Plenty);
        var (game, hub, paint) = (visit.Game, visit.Store.ModifyCarTab, visit.Store.CarPaintTab);
        // Taken before any purchase, as the reference for the default stance and for the untouched
        // second car.
        var factory = Look.Of(game);
        var swatches = paint.Controls.ColorPicker.Swatches;
        var rims = RimList.Designs.ToList();
        // The design right after the first car's own rim, which is the card that one press of
        // Right reaches below. The test later previews the one after it, so both must exist in the
        // list.
        var boughtRim = rims.FindIndex(static rim => rim.Key == First.Shape.Rims[0]) + 1;
        var (rimName, rimDesign) = rims[boughtRim];
        visit.Press(
            visit.Cars.ModifyCarButton,
            hub.PaintButton,
            swatches[7].Button,
            Segment(paint.BodyPartSegments, 1),
            swatches[12].Button
        );
        Tap(Key.E);
        // One payment covers the body, the accents and the rims, whose colours were all picked
        // before it.
        visit.Press(swatches[2].Button, paint.PaintButton.AffordableButton);

        // Enter twice buys the focused card.
        Tap(Key.Escape);
        visit.Press(hub.RimsStoreButton);
        Tap(Key.Right, Key.Enter, Key.Enter, Key.E);
        visit.Press(visit.WheelCard(2), visit.Store.RimsSelectionTab.BuySkinForPriceButton.AffordableButton);

        Tap(Key.Escape);
        visit.Press(hub.SuspensionButton);
        Tap(Key.Right, Key.Right, Key.Down, Key.Right, Key.Down, Key.Right);
        visit.Press(visit.Store.CarSuspensionTab.ApplyModificationsButton.AffordableButton);
        var bought = Look.Of(game);
        Assert.Equal(
            new Look(swatches[7].Color, swatches[12].Color, swatches[2].Color, "Rim " + rimName, "tyre Boulevard", 1, 0.005f, 0.2065f),
            bought
        );
        // The subtracted amounts follow the purchases: paint, rim, tyre and stance.
        Assert.Equal(Plenty - 400 - rimDesign.Price.Price - 800 - 1_000, visit.Money);
        // Fitting another tyre to the car must leave the shared rubber material as it was.
        Assert.Equal("tyre", WheelShape.Rubber.BaseMap!.Name);

        // Back to the default height without paying: the car shows it at once, but the bought
        // height must return when the tab is left.
        visit.Store.CarSuspensionTab.FrontWheelsSuspensionBlock.RevertToDefaultButton.Submit();
        Assert.Equal(factory.Height, Look.Of(game).Height);
        Tap(Key.Escape);
        visit.Press(hub.RimsStoreButton);
        visit.Press(visit.WheelCard(boughtRim + 1));
        // Only the rim differs, which also shows that the unpaid height is gone.
        Assert.Equal(bought with { Rim = "Rim " + rims[boughtRim + 1].Key }, Look.Of(game));
        Tap(Key.Escape);
        visit.Press(hub.PaintButton, Segment(paint.PartTypeSegments, 1), swatches[0].Button);
        Tap(Key.Escape, Key.Escape, Key.Escape);
        // Leaving the store drops the unpaid rim and colour.
        Assert.Equal(bought, Look.Of(game));

        game.StartFreeRide(0);
        game.Drive(new KeyHolder(), 0.1f);
        Assert.Equal(bought, Look.Of(game));

        // The restart replaces the game, so from here the code reads visit.Game; the local
        // variable and Tap still refer to the old one.
        visit.Restart();
        Assert.Equal(bought, Look.Of(visit.Game));
        visit.TryOn(Second);
        // The second car wears its own paint and rims on the default stance, so the purchases
        // belong to the first car alone.
        Assert.Equal(
            factory with
            {
                Paint = Second.Shape.Paint,
                Accents = Second.Shape.Accent,
                Rim = "Rim " + Second.Shape.Rims[0],
            },
            Look.Of(visit.Game)
        );

        void Tap(params Key[] keys)
        {
            foreach (var key in keys)
                game.Tap(key);
        }
    }

    [Fact]
    public void The_paint_tab_takes_a_livery_off_and_the_livery_stays_owned()
    {
        using var visit = new StoreVisit(Plenty);
        // The look without a livery, to compare with once the livery has been removed.
        var (plain, paint) = (visit.Worn, visit.Store.CarPaintTab);
        visit.Press(visit.Cars.LiverySegmentButtons[1].Button, visit.Cars.BuySkinForPriceButton.AffordableButton);
        visit.Press(visit.Cars.ModifyCarButton, visit.Store.ModifyCarTab.PaintButton);
        // The colours cannot be picked while a livery covers the paint.
        Assert.False(paint.ColorPickerHolder.ActiveInHierarchy);
        visit.Press(paint.RemoveLiveryButton);
        Assert.Equal((true, plain), (paint.ColorPickerHolder.ActiveInHierarchy, visit.Worn));

        visit.Restart();
        Assert.Equal(0, visit.Cars.LiverySegmentButtonsBlock.SelectionIndex);
        visit.Press(visit.Cars.LiverySegmentButtons[1].Button);
        // The livery is selected again, and there is nothing left to buy.
        Assert.False(visit.Cars.BuySkinForPriceButton.IsLive);
    }

    [Fact]
    public void The_preview_starts_the_engine_revs_it_by_key_and_trigger_and_silences_it_again()
    {
        using var visit = new StoreVisit(0, remote: """{ "car_preview_enabled": true }""");
        var game = visit.Game;
        var engine = game.Find<EngineSynthesiser>()!;
        visit.Press(visit.Cars.EnterPreviewModeButton);
        var preview = game.Find<MenuCarPreviewScreen>()!.Engine;
        // The starter is heard first; the engine's own sound may not begin until the preview
        // reports it as running.
        Assert.Equal((true, false), (preview.Starter.IsPlaying, engine.IsLive));
        game.Wait("The engine", () => preview.IsRunning);
        Assert.True(IsHeard());

        Assert.Equal(10_000, RpmAfter(() => game.Host.Input.Set(Key.W, true)), 1f);
        Assert.Equal(1_200, RpmAfter(() => game.Host.Input.Set(Key.W, false)), 1f);
        // Half the trigger gives half the range above idle: 1,200 + 0.5 × (10,000 − 1,200) =
        // 5,600. The trigger stays held, so leaving must silence the engine even with the throttle
        // open.
        Assert.Equal(5_600, RpmAfter(() => game.Host.Input.Set(PadAxis.RightTrigger, 0.5f)), 1f);

        game.Tap(Key.Escape);
        game.Pass(0.5f);
        Assert.Equal((false, false), (preview.IsRunning, IsHeard()));

        // A voice may still exist while it is inaudible, so its gain decides.
        bool IsHeard() => game.Host.Sound.Voices.Any(static voice => voice is { Stream: EngineVoice, Heard.Gain: > 0.01f });

        float RpmAfter(Action input)
        {
            input();
            // One second lets the engine speed settle before it is read.
            game.Pass(1);
            return engine.EngineRpm;
        }
    }

    private static Button Segment(ISegmentButtonsBlock block, int index) => block.SceneObject.GetAllInChildren<Button>()[index];

    /// <summary>The appearance of the player's car, and the stance of its front axle.</summary>
    private sealed record Look(
        Color Paint,
        Color Accents,
        Color RimColor,
        string Rim,
        string Tyre,
        float Camber,
        float Offset,
        float Height
    )
    {
        public static Look Of(PlayedGame game)
        {
            var car = game.Find<CarStance>()!;
            // Exactly one mesh may hang on the wheel, so a former rim that was left behind fails
            // here.
            var rim = Assert.Single(car.Model.Wheels[3].RimParent.GetAllInChildren<MeshRenderer>());
            var wheel = car.Front.Wheels[0];
            // The suspension distance is rounded to four decimals because the record compares its
            // floats exactly.
            return new(
                car.Model[CarSlot.Paint].BaseColor,
                car.Model[CarSlot.Accent].BaseColor,
                rim.Materials[WheelShape.Rim].BaseColor,
                rim.SceneObject.Name,
                rim.Materials[WheelShape.Tyre].BaseMap!.Name,
                wheel.Camber,
                wheel.Offset,
                MathF.Round(wheel.WheelCollider.SuspensionDistance, 4)
            );
        }
    }
}
