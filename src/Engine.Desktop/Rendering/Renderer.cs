using Silk.NET.OpenGL;
using Slipline.Engine.Drawing;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Renders the 3D scene.</summary>
public sealed unsafe class Renderer
{
    /// <summary>Passes that a software driver may still keep when the scene begins: the maps, the last frame and one to spare.</summary>
    private const int KeptPasses = 4;

    private readonly GL _gl = GlApi.Load();
    private readonly DrawList _list = new();
    private readonly SceneDrawer _scene;
    private readonly FadeDrawer _fades;
    private readonly ShadowDrawer _shadows;
    private readonly PlacePreparation _preparation;
    private readonly Sky _sky;
    private readonly Sprites _sprites;
    private readonly LampMap _lamps;
    private readonly SceneTarget _sceneTarget;
    private readonly RearView _rearView;
    private readonly EmptyPasses _emptyPasses;
    private readonly uint _frameUniforms;
    private readonly uint _mirroredFrameUniforms;
    private ShadowMap _shadowMap;
    private Odometer _odometer;
    private bool _hasSky;
    private bool _hasStars;

    private RenderTarget? _mirror;

    public Renderer()
    {
        _frameUniforms = MakeFrameUniforms();
        _mirroredFrameUniforms = MakeFrameUniforms();
        // The UI and the preparation of a place draw before the first frame of a scene.
        Upload(_frameUniforms, default);
        _shadowMap = new ShadowMap(_gl, 2);
        _shadows = new ShadowDrawer(_gl, Trash);
        _scene = new SceneDrawer(_gl, Trash);
        _fades = new FadeDrawer(_gl, Trash, _scene);
        _sky = new Sky(_gl, Trash);
        _sprites = new Sprites(_gl, Trash);
        _lamps = new LampMap(_gl);
        _sceneTarget = new SceneTarget(_gl);
        _rearView = new RearView(_gl);
        _emptyPasses = new EmptyPasses(_gl);
        _preparation = new PlacePreparation(
            _gl,
            new ShaderWarmUp(_gl, Trash, _scene, _fades),
            new MemoryCleaner(_gl, Trash, _scene, _emptyPasses),
            _sky,
            _sprites,
            _sceneTarget,
            BeginPreparing
        );
        HasGraphicsCard = _gl.HasGraphicsCard();
        Driver = $"{_gl.GetStringS(StringName.Renderer)}, {_gl.GetStringS(StringName.Version)}";
    }

    internal GpuTrash Trash { get; } = new();

    /// <inheritdoc cref="GlApi.HasGraphicsCard"/>
    public bool HasGraphicsCard { get; }

    /// <summary>Its name and version.</summary>
    public string Driver { get; }

    /// <inheritdoc cref="DrawList.Count"/>
    public (int Draws, int Triangles) CountDrawn() => _list.Count();

    /// <summary>The shaders for solid geometry that exist.</summary>
    public int CountShaders() => _scene.CountShaders();

