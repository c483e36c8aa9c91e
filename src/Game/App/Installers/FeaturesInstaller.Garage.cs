/*
 * Binds everything that the player can change on a car, from paint, skins and rims to suspension
 * and upgrades, along with the loaders of the car data. Many bindings name their interfaces with
 * As. Such a class is available under the listed interfaces alone, so one that it gains later has
 * to be added here as well.
 */
using Slipline.Engine.Injection;
using Slipline.Game.Garage;

namespace Slipline.Game.App;

public static partial class FeaturesInstaller
{
    private static void BindCarPaint(Bindings bind)
    {
        bind.Single<PlayerCarBodyPaintService>().As<IPlayerCarBodyPaintService>();
        bind.Single<PlayerCarLiveryPaintService>();
    }

    private static void BindPlayerCarSkins(Bindings bind)
    {
        // IFirstPassLoader has to be in the list: without it the provider would not be among the
        // loaders that run at the start, and its data would not be loaded.
        bind.Single<SoCarSkinDataProvider>().As<IFirstPassLoader, ICarSkinDataProvider>();
        bind.Single<PlayerCarSkinController>();
        bind.Single<PlayerCarLoader>();
        bind.Single<CarTemplateLoader>();
    }

    private static void BindRimSkins(Bindings bind)
    {
        bind.Single<RimSkinDataProvider>();
        bind.Single<WheelSkinDataProvider>();
        bind.Single<RimSkinSelector>();
        bind.Single<WheelSkinSelector>();
        bind.Single<RimPaintService>();
        bind.Single<RimColorDataSaver>();
    }

    private static void BindSuspensionModifications(Bindings bind)
    {
        // Angle, offset and height follow one pattern, a saver and a service, each bound under a
        // single interface. A new setting needs both bindings.
        bind.Single<CarWheelAngleDataSaver>().As<ICarWheelAngleDataSaver>();
        bind.Single<CarWheelAngleService>().As<ICarWheelAngleService>();
        bind.Single<CarWheelOffsetDataSaver>().As<ICarWheelOffsetDataSaver>();
        bind.Single<CarWheelOffsetService>().As<ICarWheelOffsetService>();
        bind.Single<CarSuspensionHeightDataSaver>().As<ICarSuspensionHeightDataSaver>();
        bind.Single<CarSuspensionHeightService>().As<ICarSuspensionHeightService>();
    }

    private static void BindStatsAndUpgrades(Bindings bind)
    {
        bind.Single<PlayerPerformancePoints>();
        bind.Single<StatDecoratorFactory>().As<IStatDecoratorFactory>();
        bind.Single<StatInfoDataSaver>().As<IStatInfoDataSaver>();
        // As with the skin data, naming the loader interface is what lets this service take part
        // in loading.
        bind.Single<StatInfoService>().As<IFirstPassLoader, IStatInfoService>();
        bind.Single<StatUIEntityCalculator>().As<IStatUIEntityCalculator>();
    }
}
