using System.Diagnostics;
using Slipline.Content;
using Slipline.Content.Cars;
using Slipline.Engine.Entities;
using Slipline.Engine.Injection;
using Slipline.Engine.Input;
using Slipline.Engine.Saving;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Ecs;
using Slipline.Game.Events;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Race;
using Slipline.Game.Tutorials;
using Slipline.Game.World;

namespace Slipline;

/// <summary>The whole game without a window, from the garage on, played by its keys and buttons.</summary>
public sealed class PlayedGame : IDisposable
{
    private const float SecondsAfterInput = 0.6f;

    private readonly Lazy<Container> _services;
    private readonly Group<GameEntity> _players;

    /// <param name="folder">For the saved game.</param>
    /// <param name="more">Bindings that replace the game's own.</param>
    /// <param name="showsTutorials">False marks all tutorials as seen, so that none stops a race.</param>
    public PlayedGame(string folder, Action<Bindings>? more = null, bool showsTutorials = false)
    {
        _players = Contexts.sharedInstance.game.GetGroup(
            GameMatcher.AllOf(GameMatcher.Player, GameMatcher.CarController, GameMatcher.Forward)
        );
        Data = new SaveFolder(folder);
        _services = GameStart.Begin(Host, Data, more);
        WaitForTheGarage();
        if (!showsTutorials)
            CompleteTutorials();
    }

    public GameHost Host { get; } = TestGame.Create();
    public SaveFolder Data { get; }

    /// <summary>The player's car, or null outside a race.</summary>
    public GameEntity? Player => _players.Count == 1 ? _players.Single() : null;

    /// <summary>The entities of all contexts. There are none in the garage.</summary>
    public static IEnumerable<Entity> Entities
    {
        get
        {
            var all = Contexts.sharedInstance;
            return
            [
                .. all.game.Entities,
                .. all.gameLifecycle.Entities,
                .. all.input.Entities,
                .. all.meta.Entities,
                .. all.analytics.Entities,
            ];
        }
    }

    private bool IsOnTheRoad => Player != null && Find<GameScreen>()?.PauseButton.IsUsable == true;
    private bool IsWrecked => Player is { hasHp: true, Hp: <= 0 };

    public T Get<T>()
        where T : class => _services.Value.Resolve<T>();

    public T? Find<T>()
        where T : Component => Host.Scenes.FindInScenes<T>();

    /// <summary>Saves, like the program at its end.</summary>
    public void Dispose() => Data.Dispose();

    /// <summary>Starts in the garage.</summary>
    public void StartFreeRide(int road)
    {
        ChooseFreeRide();
        ChooseRoad(road);
    }

    /// <summary>From the garage to the selection of a road.</summary>
    public void ChooseFreeRide() => ChooseMode(GameModeHash.FreeRide);

    /// <summary>Starts in the garage.</summary>
    public void ChooseMode(GameModeHash mode)
    {
        Press<MenuScreen>(static s => s.PlayButton);
        Press<GameModeSelectionScreen>(s =>
            s.Buttons.OfType<GameModeSelectionButton>().FirstOrDefault(b => b.GameModeHash == mode && b.Button.IsLive)?.Button
        );
    }

    /// <summary>Selects a road by its index among the unlocked ones. Higher indices start again at the first.</summary>
    public void ChooseRoad(int road) =>
        Press<RaceMapsSelectionScreen>(s =>
        {
            var open = s
                .SceneObject.GetAllInChildren<RaceMapSeasonCard>()
                .Select(static c => c.SelectSeasonButton)
                .Where(static b => b.IsUsable)
                .ToArray();
            return open.Length == 0 ? null : open[road % open.Length];
        });

    /// <returns>The seconds driven, fewer if the car was wrecked.</returns>
    public float Drive(Driver driver, float seconds)
    {
        Wait("The road", () => IsOnTheRoad);
        var (road, driven) = (Find<IRaceMapSplineBehaviour>()!, 0f);
        for (; driven < seconds && Player is { } car && !IsWrecked; driven += TestGame.FrameSeconds)
        {
            driver.Drive(Host.Input, car, road);
            Host.RunFrames(1);
        }
        Driver.LetGo(Host.Input);
        return driven;
    }

    /// <summary>Ends the ride from the pause, unless the car is already wrecked.</summary>
    public bool EndRide()
    {
        if (!IsOnTheRoad || IsWrecked)
            return false;
        Press<GameScreen>(static s => s.PauseButton);
        // The car drives on while the time slows down, and may still be wrecked.
        Wait("The pause", () => IsWrecked || Find<PauseScreen>()?.EndGameButton.IsUsable == true);
        if (IsWrecked)
            return false;
        Press<PauseScreen>(static s => s.EndGameButton);
        return true;
    }

    /// <summary>Takes the pit stop that repairs the wreck. It goes on after the call.</summary>
    public void AcceptRepair()
    {
        Wait("The offer of a repair", () => Find<ReviveScreen>() is { IsLive: true });
        Find<ReviveScreen>()!.ReviveButton.Button.Submit();
    }

    /// <summary>Returns to the garage from the finish screen.</summary>
    public void GoHome()
    {
        Press<FinishScreen>(static s => s.HomeButton);
        WaitForTheGarage();
    }

    /// <summary>Chooses a car by its card in the open store, and waits until it stands in the garage.</summary>
    public void TryOn(PlayerCar car)
    {
        var store = Find<SkinsStoreScreen>()!;
        var card = store.SceneObject.GetAllInChildren<PlayerCarSkinUICard>().First(card => card.CarName.Text == car.Name);
        Wait($"The card of {car.Name}", () => card.SelectSkinButton.IsUsable);
        PressOnce(card.SelectSkinButton);
        Wait(car.Name, () => store.CarSelectionTab.LiveryContentHolder.ActiveSelf);
    }

    /// <summary>Presses a button until it is gone, as impatient players do.</summary>
    public void Press<TScreen>(Func<TScreen, Button?> choose)
        where TScreen : Component
    {
        Button? button = null;
        Wait(typeof(TScreen).Name, () => (button = Find<TScreen>() is { } screen ? choose(screen) : null)?.IsUsable == true);
        Wait(
            $"What follows {typeof(TScreen).Name}",
            () =>
            {
                PressOnce(button!);
                return !button!.IsUsable;
            }
        );
    }

    public void PressOnce(Control control)
    {
        control.Submit();
        Pass(SecondsAfterInput);
    }

    public void Tap(Key key)
    {
        Host.Input.Set(key, true);
        Host.RunFrames(2);
        Host.Input.Set(key, false);
        Pass(SecondsAfterInput);
    }

    public void Pass(float seconds) => Host.RunFrames((int)MathF.Round(seconds / TestGame.FrameSeconds));

    /// <summary>Runs frames until the condition holds, and gives up after a minute of real time.</summary>
    public void Wait(string what, Func<bool> isThere)
    {
        for (var waited = Stopwatch.StartNew(); !isThere(); Host.RunFrames(1))
            if (waited.Elapsed > TestGame.LongestWait)
                throw new TimeoutException($"{what} cannot be used after {TestGame.LongestWait.TotalSeconds} s.");
    }

    public void WaitForTheGarage() =>
        Wait(
            "The garage",
            () =>
                LoadingSplashView.Instance == null
                && (Find<MenuScreen>()?.PlayButton.IsUsable == true || Find<WeeklyEventsRewardScreen>() is { IsLive: true })
        );

    private void CompleteTutorials()
    {
        foreach (var tutorial in Get<IReadOnlyList<ITutorial>>())
            Get<ISaveLoad>().SetBool(tutorial.SaveKey, true);
    }
}