    /// <summary>Draws the world into the window, or into another frame buffer.</summary>
    /// <param name="onMapsDrawn">Called once the shadow and lamp maps are drawn, and before anything else is.</param>
    public void Draw(DrawingWorld world, int width, int height, float seconds, uint target = 0, Action? onMapsDrawn = null)
    {
        if (width <= 0 || height <= 0)
            return;
        Trash.Empty(_gl);
        if (world.Renderers.Count == 0 && world.Debug.IsEmpty)
        {
            onMapsDrawn?.Invoke();
            DrawNothing(width, height, target);
            world.IsPreparing = false;
            return;
        }
        var settings = PictureSettings.Of(world.Quality, hasTime: HasGraphicsCard || target != 0, world.Atmosphere.IsStudio);
        if (settings.ShadowSize != _shadowMap.Size)
        {
            _shadowMap.Dispose();
            _shadowMap = new ShadowMap(_gl, settings.ShadowSize);
        }
        // A still picture has no next frame that could stall.
        var isNewPlace = target == 0 && _preparation.Collect(world, settings, width, height, seconds);
        if (target == 0 && world.IsCovered && !_preparation.IsDone)
        {
            onMapsDrawn?.Invoke();
            // The first frame of a place has enough to do.
            if (!isNewPlace)
            {
                _preparation.WorkBehindCurtain(world, settings, width, height);
                HandBack();
            }
            world.IsPreparing = _preparation.IsFirstFrame || !_preparation.IsDone;
            DrawNothing(width, height, target);
            return;
        }

        var (sceneWidth, sceneHeight) = settings.SceneSize(width, height);
        var frame = new FrameData(world, sceneWidth, sceneHeight, seconds);
        frame.SkyAbove.W = _odometer.Measure(world.Viewpoint);
        _shadowMap.Place(world.Viewpoint.Position, ref frame);
        Headlight.Place(world, ref frame);
        var cabin = world.CabinOfViewer;
        if (cabin != null)
            CabinLight.Place(cabin, world, settings.HasShadows(world.Atmosphere), ref frame);
        var switches = MaterialSwitches.For(world.Atmosphere, settings, hasLamps: _lamps.Collect(world, ref frame));
        var lit = switches.Always & ~LitSwitches.Beam;
        _hasStars = Sky.HasStars(world.Atmosphere);
        _list.Fill(world, frame, _shadowMap, switches, settings.Detail);
        // The hall around a mirroring floor hides it.
        _hasSky = world.Atmosphere.MirrorHeight == null || !_list.HasMirror;
        var isFirstFrame = target == 0 && _preparation.IsFirstFrame;
        _sprites.Collect(world, frame);
        Upload(_frameUniforms, frame);
        _scene.IsSmooth = settings.IsSmooth;

        TakeOver();
        if (switches.HasShadows)
            _shadows.Draw(_list, _shadowMap);
        if ((lit & LitSwitches.Lamps) != 0 || isFirstFrame)
            _lamps.Draw();
        onMapsDrawn?.Invoke();
        BindMaps();
        if (world.Atmosphere.MirrorHeight is { } floor && _list.HasMirror)
            DrawMirrored(frame, floor, lit);
        if (cabin != null)
            DrawRearView(frame, world, cabin, switches, isStill: target != 0);

        ReleaseMaps();
        _sceneTarget.Begin(settings, width, height, target);
        DrawScene(lit);
        if (target == 0)
            _preparation.WorkInPlay(isNewPlace);
        _sceneTarget.Finish(settings, world.Effects, frame, width, height, target);
        HandBack();
        if (target != 0)
            return;
        _preparation.EndFrame(world.Atmosphere);
        world.IsPreparing = isFirstFrame && world.IsCovered;
    }

    /// <summary>Makes the driver start on everything that it was given, without waiting for it.</summary>
    public void Flush() => _gl.Flush();

    /// <summary>Draws the world off screen and returns the pixels: RGBA, the top row first.</summary>
    public byte[] TakePicture(DrawingWorld world, int width, int height, float seconds, Action<uint>? drawOver = null)
    {
        using var target = new RenderTarget(_gl, width, height, depth: true, InternalFormat.Rgba8);
        Draw(world, width, height, seconds, target.Id);
        drawOver?.Invoke(target.Id);
        return target.Read();
    }

    private void BeginPreparing(DrawingWorld world, PictureSettings settings, int width, int height)
    {
        TakeOver();
        BindMaps();
        // The driver also compiles for the kind of texture that is bound.
        _gl.Bind(TextureUnits.Mirror, world.Atmosphere.MirrorHeight == null ? _rearView.Texture : MirrorOf(width, height).Texture);
        _sceneTarget.Begin(settings, width, height, target: 0);
    }

    private void BindMaps()
    {
        _gl.Bind(TextureUnits.Shadow, _shadowMap.Texture);
        _gl.Bind(TextureUnits.Lamps, _lamps.Texture);
    }

    /// <summary>Behind the splash and the curtain, where loading needs the time.</summary>
    private void DrawNothing(int width, int height, uint target)
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        _gl.Viewport(0, 0, (uint)width, (uint)height);
        _gl.ClearColor(0, 0, 0, 1);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>
    /// A software driver keeps the last few passes, and waits for all drawing whenever a texture is bound that one of them has
    /// drawn: the shadow map, at every change of texture. Empty passes take the places of those that drew the maps.
    /// </summary>
    private void ReleaseMaps() => _emptyPasses.Draw(KeptPasses);

