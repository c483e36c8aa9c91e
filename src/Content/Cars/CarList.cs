using Slipline.Content.Baking;
using Slipline.Engine.Assets;
using Slipline.Game.Config;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Ecs;
using Slipline.Game.Garage;

namespace Slipline.Content.Cars;

/// <summary>Every car that the player can own. To add one, write its file beside <see cref="Pebble"/> and put it in this list.</summary>
public static class CarList
{
    public static readonly IReadOnlyList<PlayerCar> All =
    [
        Pebble.Car,
        Vireo.Car,
        Aldane.Car,
        Solenne.Car,
        Redoubt.Car,
        Ixion.Car,
        Sprig.Car,
        Halcyon.Car,
    ];

    public static IEnumerable<IBakedAsset> Baked =>
        [new BakedDriver(), .. All.SelectMany(static car => (IBakedAsset[])[new BakedCar(car.Shape), car.Picture, .. car.BakedLiveries])];

    /// <summary>The catalogue, each car's template and its liveries.</summary>
    public static void Register(AssetRegistry assets)
    {
        assets.Register(CarSkinsConfig.AssetKey, BuildCatalogue);
        foreach (var car in All)
        {
            assets.Register(car.Key, () => new Template<EntityView>(car.Key, () => BuildToDrive(car)));
            assets.Register(car.LiveryKey, () => new PlayerLiveryConfig([.. car.BakedLiveries.Select(static livery => livery.Open())]));
        }
    }

    /// <summary>The car's meshes and markers, without physics or controls: for pictures and the showroom.</summary>
    public static SceneObject Build(PlayerCar car) => CarTemplate.Build(car.Shape, BakedCar.Open(car.Shape));

    /// <summary>The player's car with its customisation, ready to drive.</summary>
    private static SceneObject BuildToDrive(PlayerCar car)
    {
        var built = Build(car);
        Chassis.Mount(built, car);
        CarCustomization.Add(built, car);
        built.Add<CarStatsRegistrarAndApplier>();
        return built;
    }

    private static CarSkinsConfig BuildCatalogue() =>
        new()
        {
            CarsForPriceConfigs =
            [
                .. All.Where(static car => !car.IsPrize)
                    .Select(static car => new PlayerCarSkinConfigEntityWithPrice(
                        car.ToConfig(new(car.Picture.Open())),
                        new(new PriceConfigEntity(car.Price, CurrencyType.money))
                    )),
            ],
            GrantedCarsConfigs =
            [
                .. All.Where(static car => car.IsPrize)
                    .Select(static car => new PlayerCarSkinConfigEntityGranted(car.ToConfig(new(car.Picture.Open())))),
            ],
            SkinsOrderAbVariants = new IntArrayAbVariants([.. All.OrderBy(static car => car.Points).Select(static car => car.Hash)]),
            FirstCarAbVariants = new(new FirstCarAbVariants.Variant(All[0].Hash)),
        };
}
