/*
 * Follows currency icons from a start point to a counter or a reward holder in a played game,
 * whose time the tests move on by hand. A flight is a task that ends with its last icon, while its
 * callback, counted in _arrivals, comes once for the first icon. Icons lists the views that are
 * live at the moment of reading, so tests that need an icon after its flight keep it from before.
 */
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Race;
using Slipline.Game.Ui;

namespace Slipline.Content.Tests.Screens;

public sealed class FlyingCurrencyTests : IDisposable
{
    private static readonly Vector3 Start = new(300, 200, 0);

    private readonly TemporaryFolder _folder = new();
    private readonly PlayedGame _game;
    private readonly IFlyingCurrencyService _flights;
    private int _arrivals;

    public FlyingCurrencyTests()
    {
        _game = new PlayedGame(_folder.Path);
        _flights = _game.Get<IFlyingCurrencyService>();
    }

    private FlyingCurrencyView[] Icons =>
        [
            .. _game
                .Get<IFullScreenUIService>()
                .FindUI<FlyingCurrencyScreen>()!
                .SceneObject.GetAllInChildren<FlyingCurrencyView>()
                .Where(static icon => icon.IsLive),
        ];

    public void Dispose()
    {
        // The game works in the folder, so it has to be closed before the folder is removed.
        _game.Dispose();
        _folder.Dispose();
    }

    /// <summary>
    /// Ten icons stand for 500, but three for 3. In a straight flight they arrive 0.075 seconds
    /// apart: the first at 0.35, the third at 0.5 and the tenth at 1.025.
    /// </summary>
    [Theory]
    [InlineData(false, 3, 3, 0.35f, 0.5f)]
    [InlineData(false, 500, 10, 0.35f, 1.025f)]
    [InlineData(true, 500, 10, 1.1f, 1.4f)]
    public void A_flight_reports_its_first_icon_once_and_ends_at_the_counter(
        bool isBurst,
        int amount,
        int icons,
        float firstAt,
        float endsAt
    )
    {
        var flight = Fly(isBurst, amount);
        var flying = Icons;
        Assert.Equal(icons, flying.Length);
        // A burst shows its icons together, whereas a straight flight starts with one visible icon
        // and lets the others follow.
        Assert.Equal(isBurst ? icons : 1, flying.Count(static icon => icon.Icon.IsLive));

        _game.Pass(firstAt - 0.04f);
        Assert.Equal(0, _arrivals);
        // Together with the first wait this is 0.16 seconds past the expected end, so a flight
        // that takes notably longer fails.
        _game.Pass(endsAt - firstAt + 0.2f);
        Assert.True(flight.IsCompletedSuccessfully);
        Assert.Equal(1, _arrivals);
        Assert.Empty(Icons);
        var counter = _game.Find<CurrenciesScreenWithTopBar>()!.GetCounterPosition(CurrencyType.money);
        Assert.All(flying, icon => Assert.True(Vector3.Distance(counter, icon.Transform.Position) < 1));
    }

    [Fact]
    public void A_cleared_flight_leaves_the_icons_of_the_next_one_alone()
    {
        var cleared = Fly(isBurst: false, 10);
        _game.Pass(0.1f);
        _flights.ClearAllFlyingCurrencies();
        Assert.Empty(Icons);

        var next = Fly(isBurst: true, 10);
        // By now the cleared flight would be 1.16 seconds old and past its end at 1.025, while the
        // burst's first icon arrives only at 1.1. Ten visible icons show that nothing left of the
        // old flight has hidden any of them.
        _game.Pass(1.06f);
        Assert.True(cleared.IsCompletedSuccessfully);
        Assert.Equal(10, Icons.Count(static icon => icon.Icon.IsLive));
        _game.Host.Run(next);
        Assert.Empty(Icons);
    }

    [Fact]
    public void A_flight_ends_at_the_icon_of_a_reward_holder()
    {
        var place = _game.Get<IFullScreenUIService>().FindUI<FinishScreen>()!.RewardUIHoldersParents[0];
        // The parent has to be registered before the holder, and the holder must exist before its
        // position can be found.
        _game.Get<IRewardUIHoldersParentRegistrar>().RegisterHoldersParent(place);
        _game.Get<IRewardUIService>().RegisterRewardHolder(RewardUIHolderId.FreeRide, CurrencyType.gems);
        var target = place.FindRewardUIHolderPosition(RewardUIHolderId.FreeRide, CurrencyType.gems);

        var flight = _flights.AnimateCurrencyStraightFlyToRewardHolderAsync(
            CurrencyType.gems,
            1,
            Start,
            RewardUIHolderId.FreeRide,
            () => _arrivals++
        );
        var icon = Assert.Single(Icons);
        _game.Host.Run(flight);

        Assert.Equal(1, _arrivals);
        // Makes sure that the icon had a real way to go, or the next check would prove little.
        Assert.True(Vector3.Distance(Start, target) > 100);
        Assert.True(Vector3.Distance(icon.Transform.Position, target) < 1);
    }

    [Fact]
    public void The_icons_fly_on_while_their_layer_moves_above_the_screens_and_back()
    {
        var flight = Fly(isBurst: true, 1);
        var home = CanvasOrder();

        _flights.MoveOnTopOfUIHierarchy();
        // The second call must not take the raised place for the home place, since one call of
        // MoveOnDefaultUIHierarchy has to restore the order read at the beginning.
        _flights.MoveOnTopOfUIHierarchy();
        _game.Pass(0.2f);
        Assert.True(CanvasOrder() > home);

        _flights.MoveOnDefaultUIHierarchy();
        _game.Host.Run(flight);
        Assert.Equal((home, 1), (CanvasOrder(), _arrivals));

        int CanvasOrder() => _game.Find<FlyingCurrencyScreen>()!.SceneObject.GetInParents<Canvas>()!.Order;
    }

    [Fact]
    public void An_icon_can_be_attached_to_another_element_without_leaving_its_place()
    {
        var flight = Fly(isBurst: false, 1);
        var icon = Assert.Single(Icons);
        var place = icon.Transform.Position;
        // An odd scale shows that SnapToParent resets it, while the place on the screen has to
        // stay the same.
        icon.Transform.LocalScale = new Vector3(2);
        icon.SnapToParent(_game.Find<CurrenciesScreenWithTopBar>()!.SceneObject.GetInChildren<SoftCurrencyHolder>()!.RectTransform);

        Assert.True(Vector3.Distance(place, icon.Transform.Position) < 0.1f);
        Assert.Equal((Vector3.One, Quaternion.Identity), (icon.Transform.LocalScale, icon.Transform.LocalRotation));
        _game.Host.Run(flight);
    }

    private Task Fly(bool isBurst, int amount) =>
        isBurst
            ? _flights.AnimateCurrencyBurstFlyToCounterAsync(CurrencyType.money, amount, Start, () => _arrivals++)
            : _flights.AnimateCurrencyStraightFlyToCounterAsync(CurrencyType.money, amount, Start, () => _arrivals++);
}