    private void DrawScene(LitSwitches lit, bool inMirror = false)
    {
        _gl.Clear(ClearBufferMask.DepthBufferBit);
        _scene.Draw(_list.Opaque, inMirror);
        if (_hasSky)
            _sky.Draw(lit | (_hasStars ? LitSwitches.Stars : 0));

        _gl.Enable(EnableCap.Blend);
        _gl.BlendOver();
        _gl.DepthMask(false);
        _scene.Draw(_list.Transparent, inMirror);
        _fades.Draw(_list);
        if (!inMirror)
            _sprites.Draw((lit & LitSwitches.Tone) != 0);
        _gl.DepthMask(true);
        _gl.Disable(EnableCap.Blend);
    }

    private void DrawMirrored(in FrameData frame, float floor, LitSwitches lit)
    {
        var target = MirrorOf((int)frame.Screen.X, (int)frame.Screen.Y);
        Upload(_mirroredFrameUniforms, frame.MirroredAt(floor));
        target.Begin();
        _gl.FrontFace(FrontFaceDirection.Ccw);
        DrawScene(lit & ~(LitSwitches.Tone | LitSwitches.SoftShadows), inMirror: true);
        _gl.FrontFace(FrontFaceDirection.CW);
        _gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, _frameUniforms);
        _gl.Bind(TextureUnits.Mirror, target.Texture);
    }

    /// <summary>The picture in a mirroring floor. Its format keeps nothing brighter than white: glints on chrome would stay hard blocks.</summary>
    private RenderTarget MirrorOf(int width, int height)
    {
        // In a smaller picture, thin trim breaks up into dots.
        var shrink = HasGraphicsCard ? 1 : 2;
        return RenderTarget.Fit(ref _mirror, _gl, width / shrink, height / shrink, depth: true, InternalFormat.Rgba8);
    }

    private void DrawRearView(FrameData frame, DrawingWorld world, Cabin cabin, MaterialSwitches switches, bool isStill)
    {
        if (_rearView.IsDue(isStill))
        {
            _rearView.Fill(world, cabin, switches, ref frame);
            Upload(_mirroredFrameUniforms, frame);
            _rearView.Begin();
            _scene.Draw(_rearView.Items);
            _sky.Draw(switches.Always | (_hasStars ? LitSwitches.Stars : 0));
            _gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, _frameUniforms);
        }
        _gl.Bind(TextureUnits.Mirror, _rearView.Texture);
    }

    private uint MakeFrameUniforms()
    {
        var buffer = _gl.GenBuffer();
        _gl.BindBuffer(BufferTargetARB.UniformBuffer, buffer);
        _gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameData), null, BufferUsageARB.DynamicDraw);
        return buffer;
    }

    private void Upload(uint buffer, FrameData frame)
    {
        _gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, buffer);
        _gl.BufferSubData(BufferTargetARB.UniformBuffer, 0, (nuint)sizeof(FrameData), &frame);
    }

    /// <summary>Sets what all passes of the scene expect.</summary>
    private void TakeOver()
    {
        _gl.Enable(EnableCap.DepthTest);
        _gl.DepthFunc(DepthFunction.Lequal);
        _gl.Enable(EnableCap.CullFace);
        _gl.FrontFace(FrontFaceDirection.CW);
        _gl.Disable(EnableCap.Blend);
    }

    /// <summary>Leaves OpenGL as Raylib expects it.</summary>
    private void HandBack()
    {
        _gl.BindVertexArray(0);
        _gl.UseProgram(0);
        _gl.BindTexture(TextureTarget.Texture2D, 0);
        _gl.FrontFace(FrontFaceDirection.Ccw);
        _gl.Enable(EnableCap.Blend);
        _gl.BlendFunc(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha);
        _gl.Enable(EnableCap.CullFace);
        _gl.Disable(EnableCap.DepthTest);
    }
}
