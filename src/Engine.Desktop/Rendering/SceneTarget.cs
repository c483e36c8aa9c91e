using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>What the scene is drawn into, and the way from there to the window.</summary>
internal sealed class SceneTarget(GL gl)
{
    private readonly PostProcessor _postProcessor = new(gl);
    private readonly SmoothTarget _smooth = new(gl);
    private readonly ShaderProgram _enlarge = new ShaderProgram(gl, "screen", "enlarge").WithSampler("Source", 0);
    private readonly uint _noVertices = gl.GenVertexArray();
    private RenderTarget? _light;
    private RenderTarget? _small;

    /// <summary>Makes a part of what <see cref="Begin"/> would make at once.</summary>
    /// <returns>Whether nothing is left to make.</returns>
    public bool Prepare(PictureSettings settings, int width, int height) => SamplesFor(settings)?.Prepare(width, height) ?? true;

    /// <summary>Binds the frame buffer that the scene is drawn into.</summary>
    public void Begin(PictureSettings settings, int width, int height, uint target)
    {
        if (settings.IsEnlarged)
        {
            (width, height) = settings.SceneSize(width, height);
            RenderTarget.Fit(ref _small, gl, width, height, depth: true, InternalFormat.Rgba8).Begin();
            return;
        }
        if (!settings.HasFinish)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
            gl.Viewport(0, 0, (uint)width, (uint)height);
            return;
        }
        var light = RenderTarget.Fit(ref _light, gl, width, height, depth: true);
        if (SamplesFor(settings) is { } samples)
        {
            samples.Begin(width, height);
            return;
        }
        _smooth.Release();
        light.Begin();
    }

    /// <summary>Effects with which <see cref="Finish"/> may run during a race.</summary>
    public static PictureEffects[] Expected(PictureSettings settings, PictureEffects effects) =>
        settings.HasFinish ? PostProcessor.Expected(effects)
        : settings.IsEnlarged ? [effects]
        : [];

    /// <summary>Brings the finished scene into the frame buffer <paramref name="target"/>.</summary>
    public void Finish(PictureSettings settings, PictureEffects effects, in FrameData frame, int width, int height, uint target)
    {
        if (settings.HasFinish)
            _postProcessor.Draw(_light!, SamplesFor(settings), target, effects, frame, settings);
        if (settings.IsEnlarged)
            Enlarge(width, height, target);
    }

    /// <summary>Without multisampling, the edge filter takes its place.</summary>
    private SmoothTarget? SamplesFor(PictureSettings settings) => settings.IsSmooth && _smooth.IsSupported ? _smooth : null;

    private void Enlarge(int width, int height, uint target)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.BindVertexArray(_noVertices);
        _enlarge.Use();
        gl.BindTexture(TextureTarget.Texture2D, _small!.Texture);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }
}
