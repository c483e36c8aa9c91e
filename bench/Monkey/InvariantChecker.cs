using System.Diagnostics;
using Slipline.Engine.Sound;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Developer;
using Slipline.Game.Driving;
using Slipline.Game.Economy;
using Slipline.Game.Events;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Presentation;
using Slipline.Game.Race;
using Slipline.Game.Services;
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>Checks rules that must hold in every frame, or may be broken only briefly.</summary>
internal sealed class InvariantChecker
{
    private const int DiaryLines = 30;
    private const float Immediately = 0,
        AnimationSeconds = 1.2f,
        LongestWait = 15;

    /// <summary>Loading screens run on real time.</summary>
    private static readonly TimeSpan LongestLoading = TimeSpan.FromSeconds(10);

    private static readonly Type[] GarageScreens =
    [
        typeof(MenuScreen),
        typeof(GameModeSelectionScreen),
        typeof(RaceMapsSelectionScreen),
        typeof(TrafficPresetScreen),
        typeof(EliminationRaceSelectionScreen),
        typeof(SkinsStoreScreen),
        typeof(ShopScreen),
        typeof(MissionsScreen),
        typeof(WeeklyEventSelectionScreen),
        typeof(WeeklyEventStatisticsScreen),
        typeof(WeeklyEventsRewardScreen),
    ];
    private static readonly Type[] RaceScreens =
    [
        typeof(GameScreen),
        typeof(PauseScreen),
        typeof(ReviveScreen),
        typeof(FinishScreen),
        typeof(FinishScreenClaimCar),
        typeof(CinematicTopDownLinesScreen),
        typeof(WeeklyEventFinishScreen),
    ];
    private static readonly Type[] FullScreens = [.. GarageScreens, .. RaceScreens, typeof(SettingsScreen), typeof(PvpBotSelectionScreen)];
    private static readonly Type[] AllScreens =
    [
        .. typeof(MenuScreen).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(FullScreenUIBase))),
    ];

    /// <summary>The names of all screens, store tabs and game states.</summary>
    public static IEnumerable<string> AllPlaces =>
        typeof(MenuScreen)
            .Assembly.GetTypes()
            .Where(static type =>
                !type.IsAbstract
                && (
                    type.IsSubclassOf(typeof(FullScreenUIBase))
                    || type.IsSubclassOf(typeof(StoreWorkshopTab))
                    || type.IsAssignableTo(typeof(IGSMState))
                )
            )
            .Select(static type => type.Name);

    private readonly PlayedGame _game;
    private readonly IFullScreenUIService _ui;
    private readonly IGame _states;
    private readonly ITravel _travel;
    private readonly Rule[] _rules;
    private string _situation = "";

    public InvariantChecker(PlayedGame game)
    {
        (_game, _ui, _states, _travel) = (game, game.Get<IFullScreenUIService>(), game.Get<IGame>(), game.Get<ITravel>());
        var (clock, cars, looks) = (game.Host.Clock, game.Get<IPlayerCarSkinController>(), game.Get<IPlayerCustomizationService>());
        ICarWheelAxisModificationService<float>[] axleSettings =
        [
            game.Get<ICarWheelAngleService>(),
            game.Get<ICarWheelOffsetService>(),
            game.Get<ICarSuspensionHeightService>(),
        ];
        var (mixer, instruments) = (game.Get<GameMixer>(), game.Find<CarMobileInputHUDHolder>()!);
        SoftCurrencyController[] purses = [game.Get<MoneyController>(), game.Get<GemsController>()];
        _states.onAfterStateEnter += state =>
        {
            Visited.Add(state.GetType().Name);
            if (state is not (MenuGSM or DummyGSM or PvpBotSelectionGSM))
                Races++;
        };
        _rules =
        [
            new("Money is below zero", Immediately, () => purses.Any(static purse => purse.GetActualSoftCurrencyCount() < 0)),
            new(
                "The garage shows other money than there is",
                5,
                () =>
                    IsInGarage
                    && _ui.IsHidden<WeeklyEventsRewardScreen>()
                    && purses.Any(static purse => purse.GetVisualSoftCurrencyCount() != purse.GetActualSoftCurrencyCount())
            ),
            new("Nothing can be pressed", LongestWait, () => game.Host.Ui.Focused == null && ControlsInReach().Count == 0, LongestLoading),
            new("The curtain stays", LongestWait, _ui.IsShown<LoadingCurtainBetweenMenuAndGame>, LongestLoading),
            new("Two screens lie over each other", AnimationSeconds, () => !_travel.IsUnderWay && FullScreens.Count(_ui.IsShown) > 1),
            new(
                "The garage has no screen",
                AnimationSeconds,
                () => IsInGarage && !FullScreens.Any(_ui.IsShown) && _ui.IsHidden<MenuCarPreviewScreen>()
            ),
            new("A race's screen is in the garage", Immediately, () => IsInGarage && RaceScreens.Any(_ui.IsShown)),
            new("A garage's screen is on the road", Immediately, () => IsInRace && GarageScreens.Any(_ui.IsShown)),
            new(
                "The top bar is over the road",
                AnimationSeconds,
                () => IsInRace && _ui.IsShown<GameScreen>() && _ui.IsShown<CurrenciesScreenWithTopBar>()
            ),
            new("Time does not run in the garage", AnimationSeconds, () => IsInGarage && clock.TimeScale != 1),
            new("Time does not run on the road", 5, () => IsDriving && clock.TimeScale != 1),
            new("Time runs in a tutorial", Immediately, () => IsInTutorial && clock.TimeScale != 0),
            new("A tutorial is not over the road", Immediately, () => IsInTutorial && _ui.IsHidden<GameScreen>()),
            new(
                "A tutorial cannot be answered",
                AnimationSeconds,
                () => IsInTutorial && !_ui.IsShown<DevPanelScreen>() && game.Host.Ui.Focused != game.Find<MonologScreen>()?.NextButton
            ),
            new(
                "Time runs in the pause",
                AnimationSeconds,
                () => IsInRace && (_ui.IsShown<PauseScreen>() || _ui.IsShown<SettingsScreen>()) && clock.TimeScale != 0
            ),
            new(
                "The instruments do not come and go with the road",
                5,
                () => !_travel.IsUnderWay && instruments.Root.ActiveSelf != _ui.IsShown<GameScreen>()
            ),
            new("The car sounds wrong on the road", 5, () => IsDriving && (mixer.Cars.Volume < -1 || mixer.Cars.Pitch != 1)),
            new(
                "The car is heard in the pause",
                AnimationSeconds,
                () => _ui.IsShown<PauseScreen>() && mixer.Cars.Volume > AudioBus.SilentVolume
            ),
            new(
                "The music stays muffled",
                AnimationSeconds,
                () => IsInGarage && _ui.IsShown<MenuScreen>() && mixer.Music.Lowpass < AudioBus.Open - 1
            ),
            new("The game stays silent", 5, () => _ui.IsHidden<PitStopScreen>() && mixer.Mixer.Get(GameMixer.GlobalVolume) < -1),
            new(
                "The garage has no car, or several",
                LongestWait,
                () => IsInGarage && game.Find<Turntable>()?.SceneObject.GetAllInChildren<CarModel>().Count != 1,
                LongestLoading
            ),
            new(
                "The keys have nothing to press",
                5,
                () => IsInGarage && game.Host.Ui.Focused == null && _ui.IsHidden<MenuCarPreviewScreen>()
            ),
            new(
                "The focus is out of sight",
                AnimationSeconds,
                () => game.Host.Ui is { ShowsFocus: true, Focused: { } focused } && !IsInSight(focused)
            ),
            new(
                "A locked rival is raced",
                Immediately,
                () => _states.GetCurrentState() is BattleModeGSM && game.Get<IPvpBotConfigSelector>().GetSelectedBotConfig().IsLocked
            ),
            new(
                "A warning has no race cards under it",
                Immediately,
                () => _ui.IsShown<EliminationRaceWarning>() && _ui.IsHidden<EliminationRaceSelectionScreen>()
            ),
            new("Entities are left in the garage", Immediately, () => IsInGarage && PlayedGame.Entities.Any()),
            new(
                "The car has left the world",
                Immediately,
                () => game.Player is { WorldPosition: var place } && !(place.Y > -200 && place.Length() < 100_000)
            ),
            new(
                "The player has something that was not paid for",
                Immediately,
                () =>
                {
                    if (_travel.IsUnderWay || !(_states.GetCurrentState() is FreeRideGSM || _ui.IsShown<GameModeSelectionScreen>()))
                        return false;
                    var car = cars.GetSelectedSkinHash();
                    return !cars.IsSkinUnlockedByHash(car)
                        || Enum.GetValues<CustomizationType>()
                            .Any(kind => !looks.IsCustomizationUnlocked(car, kind, looks.GetSelectedCustomizationHash(car, kind)))
                        || axleSettings.Any(static setting => Enum.GetValues<WheelAxisType>().Any(setting.HasTryValues));
                }
            ),
        ];
    }

    public string? Complaint { get; private set; }
    public int Races { get; private set; }

    /// <summary>The names of all states and screens that were reached.</summary>
    public HashSet<string> Visited { get; } = [];

    /// <summary>The latest actions and screens.</summary>
    public Queue<string> Diary { get; } = [];

    private bool IsInGarage => !_travel.IsUnderWay && _states.GetCurrentState() is MenuGSM;
    private bool IsInRace => !_travel.IsUnderWay && _states.GetCurrentState() is not MenuGSM;
    private bool IsInTutorial => _ui.IsShown<TutorialScreen>();
    private bool IsDriving => IsInRace && _ui.IsShown<GameScreen>() && !IsInTutorial;

    public List<Control> ControlsInReach() =>
        [
            .. _game
                .Host.Ui.Canvases.SelectMany(static canvas => canvas.SceneObject.GetAllInChildren<Control>())
                .Where(_game.Host.Ui.CanReach),
        ];

    /// <summary>Whether the centre of a control is on the screen, and visible if the control is in a list.</summary>
    private bool IsInSight(Control control)
    {
        var ui = _game.Host.Ui;
        var middle = ui.BoundsOf(control.RectTransform).Center;
        if (!new Rect(Vector2.Zero, ui.Input.ScreenSize).Contains(middle))
            return false;

        for (var parent = control.SceneObject.Parent; parent != null; parent = parent.Parent)
            if (parent.Get<ClipArea>() is { } list && !ui.BoundsOf(list.RectTransform).Contains(middle))
                return false;
        return true;
    }

    public void Note(string what)
    {
        if (Diary.Count == DiaryLines)
            Diary.Dequeue();
        Diary.Enqueue($"{_game.Host.Clock.RealTime:0.000} {what}");
    }

    public void Look()
    {
        var shown = AllScreens.Where(_ui.IsShown).Select(static screen => screen.Name).ToArray();
        var situation = $"= {_states.GetCurrentState()?.GetType().Name}: {string.Join(", ", shown)}";
        if (situation != _situation)
            Note(_situation = situation);
        Visited.UnionWith(shown);
        if (_ui.TryFindShownUI<SkinsStoreScreen>(out var store) && store.SceneObject.GetInChildren<StoreWorkshopTab>() is { } tab)
            Visited.Add(tab.GetType().Name);
        foreach (var rule in _rules)
            if (rule.IsBroken(_game.Host.Clock.RealTime))
                Complaint ??= $"{rule.Complaint} {situation}";
    }

    /// <param name="Seconds">Game time for which the rule may be broken.</param>
    /// <param name="RealTime">Real time for which it may be broken.</param>
    private sealed record Rule(string Complaint, float Seconds, Func<bool> IsWrong, TimeSpan RealTime = default)
    {
        private (float Game, long Real)? _since;

        public bool IsBroken(float now)
        {
            _since = IsWrong() ? _since ?? (now, Stopwatch.GetTimestamp()) : null;
            return _since is { } since && now - since.Game >= Seconds && Stopwatch.GetElapsedTime(since.Real) >= RealTime;
        }
    }
}
