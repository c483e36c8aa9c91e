namespace Slipline.Engine.Ui;

/// <summary>A component that knows how large its element would like to be. Layout groups ask it.</summary>
public interface IPreferredSize
{
    float PreferredWidth { get; }
    float PreferredHeight(float width);
}
