using Slipline.Content.Cars;
using Slipline.Engine.Input;
using Slipline.Game.Economy;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>
/// Plays the campaign through the real screens. Buys what the warnings ask for, and earns money in battles and free rides
/// when needed. Takes no pit stops and buys no cosmetics.
/// </summary>
internal sealed class CareerPlayer(PlayedGame game, string driverName, CareerDiary diary)
{
    private const float FreeRideSeconds = 150;
    private const int MaxTries = 12;

    /// <summary>Number of losses after which the player buys one upgrade more than the race asks for.</summary>
    private const int LossesPerUpgrade = 2;

    private readonly IPlayerCarSkinController _cars = game.Get<IPlayerCarSkinController>();
    private readonly IStatInfoService _stats = game.Get<IStatInfoService>();
    private readonly IEliminationRaceProgressionService _progression = game.Get<IEliminationRaceProgressionService>();
    private Difficulty _rival;

    public int Money => game.Get<MoneyController>().GetActualSoftCurrencyCount();
    private int Car => _cars.GetSelectedSkinHash();
    private int Points => game.Get<IPlayerPerformancePoints>().GetPerformancePointsForSelectedCar();
    private ChapterConfigEntity Chapter =>
        game.Get<IEliminationRaceConfigProvider>().FindChapterConfig(_progression.GetCurrentRaceNumber().ChapterIndex)!;

    public static Driver DriverNamed(string name) =>
        name switch
        {
            "beginner" => RacingDriver.Beginner(),
            "middling" => RacingDriver.Middling(),
            "bold" => RacingDriver.Bold(),
            _ => throw new ArgumentException($"There is no driver \"{name}\"."),
        };

    public static PlayerCar CheapestCarOf(CarTierLevel tier, IPlayerCarSkinController cars) =>
        CarList
            .All.Where(car => car.Class == tier && cars.CarPriceSkinUnlocker.ContainsSkinByHash(car.Hash))
            .MinBy(static car => car.Price)!;

    /// <summary>The upgrade with the most points for its price; null if the car has all upgrades.</summary>
    public static StatType? BestUpgrade(IStatInfoService stats, int car) =>
        PlayerCar
            .SoldUpgrades.Where(stat => stats.HasNextStatUpgradeForCar(stat, car))
            .OrderBy(stat => (float)stats.GetNextStatUpgradePriceForCar(stat, car).Price / stats.GetNextStatUpgradePpForCar(stat, car))
            .Cast<StatType?>()
            .FirstOrDefault();

    /// <summary>Starts and ends in the garage.</summary>
    /// <returns>False if the player gave up.</returns>
    public bool WinTheCurrentRace()
    {
        var race = Chapter.Races[_progression.GetCurrentRaceNumber().RaceIndex];
        if (_cars.GetSelectedSkinSettings().Config.CarTierLevel < Chapter.RequiredPlayerCarLevel)
            BuyCar(CheapestCarOf(Chapter.RequiredPlayerCarLevel, _cars));
        while (Points < race.PlayerTargetPp && BestUpgrade(_stats, Car) is { } stat)
            BuyUpgrade(stat, isAskedFor: true);

        for (var tries = 1; tries <= MaxTries; tries++)
        {
            var before = Money;
            game.OpenRaceCards();
            game.StartCampaignRace();
            var record = game.RaceTheCampaign(DriverNamed(driverName));
            game.LeaveCampaignResult();
            diary.NoteRace(record, Money - before);
            if (record.IsWon)
                return true;
            if (tries % LossesPerUpgrade == 0 && BestUpgrade(_stats, Car) is { } stat)
                BuyUpgrade(stat, isAskedFor: false);
        }
        return false;
    }

    private void BuyCar(PlayerCar car)
    {
        EarnUntil(car.Price);
        var store = FollowTheWarning();
        store.CarSelectionTab.Click_TrySkinAtIndex(_cars.FindSkinIndexByHash(car.Hash));
        game.Pass(1);
        game.Press<SkinsStoreScreen>(static s => s.CarSelectionTab.BuySkinForPriceButton.AffordableButton);
        game.Press<SkinsStoreScreen>(static s => s.NewCarTab.ContinueButton);
        LeaveTheStore();
    }

    private void BuyUpgrade(StatType stat, bool isAskedFor)
    {
        EarnUntil(_stats.GetNextStatUpgradePriceForCar(stat, Car).Price);
        var before = Points;
        var tab = (isAskedFor ? FollowTheWarning() : OpenTheUpgrades()).CarUpgradesTab;
        if (tab.SelectedStatType != stat)
            game.PressOnce(tab.StatsInfos.First(info => info.StatType == stat).UpgradeSelectionButton.Card.Button);
        game.PressOnce(tab.UpgradePriceButton.AffordableButton);
        if (Points == before)
            throw new InvalidOperationException($"The store did not sell the {stat} upgrade.");
        LeaveTheStore();
    }

    private SkinsStoreScreen FollowTheWarning()
    {
        game.PressOnce(game.OpenRaceCards().Button);
        game.Press<EliminationRaceWarning>(static s => s.ActionButton);
        return game.Find<SkinsStoreScreen>()!;
    }

    private SkinsStoreScreen OpenTheUpgrades()
    {
        game.Press<MenuScreen>(static s => s.UpgradesButton);
        return game.Find<SkinsStoreScreen>()!;
    }

    private void LeaveTheStore()
    {
        diary.NotePurchase();
        game.Wait(
            "The garage",
            () =>
            {
                if (game.Find<MenuScreen>() is { IsLive: true })
                    return true;
                game.Tap(Key.Escape);
                return false;
            }
        );
    }

    /// <summary>Earns money in equal times of free rides and battles, on the newest open road.</summary>
    private void EarnUntil(int price)
    {
        var road = game.Get<IRaceMapsProvider>().GetAllRaceMaps().Last(map => map.IsHighway && map.MapHash.EndsWith("-day") && IsOpen(map));
        var areBattlesOpen =
            game.Get<IEliminationRaceChapterProgressService>().GetCompletedRacesCount() >= PlayedBattles.RacesToOpenBattles;
        while (Money < price)
        {
            var before = Money;
            var mode =
                areBattlesOpen && diary.SecondsIn(GameModeHash.Battle) < diary.SecondsIn(GameModeHash.FreeRide)
                    ? GameModeHash.Battle
                    : GameModeHash.FreeRide;
            var seconds = mode == GameModeHash.Battle ? Fight(road) : Ride(road);
            game.GoHome();
            diary.NoteEarning(mode, seconds, Money - before);
        }

        bool IsOpen(IRaceMap map) => game.Get<IRaceMapUnlockStatusService>().GetUnlockStatus(map) == RaceMapLockStatus.Unlocked;
    }

    private float Ride(IRaceMap road)
    {
        game.StartFreeRide(AllRoadsOpen.IndexOf(road.MapHash));
        var seconds = game.Drive(DriverNamed(driverName), FreeRideSeconds);
        game.EndRide();
        return seconds;
    }

    /// <summary>Challenges the next harder rival after a win, and the next easier one after a loss.</summary>
    private float Fight(IRaceMap road)
    {
        game.OpenRivalSelection(road.MapHash);
        game.Challenge(_rival);
        var record = game.Fight(DriverNamed(driverName));
        var hardest = driverName == "bold" ? Difficulty.Hard : Difficulty.Medium;
        _rival = (Difficulty)Math.Clamp((int)_rival + (record.IsWon ? 1 : -1), (int)Difficulty.Easy, (int)hardest);
        return record.Seconds;
    }
}
