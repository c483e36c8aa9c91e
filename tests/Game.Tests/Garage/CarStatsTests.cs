using System.Reflection;
using System.Text.Json;
using Slipline.Content.Screens;
using Slipline.Engine.Saving;
using Slipline.Game.App;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Tests.Garage;

public class CarStatsTests
{
    private readonly ValueStore _values = new();
    private readonly TestCars _cars;
    private readonly StatInfoService _stats;
    private readonly List<string> _reports;

    public CarStatsTests()
    {
        _cars = new TestCars(_values);
        _cars.Initialize();
        var analytics = DispatchProxy.Create<IDrevantAnalytics, AnalyticsRecorder>();
        _reports = ((AnalyticsRecorder)analytics).Reports;
        _stats = new(
            new StatInfoDataSaver(new PreferencesSaveLoad(_values, new DefaultJsonParser())),
            _cars,
            new DummyMissionsAggregator(),
            analytics
        );
        _stats.LoadAsync();
    }

    [Fact]
    public void Upgrades_raise_a_stat_step_by_step_up_to_its_last()
    {
        var points = new PlayerPerformancePoints(_stats, _cars);
        Assert.Equal(
            (100, 110, new PriceConfigEntity(50, CurrencyType.gems)),
            (
                Speed(),
                _stats.GetNextStatUpgradeValueForCar(StatType.MaxSpeed, 1),
                _stats.GetNextStatUpgradePriceForCar(StatType.MaxSpeed, 1)
            )
        );
        Assert.Equal((100, 119), (points.GetPerformancePointsForSelectedCar(), points.GetMaxPerformancePointsForSelectedCar()));

        _stats.UpgradeStatForCar(StatType.MaxSpeed, 1);
        _stats.UpgradeStatForCar(StatType.MaxSpeed, 1);
        _stats.UpgradeStatForCar(StatType.Hp, 1);

        Assert.Equal((120, false), (Speed(), _stats.HasNextStatUpgradeForCar(StatType.MaxSpeed, 1)));
        Assert.Equal(200, _stats.GetStatValueForCar(StatType.MaxSpeed, 2));
        // Hit points don't make a car faster.
        Assert.Equal(110, points.GetPerformancePointsForCar(1));
        Assert.Equal(["ReportCarUpgrade 1 MaxSpeed 2", "ReportCarUpgrade 1 MaxSpeed 3", "ReportCarUpgrade 1 Hp 2"], _reports);
        Assert.True(_values.Has("stat_1_0"));

        int Speed() => _stats.GetStatValueForCar(StatType.MaxSpeed, 1);
    }

    [Theory]
    [InlineData(StatType.MaxSpeed, 100, 360)]
    [InlineData(StatType.Weight, 1203, 1097)]
    public void The_range_of_a_stat_runs_from_worst_to_best(StatType stat, int worst, int best) =>
        Assert.Equal((worst, best), _stats.GetStatValuesRangeBetweenAllCars(stat));

    [Theory]
    [InlineData(StatType.MaxSpeed, 1, 2, DistanceUnitType.kilometers, "200 kmh", "+100", 0.3f, 0.569f)]
    [InlineData(StatType.MaxSpeed, 2, 1, DistanceUnitType.miles, "62 mph", "-62", 0.3f, 0.569f)]
    [InlineData(StatType.Weight, 1, 3, DistanceUnitType.kilometers, "1203kg", "-2", 0.3f, 0.313f)]
    [InlineData(StatType.Torque, 1, 3, DistanceUnitType.kilometers, "300nm", "", 1, 0)]
    public void A_bar_shows_what_both_cars_have_and_what_one_has_more(
        StatType stat,
        int own,
        int other,
        DistanceUnitType unit,
        string value,
        string difference,
        float common,
        float longer
    )
    {
        var texts = NullService.Of<ILocalizationProvider>();
        var units = new DistanceUnitService(
            new PreferencesSaveLoad(_values, new DefaultJsonParser()),
            new UserInfoService(static () => "IE"),
            texts
        );
        units.SelectUnitType(unit);
        var bar = new StatUIEntityCalculator(new StatDecoratorFactory(units, texts), _stats).CalculateStatComparisonBetweenCars(
            stat,
            own,
            other
        );
        Assert.Equal(
            (value, difference),
            (
                bar.StatValueString,
                bar.IsBetter ? bar.BetterStatValueDifferenceString
                : bar.IsWorse ? bar.WorseStatValueDifferenceString
                : ""
            )
        );
        Assert.Equal(common, bar.StatProgress01, 0.001f);
        Assert.Equal(longer, bar.IsWorse ? bar.WorseStatProgress01 : bar.BetterStatProgress01, 0.001f);
    }

    [Fact]
    public void Paint_is_saved_under_its_stored_names()
    {
        var paint = new ColorMaterialInfo(new Color(1, 0.5f, 0, 1), 0.25f, 0.75f);
        var json = JsonSerializer.Serialize(paint);
        Assert.Equal("""{"_color":{"r":1,"g":0.5,"b":0,"a":1},"Metallic":0.25,"Smoothness":0.75}""", json);
        Assert.Equal(paint, JsonSerializer.Deserialize<ColorMaterialInfo>(json));
    }

    /// <summary>Records every analytics call, including future ones.</summary>
    public class AnalyticsRecorder : DispatchProxy
    {
        public List<string> Reports { get; } = [];

        protected override object? Invoke(MethodInfo? report, object?[]? values)
        {
            Reports.Add($"{report!.Name} {string.Join(' ', values!)}");
            return null;
        }
    }
}
