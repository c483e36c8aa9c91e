/*
 * Puts a screen under the top placeholder screen and remembers its former parent, to which the
 * second method returns it.
 */
namespace Slipline.Game.Ui;

/// <summary>Moves a screen above all others, and back.</summary>
public interface IFullScreenUIParentingService
{
    void MoveOnTopOfUIHierarchy<T>()
        where T : FullScreenUIBase;
    void MoveOnDefaultUIHierarchy<T>()
        where T : FullScreenUIBase;
}

public sealed class FullScreenUIParentingService(IFullScreenUIService fullScreenUIService) : IFullScreenUIParentingService
{
    private readonly Dictionary<FullScreenUIBase, Transform?> _screenParents = [];

    public void MoveOnTopOfUIHierarchy<T>()
        where T : FullScreenUIBase
    {
        // Comes first because a child of an inactive object would not be visible.
        fullScreenUIService.InstantShow<TopUIHierarchyPlaceholderScreen>();
        var top = fullScreenUIService.FindUI<TopUIHierarchyPlaceholderScreen>();
        var screen = fullScreenUIService.FindUI<T>();
        if (top == null || screen == null)
            return;
        // Keeps the first parent. On a second call in a row the current parent is already the top
        // screen, and storing that would lose the way back.
        _screenParents.TryAdd(screen, screen.Transform.Parent);
        screen.Transform.SetParent(top.Transform);
    }

    public void MoveOnDefaultUIHierarchy<T>()
        where T : FullScreenUIBase
    {
        if (fullScreenUIService.FindUI<T>() is { } screen && _screenParents.TryGetValue(screen, out var parent))
            screen.Transform.SetParent(parent);
    }
}
