using System.Diagnostics.CodeAnalysis;

namespace Slipline.Engine.Scenes;

public static class DestroyedObjectExtensions
{
    /// <summary>Whether the reference is null or the object has been destroyed.</summary>
    public static bool IsGone([NotNullWhen(false)] this SceneObject? item) => item == null || item.IsDestroyed;

    /// <inheritdoc cref="IsGone(SceneObject?)"/>
    public static bool IsGone([NotNullWhen(false)] this Component? item) =>
        item == null || item.IsDestroyed || item.SceneObject.IsDestroyed;
}
