using Slipline.Engine;
using Slipline.Game.App;
using Slipline.Game.Menu;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes;

/// <summary>What is done on the way from one state to another, in this order, behind the curtain.</summary>
public readonly record struct Journey
{
    /// <summary>The curtain says that something is loaded.</summary>
    public bool ShowsLoading { get; init; }

    public Action? HideScreens { get; init; }

    /// <summary>Leaves the old state first, so that its memory can go before the next one needs it.</summary>
    public bool PassesIdleState { get; init; }

    public IInterstitialAdPlacement? Break { get; init; }
    public bool CollectsGarbage { get; init; }

    /// <summary>Runs once the new state is entered, before the curtain opens.</summary>
    public Action? OnArrival { get; init; }
}

/// <summary>
/// The way between menu and races, for all modes. While one journey is under way no other begins, the curtain always opens
/// again, and a journey that fails ends in the menu.
/// </summary>
public interface ITravel
{
    bool IsUnderWay { get; }
    Task GoAsync<TState>(Journey journey)
        where TState : class, IGSMState;
}

public sealed class Travel(
    IGame game,
    ILoadingCurtainService curtain,
    IGarbageCollectorService garbage,
    IToastService toasts,
    GameHost host
) : ITravel
{
    public bool IsUnderWay { get; private set; }

    public async Task GoAsync<TState>(Journey journey)
        where TState : class, IGSMState
    {
        if (IsUnderWay)
            return;
        IsUnderWay = true;
        try
        {
            await (journey.ShowsLoading ? curtain.ShowWithLoadingAsync(1) : curtain.ShowAsync(LoadingCurtainType.SlideTopDown));
            journey.HideScreens?.Invoke();
            if (journey.PassesIdleState)
                await game.ChangeStateAsync<DummyGSM>();
            if (journey.Break != null)
                await journey.Break.TryShowAsync();
            if (journey.CollectsGarbage)
                await garbage.CollectGarbageAsync();
            await game.ChangeStateAsync<TState>();
            journey.OnArrival?.Invoke();
        }
        catch (Exception e)
        {
            host.Report($"Travel to {typeof(TState).Name}", e);
            if (typeof(TState) == typeof(MenuGSM))
                return;
            await game.ChangeStateAsync<MenuGSM>();
            toasts.Show("Toast.RaceFailed");
        }
        finally
        {
            IsUnderWay = false;
            await curtain.HideAsync();
        }
    }
}
