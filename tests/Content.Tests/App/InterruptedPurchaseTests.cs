/*
 * Makes one purchase after another in a single store visit and looks at the files on the disk
 * after saves that were blocked at different points. Buy submits a price button and calls Save
 * three times: with the first file blocked, with the second blocked, and with neither. Wherever
 * the disk shows a changed wallet, it must show the changed goods too. The blocked saves have to
 * come first, because a completed one leaves nothing to interrupt.
 */
using System.Text.Json.Nodes;
using Slipline.Engine.Input;
using Slipline.Engine.Saving;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using static Slipline.Content.Tests.App.StoreVisit;

namespace Slipline.Content.Tests.App;

/// <summary>
/// Files are replaced atomically, so a killed program leaves one of few states: no file written, one, or both. These tests
/// create each state by letting the other writes fail.
/// </summary>
public sealed class InterruptedPurchaseTests
{
    private static readonly string[] Files = ["settings.json", "progress.json"];

    [Fact]
    public void An_interrupted_purchase_never_loses_both_the_money_and_the_goods()
    {
        using var visit = new StoreVisit(1_000_000);
        var (store, car) = (visit.Store, Second.Hash);
        // One purchase below costs gems, which the coins given to the visit cannot pay.
        visit.Game.Get<GemsController>().IncreaseSoftCurrency(100);
        visit.TryOn(Second);
        Buy(visit, visit.Cars.BuySkinForPriceButton, "unlocked.character.skins", "character.skin");

        visit.Press(store.NewCarTab.ContinueButton, visit.Cars.LiverySegmentButtons[1].Button);
        Buy(visit, visit.Cars.BuySkinForPriceButton, "cars_customization");

        visit.Press(visit.Cars.LiverySegmentButtons[0].Button, visit.Cars.ModifyCarButton, store.ModifyCarTab.UpgradesButton);
        Buy(visit, store.CarUpgradesTab.UpgradePriceButton, $"stat_{car}_0");

        store.Click_Back();
        visit.Press(store.ModifyCarTab.PaintButton, store.CarPaintTab.Controls.ColorPicker.Swatches[0].Button);
        Buy(visit, store.CarPaintTab.PaintButton, $"v2_bdclr_p0_{car}", $"v2_bdclr_p1_{car}", "rm_clrs_v3");

        store.Click_Back();
        visit.Press(store.ModifyCarTab.RimsStoreButton);
        visit.Press(visit.WheelCard(4));
        Buy(visit, store.RimsSelectionTab.BuySkinForPriceButton, "cars_customization");

        visit.Game.Tap(Key.E);
        visit.Press(visit.WheelCard(4));
        Assert.Equal(CurrencyType.gems, store.RimsSelectionTab.BuySkinForPriceButton.Currency);
        Buy(visit, store.RimsSelectionTab.BuySkinForPriceButton, "cars_customization");

        store.Click_Back();
        visit.Press(store.ModifyCarTab.SuspensionButton);
        // Each slider has to move, because the purchase is expected to change all three saved
        // stance values.
        foreach (var slider in store.CarSuspensionTab.SceneObject.GetAllInChildren<Slider>())
            slider.Steer(Vector2.UnitX);
        Buy(visit, store.CarSuspensionTab.ApplyModificationsButton, "cr.ax.angl", "cr.ax.ofst", "cr.ax.susp");
    }

    /// <param name="goods">The saved values that the purchase changes.</param>
    private static void Buy(StoreVisit visit, DoublePriceButton button, params string[] goods)
    {
        var (data, price) = (visit.Game.Data, button.Price);
        var wallet = button.Currency == CurrencyType.gems ? "gems" : "coins";
        // This save puts earlier changes on the disk, so that later differences come from this
        // purchase alone.
        var before = Save(data);
        // Run no frame: all changes of one frame are saved together.
        button.AffordableButton.Submit();
        Dictionary<string, string>[] ends = [Save(data, stopsAt: Files[0]), Save(data, stopsAt: Files[1]), Save(data)];

        Assert.Equal(int.Parse(before[wallet]) - price, int.Parse(ends[^1][wallet]));
        // A state with the old wallet is skipped, since no money is lost there. A missing key
        // reads as null, so goods saved for the first time count as changed.
        foreach (var end in ends.Where(end => end[wallet] != before[wallet]))
            Assert.All(goods, key => Assert.NotEqual(before.GetValueOrDefault(key), end.GetValueOrDefault(key)));
    }

    /// <returns>The files on the disk afterwards.</returns>
    private static Dictionary<string, string> Save(SaveFolder data, string? stopsAt = null)
    {
        string[] stopped = stopsAt == null ? [] : [stopsAt, Path.ChangeExtension(stopsAt, "previous.json")];
        // A directory with the name of the temporary file makes the write fail. For settings.json
        // these are settings.json.new and settings.previous.json.new. ToList creates them before
        // the flush; a lazy query would not run until afterwards.
        var inTheWay = stopped.Select(file => Directory.CreateDirectory(data.PathOf(file + ".new"))).ToList();
        data.Flush();
        inTheWay.ForEach(static folder => folder.Delete());
        // Both files are merged into one dictionary, which throws if they share a top-level key.
        return Files
            .SelectMany(file => JsonNode.Parse(File.ReadAllText(data.PathOf(file)))!.AsObject())
            .ToDictionary(static value => value.Key, static value => $"{value.Value}");
    }
}
