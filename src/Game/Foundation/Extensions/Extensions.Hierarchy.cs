/*
 * Finds, adds and destroys components, walks the object tree by name or type, and sets layers on
 * whole branches. The methods that take a Type share FindComponent, while the generic ones use the
 * object's own lookup. The tree walks call themselves for each child, so a parent is handled
 * before its children. CreateLayerMaskFromNames and AsMask turn layers into bit masks.
 */
namespace Slipline.Game.Foundation;

public static partial class Extensions
{
    /// <summary>
    /// Destroys just the first match, so a second component of the type remains. The result tells
    /// whether there was one.
    /// </summary>
    public static bool TryRemoveComponent(this Component component, Type type)
    {
        var found = component.SceneObject.FindComponent(type);
        found?.Destroy();
        return found != null;
    }

    /// <summary>
    /// The type must derive from Component and have a public constructor without parameters, or
    /// creating or casting the instance throws.
    /// </summary>
    public static bool TryAddComponent(this Component component, Type type)
    {
        // A component of a derived type counts as present too, because FindComponent matches by
        // instance.
        if (component.SceneObject.FindComponent(type) != null)
            return false;
        component.SceneObject.Add((Component)Activator.CreateInstance(type)!);
        return true;
    }

    /// <summary>The object's component of this type. A missing one is added.</summary>
    public static T TryAddComponent<T>(this Component component)
        where T : Component, new() => component.Get<T>() ?? component.SceneObject.Add<T>();

    /// <summary>
    /// Works like TryRemoveComponent, but through DestroyNow instead of Destroy.
    /// </summary>
    public static bool TryDestroyImmediate<T>(this Component component)
        where T : Component
    {
        var found = component.Get<T>();
        found?.DestroyNow();
        return found != null;
    }

    public static void DestroyChildren(this SceneObject parent)
    {
        // Counts down so that a child that leaves the list doesn't shift the ones still to be
        // visited.
        for (var i = parent.Transform.Children.Count - 1; i >= 0; i--)
            parent.Transform.Children[i].SceneObject.Destroy();
    }

    public static void DestroyChildrenImmediate(this SceneObject parent)
    {
        // Counts down for the same reason as DestroyChildren: going up, each removal would make
        // the loop skip a child.
        for (var i = parent.Transform.Children.Count - 1; i >= 0; i--)
            parent.Transform.Children[i].SceneObject.DestroyNow();
    }

    /// <summary>
    /// The array is a snapshot of the direct children, so a caller can reparent or destroy them
    /// while looping over it.
    /// </summary>
    public static Transform[] GetChilds(this Transform transform) => [.. transform.Children];

    /// <summary>The first active object with a name, in the transform itself or below it, depth first.</summary>
    public static Transform? FindInAllHierarchy(this Transform transform, string name)
    {
        // An inactive object ends the search of its whole branch, even if objects below it are
        // active themselves.
        if (!transform.SceneObject.ActiveSelf)
            return null;
        if (transform.SceneObject.Name == name)
            return transform;
        foreach (var child in transform.Children)
            if (child.FindInAllHierarchy(name) is { } found)
                return found;
        return null;
    }

    /// <summary>All components of a type in the active scene, including those on inactive objects.</summary>
    public static T[] FindObjectsOfTypeIncludingDisabled<T>(this SceneManager scenes)
        where T : class
    {
        var found = new List<T>();
        foreach (var root in scenes.Active.Roots)
            root.CollectInChildren(found, includeInactive: true);
        return [.. found];
    }

    /// <summary>The first component of a type in all loaded scenes, including those on inactive objects.</summary>
    public static T? FindInScenes<T>(this SceneManager scenes)
        where T : Component
    {
        // The order of the scenes, then of their roots, decides which match wins.
        foreach (var scene in scenes.Loaded)
        foreach (var root in scene.Roots)
            if (root.GetInChildren<T>(includeInactive: true) is { } found)
                return found;
        return null;
    }

    /// <summary>Sets the layer of all objects in the hierarchy that have no <see cref="CustomLayerChanger"/>.</summary>
    public static Transform SetNonCustomLayerInChildren(this Transform transform, int layer)
    {
        // An object with a changer keeps its layer, but its children are still visited and set.
        if (transform.SceneObject.Get<CustomLayerChanger>() == null)
            transform.SceneObject.Layer = layer;
        foreach (var child in transform.Children)
            child.SetNonCustomLayerInChildren(layer);
        return transform;
    }

    /// <summary>Requests a layer from every <see cref="CustomLayerChanger"/> in the hierarchy.</summary>
    public static Transform SetCustomLayerInChildren(this Transform transform, int layer)
    {
        foreach (var component in transform.SceneObject.Components)
            if (component is CustomLayerChanger changer)
                changer.ChangeToCustomLayer(layer);
        foreach (var child in transform.Children)
            child.SetCustomLayerInChildren(layer);
        return transform;
    }

    /// <summary>
    /// Joins the layers' masks with OR, so a repeated name changes nothing and no names give 0. One
    /// unknown name throws, so a caller never gets a partial mask.
    /// </summary>
    public static int CreateLayerMaskFromNames(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
        {
            var layer = Layers.Find(name);
            mask |= layer >= 0 ? Layers.Mask(layer) : throw new ArgumentException("Layer not found: " + name, nameof(names));
        }
        return mask;
    }

    /// <summary>
    /// Passes over components already marked as destroyed, so that one still in the list doesn't
    /// block TryAddComponent from adding a new one. Matches derived types and interfaces.
    /// </summary>
    private static Component? FindComponent(this SceneObject item, Type type)
    {
        foreach (var component in item.Components)
            if (!component.IsDestroyed && type.IsInstanceOfType(component))
                return component;
        return null;
    }
}

public static class CollisionExtensions
{
    public static int AsMask(this int layer) => Layers.Mask(layer);
}
