using Silk.NET.OpenGL;
using Slipline.Engine.Desktop.Rendering;
using Slipline.Engine.Ui;
using Texture = Slipline.Engine.Drawing.Texture;

namespace Slipline.Engine.Desktop.Ui;

/// <summary>Paints all canvases over the finished picture: one call for each run of quads that share textures and clip.</summary>
internal sealed class UiPainter
{
    private const int AtlasUnit = 0;
    private const int PictureUnit = 1;
    private static readonly Texture White = new("white", 1, 1, [255, 255, 255, 255]);

    private readonly GL _gl = GlApi.Load();
    private readonly GpuTrash _trash;
    private readonly Dictionary<UiBrush, (ShaderProgram Program, int PictureSize)> _brushes;
    private UiBrush? _brush;

    /// <param name="trash">The renderer's, since both use the same textures.</param>
    public UiPainter(GpuTrash trash)
    {
        _trash = trash;
        _brushes = Enum.GetValues<UiBrush>()
            .ToDictionary(
                static brush => brush,
                brush =>
                {
                    var program = new ShaderProgram(_gl, "ui", "ui", brush.ToString().ToUpperInvariant())
                        .WithSampler("Atlas", AtlasUnit)
                        .WithSampler("Picture", PictureUnit);
                    return (program, program.Find("PictureSize"));
                }
            );
    }

    /// <summary>Paints into the window, or into another frame buffer.</summary>
    public void Draw(UiWorld ui, int width, int height, uint target = 0)
    {
        if (ui.Canvases.Count == 0 || width <= 0 || height <= 0)
            return;
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        _gl.Viewport(0, 0, (uint)width, (uint)height);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.CullFace);
        _gl.Enable(EnableCap.ScissorTest);
        _gl.Enable(EnableCap.Blend);
        _gl.BlendFuncSeparate(
            BlendingFactor.SrcAlpha,
            BlendingFactor.OneMinusSrcAlpha,
            BlendingFactor.One,
            BlendingFactor.OneMinusSrcAlpha
        );
        _brush = null;
        for (var i = 0; i < ui.Canvases.Count; i++)
            Draw(ui.Canvases[i].Picture, width, height);
        HandBack();
    }

    private void Draw(UiPicture picture, int width, int height)
    {
        if (picture.Spans.Count == 0)
            return;
        var quads = (GpuQuads)(picture.GpuCopy ??= new GpuQuads(_gl, _trash));
        quads.Update(_gl, picture);
        for (var i = 0; i < picture.Spans.Count; i++)
        {
            var span = picture.Spans[i];
            var (left, right) = ((int)MathF.Round(span.Clip.Min.X), (int)MathF.Round(span.Clip.Max.X));
            var (top, bottom) = ((int)MathF.Round(span.Clip.Min.Y), (int)MathF.Round(span.Clip.Max.Y));
            if (right <= left || bottom <= top)
                continue;
            _gl.Scissor(left, height - bottom, (uint)(right - left), (uint)(bottom - top));
            if (span.Brush != _brush)
            {
                var (program, pictureSize) = _brushes[span.Brush];
                program.Use();
                _gl.Uniform2(pictureSize, (float)width, height);
                _brush = span.Brush;
            }
            Bind(AtlasUnit, span.Atlas);
            Bind(PictureUnit, span.Picture);
            quads.Draw(_gl, span);
        }
    }

    private void Bind(int unit, Texture? texture)
    {
        _gl.ActiveTexture(TextureUnit.Texture0 + unit);
        _gl.BindTexture(TextureTarget.Texture2D, GpuTexture.Of(_gl, _trash, texture ?? White).Id);
    }

    /// <summary>Leaves OpenGL as Raylib expects it.</summary>
    private void HandBack()
    {
        _gl.ActiveTexture(TextureUnit.Texture0);
        _gl.BindTexture(TextureTarget.Texture2D, 0);
        _gl.BindVertexArray(0);
        _gl.UseProgram(0);
        _gl.Disable(EnableCap.ScissorTest);
        _gl.Enable(EnableCap.CullFace);
        _gl.BlendFunc(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha);
    }
}
