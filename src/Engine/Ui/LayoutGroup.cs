namespace Slipline.Engine.Ui;

/// <summary>Places the elements below it.</summary>
public abstract class LayoutGroup : UiComponent
{
    internal bool IsStale { get; private set; } = true;

    internal void Invalidate() => IsStale = true;
}
