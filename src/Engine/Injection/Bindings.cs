namespace Slipline.Engine.Injection;

/// <summary>
/// The bindings that a game is composed of. Injected lists keep their order.
/// <code>
/// bind.Single&lt;UpdateService&gt;();                        // one instance, under all its interfaces
/// bind.Single&lt;TargetFrameRate&gt;().AndItself();          // and under its own class
/// bind.Single&lt;PreferencesSaveLoad&gt;().As&lt;ISaveLoad&gt;();  // only under this interface
/// bind.PerRequest&lt;CarCards&gt;().Itself();                // a new instance for each request
/// bind.Single&lt;SoundService&gt;(mixer, musicGroup);        // the other constructor parameters are injected
/// </code>
/// </summary>
public sealed class Bindings
{
    internal List<Binding> All { get; } = [];
    internal List<(Container Container, Bindings Bindings)> SubContainers { get; } = [];

    /// <summary>One shared instance, created on the first request.</summary>
    public Binding Single<T>(params object[] arguments)
        where T : class => Add(new Binding(typeof(T), arguments) { IsSingle = true });

    /// <summary>A new instance for each request.</summary>
    public Binding PerRequest<T>(params object[] arguments)
        where T : class => Add(new Binding(typeof(T), arguments));

    /// <summary>An existing object, under the given class or interface.</summary>
    public void Instance<T>(T instance)
        where T : class => Add(new Binding(typeof(T), []) { IsSingle = true, Existing = instance }).Itself();

    /// <summary>
    /// Creates a container whose bindings only its own objects see, while they also see all outer bindings. To expose one
    /// of them, bind it outside with <see cref="Binding.From"/>.
    /// </summary>
    public Container SubContainer(Action<Bindings> install)
    {
        var inner = new Bindings();
        install(inner);
        var container = new Container();
        SubContainers.Add((container, inner));
        return container;
    }

    private Binding Add(Binding binding)
    {
        All.Add(binding);
        return binding;
    }
}
