using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>The shader for solid geometry, and the uniforms that a material sets on it.</summary>
internal sealed unsafe class LitProgram
{
    private const float FadedDimming = 2.6f;

    /// <summary>
    /// Below this alpha, a car's colours turn into those of one even veil: its parts would still show as a frame of glass.
    /// </summary>
    private const float VeilBelow = 0.45f;
    private static readonly Vector3 Veil = new(0.3f);

    /// <summary>The alpha of a car's panes. Below it the car fades, and its reflections with it.</summary>
    private const float PaneAlpha = 0.5f;

    private readonly GL _gl;
    private readonly ShaderProgram _program;
    private readonly bool _blendsLight;
    private readonly int _model;
    private readonly int _baseColor;
    private readonly int _emission;
    private readonly int _gloss;
    private readonly int _flagTime;

    public LitProgram(GL gl, string shader, string[] switches)
    {
        _gl = gl;
        _blendsLight = !switches.Contains("TONE");
        _program = new ShaderProgram(gl, shader, shader, switches)
            .WithSampler("BaseMap", TextureUnits.Base)
            .WithSampler("ShadowMap", TextureUnits.Shadow)
            .WithSampler("LampMap", TextureUnits.Lamps)
            .WithSampler("MirrorMap", TextureUnits.Mirror);
        _model = _program.Find("Model");
        _baseColor = _program.Find("BaseColor");
        _emission = _program.Find("Emission");
        _gloss = _program.Find("Gloss");
        _flagTime = _program.Find("FlagTime");
    }

    /// <summary>The <see cref="GpuTrash.Place"/> where it was used last.</summary>
    public int LastPlace { get; set; }

    public void Use() => _program.Use();

    public void Delete() => _program.Delete();

    public void Set(Material material, float motionBlur)
    {
        var (color, emission) = (material.BaseColor.ToLight(), material.Emission.ToLight());
        var gloss = new Vector2(material.Metallic, material.Smoothness);
        if (material.Fades && DrawList.IsOpaque(material))
        {
            var alpha = material.BaseColor.A;
            var own = MathF.Min(alpha / VeilBelow, 1);
            own *= own;
            (color, emission, gloss) = (Vector3.Lerp(Veil, color, own), emission * own, gloss * own);
            var share = _blendsLight ? FadedShare(color + emission, alpha) : 1;
            (color, emission) = (color * share, emission * share);
        }
        else if (material.Fades)
            gloss *= MathF.Min(material.BaseColor.A / PaneAlpha, 1);
        _gl.Uniform4(_baseColor, color.X, color.Y, color.Z, material.BaseColor.A);
        _gl.Uniform4(_emission, emission.X, emission.Y, emission.Z, motionBlur);
        _gl.Uniform2(_gloss, gloss.X, gloss.Y);
        if (_flagTime >= 0)
            _gl.Uniform1(_flagTime, material.FlagTime);
    }

    /// <summary>
    /// Blended as light, before the tone curve, a bright surface would still look solid when a dark one has almost gone: the
    /// seats and mirrors of a fading car would float without its body.
    /// </summary>
    private static float FadedShare(Vector3 light, float alpha) =>
        1 / (1 + FadedDimming * (1 - alpha) * MathF.Max(light.X, MathF.Max(light.Y, light.Z)));

    public void Place(Matrix4x4 model) => _gl.UniformMatrix4(_model, 1, false, &model.M11);
}
