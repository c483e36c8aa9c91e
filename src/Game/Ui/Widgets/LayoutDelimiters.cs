/*
 * Puts separators built from a template between the entries of a layout parent, or none with the
 * dummy strategy. RespawnDelimiters destroys the separators it made before and builds new ones.
 * Nothing here watches the entries, so it has to be called again after they change.
 */
using Slipline.Engine.Ui;

namespace Slipline.Game.Ui;

/// <summary>Places separators between the entries of a layout.</summary>
public abstract class LayoutDelimiterStrategy : UiComponent
{
    public abstract void RespawnDelimiters(RectTransform parent);
    public abstract void ClearDelimiters();
}

public sealed class LayoutDummyDelimiterStrategy : LayoutDelimiterStrategy
{
    public override void RespawnDelimiters(RectTransform parent) { }

    public override void ClearDelimiters() { }
}

public sealed class LayoutTemplateDelimiterStrategy : LayoutDelimiterStrategy
{
    private readonly List<SceneObject> _delimiters = [];
    private readonly List<Transform> _delimiterTargets = [];

    public required Template DelimiterTemplate { get; init; }
    public IReadOnlyList<Transform> ExcludeObjectsForDelimiter { get; init; } = [];

    public override void RespawnDelimiters(RectTransform parent)
    {
        ClearDelimiters();
        _delimiterTargets.Clear();
        foreach (var child in parent.Children)
        {
            // Part of a name is enough to match, so an entry whose name contains that of the
            // template gets no separator either.
            if (
                child.SceneObject.ActiveSelf
                && !ExcludeObjectsForDelimiter.Contains(child)
                && !child.SceneObject.Name.Contains(DelimiterTemplate.Name)
            )
                _delimiterTargets.Add(child);
        }
        // The targets are collected beforehand because this loop adds children to the same parent.
        // Three entries get two separators; one entry or none gets no separator.
        for (var i = 0; i < _delimiterTargets.Count - 1; i++)
        {
            var delimiter = DelimiterTemplate.Build();
            delimiter.Transform.SetParent(parent, keepWorldPlace: false);
            delimiter.SetActive(true);
            // The index of the target is read anew each time, as earlier separators have shifted
            // it. For A, B, C the first separator goes to 1, which moves B to 2, so the second
            // goes to 3.
            delimiter.Transform.SiblingIndex = _delimiterTargets[i].SiblingIndex + 1;
            _delimiters.Add(delimiter);
        }
    }

    public override void ClearDelimiters()
    {
        for (var i = _delimiters.Count - 1; i >= 0; i--)
            _delimiters[i].DestroyNow();
        _delimiters.Clear();
    }
}
