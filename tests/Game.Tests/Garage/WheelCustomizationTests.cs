/*
 * Covers the tuning of tyres, axle angles, ride height and rim colour, mostly by putting a record
 * into a store and reading it back through the real services. The cars have a store of their own
 * and the tuning records go to a second one, so a service built anew over that second store shows
 * what was really kept. Trying a part changes only what is shown; owning it and saving it are
 * separate steps, and the tests go through them in that order.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Saving;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Services;
using static Slipline.Game.Garage.WheelAxisType;

namespace Slipline.Game.Tests.Garage;

public class WheelCustomizationTests
{
    private const int NegativeVariant = -1;

    private readonly TestCars _cars = new(new ValueStore());
    private readonly SecureSaveLoad _store = new(new ValueStore(), new DefaultJsonParser());

    public WheelCustomizationTests() => _cars.Initialize();

    [Fact]
    public void Tyres_are_kept_only_once_they_are_owned_and_only_by_that_car()
    {
        var tyres = OpenTyres();
        var shown = new List<int>();
        tyres.onSkinForSelectedCarChanged += shown.Add;
        // Tyre 0 is already on and 2 is repeated, so those two tries raise no event. The first
        // discard below goes back to 0 and the second finds nothing to undo, which leaves 1, 2, 0.
        foreach (var index in (int[])[0, 1, 2, 2])
            tyres.TrySkinAtIndex(index);
        Assert.False(tyres.TrySaveTrySkinAsSelected());
        tyres.DiscardTrySkin();
        tyres.DiscardTrySkin();
        Assert.Equal([1, 2, 0], shown);

        tyres.TrySkinAtIndex(2);
        Assert.Equal(8300, tyres.CalculateSelectedUIEntity().UnlockPrice);
        tyres.UnlockTrySkinForPrice();
        Assert.True(tyres.TrySaveTrySkinAsSelected());
        // A selector opened afresh reads the same store, so this passes only if both the purchase
        // and the choice were written.
        Assert.True(OpenTyres().CalculateUIEntityAtIndex(2).IsUnlockedAndSelectionSaved);
        // Car 2 has bought nothing: it still wears tyre 0, and tyre 2 is locked for it.
        _cars.RequestTrySkinByHash(2);
        Assert.Equal((0, true), (tyres.GetSavedSkinHashForSelectedCar(), tyres.CalculateUIEntityAtIndex(2).IsLocked));
    }

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(-4, 0, false)]
    public void Saved_tyres_that_were_never_bought_are_granted_when_paid_for_and_unknown_ones_come_off(int saved, int shown, bool hasPrice)
    {
        // The record names chosen tyres but has an empty list of owned ones. Tyre 1 exists, so it
        // stays on and shows as locked until it is paid for. No tyre matches -4, so tyre 0 is
        // shown instead, with nothing to pay.
        _store.SetString("cars_customization", $$"""{"c":[{"h":1,"c":[{"t":2,"s":{{saved}},"u":[]}]}]}""");
        var tyres = OpenTyres();
        Assert.Equal((shown, hasPrice), (tyres.GetSelectionSkinIndexForSelectedCar(), tyres.CalculateSelectedUIEntity().IsLocked));
        tyres.UnlockTrySkinForPrice();
        Assert.True(tyres.CalculateSelectedUIEntity().IsUnlockedAndSelectionSaved);
    }

    /// <summary>
    /// The records are damaged in different ways: no list, a null list, null entries with more
    /// axles than values, and a value that is not a number. The angle must then read as 0, so even
    /// the 3 in the third record is ignored.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"CarsModifications":null}""")]
    [InlineData("""{"CarsModifications":[null,{"C":1,"A":null},{"C":1,"A":[0,1],"V":[3]}]}""")]
    [InlineData("""{"CarsModifications":[{"C":1,"A":[0],"V":["low"]}]}""")]
    public void An_axle_value_is_tried_without_a_trace_and_kept_in_its_stored_form(string stored)
    {
        _store.SetString("cr.ax.angl", stored);
        var angles = new CarWheelAngleService(_cars, new CarWheelAngleDataSaver(_store));
        var shown = new List<float>();
        angles.onValueChanged += (_, value) => shown.Add(value);
        angles.TryValue(Front, 3);
        Assert.Equal((true, false), (angles.HasTryValues(Front), angles.HasTryValues(Rear)));
        // Only the first revert has something to undo, hence a single 0 among the events. The save
        // after it finds no tried value and must leave the stored angle at 0.
        angles.RevertTryValues(Front);
        angles.RevertTryValues(Front);
        angles.SaveTryValues(Front);
        Assert.Equal([3, 0], shown);
        Assert.Equal(0, new CarWheelAngleDataSaver(_store).GetAxisValueForCar(1, Front));

        // The rear axle is saved twice to show that -1 replaces 5 in place: its entry stays ahead
        // of the front axle, which was first saved later.
        foreach (var (axis, value) in ((WheelAxisType, float)[])[(Rear, 5), (Front, 2), (Rear, -1)])
        {
            angles.TryValue(axis, value);
            angles.SaveTryValues(axis);
        }
        Assert.Equal("""{"CarsModifications":[{"C":1,"A":[1,0],"V":[-1,2]}]}""", _store.GetString("cr.ax.angl", ""));
        // The comparison with the default looks at the tried 0 and not at the saved 2, so the axle
        // counts as unmodified while a try is open.
        angles.TryValue(Front, 0);
        Assert.Equal((true, false), (angles.HasTryValues(Front), angles.HasAnyModificationsCompareToDefault(Front)));
    }

    /// <summary>
    /// The sign of the angle does not matter, and a step of 1 lowers the axle by 0.0035: 0.2 - 3 x
    /// 0.0035 = 0.1895. The drop is no larger at -20 than at -10. The result is held at 0.1 in the
    /// last row, where 0.12 - 0.035 would give 0.085.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 3, 0.1895f)]
    [InlineData(0.15f, -10, 0.115f)]
    [InlineData(0.15f, -20, 0.115f)]
    [InlineData(0.12f, 10, 0.1f)]
    public void Camber_lowers_an_axle(float height, float angle, float distance) =>
        Assert.Equal(distance, CarSuspensionHeightFetcher.EffectiveDistance(height, angle), 1e-5f);

    /// <summary>
    /// Without a usable colour red reads as 0.5, and a stored red of 90 is cut to 1.
    /// </summary>
    [Theory]
    [InlineData("""{"c":null}""", 0.5f)]
    [InlineData("""{"c":[null,{"c":1,"cl":null}]}""", 0.5f)]
    [InlineData("""{"c":[{"c":1,"cl":{"_color":{"r":90,"g":0,"b":0,"a":1}}}]}""", 1)]
    public void A_rim_colour_survives_a_damaged_record_and_is_kept_for_one_car(string stored, float red)
    {
        _store.SetString("rm_clrs_v3", stored);
        var saver = new RimColorDataSaver(_store, _cars);
        Assert.Equal(red, saver.GetRimColorForCar(1).Color.R);
        saver.SaveRimColorForCar(1, new(Color.White, 0, 0));
        // This save replaces the white one, and null entries are gone from the list, so the text
        // below holds a single record for car 1.
        saver.SaveRimColorForCar(1, new(new Color(0, 1, 0), 1, 0.5f));
        Assert.Equal(
            """{"c":[{"c":1,"cl":{"_color":{"r":0,"g":1,"b":0,"a":1},"Metallic":1,"Smoothness":0.5}}]}""",
            _store.GetString("rm_clrs_v3", "")
        );
        Assert.Equal(0.5f, saver.GetRimColorForCar(2).Color.R);
    }

    private WheelSkinSelector OpenTyres()
    {
        var defaults = new PlayerCustomizationDefaultHashService(_cars);
        // New services over the shared store and cars let a test reopen the shop. The
        // customization service and the selector must agree on the defaults, so they get the same
        // instance.
        return new(
            _cars,
            new PlayerCustomizationService(_store, defaults),
            defaults,
            new FourTyres(),
            Stub.Of<IDrevantAnalytics>(static (method, _) => method == nameof(IDrevantAnalytics.ReportRimBuy) ? true : null),
            new DummyMissionsAggregator(),
            Stub.Of<IRemoteConfigService>(static (_, _) => NegativeVariant)
        );
    }

    private sealed class FourTyres : IWheelSkinDataProvider
    {
        private readonly WheelSkinsConfig _config = new([.. Enumerable.Range(0, 4).Select(Tyre)]);

        /// <summary>
        /// Tyre sets no price itself, so this has to run before a price is read.
        /// </summary>
        public FourTyres() => _config.FillPrices();

        public IReadOnlyList<WheelSkinConfigEntity> AllWheelConfigEntities => _config.CreateAllSkinConfigs();
        public IReadOnlyList<WheelSkinWithPriceConfigEntity> WheelsForPriceConfigEntities => _config.WheelsForPriceConfigs;

        public WheelSkinConfigEntity? FindWheelConfigEntity(int hash) => AllWheelConfigEntities.FindByHash(hash);

        private static WheelSkinWithPriceConfigEntity Tyre(int hash) =>
            new(new())
            {
                SkinHash = hash,
                Name = $"Tyre {hash}",
                Texture = new Texture("tyre", 1, 1, new byte[4]),
            };
    }
}
