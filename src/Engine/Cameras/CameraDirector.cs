using Slipline.Engine.Drawing;

namespace Slipline.Engine.Cameras;

/// <summary>Chooses among the virtual cameras and moves the viewpoint.</summary>
public sealed class CameraDirector(DrawingWorld drawing)
{
    public DrawingWorld Drawing { get; } = drawing;

    internal void Update(FrameClock clock) { }
}
