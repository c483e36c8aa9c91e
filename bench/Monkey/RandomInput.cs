/*
 * Plays the game like a restless user, one random deed for each call of DoSomething. A deed writes
 * to the shared input state, and Pass then runs the frames in which the game sees it; the checker
 * looks at the game after every such frame, and its complaint ends the longer loops early. Every
 * deed is noted before or while it happens, so that the diary can explain a complaint. All choices
 * come from the one Random passed in, so one more or one fewer draw changes everything that a seed
 * plays afterwards.
 */
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Ecs;
using Slipline.Game.Events;
using Slipline.Game.Foundation;
using Slipline.Game.Race;

namespace Slipline.Bench;

/// <summary>Random input by keys, pad, mouse, touch and window events, in bursts, and with uneven frame times.</summary>
internal sealed class RandomInput(PlayedGame game, Random random, InvariantChecker checker)
{
    private const float MetresForARepair = 1000;

    /// <summary>
    /// Repeated entries raise the odds: of twelve, Enter has three and Escape two, so a quarter of
    /// the draws confirm and a sixth go back.
    /// </summary>
    private static readonly Key[] MenuKeys =
    [
        Key.Enter,
        Key.Enter,
        Key.Enter,
        Key.Escape,
        Key.Escape,
        Key.Up,
        Key.Down,
        Key.Left,
        Key.Right,
        Key.Q,
        Key.E,
        Key.Tab,
    ];
    /// <summary>
    /// W fills four of thirteen places, so that the car mostly gets going.
    /// </summary>
    private static readonly Key[] DrivingKeys =
    [
        Key.W,
        Key.W,
        Key.W,
        Key.W,
        Key.A,
        Key.D,
        Key.S,
        Key.Space,
        Key.C,
        Key.Q,
        Key.E,
        Key.LeftShift,
        Key.LeftControl,
    ];
    private static readonly Key[] AllKeys = Enum.GetValues<Key>();
    private static readonly PadButton[] PadButtons = Enum.GetValues<PadButton>();
    private static readonly PadAxis[] PadAxes = Enum.GetValues<PadAxis>();
    private static readonly Vector2[] Windows =
    [
        new(640, 360),
        new(1280, 720),
        new(1920, 1080),
        new(1024, 768),
        new(1280, 1024),
        new(2560, 1080),
        new(960, 1080),
    ];
    private static readonly float[] FrameLengths = [1 / 240f, 1 / 60f, 1 / 60f, 1 / 30f, 1 / 30f, 0.05f, 0.1f];
    /// <summary>
    /// A third of the rests are 0, which still runs one frame in Pass.
    /// </summary>
    private static readonly float[] Rests = [0, 0, 0, 0.05f, 0.1f, 0.2f, 0.3f, 0.6f, 1];

    private readonly InputState _input = game.Host.Input;
    /// <summary>
    /// Grows with every aim, whichever deed caused it, so that Explore can turn to the controls
    /// tried least.
    /// </summary>
    private readonly Dictionary<Control, int> _timesAimedAt = [];
    private float _frameLength = TestGame.FrameSeconds;
    /// <summary>
    /// Calls of DoSomething that are still to follow each other without rest or driving. It keeps
    /// falling below zero, which also means no haste.
    /// </summary>
    private int _hastyDeeds;

    public void DoSomething()
    {
        // One call in 25 starts a hurry of 5 to 59 deeds, counting this one.
        if (random.Next(25) == 0)
            _hastyDeeds = random.Next(5, 60);
        if (random.Next(60) == 0)
            Explore();
        // The assignment sits inside the note, so removing the note would also stop the clock
        // jumps. The same holds for the window size and the frame length below. Jumps go from two
        // days back to eight days ahead.
        if (random.Next(120) == 0)
            checker.Note($"the clock jumps to {game.Clock().Now += TimeSpan.FromDays(random.Next(-2, 9))}");
        var isHasty = _hastyDeeds-- > 0;
        // In a live race two of three calls drive, unless in a hurry; the rest fall through to the
        // menu deeds, so that pausing and clicking happen in races too.
        if (!isHasty && game.Find<GameScreen>() is { IsLive: true } && random.Next(3) > 0)
            Drive();
        else
            switch (random.Next(100))
            {
                // The bounds are cumulative percentages: below 40 is a single click, 40 to 49
                // several clicks, and 97 to 99 a new frame length.
                case < 40:
                    Click(Aim(), times: 1);
                    break;
                case < 50:
                    Click(Aim(), times: random.Next(2, 5));
                    break;
                case < 55:
                    // No frame runs between the key and the click, so the game gets both in the
                    // same one.
                    Tap(Any(MenuKeys));
                    Click(Aim(), times: 1);
                    break;
                case < 58:
                    Drag();
                    break;
                case < 75:
                    Tap(Any(MenuKeys));
                    break;
                case < 82:
                    Tap(Any(MenuKeys));
                    Tap(Any(MenuKeys));
                    break;
                case < 85:
                    Tap(random.Next(6) == 0 ? Key.F1 : Any(AllKeys));
                    break;
                case < 93:
                    TapPad();
                    break;
                case < 94:
                    Touch();
                    break;
                case < 95:
                    LookAway();
                    break;
                case < 96:
                    _input.Turn(new Vector2(0, random.Next(-5, 6)));
                    checker.Note("wheel");
                    break;
                case < 97:
                    checker.Note($"window {_input.ScreenSize = Any(Windows)}");
                    break;
                default:
                    checker.Note($"frames of {_frameLength = Any(FrameLengths):0.000} s");
                    break;
            }
        Pass(isHasty ? 0 : Any(Rests));
    }

