using Slipline.Content.Screens;
using Slipline.Engine.Assets;
using Slipline.Engine.Injection;
using Slipline.Game.App;
using Slipline.Game.Developer;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;

namespace Slipline;

/// <summary>A minimal race for tests: entities, views and systems that run with the frames.</summary>
public sealed class TestRace
{
    public TestRace(Action<Bindings>? bind = null, Action<AssetRegistry>? content = null, ulong seed = 1)
    {
        Host = TestGame.Create(seed);
        content?.Invoke(Host.Assets);
        Contexts = Contexts.sharedInstance;
        Container = Container.Build(
            Host,
            bindings =>
            {
                NullService.BindAll(bindings);
                bindings.Single<ContainerSceneObjectInstantiator>();
                bindings.Single<UpdateService>();
                bindings.Single<TimeService>();
                bindings.Single<IdentifierService>();
                bindings.Single<DebugGameLogger>();
                bindings.Single<TestMap>().AndItself();
                bindings.BindEcs();
                bind?.Invoke(bindings);
            }
        );
        foreach (var loader in Container.Resolve<IReadOnlyList<IFirstPassLoader>>())
            Host.Run(loader.LoadAsync());
    }

    public GameHost Host { get; }
    public Contexts Contexts { get; }
    public Container Container { get; }

    public GameModeLoop Start<TUpdate, TFixedUpdate>()
        where TUpdate : Feature
        where TFixedUpdate : Feature
    {
        var systems = Container.Resolve<ISystemFactory>();
        var loop = new GameModeLoop(
            Container.Resolve<IUpdateService>(),
            systems.Create<TUpdate>(),
            systems.Create<TFixedUpdate>(),
            new DummyGizmosFeature(systems),
            Host
        );
        loop.Activate();
        loop.RunLoopAsyncAndForget();
        return loop;
    }
}
