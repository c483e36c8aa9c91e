/*
 * Checks three services against the host: the relay that passes frame phases on to subscribers,
 * the instantiator that injects copies of templates, and the clock that waits for a calendar time.
 * Containers are built per test with just the bindings needed. Ticking, Late and the event
 * handlers write to one shared list, so the order of a frame can be compared as a whole. View
 * records whether its logger was there when it woke.
 */
using Slipline.Engine.Injection;

namespace Slipline.Game.Tests.Foundation;

public class ServiceTests
{
    private readonly GameHost _host = TestGame.Create();
    private readonly List<string> _calls = [];

    private sealed class Ticking(string name, List<string> calls) : IUpdatable
    {
        public void OnUpdate() => calls.Add(name);
    }

    private sealed class Late(List<string> calls) : Component, ILateUpdate
    {
        public void LateUpdate() => calls.Add("component late");
    }

    private sealed class View : Component
    {
        public IGameLogger? Logger { get; private set; }
        public bool WasInjectedBeforeWaking { get; private set; }

        public void SetDependencies(IGameLogger logger) => Logger = logger;

        /// <summary>
        /// Checks at the moment of waking, because a logger that arrives later would look the same
        /// once the test gets hold of the view.
        /// </summary>
        protected override void OnWake() => WasInjectedBeforeWaking = Logger != null;
    }

    [Fact]
    public void Services_follow_the_frame_once_the_relay_is_loaded()
    {
        var container = Container.Build(
            _host,
            bind =>
            {
                bind.Single<Ticking>("first", _calls);
                bind.Single<Ticking>("second", _calls);
                bind.Single<ContainerSceneObjectInstantiator>();
                bind.Single<UpdateService>();
            }
        );
        var service = container.Resolve<IUpdateService>();
        // The handlers are added in a different order from the one expected below, so that order
        // must come from the frame phases.
        service.onPostLateUpdate += () => _calls.Add("post");
        service.onFixedUpdate += () => _calls.Add("step");
        service.onLateUpdate += () => _calls.Add("late");
        service.onUpdate += () => _calls.Add("update");
        _host.Frame(0.04f);
        // Resolving and subscribing are not enough. The relay raises nothing until its loader has
        // run.
        Assert.Empty(_calls);

        _host.Run(container.Resolve<IFirstPassLoader>().LoadAsync());
        _host.Scenes.Active.Add(new SceneObject("car")).Add(new Late(_calls));
        _host.Frame(0.04f);
        // A frame of 0.04 s holds two fixed steps. The update event comes before the updatables,
        // which run in the order they were bound, and the late event comes before LateUpdate of
        // components.
        Assert.Equal(["step", "step", "update", "first", "second", "late", "component late", "post"], _calls);
    }

    [Fact]
    public void Copies_wake_injected_active_and_in_their_place()
    {
        var container = Container.Build(
            _host,
            bind =>
            {
                bind.Single<ContainerSceneObjectInstantiator>();
                bind.Single<DebugGameLogger>();
            }
        );
        var instantiator = container.Resolve<ISceneObjectInstantiator>();
        var template = new Template<View>(
            "view",
            () =>
            {
                var root = new SceneObject("view") { Transform = { LocalPosition = new Vector3(1, 0, 0) } };
                root.Add<View>();
                // The template's root is inactive, which leaves room to inject a copy before it
                // wakes. The copies themselves still have to end up live.
                root.SetActive(false);
                return root;
            }
        );

        var scene = _host.Scenes.Create("menu");
        var parent = scene.Add(
            new SceneObject("parent") { Transform = { LocalPosition = new Vector3(5, 0, 0), EulerAngles = new Vector3(0, 90, 0) } }
        );
        var free = instantiator.InstantiateWithDependencies(template);
        var child = instantiator.InstantiateWithDependencies(template, parent.Transform);
        // Position and rotation are meant in world space here, so the parent's offset of 5 and its
        // turn of 90 degrees must be cancelled out.
        var placed = instantiator.InstantiateWithDependencies(template, new Vector3(7, 1, 2), Quaternion.Identity, parent.Transform);
        Assert.All([free, child, placed], view => Assert.True(view.WasInjectedBeforeWaking && view.IsLive));
        Assert.Equal(new Vector3(1, 0, 0), child.Transform.LocalPosition);
        Assert.True(Vector3.Distance(new Vector3(7, 1, 2), placed.Transform.Position) < 1e-4f);
        // W near 1 means no rotation. The absolute value is taken because a quaternion and its
        // negative describe the same rotation.
        Assert.True(MathF.Abs(placed.Transform.Rotation.W) > 0.9999f);

        _host.Scenes.Unload(scene);
        Assert.True(child.IsGone());
        // The copy without a parent does not belong to the menu scene, so unloading that scene
        // leaves it alone.
        Assert.False(free.IsGone());
    }

    [Fact]
    public void The_clock_waits_by_the_calendar_and_never_fails_when_cancelled()
    {
        var clock = new StoppedClock(_host.Tasks);
        // The very moment itself already counts as passed, so waiting for it completes at once.
        Assert.True(clock.IsTimePassed(clock.Now));
        Assert.True(clock.WaitUntilDateTimeAsync(clock.Now).IsCompleted);

        // With game time stopped, the wait can only end through the calendar, which the test moves
        // on by hand below.
        _host.Clock.TimeScale = 0;
        var wait = clock.WaitUntilDateTimeAsync(clock.Now.AddHours(5));
        _host.RunFrames(4);
        Assert.False(wait.IsCompleted);
        clock.Now = clock.Now.AddHours(5);
        _host.RunFrames(2);
        Assert.True(wait.IsCompletedSuccessfully);

        using var cancel = new CancellationTokenSource();
        // A wait of 400 days is longer than a single Task.Delay accepts, so it must not be handed
        // over in one piece.
        var cancelled = clock.WaitUntilDateTimeAsync(clock.Now.AddDays(400), cancel.Token);
        cancel.Cancel();
        // Running the task to its end would rethrow a cancellation, so this line passes only if
        // the wait ends normally.
        _host.Run(cancelled);
    }
}
