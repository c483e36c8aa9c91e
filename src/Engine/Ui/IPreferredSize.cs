namespace Slipline.Engine.Ui;

/// <summary>Implemented by components that know the preferred size of their element. Layout groups use it.</summary>
public interface IPreferredSize
{
    float PreferredWidth { get; }
    float PreferredHeight(float width);
}
