using Slipline.Game.Foundation;
using Slipline.Game.Services;

namespace Slipline.Content.Tests.App;

public sealed class AppReviewTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly Store _store = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void The_request_comes_in_the_garage_after_the_fifth_race_and_again_at_each_launch_until_it_succeeds()
    {
        using (var game = Launch())
        {
            for (var i = 0; i < 4; i++)
                game.Get<IAnyRaceAnalytics>().IncrementStartedRacesCount();
            game.StartFreeRide(0);
            game.Drive(new LaneDriver(2), 6);
            game.EndRide();
            Assert.Equal(0, _store.Requests);
            game.GoHome();
            game.Wait("The request", () => _store.Requests == 1);
            Assert.True(game.Get<IPriorityScheduler>().IsBusy);

            var reports = game.Host.CollectReports();
            _store.Answer.SetException(new IOException("The store is closed."));
            game.Pass(1);
            Assert.Contains("The store is closed.", Assert.Single(reports));
            Assert.False(game.Get<IPriorityScheduler>().IsBusy);
        }

        foreach (var (answer, requests) in ((bool, int)[])[(false, 2), (true, 3), (true, 3)])
        {
            _store.Answer = new();
            _store.Answer.SetResult(answer);
            using var game = Launch();
            game.Pass(1);
            Assert.Equal(requests, _store.Requests);
        }
    }

    private PlayedGame Launch() => new(_folder.Path, bind => bind.Instance<IAppReviewService>(_store));

    private sealed class Store : IAppReviewService
    {
        public TaskCompletionSource<bool> Answer { get; set; } = new();
        public int Requests { get; private set; }

        public Task<bool> RequestStoreReviewAsync()
        {
            Requests++;
            return Answer.Task;
        }
    }
}
