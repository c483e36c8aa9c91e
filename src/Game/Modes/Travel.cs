using Slipline.Engine;
using Slipline.Game.App;
using Slipline.Game.Menu;
using Slipline.Game.Services;
using Slipline.Game.Ui;

namespace Slipline.Game.Modes;

/// <summary>The steps of a change between two game states, in this order, behind the loading curtain.</summary>
public readonly record struct Journey
{
    /// <summary>Shows the loading indicator on the curtain.</summary>
    public bool ShowsLoading { get; init; }

    public Action? HideScreens { get; init; }

    /// <summary>Leaves the old state before the new one loads, so that its memory can be collected first.</summary>
    public bool PassesIdleState { get; init; }

    public IInterstitialAdPlacement? Break { get; init; }
    public bool CollectsGarbage { get; init; }

    /// <summary>Runs after the new state was entered, before the curtain opens.</summary>
    public Action? OnArrival { get; init; }
}

/// <summary>
/// Changes between menu and races, for all modes. Only one change runs at a time, the curtain always opens
/// again, and a change that fails ends in the menu.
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
            host.Drawing.IsCovered = true;
            journey.HideScreens?.Invoke();
            if (journey.PassesIdleState)
                await game.ChangeStateAsync<DummyGSM>();
            if (journey.Break != null)
                await journey.Break.TryShowAsync();
            if (journey.CollectsGarbage)
                await garbage.CollectGarbageAsync();
            await game.ChangeStateAsync<TState>();
            await WaitForThePictureAsync();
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
            host.Drawing.IsCovered = false;
            await curtain.HideAsync();
        }
    }

    /// <summary>Holds the game while the renderer prepares the new scene.</summary>
    private async Task WaitForThePictureAsync()
    {
        // The renderer has to see the scene first.
        await host.Tasks.Frames();
        if (!host.Drawing.IsPreparing)
            return;
        host.Clock.IsHeld = true;
        await host.Tasks.Until(() => !host.Drawing.IsPreparing);
        host.Clock.IsHeld = false;
    }
}
