namespace Slipline.Engine.Scenes;

/// <summary>A named recipe for objects. Every call gives a fresh, detached hierarchy that shares no state with the last one.</summary>
public class Template(string name, Func<SceneObject> build)
{
    public string Name { get; } = name;

    public SceneObject Build() => build();
}

/// <summary>A template whose root carries a component that its users work with.</summary>
public sealed class Template<T>(string name, Func<SceneObject> build) : Template(name, build)
    where T : class;
