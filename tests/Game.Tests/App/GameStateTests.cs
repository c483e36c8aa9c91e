/*
 * Tests the game's state machine with small states that write to a shared list of calls. Entering
 * and leaving take two frames each, so changes that overlap would show as mixed entries. The four
 * event handlers write to the same list, which makes the order of events and state methods
 * comparable. Tasks are driven by the host's Run.
 */
using Slipline.Game.App;
using GameStates = Slipline.Game.App.Game;

namespace Slipline.Game.Tests.App;

public class GameStateTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly List<string> _calls = [];
    private readonly GameStates _game;

    public GameStateTests()
    {
        var factory = new Factory(_calls, _host.Tasks);
        _game = new GameStates(factory, _host.Tasks);
        // The game needs the factory and the Start state needs the game, so the property closes
        // the circle. It must be set before a Start is created, because Start takes the game in
        // its constructor.
        factory.Game = _game;
        _game.TryRegisterState<Menu>(factory);
        _game.TryRegisterState<Race>(factory);
        _game.TryRegisterState<Start>(factory);
        _game.onBeforeStateExit += state => _calls.Add($"leaving {state}");
        _game.onAfterStateExit += state => _calls.Add($"left {state}");
        _game.onBeforeStateEnter += state => _calls.Add($"entering {state}");
        _game.onAfterStateEnter += state => _calls.Add($"entered {state}");
    }

    /// <summary>
    /// Start asks for Menu inside its own OnEnterAsync. This inner change must not queue behind the
    /// outer one, as each would then wait for the other. "entered Menu" comes twice: once from the
    /// inner change and once from the outer one, which reports the state that is current by then.
    /// </summary>
    [Fact]
    public void A_state_can_lead_on_while_it_is_being_entered()
    {
        _host.Run(_game.ChangeStateAsync<Start>());
        Assert.Equal(
            [
                "entering Start",
                "Start in",
                "leaving Start",
                "Start out",
                "left Start",
                "entering Menu",
                "Menu in",
                "entered Menu",
                "entered Menu",
            ],
            _calls
        );
    }

    [Fact]
    public void A_second_state_change_waits_for_the_first()
    {
        _host.Run(_game.ChangeStateAsync<Menu>());
        _calls.Clear();
        // Both changes are requested before either has finished. Race must be entered completely
        // before it is left again for Menu.
        _host.Run(Task.WhenAll(_game.ChangeStateAsync<Race>(), _game.ChangeStateAsync<Menu>()));
        Assert.Equal(["Menu out", "Race in", "Race out", "Menu in"], _calls.Where(static c => c.EndsWith(" in") || c.EndsWith(" out")));
        Assert.IsType<Menu>(_game.GetCurrentState());
    }

    [Fact]
    public void A_state_that_is_missing_or_fails_leaves_the_game_able_to_go_on()
    {
        _host.Run(_game.ChangeStateAsync<Menu>());
        // DummyGSM is not registered. The change has to fail before Menu is left, so Menu stays
        // current.
        Assert.Throws<InvalidOperationException>(() => _host.Run(_game.ChangeStateAsync<DummyGSM>()));
        Assert.IsType<Menu>(_game.GetCurrentState());

        // FindState returns the registered instance, so the flag reaches the state that the next
        // change enters. The failure comes after "Race in" and two frames, in the middle of a
        // change, and must not block later changes.
        _game.FindState<Race>()!.Fails = true;
        Assert.Throws<InvalidDataException>(() => _host.Run(_game.ChangeStateAsync<Race>()));
        _host.Run(_game.ChangeStateAsync<Menu>());
        Assert.IsType<Menu>(_game.GetCurrentState());
    }

    /// <summary>
    /// The wait begins while Race is already current, and that does not end it. Entering Menu does
    /// not either; the next entry into Race does.
    /// </summary>
    [Fact]
    public void Waiting_for_a_state_ends_at_its_next_entry()
    {
        _host.Run(_game.ChangeStateAsync<Race>());
        var waiting = Wait();
        _host.Run(_game.ChangeStateAsync<Menu>());
        Assert.False(waiting.IsCompleted);
        _host.Run(_game.ChangeStateAsync<Race>());
        _host.Run(waiting);

        async Task Wait() => await new WaitForEnterGSM<Race>(_game);
    }

    private abstract class State(List<string> calls, FrameTasks tasks) : IGSMState
    {
        public bool Fails { get; set; }

        public virtual async Task OnEnterAsync()
        {
            calls.Add($"{this} in");
            await tasks.Frames(2);
            if (Fails)
                throw new InvalidDataException("The map is broken.");
        }

        public async Task OnExitAsync()
        {
            calls.Add($"{this} out");
            await tasks.Frames(2);
        }

        public override string ToString() => GetType().Name;
    }

    private sealed class Menu(List<string> calls, FrameTasks tasks) : State(calls, tasks);

    private sealed class Race(List<string> calls, FrameTasks tasks) : State(calls, tasks);

    private sealed class Start(List<string> calls, FrameTasks tasks, IGame game) : State(calls, tasks)
    {
        public override async Task OnEnterAsync()
        {
            await base.OnEnterAsync();
            await game.ChangeStateAsync<Menu>();
        }
    }

    private sealed class Factory(List<string> calls, FrameTasks tasks) : IGsmStateFactory
    {
        public IGame Game { get; set; } = null!;

        /// <summary>
        /// A type other than Menu and Race gets a Start, so the cast fails for a T that Start does
        /// not fit. The step through object is needed because the compiler knows no conversion from
        /// a state to T.
        /// </summary>
        public T Create<T>()
            where T : class, IGSMStateBase =>
            (T)
                (object)(
                    typeof(T) switch
                    {
                        var type when type == typeof(Menu) => new Menu(calls, tasks),
                        var type when type == typeof(Race) => new Race(calls, tasks),
                        _ => new Start(calls, tasks, Game),
                    }
                );
    }
}
