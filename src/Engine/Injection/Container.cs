using Autofac;

namespace Slipline.Engine.Injection;

/// <summary>Creates the game's objects and injects their dependencies.</summary>
public sealed class Container : IDisposable
{
    private ILifetimeScope _scope = null!;

    internal Container() { }

    /// <summary>Parent of the scene objects that live as long as the game.</summary>
    public Transform DefaultParent { get; private set; } = null!;

    /// <summary>Every bound class and interface, without those of sub-containers.</summary>
    public IReadOnlyList<Type> Contracts { get; private set; } = [];

    public IReadOnlyList<Container> SubContainers { get; private set; } = [];

    /// <summary>Builds the container of a game. The parts of its host are already bound.</summary>
    public static Container Build(GameHost host, Action<Bindings> install)
    {
        var bindings = new Bindings();
        BindHost(bindings, host);
        install(bindings);

        var container = new Container { DefaultParent = host.Scenes.Persistent.Add(new SceneObject("Game")).Transform };
        var builder = new ContainerBuilder();
        builder.RegisterSource(new UnboundClasses());
        container.Fill(builder, bindings);
        container.Open(builder.Build(), bindings);
        host.Scenes.Inject = container.Inject;
        return container;
    }

    public T Resolve<T>()
        where T : class => _scope.Resolve<T>();

    public object Resolve(Type type) => _scope.Resolve(type);

    /// <summary>Creates an object of any class, bound or not. Given arguments go to its constructor, and the rest is injected.</summary>
    public T Construct<T>(params object[] arguments)
        where T : class => (T)Construct(typeof(T), arguments);

    /// <inheritdoc cref="Construct{T}"/>
    public object Construct(Type type, params object[] arguments) =>
        _scope.ResolveService(UnboundClasses.Of(type), new ConstructorArguments(type, arguments));

    /// <summary>Calls the object's <c>SetDependencies</c> methods, those of base classes first.</summary>
    public void Inject(object target)
    {
        foreach (var method in InjectionMethod.Of(target.GetType()))
            method.Call(target, _scope);
    }

    /// <summary>Injects all components on an object and below it, active or not.</summary>
    public void Inject(SceneObject hierarchy)
    {
        foreach (var component in hierarchy.GetAllInChildren<Component>(includeInactive: true))
            Inject((object)component);
    }

    public void Dispose()
    {
        foreach (var container in SubContainers)
            container.Dispose();
        _scope.Dispose();
    }

    private void Fill(ContainerBuilder builder, Bindings bindings)
    {
        builder.RegisterInstance(this).ExternallyOwned();
        foreach (var binding in bindings.All)
            binding.AddTo(builder);
    }

    private void Open(ILifetimeScope scope, Bindings bindings)
    {
        _scope = scope;
        Contracts = [.. bindings.All.SelectMany(static binding => binding.Contracts).Distinct()];
        foreach (var (inner, innerBindings) in bindings.SubContainers)
        {
            inner.DefaultParent = DefaultParent;
            inner.Open(scope.BeginLifetimeScope(builder => inner.Fill(builder, innerBindings)), innerBindings);
        }
        SubContainers = [.. bindings.SubContainers.Select(static s => s.Container)];
    }

    private static void BindHost(Bindings bind, GameHost host)
    {
        bind.Instance(host);
        bind.Instance(host.Clock);
        bind.Instance(host.Tasks);
        bind.Instance(host.Assets);
        bind.Instance(host.Scenes);
        bind.Instance(host.Input);
        bind.Instance(host.Physics);
        bind.Instance(host.Tweens);
        bind.Instance(host.Cameras);
        bind.Instance(host.Drawing);
        bind.Instance(host.Ui);
        bind.Instance(host.Display);
        bind.Instance(host.Sound);
    }
}
