using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>The post-processing passes: bloom, speed blur, anti-aliasing and tone mapping.</summary>
internal sealed unsafe class PostProcessor
{
    /// <summary>Metres during the exposure. Less smears nothing by a whole pixel.</summary>
    private const float MinMotion = 0.02f;

    private readonly GL _gl;
    private readonly uint _noVertices;
    private readonly ShaderProgram _bright;
    private readonly ShaderProgram _blur;
    private readonly ShaderProgram _joinGlows;
    private readonly int _brightTexel;
    private readonly int _blurTexel;
    private readonly Dictionary<(bool Glows, bool Blurs, bool IsSmooth, bool IsMiddle), ShaderProgram> _finish = [];
    private readonly RushDrawer _rush;
    private readonly RenderTarget?[] _glow = new RenderTarget?[4];
    private RenderTarget? _joinedGlow;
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
        _rush = new RushDrawer(gl);
    }

    /// <summary>From the light in <paramref name="scene"/> to the picture in the frame buffer <paramref name="target"/>.</summary>
    /// <param name="samples">The light before its samples are joined, if it has several for each pixel.</param>
    public void Draw(
        RenderTarget scene,
        SmoothTarget? samples,
        uint target,
        PictureEffects effects,
        in FrameData frame,
        PictureSettings settings
    )
    {
        _gl.Disable(EnableCap.DepthTest);
        _gl.BindVertexArray(_noVertices);
        var motion =
            effects.Motion
            * (
                effects.RadialBlur ? effects.RadialBlurIntensity
                : settings.HasSpeedSmear && effects.SpeedSmear ? 1
                : 0
            );
        var isBlurred = effects.MotionBlur || motion.Length() > MinMotion;
        // Without further passes, the last one joins the samples by itself.
        var isJoined = samples == null || effects.Bloom || isBlurred;
        if (isJoined)
            samples?.ResolveInto(scene);
        var glow = effects.Bloom ? DrawGlow(scene, settings.GlowShrink) : null;
        var blurred = isBlurred ? _rush.Draw(scene, motion, frame, effects.MotionBlur ? _last : null, effects.TurnBlur, glow) : null;
        _last = frame;

        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        _gl.Viewport(0, 0, (uint)scene.Width, (uint)scene.Height);
        Finish(glows: glow != null, blurs: isBlurred, isSmooth: samples != null).Use();
        _gl.Bind(1, blurred?.Texture ?? 0);
        _gl.Bind(2, glow?.Texture ?? 0);
        if (isJoined)
            _gl.BindTexture(TextureTarget.Texture2D, scene.Texture);
        else
            samples!.Bind();
        if (isBlurred && samples == null)
            DrawAroundMiddle(scene.Width, scene.Height, Finish(glows: glow != null, blurs: true, isSmooth: false, isMiddle: true));
        else
            _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    /// <summary>
    /// Runs the edge filter only in the lower middle of the picture, where the viewer's car is. Elsewhere the blur hides the edges.
    /// </summary>
    private void DrawAroundMiddle(int width, int height, ShaderProgram middle)
    {
        var (left, right, top) = (width / 3, width * 2 / 3, height * 9 / 16);
        _gl.Enable(EnableCap.ScissorTest);
        DrawPart(0, 0, left, top);
        DrawPart(right, 0, width - right, top);
        DrawPart(0, top, width, height - top);
        middle.Use();
        DrawPart(left, 0, right - left, top);
        _gl.Disable(EnableCap.ScissorTest);
    }

    private void DrawPart(int x, int y, int width, int height)
    {
        _gl.Scissor(x, y, (uint)width, (uint)height);
        _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    /// <summary>Effects that come and go during a race. Drawn once in advance, they have their shaders compiled.</summary>
    public static PictureEffects[] Expected(PictureEffects effects) =>
        [
            new()
            {
                Bloom = effects.Bloom,
                MotionBlur = effects.MotionBlur,
                RadialBlur = true,
                RadialBlurIntensity = 1,
                Motion = Vector3.UnitZ,
            },
            new() { Bloom = effects.Bloom },
        ];

    private ShaderProgram Finish(bool glows, bool blurs, bool isSmooth, bool isMiddle = false) =>
        _finish.TryGetValue((glows, blurs, isSmooth, isMiddle), out var program)
            ? program
            : _finish[(glows, blurs, isSmooth, isMiddle)] = new ShaderProgram(
                _gl,
                "screen",
                "finish",
                glows ? "GLOW" : "DIM",
                blurs ? "BLUR" : "SHARP",
                isSmooth ? "SMOOTH" : "JAGGED",
                isMiddle ? "MIDDLE" : "WHOLE"
            )
                .WithSampler("Source", 0)
                .WithSampler("Blurred", 1)
                .WithSampler("Glow", 2);

    private RenderTarget DrawGlow(RenderTarget scene, int shrink)
    {
        for (var i = 0; i < 4; i++)
        {
            var by = i < 2 ? shrink : shrink * 4;
            RenderTarget.Fit(ref _glow[i], _gl, scene.Width / by, scene.Height / by);
        }
        _bright.Use();
        _gl.Uniform2(_brightTexel, 1f / scene.Width * (shrink / 4f), 1f / scene.Height * (shrink / 4f));
        _glow[0]!.FillFrom(scene);
        _blur.Use();
        Blur(_glow[1]!, _glow[0]!, 1, 0);
        Blur(_glow[0]!, _glow[1]!, 0, 1);
        Blur(_glow[3]!, _glow[0]!, 2, 0);
        Blur(_glow[2]!, _glow[3]!, 0, 1);
        _joinGlows.Use();
        _gl.Bind(1, _glow[2]!.Texture);
        var joined = RenderTarget.Fit(ref _joinedGlow, _gl, _glow[0]!.Width, _glow[0]!.Height, format: InternalFormat.Rgba8);
        joined.FillFrom(_glow[0]!);
        return joined;
    }

    private void Blur(RenderTarget to, RenderTarget from, float x, float y)
    {
        _gl.Uniform2(_blurTexel, x / from.Width, y / from.Height);
        to.FillFrom(from);
    }
}