    /// <summary>Opens the deeper pages of the store, which random clicks seldom reach.</summary>
    private void Explore()
    {
        for (var clicks = random.Next(5, 40); clicks > 0 && checker.Complaint == null; clicks--)
        {
            // The noise of 0 to 3 varies the order but keeps the preference: a control aimed at
            // four times scores at least 4 and cannot beat an untouched one, which scores at most
            // 3. With no control in reach there is no click, and only time passes.
            if (checker.ControlsInReach().MinBy(control => _timesAimedAt.GetValueOrDefault(control) + random.Next(4)) is { } strangest)
                Click(AimAt(strangest), times: 1);
            Pass(0.4f);
        }
    }

    private void Drive()
    {
        // May bring the end near first; the driving below then has to carry the race over it.
        ShortenRace();
        // Only a race that was won ends the deed here. With the gates moved close, driving goes on
        // to reach them.
        if (random.Next(4) == 0 && DecideCampaignRace())
            return;

        Crash();
        // Draws with repetition, so the same key can come twice and fewer keys are held than
        // drawn.
        var keys = random.GetItems(DrivingKeys, random.Next(1, 4));
        checker.Note($"hold {string.Join('+', keys)}");
        foreach (var key in keys)
            _input.Set(key, true);
        if (random.Next(8) == 0)
            _input.Set(Any(PadAxes), random.NextSingle() * 2 - 1);
        Pass(random.NextSingle() * 3);
        if (random.Next(5) == 0)
            Tap(Key.Escape);
        // Gives a tapped Escape its frame while the driving keys are still down.
        Pass(0);
        foreach (var key in keys)
            _input.Set(key, false);
        _input.ReleasePad();
    }

    /// <summary>Flings the car somewhere at speed, and goes on in a hurry. Random driving seldom crashes hard.</summary>
    private void Crash()
    {
        // Until the start the car drives itself, before cameras that see no crashes.
        if (random.Next(3) > 0 || game.Host.Clock.TimeScale <= 0 || game.Player is not { hasRigidbody: true, isAutoControl: false } car)
            return;
        // 40 to 299 km/h, and at most a right angle to either side, so the car is never flung
        // backwards.
        var (kmh, turn) = (40f + random.Next(260), random.Next(-90, 91));
        checker.Note($"flung at {kmh} km/h, {turn} degrees");
        car.Rigidbody.Velocity = Vector3.Transform(car.Forward, Angles.About(Vector3.UnitY, turn)) * kmh.FromKMHToMeterPerSecond();
        // Replaces what is left of an earlier hurry, and begins with the next deed; this one still
        // holds its keys.
        _hastyDeeds = random.Next(20);
    }

    /// <summary>Brings the end of a ride, a battle or an event near, which random driving would seldom reach.</summary>
    private void ShortenRace()
    {
        if (random.Next(4) == 0 && game.Player is { hasHp: true, Hp: > 1, hasTravelDistance: true } car)
        {
            checker.Note("a long ride is over with the next blow");
            car.ReplaceHp(1).ReplaceTravelDistance(car.TravelDistance + MetresForARepair);
        }
        if (random.Next(4) == 0 && PlayedBattles.Condition is { isActive: true, hasTimeLeft: true } battle)
        {
            checker.Note("the battle is nearly over");
            // The bot lands anywhere from 0 to twice the player's progress, so either side may
            // win: at 0.4 for the player, the bot gets between 0 and 0.8.
            battle.ReplaceTimeLeft(1).ReplaceBotProgress01(random.NextSingle() * 2 * battle.PlayerProgress01);
        }
        // The group must hold exactly one run, or Single would throw.
        if (random.Next(4) == 0 && game.Get<GameLifecycleContext>().GetGroup(EventRun.Active) is { Count: 1 } runs)
        {
            checker.Note("a good run of an event is nearly over");
            runs.Single().ReplaceTimeLeft(1).ReplaceTotalPoints(random.Next(1_000_000));
        }
    }

