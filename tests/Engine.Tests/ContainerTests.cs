/*
 * Tests the container that builds services from bindings and hands them to constructors and to
 * components. Each test binds small private classes through Build, then resolves, constructs or
 * injects and looks at what arrived where. The classes need one another on purpose: Race takes
 * lists, Mode and Lap show which container a service came from, Needy closes a cycle and Chain
 * makes a long line of dependencies.
 */
using Slipline.Engine.Injection;

namespace Slipline.Engine.Tests;

public class ContainerTests
{
    private interface ITicking;

    private interface IEngineSound
    {
        int Volume { get; }
    }

    private interface IBoard
    {
        string Name { get; }
    }

    private interface IMode
    {
        IBoard Board { get; }
    }

    private sealed class First : ITicking, IDisposable
    {
        public void Dispose() { }
    }

    private sealed class Second(IEngineSound sound) : ITicking
    {
        public IEngineSound Sound { get; } = sound;
    }

    /// <summary>
    /// Two texts with a clock and a number among them: the given values "loop", 5, "tail" must find
    /// their parameters by type, texts in the order given, while the clock comes from the
    /// container.
    /// </summary>
    private sealed class EngineSound(string loop, string tail, FrameClock clock, int volume) : IEngineSound
    {
        public string Loop { get; } = loop;
        public string Tail { get; } = tail;
        public FrameClock Clock { get; } = clock;
        public int Volume { get; } = volume;
    }

    private sealed class Board(string name) : IBoard
    {
        public string Name { get; } = name;
    }

    private sealed class Race(IReadOnlyList<ITicking> ticking, ITicking[] same, IEnumerable<IMode> modes)
    {
        public IReadOnlyList<ITicking> Ticking { get; } = ticking;
        public ITicking[] Same { get; } = same;
        public IMode[] Modes { get; } = [.. modes];
    }

    /// <summary>
    /// The container it receives is the one it is built in, so MakeLap sees the bindings of its own
    /// sub-container first.
    /// </summary>
    private sealed class Mode(IBoard board, Container container) : IMode
    {
        public IBoard Board { get; } = board;

        public Lap MakeLap() => container.Construct<Lap>("7");
    }

    /// <summary>
    /// Only the text is handed over by the caller; the other two are resolved.
    /// </summary>
    private sealed class Lap(IBoard board, ITicking last, string text)
    {
        public IBoard Board { get; } = board;
        public ITicking Last { get; } = last;
        public string Text { get; } = text;
    }

    private static Container Build(Action<Bindings> install) => Container.Build(new GameHost(), install);

    [Fact]
    public void A_class_is_resolved_by_the_types_it_is_bound_to()
    {
        using var container = Build(bind =>
        {
            // Bound without naming a type, a class answers to its interface only. AndItself adds
            // the class, and Itself leaves nothing but the class, which is why First and IBoard
            // cannot be resolved below.
            bind.Single<First>();
            bind.Single<Second>().AndItself();
            bind.Single<EngineSound>("loop", 5, "tail").As<IEngineSound>();
            bind.PerRequest<Board>("board").Itself();
        });

        // Lists keep the order of the bindings; a single request gets the last one.
        var race = container.Construct<Race>();
        Assert.Equal([typeof(First), typeof(Second)], race.Ticking.Select(t => t.GetType()));
        Assert.Equal(race.Ticking, race.Same);
        Assert.Empty(race.Modes);
        // Both requests reach the one instance of Second, as it is the last ITicking bound. Board,
        // bound per request, is made anew each time, and so is whatever Construct builds.
        Assert.Same(container.Resolve<Second>(), container.Resolve<ITicking>());
        Assert.NotSame(container.Resolve<Board>(), container.Resolve<Board>());
        Assert.NotSame(race, container.Construct<Race>());

        var sound = (EngineSound)container.Resolve<Second>().Sound;
        Assert.Equal(("loop", "tail", 5), (sound.Loop, sound.Tail, sound.Volume));
        Assert.Same(container.Resolve<GameHost>().Clock, sound.Clock);

        Assert.ThrowsAny<Exception>(container.Resolve<First>);
        Assert.ThrowsAny<Exception>(container.Resolve<IBoard>);
        // A value that fits no parameter is refused, as is binding a class to an interface it does
        // not implement.
        Assert.Throws<ArgumentException>(() => container.Construct<Board>(5));
        Assert.Throws<ArgumentException>(() => Build(bind => bind.Single<First>().As<IMode>()));
    }

