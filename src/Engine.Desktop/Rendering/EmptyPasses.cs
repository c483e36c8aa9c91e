using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>A software driver keeps its last drawing passes and all that they use. Empty ones take their places.</summary>
internal sealed class EmptyPasses(GL gl)
{
    private readonly bool _hasGraphicsCard = gl.HasGraphicsCard();

    /// <summary>Clearing a whole picture would take a millisecond or two.</summary>
    private readonly RenderTarget _pixel = new(gl, 1, 1, depth: true);

    public void Draw(int count)
    {
        if (_hasGraphicsCard)
            return;
        _pixel.Begin();
        for (var i = 0; i < count; i++)
        {
            gl.Clear(ClearBufferMask.DepthBufferBit);
            gl.Flush();
        }
    }
}
