/*
 * Builds the rules that InvariantChecker asks about the running game, grouped by subject. A rule
 * joins a complaint, the time for which it may be broken and a condition that is true while
 * something is wrong. The methods that return rules run once, when the checker is constructed:
 * objects they look up outside a condition must exist by then and are kept, while lookups inside a
 * condition are made at each check. Most conditions first ask where the player is, through
 * properties such as IsInGarage and IsDriving, which are false during travel.
 */
using Slipline.Content.Screens;
using Slipline.Engine.Sound;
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

namespace Slipline.Bench;

// The rules, by subject.
internal sealed partial class InvariantChecker
{
    // Seconds for which a rule may be broken.
    private const float Immediately = 0,
        AnimationSeconds = 1.2f,
        SlowChangeSeconds = 5,
        LongestWait = 15;

    /// <summary>Metres: a car beyond them has fallen through the road or was thrown off the map.</summary>
    private const float LowestGround = -200,
        WorldRadius = 100_000;

    /// <summary>Loading screens run on real time.</summary>
    private static readonly TimeSpan LongestLoading = TimeSpan.FromSeconds(10);

    /// <summary>Which screens may be shown, and where.</summary>
    private Rule[] ScreenRules()
    {
        // Looked up once and kept by the rule on the instruments, so the holder must exist when
        // the checker is made. That rule demands that the holder's root is active exactly while
        // the game screen is shown, and it rests during travel.
        var instruments = _game.Find<CarMobileInputHUDHolder>()!;
        return
        [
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
            new("A tutorial is not over the road", Immediately, () => IsInTutorial && _ui.IsHidden<GameScreen>()),
            new(
                "The instruments do not come and go with the road",
                SlowChangeSeconds,
                () => !_travel.IsUnderWay && instruments.Root.ActiveSelf != _ui.IsShown<GameScreen>()
            ),
            new(
                "A warning has no race cards under it",
                Immediately,
                () => _ui.IsShown<EliminationRaceWarning>() && _ui.IsHidden<EliminationRaceSelectionScreen>()
            ),
        ];
    }

    /// <summary>Whether the player can go on by mouse and by keys.</summary>
    private Rule[] FocusRules() =>
        [
            new("Nothing can be pressed", LongestWait, () => _game.Host.Ui.Focused == null && ControlsInReach().Count == 0, LongestLoading),
            new(
                "The keys have nothing to press",
                SlowChangeSeconds,
                () => IsInGarage && _game.Host.Ui.Focused == null && _ui.IsHidden<MenuCarPreviewScreen>()
            ),
            new(
                "The focus is out of sight",
                AnimationSeconds,
                () => _game.Host.Ui is { ShowsFocus: true, Focused: { } focused } && !IsInSight(focused)
            ),
            new(
                "A tutorial cannot be answered",
                AnimationSeconds,
                () => IsInTutorial && !_ui.IsShown<DevPanelScreen>() && _game.Host.Ui.Focused != _game.Find<MonologScreen>()?.NextButton
            ),
        ];

    /// <summary>
    /// Time must run at scale 1 in the garage and on the road, and stand at 0 in a tutorial, the
    /// pause and the settings during a race. IsDriving leaves tutorials out, so the rules for the
    /// road and for the tutorial never ask for both scales in the same frame. The road gets 5 s to
    /// return to full speed, the garage 1.2 s and a tutorial no time at all.
    /// </summary>
    private Rule[] TimeRules()
    {
        var clock = _game.Host.Clock;
        return
        [
            new("Time does not run in the garage", AnimationSeconds, () => IsInGarage && clock.TimeScale != 1),
            new("Time does not run on the road", SlowChangeSeconds, () => IsDriving && clock.TimeScale != 1),
            new("Time runs in a tutorial", Immediately, () => IsInTutorial && clock.TimeScale != 0),
            new(
                "Time runs in the pause",
                AnimationSeconds,
                () => IsInRace && (_ui.IsShown<PauseScreen>() || _ui.IsShown<SettingsScreen>()) && clock.TimeScale != 0
            ),
        ];
    }

    private Rule[] SoundRules()
    {
        // Volumes may lie up to 1 below zero and the music's lowpass up to 1 below open before
        // they count as wrong, while the pitch must be exactly 1. A car volume of -0.5 passes on
        // the road; one of -3 is reported once it has lasted 5 s. The pause asks for the opposite:
        // the cars' bus must be at its silent volume or below. The pit stop screen is exempt from
        // the rule on silence.
        var mixer = _game.Get<GameMixer>();
        return
        [
            new(
                "The car sounds wrong on the road",
                SlowChangeSeconds,
                () => IsDriving && (mixer.Cars.Volume < -1 || mixer.Cars.Pitch != 1)
            ),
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
            new(
                "The game stays silent",
                SlowChangeSeconds,
                () => _ui.IsHidden<PitStopScreen>() && mixer.Mixer.Get(GameMixer.GlobalVolume) < -1
            ),
        ];
    }

    /// <summary>What the player owns and may use.</summary>
    private Rule[] PurchaseRules()
    {
        // Both currencies go through the same checks. The shown amount may lag behind the real
        // one: 300 shown with 500 owned is reported only after 5 s without agreement. The weekly
        // reward screen is exempt from that comparison.
        SoftCurrencyController[] purses = [_game.Get<MoneyController>(), _game.Get<GemsController>()];
        return
        [
            new("Money is below zero", Immediately, () => purses.Any(static purse => purse.GetActualSoftCurrencyCount() < 0)),
            new(
                "The garage shows other money than there is",
                SlowChangeSeconds,
                () =>
                    IsInGarage
                    && _ui.IsHidden<WeeklyEventsRewardScreen>()
                    && purses.Any(static purse => purse.GetVisualSoftCurrencyCount() != purse.GetActualSoftCurrencyCount())
            ),
            new(
                "A locked rival is raced",
                Immediately,
                () => _states.GetCurrentState() is BattleModeGSM && _game.Get<IPvpBotConfigSelector>().GetSelectedBotConfig().IsLocked
            ),
            new("The player has something that was not paid for", Immediately, HasUnpaidGoods),
        ];
    }

