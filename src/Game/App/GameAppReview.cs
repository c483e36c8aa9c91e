/*
 * Leads from the start of the game to a store review request through a chain of waits. LoadAsync
 * subscribes to the remote config, and its callback starts the chain unless the saved flag is set.
 * The chain waits for enough started races, then for the menu screen, then for a turn from the
 * scheduler that it shares with other prompts. The result of the request becomes the new flag.
 */
using Slipline.Game.Config;
using Slipline.Game.Menu;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

public interface IGameAppReview;

/// <summary>
/// Asks for a store review in the garage after enough races: at most once a launch, until one request has succeeded.
/// </summary>
public sealed class GameAppReview(
    ISaveLoad saveLoad,
    IPriorityScheduler scheduler,
    IFullScreenUIService ui,
    IAnyRaceAnalytics races,
    IAppReviewService review,
    IRemoteConfigService remoteConfig
) : IGameAppReview, IFirstPassLoader
{
    private const string SaveKey = "ap.review";

    public int LoadPriority => 50004;
    public bool IsAppReviewRequested => saveLoad.GetBool(SaveKey, false);

    public Task LoadAsync()
    {
        // The review runs apart from loading: the returned task is already complete, however long
        // the config takes to arrive.
        remoteConfig.SubscribeOnRemoteConfigReady(RunAppReviewIfNotRequestedBefore);
        return Task.CompletedTask;
    }

    private void RunAppReviewIfNotRequestedBefore()
    {
        if (!IsAppReviewRequested)
            RunAppReviewAsync().Forget();
    }

    private async Task RunAppReviewAsync()
    {
        await WaitForRacesAsync(
            remoteConfig.GetInt(RemoteConfigKeys.AppReviewGameAttemptsCount, RemoteConfigKeys.AppReviewGameAttemptsCountDefaultValue)
        );
        await new WaitForScreenShow<MenuScreen>(ui);
        var turn = await scheduler.WaitForExecutionAsync(PriorityConst.AppReview, ui.IsShown<MenuScreen>);
        // A cancelled wait gives a turn that has already ended.
        if (turn.IsCompleted)
            return;
        try
        {
            // The flag takes the result, so false leaves a later launch free to ask again. If the
            // request throws, SetBool is not reached and the old value stays.
            saveLoad.SetBool(SaveKey, await review.RequestStoreReviewAsync());
        }
        finally
        {
            // The turn has to end on failure too, or the scheduler would go on treating it as
            // running.
            turn.Complete();
        }
    }

    private Task WaitForRacesAsync(int count)
    {
        var reached = new TaskCompletionSource();
        races.onRaceStartCountChanged += Check;
        // The count may already be high enough, and then no further event is needed. This call has
        // to follow the subscription: before it, the removal in Check would do nothing, and the
        // handler would stay attached.
        Check();
        return reached.Task;

        void Check()
        {
            if (races.GetStartedRacesCount() < count)
                return;
            // Unsubscribing comes first because a second SetResult on the same source throws. With
            // a count of 3, the handler returns at 2 races, and at 3 it detaches and completes.
            races.onRaceStartCountChanged -= Check;
            reached.SetResult();
        }
    }
}
