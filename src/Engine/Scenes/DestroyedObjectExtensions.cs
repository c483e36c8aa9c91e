using System.Diagnostics.CodeAnalysis;

namespace Slipline.Engine.Scenes;

public static class DestroyedObjectExtensions
{
    /// <summary>No object, or one that has been destroyed while somebody still held it.</summary>
    public static bool IsGone([NotNullWhen(false)] this SceneObject? item) => item == null || item.IsDestroyed;

    /// <inheritdoc cref="IsGone(SceneObject?)"/>
    public static bool IsGone([NotNullWhen(false)] this Component? item) =>
        item == null || item.IsDestroyed || item.SceneObject.IsDestroyed;
}
