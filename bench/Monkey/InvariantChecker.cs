/*
 * Watches a running game for states that must not occur and remembers what led up to them. The
 * constructor fetches the game's services and gathers the rules; after that the caller is to call
 * Look once per frame, which records the situation and asks each rule. Rules measure how long they
 * have been broken between calls of Look, so what happens between two calls goes unseen. The
 * caller adds its own actions to the Diary through Note and reads the outcome from Complaint,
 * Visited and Races.
 */
using System.Diagnostics;
using Slipline.Engine.Ui;
using Slipline.Game.App;
using Slipline.Game.Events;
using Slipline.Game.Garage;
using Slipline.Game.Menu;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.Race;
using Slipline.Game.Tutorials;
using Slipline.Game.Ui;
using Slipline.Game.World;

namespace Slipline.Bench;

/// <summary>Checks rules that must hold in every frame, or may be broken only briefly.</summary>
internal sealed partial class InvariantChecker
{
    private const int DiaryLines = 30;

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
    /// <summary>
    /// Static fields are initialised in the order of the text, so this one must stay below the two
    /// lists it spreads. The settings and the choice of a rival are in neither of those lists: they
    /// may be shown in the garage as well as outside it, but still must not lie over another
    /// screen.
    /// </summary>
    private static readonly Type[] FullScreens = [.. GarageScreens, .. RaceScreens, typeof(SettingsScreen), typeof(PvpBotSelectionScreen)];
    /// <summary>
    /// Found by reflection, so a new screen appears in the diary and in Visited by itself. The
    /// rules on garage and race know it only once it is added to the lists above.
    /// </summary>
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
        _game = game;
        _ui = game.Get<IFullScreenUIService>();
        _states = game.Get<IGame>();
        _travel = game.Get<ITravel>();
        // Counts each entry into a state other than the menu, the dummy and the choice of a rival
        // as a race. States entered before the checker was made are not recorded.
        _states.onAfterStateEnter += state =>
        {
            Visited.Add(state.GetType().Name);
            if (state is not (MenuGSM or DummyGSM or PvpBotSelectionGSM))
                Races++;
        };
        // Must come last, as the methods use the fields set above. The order also decides which
        // complaint is kept if several rules break in the same frame: the first in this list.
        _rules = [.. ScreenRules(), .. FocusRules(), .. TimeRules(), .. SoundRules(), .. PurchaseRules(), .. WorldRules(), .. CrashRules()];
    }

    /// <summary>
    /// Null until a rule breaks; the first complaint is then kept, with the situation it arose in.
    /// </summary>
    public string? Complaint { get; private set; }
    public int Races { get; private set; }

    /// <summary>The names of all states and screens that were reached.</summary>
    public HashSet<string> Visited { get; } = [];

    /// <summary>The latest actions and screens.</summary>
    public Queue<string> Diary { get; } = [];

    private bool IsInGarage => !_travel.IsUnderWay && _states.GetCurrentState() is MenuGSM;
    /// <summary>
    /// Any state but the menu counts, also the choice of a rival. During travel both this and
    /// IsInGarage are false, so neither is the opposite of the other.
    /// </summary>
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

        // Climbs through all parents, because lists can lie within lists and the centre must be
        // inside each of them.
        for (var parent = control.SceneObject.Parent; parent != null; parent = parent.Parent)
            if (parent.Get<ClipArea>() is { } list && !ui.BoundsOf(list.RectTransform).Contains(middle))
                return false;
        return true;
    }

    public void Note(string what)
    {
        // Drops the oldest entry first, so that the diary holds the 30 latest.
        if (Diary.Count == DiaryLines)
            Diary.Dequeue();
        Diary.Enqueue($"{_game.Host.Clock.RealTime:0.000} {what}");
    }

    public void Look()
    {
        var shown = AllScreens.Where(_ui.IsShown).Select(static screen => screen.Name).ToArray();
        var situation = $"= {_states.GetCurrentState()?.GetType().Name}: {string.Join(", ", shown)}";
        // Noted only when it changes; otherwise a screen that stays open would push the actions
        // out of the diary within 30 frames.
        if (situation != _situation)
            Note(_situation = situation);
        Visited.UnionWith(shown);
        // Store tabs are not full screens and so are missing from the list of shown screens; they
        // are added here to match the names in AllPlaces.
        if (_ui.TryFindShownUI<SkinsStoreScreen>(out var store) && store.SceneObject.GetInChildren<StoreWorkshopTab>() is { } tab)
            Visited.Add(tab.GetType().Name);
        // Each rule is asked in each call, even after a complaint, because IsBroken also starts
        // and ends its waiting time.
        foreach (var rule in _rules)
            if (rule.IsBroken(_game.Host.Clock.RealTime))
                Complaint ??= $"{rule.Complaint} {situation}";
    }

    /// <param name="Seconds">Game time for which the rule may be broken.</param>
    /// <param name="RealTime">Real time for which it may be broken.</param>
    private sealed record Rule(string Complaint, float Seconds, Func<bool> IsWrong, TimeSpan RealTime = default)
    {
        /// <summary>
        /// When the present breach began, on the game's clock and on the real one; null while the
        /// rule is kept.
        /// </summary>
        private (float Game, long Real)? _since;

        public bool IsBroken(float now)
        {
            // Keeps the start of a lasting breach. A single check without the fault clears it, so
            // short breaches never add up.
            _since = IsWrong() ? _since ?? (now, Stopwatch.GetTimestamp()) : null;
            // Both times must have passed. A curtain first seen at 20.0 s is reported from 35.0 s
            // on, but only if 10 s of real time have gone by as well, since a test may run the
            // game faster than real time. With both limits at zero a rule breaks at the first
            // check.
            return _since is { } since && now - since.Game >= Seconds && Stopwatch.GetElapsedTime(since.Real) >= RealTime;
        }
    }
}
