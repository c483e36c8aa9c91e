/*
 * Builds objects from templates and has the container inject them before their components run. The
 * InstantiateWithDependencies overloads all end in BringToLife, which deactivates the copy, places
 * it in a scene, injects it and activates it. The generic ones then return the required component
 * of the copy.
 */
using Slipline.Engine.Injection;

namespace Slipline.Game.Foundation;

/// <summary>Injects dependencies from the container in which it is bound.</summary>
public sealed class ContainerSceneObjectInstantiator(Container container) : ISceneObjectInstantiator
{
    public Transform DefaultParent => container.DefaultParent;

    public void InjectDependencies(object target) => container.Inject(target);

    public void InjectDependencies(SceneObject hierarchy) => container.Inject(hierarchy);

    public T Construct<T>(params object[] arguments)
        where T : class => container.Construct<T>(arguments);

    public SceneObject InstantiateWithDependencies(Template template, Transform? parent = null) => BringToLife(template.Build(), parent);

    public SceneObject InstantiateWithDependencies(Template template, Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        var copy = template.Build();
        // The arguments are in world space, but BringToLife attaches the copy with its local
        // values kept, so they are converted to the parent's space first. Under an unrotated,
        // unscaled parent at x = 10, a position of x = 12 becomes a local 2.
        copy.Transform.LocalPosition = parent?.InverseTransformPoint(position) ?? position;
        copy.Transform.LocalRotation = parent == null ? rotation : Quaternion.Inverse(parent.Rotation) * rotation;
        return BringToLife(copy, parent);
    }

    public T InstantiateWithDependencies<T>(Template<T> template, Transform? parent = null)
        where T : class => InstantiateWithDependencies((Template)template, parent).Require<T>();

    public T InstantiateWithDependencies<T>(Template<T> template, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : class => InstantiateWithDependencies((Template)template, position, rotation, parent).Require<T>();

    private SceneObject BringToLife(SceneObject copy, Transform? parent)
    {
        // The copy is injected in its scene but inactive: its components can reach the game, and none of them runs yet.
        copy.SetActive(false);
        // Without a parent, DefaultParent only serves to reach the persistent scene; the copy does
        // not become its child.
        if (parent != null)
            copy.Transform.SetParent(parent, keepWorldPlace: false);
        else
            DefaultParent.SceneObject.Host.Scenes.Persistent.Add(copy);
        try
        {
            container.Inject(copy);
        }
        catch
        {
            // A half-injected copy must not stay behind in the scene. The caller still gets the
            // exception.
            copy.DestroyNow();
            throw;
        }
        copy.SetActive(true);
        return copy;
    }
}
