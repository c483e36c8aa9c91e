using Slipline.Content.Texts;
using Slipline.Engine.Saving;
using Slipline.Game.App;
using Slipline.Game.App.States;
using Slipline.Game.Economy;
using Slipline.Game.Foundation;

namespace Slipline.Content.Tests.App;

[Collection("The whole game")]
public sealed class StartTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("slipline");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void All_that_the_game_starts_with_can_be_built()
    {
        using var data = new SaveFolder(_folder.FullName);
        using var container = GameComposition.Compose(TestGame.Create(), data, bind => bind.Single<GameTexts>());
        Assert.NotNull(container.Resolve<IGame>());
        Assert.Same(container.Resolve<MoneyController>(), container.Resolve<ICurrencyAggregator>().FindCurrencyController(CurrencyType.money));
        var loaders = container.Resolve<IReadOnlyList<IFirstPassLoader>>();
        Assert.Equal(["MoneyController", "GemsController", "PerformancePointsController", "XPController"], loaders.Where(static l => l.LoadPriority == -400).Select(static l => l.GetType().Name));
    }
}
