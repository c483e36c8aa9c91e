using Slipline.Engine.Input;
using Slipline.Game.Economy;
using Slipline.Game.Race;
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline;

/// <summary>
/// Opens every screen, pop-up and HUD of the game in one language, by its buttons, and calls back at each for a photograph or a check.
/// </summary>
public sealed partial class ScreenTour : IDisposable
{
    private const float AnimationSeconds = 1.2f,
        CameraSeconds = 2,
        ResultSeconds = 6,
        CalmKmh = 60;

    private static readonly DateTime Tuesday = new(2030, 1, 1, 12, 0, 0);

    private readonly Action<string> _look;

    /// <param name="folder">An empty folder for the saved game.</param>
    /// <param name="look">Called with the name of each view, after its animations.</param>
    public ScreenTour(string folder, string language, Vector2 screenSize, Action<string> look)
    {
        _look = look;
        File.WriteAllText(Path.Combine(folder, "remote.json"), """{ "missions_enabled": true }""");
        Game = new PlayedGame(folder, StoppedClock.At(Tuesday), showsTutorials: true);
        Game.Host.Input.ScreenSize = screenSize;
        var languages = Game.Get<ILocalizationProvider>().GetSupportedLanguagesCodes();
        Game.Host.Run(Game.Get<IChangeLanguageService>().SelectLanguageAsync(languages.IndexOf(language)));
    }

    public PlayedGame Game { get; }

    public void Go()
    {
        VisitMenus();
        VisitStore();
        TakeFreeRide();
        RaceCampaign();
        FightBattle();
        RunEvents();
        SeeCompleteCampaign();
        ShowNotices();
    }

    public void Dispose() => Game.Dispose();

    private void See(string name, float seconds = AnimationSeconds)
    {
        Game.Pass(seconds);
        _look(name);
    }

    private void GoBack(int times)
    {
        for (; times > 0; times--)
            Game.Tap(Key.Escape);
    }

    private void SetMoney(int sum)
    {
        var money = Game.Get<MoneyController>();
        money.IncreaseSoftCurrency(sum - money.GetActualSoftCurrencyCount());
    }

    /// <summary>
    /// Drives for some seconds. Calls back at every line of a tutorial, and at the end for the HUD. A tutorial that is awaited comes
    /// soon, because until then the car keeps its lane and lets the others drive away.
    /// </summary>
    private void Drive(string name, Driver driver, float seconds, bool awaitsTutorial = false)
    {
        Game.Wait("The road", () => Game.Player != null && Game.Find<GameScreen>() is { IsLive: true });
        var road = Game.Find<IRaceMapSplineBehaviour>()!;
        var line = 1;
        var calm = new LaneDriver(Lanes.Of(road).Home, CalmKmh);
        for (var driven = 0f; driven < seconds; driven += TestGame.FrameSeconds)
        {
            if (Game.Get<IFullScreenUIService>().IsShown<TutorialScreen>())
            {
                Driver.LetGo(Game.Host.Input);
                See($"{name}-tutorial-{line++}");
                Game.Tap(Key.Enter);
                continue;
            }
            var car = Game.Player!;
            // A wreck would end the race before all its screens have been visited.
            if (car.hasHp)
                car.ReplaceHp(MathF.Max(car.Hp, 0.9f * car.MaxHp));
            (awaitsTutorial && line == 1 ? calm : driver).Drive(Game.Host.Input, car, road);
            Game.Host.RunFrames(1);
        }
        _look(name);
        Driver.LetGo(Game.Host.Input);
    }
}
