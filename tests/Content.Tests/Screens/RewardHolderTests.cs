/*
 * Checks the rows that show a race's rewards: one that adds them up by currency, one that lists
 * them singly with a description, and one that filters a given set. The constructor registers the
 * holder templates and loads the pool that the rows take their holders from, which has to be done
 * before a row is used. Show puts the component under test on the stage, and Amounts reads the
 * texts of its holders, so the checks compare what is displayed.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Foundation;
using Slipline.Game.Race;

namespace Slipline.Content.Tests.Screens;

public class RewardHolderTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly ScreenStage _stage;

    public RewardHolderTests()
    {
        RewardHolders.Register(_host.Assets);
        _stage = new ScreenStage(
            _host,
            more: static bind =>
            {
                bind.Single<KeyedAssetProvider>();
                bind.Single<CurrencyRewardHolderPoolFactory>().AndItself();
                // The name of a reward is simply its id as text, which is why the list is expected
                // to say Race and Drift.
                bind.Instance(Stub.Of<IRewardHolderIdToNameService>(static (_, arguments) => arguments[0]!.ToString()));
            }
        );
        _host.Run(_stage.Get<CurrencyRewardHolderPoolFactory>().LoadAsync());
    }

    [Fact]
    public void Rewards_of_one_currency_add_up_also_while_they_count()
    {
        var total = Show(static row => new TotalRewardUIHoldersParent { HoldersParent = row });
        total.RegisterRewardUIHolder(RewardUIHolderId.Race, CurrencyType.money);
        total.RegisterRewardUIHolder(RewardUIHolderId.Race, CurrencyType.gems);
        total.RegisterRewardUIHolder(RewardUIHolderId.Drift, CurrencyType.money);
        total.AnimateAddRewardToHolder(RewardUIHolderId.Race, CurrencyType.money, 1250, 0.6f);
        _host.RunFrames(10);
        // The first amount is still counting up. The second has to raise the final sum to 1,500
        // and must neither restart the count nor replace it.
        total.AnimateAddRewardToHolder(RewardUIHolderId.Drift, CurrencyType.money, 250, 0.6f);
        _host.RunFrames(40);
        // Three registrations give two holders, since both rewards in money share one. Gems come
        // first although money was registered first.
        Assert.Equal(["0", "1,500"], Amounts(total));

        // A float can't hold 20,000,001, as above 16,777,216 it skips odd numbers. The sum
        // therefore has to be kept more exactly than that, even while it is animated.
        total.AnimateAddRewardToHolder(RewardUIHolderId.Race, CurrencyType.gems, 20_000_001, 0.1f);
        _host.RunFrames(10);
        Assert.Contains("20,000,001", Amounts(total));

        total.ClearView();
        // Clearing forgets the registrations as well as the holders, so a position can no longer
        // be found, and a holder registered anew begins at 0 instead of 1,500.
        Assert.Throws<InvalidOperationException>(() => total.FindRewardUIHolderPosition(RewardUIHolderId.Race, CurrencyType.money));
        total.RegisterRewardUIHolder(RewardUIHolderId.Race, CurrencyType.money);
        Assert.Equal(["0"], Amounts(total));
    }

    [Fact]
    public void Rewards_can_be_listed_one_by_one_with_what_they_are_for()
    {
        var list = Show(static row => new DistinctRewardUIHoldersParent { HoldersParent = row, RewardHolderTemplate = Described });
        list.RegisterRewardUIHolder(RewardUIHolderId.Race, CurrencyType.money);
        list.RegisterRewardUIHolder(RewardUIHolderId.Drift, CurrencyType.money);
        list.AnimateAddRewardToHolder(RewardUIHolderId.Race, CurrencyType.money, 1250, 0.1f);
        list.AnimateAddRewardToHolder(RewardUIHolderId.Drift, CurrencyType.money, 250, 0.1f);
        _host.RunFrames(10);
        // Both rewards are money, yet each keeps its own holder, in the order of registration.
        Assert.Equal(["+1,250", "+250"], Amounts(list));
        Assert.Equal(
            ["Race", "Drift"],
            list.SceneObject.GetAllInChildren<RewardHolderWithDescription>().Select(static holder => holder.DescriptionLabel.Text)
        );
        list.ClearView();
        Assert.Empty(Amounts(list));
    }

    [Fact]
    public void A_filter_chooses_the_currencies_and_their_order()
    {
        var row = Show(static row => new HorizontalCurrencyRewardsHolder { RewardsParent = row });
        CurrencyRewardConfigEntity[] rewards =
        [
            new(CurrencyType.money, 100, []),
            new(CurrencyType.XP, 7, []),
            new(CurrencyType.gems, 5, []),
            new(CurrencyType.money, 50, []),
        ];
        row.ShowView(rewards, CurrencyRewardPrefix.NoPrefix);
        // The second call replaces what the first one showed. The filter drops XP and puts gems
        // before money, while the two amounts of money keep their order and are not added up.
        row.ShowViewWithFilter(rewards, CurrencyRewardPrefix.PlusSign, [CurrencyType.gems, CurrencyType.money]);
        Assert.Equal(["+5", "+100", "+50"], Amounts(row));
    }

    private static Template<RewardHolderWithDescription> Described =>
        new(
            "Described",
            static () =>
            {
                // The label takes the description, and the empty inner row is the place where the
                // currency holder goes.
                var row = Parts.Row(0, Parts.Strong().As(out var label), Parts.Row(0).As(out var place));
                return row
                    .SceneObject.Add(new RewardHolderWithDescription { DescriptionLabel = label, RewardHolderParent = place.RectTransform })
                    .SceneObject;
            }
        );

    private static IEnumerable<string> Amounts(Component parent) =>
        parent.SceneObject.GetAllInChildren<CurrencyRewardHolder>().Select(static holder => holder.RewardLabel.Text);

    private T Show<T>(Func<RectTransform, T> make)
        where T : Component =>
        _stage
            .Show(
                new Template(
                    "Rewards",
                    () =>
                    {
                        // The row is both the object that carries the component and the parent
                        // that it fills with holders, so make gets its transform before the
                        // component is added.
                        var row = Parts.Row(0);
                        return row.SceneObject.Add(make(row.RectTransform)).SceneObject;
                    }
                )
            )
            .Require<T>();
}
