using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>The post-processing passes: bloom, speed blur, anti-aliasing and tone mapping.</summary>
internal sealed unsafe class PostProcessor
{
    private readonly GL _gl;
    private readonly uint _noVertices;
    private readonly ShaderProgram _bright,
        _blur,
        _joinGlows,
        _rush;
    private readonly int _brightTexel,
        _blurTexel,
        _rushFrom,
        _lastTurn;
    private readonly Dictionary<(bool HasOverlay, bool IsSmooth), ShaderProgram> _finish = [];
    private readonly RenderTarget?[] _glow = new RenderTarget?[4];
    private RenderTarget? _rushing;
    private FrameData _last;

    public PostProcessor(GL gl)
    {
        _gl = gl;
        _noVertices = gl.GenVertexArray();
        _bright = new ShaderProgram(gl, "screen", "bright").WithSampler("Source", 0);
        _brightTexel = _bright.Find("Texel");
        _blur = new ShaderProgram(gl, "screen", "blur").WithSampler("Source", 0);
        _blurTexel = _blur.Find("Texel");
        _joinGlows = new ShaderProgram(gl, "screen", "glow").WithSampler("Narrow", 0).WithSampler("Wide", 1);
        _rush = new ShaderProgram(gl, "screen", "rush").WithSampler("Source", 0).WithSampler("Glow", 1);
        _rushFrom = _rush.Find("Rush");
        _lastTurn = _rush.Find("LastTurn");
    }

    /// <summary>From the light in <paramref name="scene"/> to the picture in the frame buffer <paramref name="target"/>.</summary>
    public void Draw(RenderTarget scene, uint target, PictureEffects effects, in FrameData frame, PictureSettings settings)
    {
        _gl.Disable(EnableCap.DepthTest);
        _gl.BindVertexArray(_noVertices);
        var overlay = effects.Bloom ? DrawGlow(scene, settings.GlowShrink) : null;
        if (effects.MotionBlur || effects.RadialBlur && effects.RadialBlurIntensity > 0.01f)
            overlay = DrawRush(scene, effects, frame, overlay);
        _last = frame;

        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        _gl.Viewport(0, 0, (uint)scene.Width, (uint)scene.Height);
        Finish(overlay != null, settings.IsSmooth).Use();
        _gl.Bind(1, overlay?.Texture ?? 0);
        _gl.BindTexture(TextureTarget.Texture2D, scene.Texture);
        _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    /// <summary>Runs the speed blur once, so that its shaders are compiled before the car gets fast.</summary>
    public void WarmUp(RenderTarget scene, uint target, PictureEffects effects, in FrameData frame, PictureSettings settings)
    {
        Draw(scene, target, new PictureEffects { Bloom = effects.Bloom, MotionBlur = true }, frame, settings);
        Draw(scene, target, new PictureEffects { Bloom = effects.Bloom }, frame, settings);
    }

    private ShaderProgram Finish(bool hasOverlay, bool isSmooth) =>
        _finish.TryGetValue((hasOverlay, isSmooth), out var program)
            ? program
            : _finish[(hasOverlay, isSmooth)] = new ShaderProgram(
                _gl,
                "screen",
                "finish",
                hasOverlay ? "OVERLAY" : "NO_OVERLAY",
                isSmooth ? "SMOOTH" : "JAGGED"
            )
                .WithSampler("Source", 0)
                .WithSampler("Overlay", 1);

    private RenderTarget DrawGlow(RenderTarget scene, int shrink)
    {
        for (var i = 0; i < 4; i++)
        {
            var by = i < 2 ? shrink : shrink * 4;
            RenderTarget.Fit(ref _glow[i], _gl, scene.Width / by, scene.Height / by);
        }
        _bright.Use();
        _gl.Uniform2(_brightTexel, 1f / scene.Width * (shrink / 4f), 1f / scene.Height * (shrink / 4f));
        Fill(_glow[0]!, scene);
        _blur.Use();
        Blur(_glow[1]!, _glow[0]!, 1, 0);
        Blur(_glow[0]!, _glow[1]!, 0, 1);
        Blur(_glow[3]!, _glow[0]!, 2, 0);
        Blur(_glow[2]!, _glow[3]!, 0, 1);
        _joinGlows.Use();
        _gl.Bind(1, _glow[2]!.Texture);
        Fill(_glow[1]!, _glow[0]!);
        return _glow[1]!;
    }

    private void Blur(RenderTarget to, RenderTarget from, float x, float y)
    {
        _gl.Uniform2(_blurTexel, x / from.Width, y / from.Height);
        Fill(to, from);
    }

    /// <summary>Takes over the glow, so that the last pass reads a single texture in full resolution.</summary>
    private RenderTarget DrawRush(RenderTarget scene, PictureEffects effects, in FrameData frame, RenderTarget? glow)
    {
        var target = RenderTarget.Fit(ref _rushing, _gl, scene.Width / 2, scene.Height / 2);
        _rush.Use();
        _gl.Uniform4(
            _rushFrom,
            effects.RadialBlurCenter.X,
            effects.RadialBlurCenter.Y,
            effects.RadialBlur ? effects.RadialBlurIntensity : 0,
            0
        );
        // Still pictures and the first frame of a sequence have no camera rotation to blur.
        var before = effects.MotionBlur && Vector3.Dot(_last.Forward, frame.Forward) > 0.9f ? _last : frame;
        var (right, up, forward) = (before.RayRight, before.RayUp, before.RayForward);
        right /= right.LengthSquared();
        up /= up.LengthSquared();
        var rows = stackalloc float[] { right.X, right.Y, right.Z, up.X, up.Y, up.Z, forward.X, forward.Y, forward.Z };
        _gl.UniformMatrix3(_lastTurn, 1, true, rows);
        // Without a texture, the shader reads black.
        _gl.Bind(1, glow?.Texture ?? 0);
        Fill(target, scene);
        return target;
    }

    private void Fill(RenderTarget to, RenderTarget from)
    {
        to.Begin();
        _gl.BindTexture(TextureTarget.Texture2D, from.Texture);
        _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }
}
