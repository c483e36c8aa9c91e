using Slipline.Engine.Saving;
using Slipline.Game.Config;
using Slipline.Game.Economy;
using Slipline.Game.Garage;

namespace Slipline.Game.Tests.Garage;

/// <summary>Ways to unlock that no collection of the game uses, with three test cars, of which the first is owned.</summary>
public class SkinUnlockerTests
{
    private static readonly Row[] Rows = [new(2), new(1), new(3)];

    private readonly TestCars _cars = new(new ValueStore());
    private readonly SecureSaveLoad _store = new(new ValueStore(), new DefaultJsonParser());

    public SkinUnlockerTests() => _cars.Initialize();

    [Fact]
    public void Levels_lead_from_skin_to_skin_past_owned_ones_and_round_the_end_of_the_list()
    {
        var route = OpenProgression();
        route.GainLevel();
        Assert.Equal((2, 0.33333668f, false), (Next(), route.GetSkinToUnlockProgress01From(), route.IsNextSkinReadyToUnlock()));
        route.GainLevel();
        route = OpenProgression();
        Assert.True(route.IsNextSkinReadyToUnlock());

        route.GainLevel();
        Assert.Equal((3, 0f), (Next(), route.GetSkinToUnlockProgress01From()));
        route.GainLevel();
        Assert.True(route.TryForceUnlockSkinByHash(3));
        Assert.Equal((2, 0f), (Next(), route.GetSkinToUnlockProgress01From()));

        route.OnGetUnlockedSkin();
        route.GainLevel();
        route.GainLevel();
        route.OnGetUnlockedSkin();
        Assert.Equal((null, 2), (Next(), _cars.GetSavedSelectedSkinHash()));
        Assert.Equal([1, 3, 2], _cars.GetUnlockedSkinHashes());

        int? Next() => route.GetNextSkinToUnlockSettings()?.SkinHash;
    }

    [Theory]
    [InlineData(-1, 2, 0)]
    [InlineData(99, 2, 0)]
    [InlineData(3, 3, 1)]
    public void A_stored_goal_that_is_gone_gives_way_to_the_first_locked_skin(int stored, int next, float progress)
    {
        _store.SetInt("next", stored);
        _store.SetFloat("progress", 7);
        var route = OpenProgression();
        Assert.Equal((next, progress), (route.GetNextSkinToUnlockSettings()!.SkinHash, route.GetSkinToUnlockProgress01From()));
    }

    [Theory]
    [InlineData("""{"array":null}""")]
    [InlineData("""{"array":[null,{"skinHash":3,"adWatchCount":-5}]}""")]
    [InlineData("damaged")]
    public void Ads_are_counted_for_each_skin_and_the_last_one_unlocks_and_selects_it(string stored)
    {
        _store.SetString("ads", stored);
        new Ads(_cars, _store).OnWatchedAdOnSkin(3, 2);
        var route = new Ads(_cars, _store);
        route.OnWatchedAdOnSkin(2, 1);
        Assert.Equal(
            (1, 2 / 3f, false),
            (route.GetNeededWatchCountForSkin(3), route.GetAdWatchProgress01ForSkin(3), _cars.IsSkinUnlockedByHash(3))
        );

        route.OnWatchedAdOnSkin(3, 1);
        Assert.Equal((3, false), (_cars.GetSavedSelectedSkinHash(), _cars.IsSkinUnlockedByHash(2)));
        Assert.Throws<KeyNotFoundException>(() => route.GetAdWatchSkinSetting(99));
    }

    [Fact]
    public void The_random_offer_is_the_first_locked_skin_and_is_paid_for_once()
    {
        var money = new MoneyController(
            _store,
            Stub.Of<ITimeService>(static (_, _) => null),
            TestGame.Create().Tasks,
            Stub.Of<IStaticDataProvider>(static (_, _) => 499)
        );
        var route = new Surprise(_cars, money);
        money.LoadAsync();
        route.UnlockAndSelectNextRandomSkin();
        route.UnlockAndSelectNextRandomSkin();
        Assert.Equal(
            (2, 299, 2),
            (_cars.GetSavedSelectedSkinHash(), money.GetActualSoftCurrencyCount(), route.FindNextRandomSkinLocalIndex())
        );

        money.IncreaseSoftCurrency(101);
        route.UnlockAndSelectNextRandomSkin();
        route.UnlockAndSelectNextRandomSkin();
        Assert.Equal(
            (100, -1, false),
            (money.GetActualSoftCurrencyCount(), route.GetNextRandomSkinPrice(), route.CanUnlockNextRandomSkin())
        );
    }

    [Fact]
    public void The_awaiter_resumes_once()
    {
        var resumed = 0;
        new WaitForAnySkinUnlock<PlayerCarSkinConfigEntity>(_cars).GetAwaiter().OnCompleted(() => resumed++);
        _cars.TryAddUnlockedSkinByHash(2);
        _cars.TryAddUnlockedSkinByHash(3);
        Assert.Equal(1, resumed);
    }

    private Levels OpenProgression()
    {
        var route = new Levels(_cars, _store);
        route.Initialize();
        return route;
    }

    private sealed record Row(int SkinHash)
        : IHashableSkinConfigEntity,
            ILevelProgressionSkinConfigEntity,
            IAdsWatchSkinConfigEntity,
            IRandomSkinConfigEntity
    {
        public int LevelsNeededToUnlock => 3;
        public int AdsTimesToUnlock => 3;
        public int Price => 100 * SkinHash;
    }

    private sealed class Levels(TestCars cars, ISaveLoad store) : ProgressionSkinUnlocker<PlayerCarSkinConfigEntity, Row>(cars, cars, store)
    {
        public Action GainLevel { get; private set; } = null!;

        protected override string NextSkinHashPreferencesKey => "next";
        protected override string NextSkinProgress01PreferencesKey => "progress";

        protected override void SubscribeOnLevelIncreasedEvent() => GainLevel = OnLevelIncrease;

        protected override IReadOnlyList<Row> LoadSettingsAsync() => Rows;
    }

    private sealed class Ads(TestCars cars, ISaveLoad store) : AdWatchSkinUnlocker<PlayerCarSkinConfigEntity, Row>(cars, cars, store)
    {
        public override void Initialize() { }

        public override IReadOnlyList<Row> GetSettings() => Rows;

        protected override string GetPreferencesKey() => "ads";
    }

    private sealed class Surprise(TestCars cars, MoneyController money)
        : RandomSkinUnlocker<PlayerCarSkinConfigEntity, Row>(cars, cars, money)
    {
        public override void Initialize() { }

        public override IReadOnlyList<Row> GetSettings() => Rows;
    }
}
