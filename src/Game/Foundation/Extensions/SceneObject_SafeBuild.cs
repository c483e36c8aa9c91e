namespace Slipline.Game.Foundation;

/// <summary>Hierarchy edits for tools. They affect only active objects, including the root, and destroy immediately.</summary>
public static class SceneObject_SafeBuild
{
    public static void SetupLayersInChildren(Transform transform, int layer, Func<Transform, bool> isSatisfied)
    {
        foreach (var item in ActiveIn(transform).Where(isSatisfied))
            item.SceneObject.Layer = layer;
    }

    public static void DestroyChildrenComponents<T>(Transform transform)
        where T : Component
    {
        foreach (var component in ActiveIn(transform).SelectMany(static item => item.SceneObject.Components.OfType<T>()).ToList())
            component.DestroyNow();
    }

    public static void DestroyChildrenSceneObjectsWithComponent<T>(Transform transform)
        where T : Component => DestroyWhere(transform, static item => item.Get<T>() != null);

    public static void DestroyChildrenSceneObjectWithName(Transform transform, string objectName) =>
        DestroyWhere(transform, item => item.Name == objectName);

    /// <summary>Destroys children before their parents.</summary>
    private static void DestroyWhere(Transform root, Func<SceneObject, bool> isDoomed)
    {
        foreach (var item in ActiveIn(root).Select(static item => item.SceneObject).Where(isDoomed).Reverse())
            item.DestroyNow();
    }

    private static IEnumerable<Transform> ActiveIn(Transform root) =>
        root.SceneObject.ActiveSelf ? root.Children.SelectMany(ActiveIn).Prepend(root) : [];
}
