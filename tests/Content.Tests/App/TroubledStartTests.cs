using System.Text;
using Slipline.Content.Cars;
using Slipline.Content.Texts;
using Slipline.Engine.Saving;
using Slipline.Game.App;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Ui;

namespace Slipline.Content.Tests.App;

/// <summary>The start of the game with damaged files, a failing loader or no car.</summary>
public sealed class TroubledStartTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Bad_values_in_every_file_are_set_aside_and_the_player_is_told()
    {
        Write("progress.json", """{ "coins": -5, "gems": "12", "character.skin": -1, "unlocked.character.skins": "{\"array\":[77,2]}" }""");
        Write(
            "settings.json",
            """{ "app.lgngue": "de", "note": "\ud800", "stat_2_0": 2147483647, "cm.tpv.vcam.val": "{\"Height\":1e9}" }"""
        );
        Write("remote.json", """{ "store_page": "\ud800" }""");
        Write("developer.json", """{ "connection": "ä" }""");
        using var game = new PlayedGame(_folder.Path);

        var toast = game.Find<ToastScreen>()!;
        Assert.Equal((true, GameTexts.Read("de")["Toast.SaveValueDamaged"]), (toast.IsLive, toast.Line.Text));
        Assert.True(game.Host.Ui.CanReach(game.Find<MenuScreen>()!.PlayButton));
        var progress = game.Get<ISecureSaveLoad>();
        Assert.Equal((-5, "12"), (progress.GetInt("coins.damaged"), progress.GetString("gems.damaged")));
        Assert.Equal(Vireo.Car.Hash, game.Get<IPlayerCarSkinController>().GetSelectedSkinHash());
        Assert.Equal([Vireo.Car.Hash, Pebble.Car.Hash], game.Get<IPlayerCarSkinController>().GetUnlockedSkinHashes());
        Assert.All(["stat_2_0.damaged", "cm.tpv.vcam.val.damaged"], key => Assert.True(game.Get<ISaveLoad>().HasKey(key)));
        game.Pass(8);
        Assert.False(toast.IsLive);

        var money = game.Get<MoneyController>();
        money.IncreaseSoftCurrency(int.MaxValue);
        Assert.Equal((int.MaxValue, int.MaxValue), (money.GetActualSoftCurrencyCount(), money.GetLifetimeEarnedSoftCurrencyCount()));
    }

    [Fact]
    public void Refused_values_come_from_the_copy_and_the_player_is_not_told_of_a_reset()
    {
        var (second, third) = (CarList.All[1].Hash, CarList.All[2].Hash);
        Write("progress.json", $$"""{ "coins": -5, "character.skin": -7, "unlocked.character.skins": "{\"array\":[{{third}},77]}" }""");
        Write(
            "progress.previous.json",
            $$"""{ "coins": 881983, "character.skin": {{second}}, "unlocked.character.skins": "{\"array\":[{{second}}]}" }"""
        );
        using var game = new PlayedGame(_folder.Path);

        var cars = game.Get<IPlayerCarSkinController>();
        Assert.Equal(881983, game.Get<MoneyController>().GetActualSoftCurrencyCount());
        Assert.Equal(second, cars.GetSelectedSkinHash());
        Assert.Equal([third, second], cars.GetUnlockedSkinHashes());
        Assert.Equal(GameTexts.Read("en")["Toast.SaveRestored"], game.Find<ToastScreen>()!.Line.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_loader_that_cannot_be_built_or_a_drive_that_cannot_start_ends_as_failed(bool isDrive)
    {
        var host = TestGame.Create();
        var reports = host.CollectReports();
        using var data = new SaveFolder(_folder.Path);
        if (isDrive)
            GameStart.Drive(host, data, "coast-day", carHash: -12345);
        else
            GameStart.Begin(host, data, static bind => bind.Single<UnbuildableLoader>());
        host.Run(host.Tasks.Until(() => host.Failure != null || reports.Count > 0));
        Assert.True(host.Failure != null, string.Join('\n', reports));
        Assert.Equal(!isDrive, host.IsFailureShown);
        Assert.True(isDrive ? host.IsOver : LoadingSplashView.Instance!.Failure.Holder.ActiveSelf);
    }

    [Fact]
    public void Without_a_first_car_Play_leads_to_the_store_and_back()
    {
        using var game = new PlayedGame(_folder.Path, static bind => bind.Single<NoFirstCar>());
        game.Press<MenuScreen>(static menu => menu.PlayButton);
        game.Pass(1);
        Assert.True(game.Get<IFullScreenUIService>().IsShown<SkinsStoreScreen>());
        game.Tap(Engine.Input.Key.Escape);
        game.Pass(1);
        Assert.Equal("", game.Find<MenuScreen>()!.CarName.Text);
        Assert.Null(game.Get<IPlayerCarPreview>().Car);
    }

    private void Write(string file, string text) => File.WriteAllText(Path.Combine(_folder.Path, file), text, Encoding.Latin1);

    private sealed class UnbuildableLoader : IFirstPassLoader
    {
        public UnbuildableLoader() => throw new InvalidOperationException("Broken.");

        public int LoadPriority => 0;

        public Task LoadAsync() => Task.CompletedTask;
    }

    private sealed class NoFirstCar(IAssetProvider assets, IRemoteConfigService remote) : ICarSkinDataProvider, IFirstPassLoader
    {
        private readonly SoCarSkinDataProvider _all = new(assets, remote);

        public int LoadPriority => _all.LoadPriority;
        public bool HasFirstCar => false;
        public int FirstCarHash => -1;
        public int NeededMoneyCountToBuyFirstCar => 0;
        public IReadOnlyList<int> SkinsOrder => _all.SkinsOrder;
        public IReadOnlyList<PlayerCarSkinConfigEntityWithPrice> CarSkinsForPriceConfigEntities => _all.CarSkinsForPriceConfigEntities;
        public IReadOnlyList<PlayerCarSkinConfigEntityVIP> VipCarSkinsConfigEntities => _all.VipCarSkinsConfigEntities;
        public IReadOnlyList<PlayerCarSkinConfigEntityGranted> GrantedCarSkinsConfigEntities => _all.GrantedCarSkinsConfigEntities;

        public Task LoadAsync() => _all.LoadAsync();
    }
}
