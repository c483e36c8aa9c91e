namespace Slipline.Engine.Scenes;

/// <summary>A named factory for objects. Every call builds a new, detached hierarchy that shares no state with earlier ones.</summary>
public class Template(string name, Func<SceneObject> build)
{
    public string Name { get; } = name;

    public SceneObject Build() => build();
}

/// <summary>A template with a main component on its root.</summary>
public sealed class Template<T>(string name, Func<SceneObject> build) : Template(name, build)
    where T : class;
