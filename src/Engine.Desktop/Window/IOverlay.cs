namespace Slipline.Engine.Desktop.Window;

/// <summary>Draws over the finished picture with Raylib's flat drawing: x to the right and y down, in pixels.</summary>
public interface IOverlay
{
    void Draw(int width, int height);
}