    /// <summary>Random driving would always lose a campaign race, so half of them are won here.</summary>
    /// <returns>Whether the race is over.</returns>
    private bool DecideCampaignRace()
    {
        // Nothing is decided while time stands still, outside an active campaign race, or before
        // the car has a distance along the road to place the gates by.
        if (
            game.Host.Clock.TimeScale <= 0
            || PlayedCampaign.Condition is not { isActive: true } race
            || game.Player is not { hasSplineTotalTravelDistance: true } racer
        )
            return false;

        if (random.Next(2) == 0)
        {
            checker.Note("the campaign race is won");
            game.DecideCampaignRace(isWon: true);
            return true;
        }
        checker.Note("all gates are just ahead");
        var here = racer.SplineTotalTravelDistance;
        // A car at 500 gets gates at 501, 502 and 503, so the race is settled by ordinary driving
        // within moments.
        race.ReplaceEliminationDistancesAtSpline([here + 1, here + 2, here + 3]);
        return false;
    }

    /// <summary>The key counts as pressed in the next frame.</summary>
    private void Tap(Key key)
    {
        checker.Note($"key {key}");
        // In this range the key's value serves as its character, so text fields receive it as
        // well. Keys outside it type nothing.
        if (key is >= Key.Space and <= Key.Grave)
            _input.Type((char)key);
        _input.Set(key, true);
        _input.Set(key, false);
    }

    private void TapPad()
    {
        var button = Any(PadButtons);
        checker.Note($"pad {button}");
        _input.HasPad = true;
        _input.Set(button, true);
        // One frame sees the button held. After it, one time in four, the pad is unplugged before
        // the button is released.
        Pass(0);
        _input.HasPad = random.Next(4) > 0;
        _input.Set(button, false);
    }

    private Vector2 Aim()
    {
        var controls = checker.ControlsInReach();
        // One aim in twelve ignores the controls, to hit gaps, edges and whatever the checker does
        // not list.
        if (controls.Count == 0 || random.Next(12) == 0)
            return Anywhere();
        var control = controls[random.Next(controls.Count)];
        // Prefer main buttons, or a race would seldom start.
        return AimAt(random.Next(4) == 0 ? controls.Find(static other => other.IsMain) ?? control : control);
    }

    private Vector2 AimAt(Control control)
    {
        // Buttons that lead back count twice, so that they are pressed less often.
        _timesAimedAt[control] = _timesAimedAt.GetValueOrDefault(control) + (control is Button { IsBack: true } ? 2 : 1);
        checker.Note(
            $"aim at {control.SceneObject.Parent?.Name}/{control.SceneObject.Name} \"{control.SceneObject.GetInChildren<Label>()?.Text}\""
        );
        return game.Host.Ui.BoundsOf(control.RectTransform).Center;
    }

    private void Click(Vector2 place, int times)
    {
        _input.Pointer = place;
        for (var i = 0; i < times; i++)
        {
            // Up to 0.15 s between clicks, so that some fall into animations and screen changes.
            if (i > 0)
                Pass(random.NextSingle() * 0.15f);
            checker.Note("click");
            _input.SetPointer(true);
            // Half of the clicks go down and up within one frame, the others are held for one.
            // After the last release no frame runs here; the caller has to pass time.
            if (random.Next(2) == 0)
                Pass(0);
            _input.SetPointer(false);
        }
    }

    /// <summary>Drags the pointer, and sometimes presses a key before releasing it.</summary>
    private void Drag()
    {
        _input.Pointer = Aim();
        checker.Note("drag");
        _input.SetPointer(true);
        for (var steps = random.Next(1, 6); steps > 0; steps--)
        {
            Pass(0.05f);
            // Each step covers 30% of the way to a new random point: from x = 100 towards 1100 the
            // pointer moves to 400.
            _input.Pointer = Vector2.Lerp(_input.Pointer, Anywhere(), 0.3f);
            if (random.Next(6) == 0)
                Tap(Any(MenuKeys));
        }
        _input.SetPointer(false);
    }

    private void Touch()
    {
        var place = Aim();
        checker.Note("two fingers");
        _input.Touch(0, place);
        _input.Touch(1, Anywhere());
        // The mouse clicks where the first finger rests, so pointer and touches compete for the
        // same control.
        Click(place, times: 1);
        Pass(Any(Rests));
        _input.LiftTouch(0);
        _input.LiftTouch(1);
    }

    private void LookAway()
    {
        checker.Note("another window");
        // Set first so that the next line is a real loss of focus, whatever the value was before.
        _input.HasFocus = true;
        _input.HasFocus = false;
        Pass(random.NextSingle() * 3);
        _input.HasFocus = true;
    }

    /// <summary>Runs at least one frame.</summary>
    private void Pass(float seconds)
    {
        do
        {
            // One frame in 200 lasts two seconds, like a hitch of the machine. The time passed is
            // read from the host's clock, so such a frame usually ends the wait.
            game.Host.Frame(random.Next(200) == 0 ? 2 : _frameLength);
            checker.Look();
        } while ((seconds -= game.Host.Clock.UnscaledDeltaTime) > 0 && checker.Complaint == null);
    }

    private Vector2 Anywhere() => new Vector2(random.NextSingle(), random.NextSingle()) * _input.ScreenSize;

    private T Any<T>(T[] choices) => choices[random.Next(choices.Length)];
}