    /// <summary>
    /// Without a turntable the count is null, which also differs from 1, so a missing turntable is
    /// as wrong as no car or two. The test for leaving the world is written as a negation on
    /// purpose: comparisons with NaN are false, so a position that has become NaN is reported too.
    /// Without a player that rule is kept.
    /// </summary>
    private Rule[] WorldRules() =>
        [
            new(
                "The garage has no car, or several",
                LongestWait,
                () => IsInGarage && _game.Find<Turntable>()?.SceneObject.GetAllInChildren<CarModel>().Count != 1,
                LongestLoading
            ),
            new("Entities are left in the garage", Immediately, () => IsInGarage && PlayedGame.Entities.Any()),
            new(
                "The car has left the world",
                Immediately,
                () => _game.Player is { WorldPosition: var place } && !(place.Y > LowestGround && place.Length() < WorldRadius)
            ),
        ];

    /// <summary>What a crash changes for a moment.</summary>
    private Rule[] CrashRules()
    {
        // Gathered once for all races. Parts that are inactive at this moment must be included, or
        // they would be missing from the rule for good.
        SceneObject[] screens = [_ui.FindUI<GameScreen>()!.SceneObject, _game.Find<CarMobileInputHUDHolder>()!.SceneObject];
        var hud = screens.SelectMany(static screen => screen.GetAllInChildren<HiddenDuringCrash>(includeInactive: true)).ToArray();
        // The drawing is kept, but its viewpoint is read at each check. The rule on the roof
        // compares the height of the car's up vector, which is 1 when upright and 0.5 at a tilt of
        // 60 degrees, so a car tilted further counts as overturned. Without a player the
        // comparison with null is false.
        var drawing = _game.Host.Drawing;
        return
        [
            new("The HUD stays away", LongestWait, () => IsDriving && hud.Any(static part => part.Group.Alpha < 1)),
            new("The camera is behind a wall", SlowChangeSeconds, () => IsDriving && IsViewBlocked(drawing.Viewpoint.Position)),
            new("The camera stays under the ground", AnimationSeconds, () => IsInRace && IsUnderGround(drawing.Viewpoint.Position)),
            new("The car lies on its roof", LongestWait, () => IsDriving && _game.Player?.Transform.Up.Y < 0.5f),
        ];
    }

    /// <summary>
    /// Looks down from 1.5 m above the camera to the camera itself; ground in between means that
    /// the camera is below its surface. With a road at height 10, a camera at 9.6 is found by the
    /// ray from 11.1 to 9.6, while one at 10.3 is not. Ground further above, such as a bridge, does
    /// not count.
    /// </summary>
    private bool IsUnderGround(Vector3 camera)
    {
        const float depth = 1.5f;
        return _game.Host.Physics.RayCast(camera + Vector3.UnitY * depth, -Vector3.UnitY, depth, out _, Layers.Mask(Layers.Ground));
    }

    /// <summary>
    /// The line starts 1.2 m above the car's position, so that the road under the car does not
    /// block it. Anything on the wall, opaque or ground layers before the camera counts; without a
    /// player nothing is blocked.
    /// </summary>
    private bool IsViewBlocked(Vector3 camera) =>
        _game.Player is { } car
        && _game.Host.Physics.LineCast(
            car.WorldPosition + Vector3.UnitY * 1.2f,
            camera,
            out _,
            Layers.Mask(Layers.Wall) | Layers.Mask(Layers.Opaque) | Layers.Mask(Layers.Ground)
        );

    /// <summary>Things may be tried on in the store only.</summary>
    private bool HasUnpaidGoods()
    {
        // The check applies only in a free ride or with the choice of game modes open, by when
        // anything tried on must have been put back. Elsewhere, and during travel, it answers
        // false without looking.
        if (_travel.IsUnderWay || !(_states.GetCurrentState() is FreeRideGSM || _ui.IsShown<GameModeSelectionScreen>()))
            return false;

        var cars = _game.Get<IPlayerCarSkinController>();
        var looks = _game.Get<IPlayerCustomizationService>();
        var car = cars.GetSelectedSkinHash();
        // One unpaid thing is enough: the selected car, any kind of look selected for that car, or
        // a wheel angle, wheel offset or suspension height that is still being tried. Looks of
        // other cars are not examined.
        return !cars.IsSkinUnlockedByHash(car)
            || Enum.GetValues<CustomizationType>()
                .Any(kind => !looks.IsCustomizationUnlocked(car, kind, looks.GetSelectedCustomizationHash(car, kind)))
            || IsTryingStance(_game.Get<ICarWheelAngleService>())
            || IsTryingStance(_game.Get<ICarWheelOffsetService>())
            || IsTryingStance(_game.Get<ICarSuspensionHeightService>());
    }

    /// <summary>
    /// The three stance services share this interface. Values tried on a single axis are enough.
    /// </summary>
    private static bool IsTryingStance(ICarWheelAxisModificationService<float> stance) =>
        Enum.GetValues<WheelAxisType>().Any(stance.HasTryValues);
}
