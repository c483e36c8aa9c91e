namespace Slipline.Game.Foundation;

/// <summary>
/// Makes scene objects from templates. Every component of the copy is injected before the first of them wakes; the copy
/// is always active. Without a parent it lives in the persistent scene, which no load or unload touches.
/// </summary>
public interface ISceneObjectInstantiator
{
    /// <summary>For objects that live as long as the game.</summary>
    Transform DefaultParent { get; }

    void InjectDependencies(object target);

    /// <summary>Injects all components of the object and below it.</summary>
    void InjectDependencies(SceneObject hierarchy);

    /// <summary>Builds a plain object. Given arguments go to its constructor, the rest is injected.</summary>
    T Construct<T>(params object[] arguments)
        where T : class;

    /// <summary>A copy at the template's own place, relative to the parent.</summary>
    SceneObject InstantiateWithDependencies(Template template, Transform? parent = null);

    /// <summary>A copy at a place in the world.</summary>
    SceneObject InstantiateWithDependencies(Template template, Vector3 position, Quaternion rotation, Transform? parent = null);

    /// <inheritdoc cref="InstantiateWithDependencies(Template, Transform?)"/>
    T InstantiateWithDependencies<T>(Template<T> template, Transform? parent = null)
        where T : class;

    /// <inheritdoc cref="InstantiateWithDependencies(Template, Vector3, Quaternion, Transform?)"/>
    T InstantiateWithDependencies<T>(Template<T> template, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : class;
}
