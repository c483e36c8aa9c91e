namespace Slipline.Engine.Injection;

/// <summary>
/// What a game is composed of, in order. Lists that are injected keep this order.
/// <code>
/// bind.Single&lt;UpdateService&gt;();                          // one instance under all its interfaces
/// bind.Single&lt;TargetFrameRate&gt;().AndItself();           // and under its own class
/// bind.Single&lt;PreferencesSaveLoad&gt;().As&lt;ISaveLoad&gt;();    // under this interface only
/// bind.PerRequest&lt;CarCards&gt;().Itself();                 // a new one for everybody who asks
/// bind.Single&lt;SoundService&gt;(mixer, musicGroup);         // the rest of its constructor is injected
/// </code>
/// </summary>
public sealed class Bindings
{
    internal List<Binding> All { get; } = [];
    internal List<(Container Container, Bindings Bindings)> SubContainers { get; } = [];

    /// <summary>One instance for everybody, made when it is first asked for.</summary>
    public Binding Single<T>(params object[] arguments)
        where T : class => Add(new Binding(typeof(T), arguments) { IsSingle = true });

    /// <summary>A new instance for everybody who asks.</summary>
    public Binding PerRequest<T>(params object[] arguments)
        where T : class => Add(new Binding(typeof(T), arguments));

    /// <summary>An object that exists already, under the given class or interface.</summary>
    public void Instance<T>(T instance)
        where T : class => Add(new Binding(typeof(T), []) { IsSingle = true, Existing = instance }).Itself();

    /// <summary>
    /// A container whose bindings only its own objects see, while they see everything that is bound outside too. To show
    /// one of them outside, bind it there with <see cref="Binding.From"/>.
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
