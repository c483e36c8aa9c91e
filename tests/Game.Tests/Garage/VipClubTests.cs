/*
 * Checks what becoming a club member does to the player's garage. The catalogue stub sells cars 1
 * and 2 and keeps car 3 for members, while the real car controller and club service share one
 * store. Each case tries on a car, activates the membership, then compares the unlocked, saved and
 * shown cars.
 */
using Slipline.Engine.Saving;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Services;

namespace Slipline.Game.Tests.Garage;

public class VipClubTests
{
    private const int First = 1,
        ForSale = 2,
        ForMembers = 3;

    [Theory]
    [InlineData(ForMembers, ForMembers)]
    [InlineData(ForSale, First)]
    public void A_new_member_gets_the_clubs_cars_and_drives_the_tried_one_if_it_is_among_them(int tried, int driven)
    {
        var store = new SecureSaveLoad(new ValueStore(), new DefaultJsonParser());
        var missions = new DummyMissionsAggregator();
        var cars = new PlayerCarSkinController(
            store,
            new ReleaseGameLogger(),
            new PlatformRandomService(),
            Catalogue(),
            Stub.Of<ICurrencyAggregator>(static (_, _) => null),
            missions,
            Stub.Of<IRemoteConfigService>(static (_, _) => null)
        );
        cars.LoadAsync();
        cars.RequestTrySkinByHash(tried);

        new VipClubService(store, new NoAdsService(store), cars, missions).ActiveVip();
        Assert.Equal([First, ForMembers], cars.GetUnlockedSkinHashes());
        // Membership does not unlock car 2, so trying it leaves 1 as the saved choice while 2
        // stays on show. Car 3 comes with the membership and is saved at once.
        Assert.Equal((driven, tried), (cars.GetSavedSelectedSkinHash(), cars.GetSelectedSkinHash()));
    }

    private static ICarSkinDataProvider Catalogue()
    {
        var all = new TestCars(new ValueStore());
        all.Initialize();
        // Members are matched by getter name and unlisted ones answer null, so a further property
        // the controller reads needs its own case.
        return Stub.Of<ICarSkinDataProvider>(
            (member, _) =>
                member switch
                {
                    "get_CarSkinsForPriceConfigEntities" => all.AllSettings.Take(2).Cast<PlayerCarSkinConfigEntityWithPrice>().ToList(),
                    "get_VipCarSkinsConfigEntities" => new[] { new PlayerCarSkinConfigEntityVIP(all.AllSettings[^1].Config) },
                    "get_GrantedCarSkinsConfigEntities" => Array.Empty<PlayerCarSkinConfigEntityGranted>(),
                    "get_HasFirstCar" => true,
                    "get_FirstCarHash" => First,
                    _ => null,
                }
        );
    }
}
