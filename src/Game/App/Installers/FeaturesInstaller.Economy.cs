/*
 * Binds the currencies with their shared services, and the default for missions.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Economy;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindSoftCurrencies(Bindings bind)
    {
        // AndItself keeps each controller available by its class as well as by its interfaces, so
        // that a consumer can ask for one certain currency.
        bind.Single<MoneyController>().AndItself();
        bind.Single<GemsController>().AndItself();
        bind.Single<PerformancePointsController>().AndItself();
        bind.Single<XPController>().AndItself();
        bind.Single<CurrencyAggregator>();
        bind.Single<CurrencyRewardHolderPoolFactory>();
        bind.Single<ShopCurrencyOpeningService>();
    }

    private static void BindFlyingCurrencyService(Bindings bind) => bind.Single<FlyingCurrencyService>();

    private static void BindMissions(Bindings bind)
    {
        // This holds unless GameComposition runs MissionsInstaller, which comes later and can
        // therefore replace it.
        bind.Single<DummyMissionsAggregator>();
    }
}
