using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>What the scene is drawn into, and the way from there to the window.</summary>
internal sealed class SceneTarget(GL gl)
{
    private readonly PostProcessor _postProcessor = new(gl);
    private readonly SmoothTarget _smooth = new(gl);
    private RenderTarget? _light;

    /// <summary>Makes a part of what <see cref="Begin"/> would make at once.</summary>
    /// <returns>Whether nothing is left to make.</returns>
    public bool Prepare(PictureSettings settings, int width, int height) => !settings.IsSmooth || _smooth.Prepare(width, height);

    /// <summary>Binds the frame buffer that the scene is drawn into.</summary>
    public void Begin(PictureSettings settings, int width, int height, uint target)
    {
        if (!settings.HasFinish)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
            gl.Viewport(0, 0, (uint)width, (uint)height);
            return;
        }
        var light = RenderTarget.Fit(ref _light, gl, width, height, depth: true);
        if (settings.IsSmooth)
        {
            _smooth.Begin(width, height);
            return;
        }
        _smooth.Release();
        light.Begin();
    }

    /// <summary>Brings the finished scene into the frame buffer <paramref name="target"/>.</summary>
    public void Finish(PictureSettings settings, PictureEffects effects, in FrameData frame, uint target)
    {
        if (settings.HasFinish)
            _postProcessor.Draw(_light!, settings.IsSmooth ? _smooth : null, target, effects, frame, settings);
    }
}
