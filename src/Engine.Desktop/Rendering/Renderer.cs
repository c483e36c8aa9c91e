using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;
using Texture = Slipline.Engine.Drawing.Texture;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Draws everything there is to see into the open window.</summary>
public sealed unsafe class Renderer
{
    private const int ShadowUnit = 1;
    private static readonly Texture White = new("white", 1, 1, [255, 255, 255, 255]);

    private readonly GL _gl = GlApi.Load();
    private readonly GpuTrash _trash = new();
    private readonly DrawList _list = new();
    private readonly uint _frameBuffer;
    private readonly uint _noVertices;
    private readonly ShadowMap _shadowMap;
    private readonly ShaderProgram _shadow;
    private readonly ShaderProgram _sky;
    private readonly LitProgram _opaque, _alphaTested, _transparent;
    private readonly int _shadowModel;

    public Renderer()
    {
        _frameBuffer = _gl.GenBuffer();
        _gl.BindBuffer(BufferTargetARB.UniformBuffer, _frameBuffer);
        _gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameData), null, BufferUsageARB.DynamicDraw);
        _noVertices = _gl.GenVertexArray();
        _shadowMap = new ShadowMap(_gl, 1024);
        _shadow = new ShaderProgram(_gl, "shadow", "shadow");
        _shadowModel = _shadow.Find("Model");
        _sky = new ShaderProgram(_gl, "screen", "sky", "TONE");
        _opaque = new LitProgram(_gl, "TONE");
        _alphaTested = new LitProgram(_gl, "TONE", "ALPHA_TESTED");
        _transparent = new LitProgram(_gl, "TONE", "TRANSPARENT");
    }

    /// <summary>Draws the world into the window, or into another frame buffer.</summary>
    public void Draw(DrawingWorld world, int width, int height, float seconds, uint target = 0)
    {
        if (width <= 0 || height <= 0) return;
        _trash.Empty(_gl);
        var frame = new FrameData(world.Viewpoint, width / (float)height, world.Atmosphere, seconds);
        var sun = new Vector3(frame.SunDirection.X, frame.SunDirection.Y, frame.SunDirection.Z);
        var forward = new Vector3(frame.RayForward.X, frame.RayForward.Y, frame.RayForward.Z);
        frame.ShadowMatrix = _shadowMap.MatrixFor(world.Viewpoint.Position, forward, sun);
        _list.Fill(world, frame);

        _gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, _frameBuffer);
        _gl.BufferSubData(BufferTargetARB.UniformBuffer, 0, (nuint)sizeof(FrameData), &frame);
        _gl.Enable(EnableCap.DepthTest);
        _gl.DepthFunc(DepthFunction.Lequal);
        _gl.Enable(EnableCap.CullFace);
        _gl.FrontFace(FrontFaceDirection.CW);
        _gl.Disable(EnableCap.Blend);

        DrawShadows();

        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        _gl.Viewport(0, 0, (uint)width, (uint)height);
        _gl.Clear(ClearBufferMask.DepthBufferBit);
        _shadowMap.Bind(ShadowUnit);
        DrawItems(_list.Opaque, _opaque);
        DrawItems(_list.AlphaTested, _alphaTested);
        _sky.Use();
        _gl.BindVertexArray(_noVertices);
        _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);

        _gl.Enable(EnableCap.Blend);
        _gl.BlendFunc(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha);
        _gl.DepthMask(false);
        DrawItems(_list.Transparent, _transparent);
        _gl.DepthMask(true);
        HandBack();
    }

    /// <summary>Draws the world beside the window and gives back the picture: RGBA, the top row first.</summary>
    public byte[] TakePicture(DrawingWorld world, int width, int height, float seconds)
    {
        using var target = new PictureTarget(_gl, width, height);
        Draw(world, width, height, seconds, target.Id);
        return target.Read();
    }

    private void DrawShadows()
    {
        _shadowMap.BeginDrawing();
        _shadow.Use();
        Mesh? bound = null;
        GpuMesh? mesh = null;
        foreach (ref readonly var item in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_list.Shadows))
        {
            if (bound != item.Mesh)
            {
                mesh = GpuMesh.Of(_gl, _trash, bound = item.Mesh);
                mesh.Bind(_gl);
            }
            var model = item.Model;
            _gl.UniformMatrix4(_shadowModel, 1, false, &model.M11);
            mesh!.Draw(_gl, item.Part);
        }
    }

    private void DrawItems(List<DrawItem> items, LitProgram program)
    {
        if (items.Count == 0) return;
        program.Use();
        Mesh? bound = null;
        Material? current = null;
        GpuMesh? mesh = null;
        foreach (ref readonly var item in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(items))
        {
            if (bound != item.Mesh)
            {
                mesh = GpuMesh.Of(_gl, _trash, bound = item.Mesh);
                mesh.Bind(_gl);
            }
            if (current != item.Material)
            {
                current = item.Material;
                _gl.BindTexture(TextureTarget.Texture2D, GpuTexture.Of(_gl, _trash, current.BaseMap ?? White).Id);
                program.Set(current);
            }
            program.Place(item.Model);
            mesh!.Draw(_gl, item.Part);
        }
        _gl.Enable(EnableCap.CullFace);
    }

    /// <summary>Leaves OpenGL as Raylib expects it.</summary>
    private void HandBack()
    {
        _gl.BindVertexArray(0);
        _gl.UseProgram(0);
        _gl.BindTexture(TextureTarget.Texture2D, 0);
        _gl.FrontFace(FrontFaceDirection.Ccw);
        _gl.Disable(EnableCap.DepthTest);
    }
}
