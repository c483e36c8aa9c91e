namespace Slipline.Game.Foundation;

/// <summary>
/// Creates scene objects from templates. All components of the copy are injected before the first one wakes, and the copy is always
/// active. Without a parent it belongs to the persistent scene, which is never unloaded.
/// </summary>
public interface ISceneObjectInstantiator
{
    /// <summary>The parent for objects that live as long as the game.</summary>
    Transform DefaultParent { get; }

    void InjectDependencies(object target);

    /// <summary>Injects the components of an object and of all objects below it.</summary>
    void InjectDependencies(SceneObject hierarchy);

    /// <summary>
    /// Creates an object that is no component. The arguments go to its constructor, and the other parameters are injected.
    /// </summary>
    T Construct<T>(params object[] arguments)
        where T : class;

    /// <summary>Places the copy as in the template, relative to the parent.</summary>
    SceneObject InstantiateWithDependencies(Template template, Transform? parent = null);

    /// <summary>Places the copy in world coordinates.</summary>
    SceneObject InstantiateWithDependencies(Template template, Vector3 position, Quaternion rotation, Transform? parent = null);

    /// <inheritdoc cref="InstantiateWithDependencies(Template, Transform?)"/>
    T InstantiateWithDependencies<T>(Template<T> template, Transform? parent = null)
        where T : class;

    /// <inheritdoc cref="InstantiateWithDependencies(Template, Vector3, Quaternion, Transform?)"/>
    T InstantiateWithDependencies<T>(Template<T> template, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : class;
}