    [Fact]
    public void A_sub_container_sees_outer_bindings_and_exposes_only_those_bound_from_it()
    {
        using var container = Build(bind =>
        {
            bind.Single<Board>("everybody's");
            bind.Single<First>();
            foreach (var name in new[] { "weaving", "drift" })
            {
                // Each pass makes a container of its own with a Board and a Mode; From then offers
                // its Mode outside, while its Board stays hidden.
                var own = bind.SubContainer(bind =>
                {
                    bind.Single<Board>(name);
                    bind.Single<Mode>().AndItself();
                });
                bind.Single<Mode>().From(own);
            }
        });

        var modes = container.Construct<Race>().Modes;
        // Each Mode got the Board of its own container, although the outer one has a Board too.
        Assert.Equal(["weaving", "drift"], modes.Select(m => m.Board.Name));
        // Mode defines no equality, so this compares references: a second request brings the same
        // instances.
        Assert.Equal(modes, container.Construct<Race>().Modes);
        Assert.Equal("everybody's", container.Resolve<IBoard>().Name);

        var lap = ((Mode)modes[1]).MakeLap();
        Assert.Equal(("drift", "7"), (lap.Board.Name, lap.Text));
        // The sub-container has no ITicking, so the request goes on to the outer container and
        // ends at its single First.
        Assert.Same(container.Resolve<ITicking>(), lap.Last);
    }

    /// <summary>
    /// Needs an IMode while being the only IBoard. The Mode in the sub-container needs an IBoard,
    /// finds this one outside, and the circle is closed.
    /// </summary>
    private sealed class Needy(IMode mode) : IBoard
    {
        public string Name { get; } = mode.ToString()!;
    }

    [Fact]
    public void Cycles_end_with_an_error_even_across_containers()
    {
        using var container = Build(bind =>
        {
            bind.Single<Needy>();
            var own = bind.SubContainer(bind => bind.Single<Mode>().Itself());
            bind.Single<Mode>().From(own);
        });
        var error = Assert.ThrowsAny<Exception>(container.Resolve<IBoard>);
        // The whole text is searched, inner exceptions included, so the message is found even if
        // it is wrapped on its way out.
        Assert.Contains("Mode needs itself", error.ToString());
    }

    private class Chain<T>(T next)
    {
        public T Next { get; } = next;
    }

    [Fact]
    public void A_long_chain_of_services_is_no_cycle()
    {
        var bindings = new Bindings();
        // The link types are made only at run time, so Single has to be called by reflection.
        var bind = typeof(Bindings).GetMethod(nameof(Bindings.Single))!;
        var link = typeof(First);
        using var container = Build(bindings =>
        {
            bindings.Single<First>().Itself();
            // Each link needs the one before, down to First, so resolving the last nests 120
            // levels deep. A cycle check that merely limited the depth too tightly would fail
            // here.
            for (var i = 0; i < 120; i++)
            {
                link = typeof(Chain<>).MakeGenericType(link);
                ((Binding)bind.MakeGenericMethod(link).Invoke(bindings, [Array.Empty<object>()])!).Itself();
            }
        });
        Assert.NotNull(container.Resolve(link));
    }

    private class Wheel : Component
    {
        public List<string> Calls { get; } = [];

        public void SetDependencies(IEngineSound sound) => Calls.Add($"wheel {sound.Volume}");

        protected virtual void SetDependencies(FrameClock clock) => Calls.Add("base");

        protected override void OnWake() => Calls.Add("wake");
    }

    /// <summary>
    /// Adds one overload of SetDependencies and overrides another, so that it shows whether
    /// inherited methods are called and whether an overridden one runs twice.
    /// </summary>
    private sealed class SteeredWheel : Wheel
    {
        public void SetDependencies(IReadOnlyList<IMode> modes) => Calls.Add($"steered {modes.Count}");

        protected override void SetDependencies(FrameClock clock) => Calls.Add("overridden");
    }

    [Fact]
    public void Components_are_injected_base_class_first_inactive_ones_too()
    {
        using var container = Build(bind => bind.Single<EngineSound>("", "", 3));
        var car = new SceneObject("car");
        var axle = new SceneObject("axle", car);
        // Inactive, so OnWake does not run and "wake" is missing from the calls expected below;
        // injection has to reach the component all the same.
        axle.SetActive(false);
        var wheel = axle.Add<SteeredWheel>();
        container.Inject(car);
        // The methods of Wheel come first, the overridden one runs once and in its new form, and
        // the list of modes is empty rather than an error, as none is bound.
        Assert.Equal(["wheel 3", "overridden", "steered 0"], wheel.Calls);

        var error = Assert.Throws<InvalidOperationException>(() => Build(_ => { }).Inject(car));
        // The message names the actual class of the component, though the method that needs the
        // sound is declared in Wheel.
        Assert.Contains("SteeredWheel cannot be given its IEngineSound", error.Message);
    }
}
