using System.Buffers;
using Raylib_cs;
using Slipline.Engine.Desktop.Rendering;
using Slipline.Engine.Desktop.Ui;
using Slipline.Engine.Drawing;
using Slipline.Engine.Input;

namespace Slipline.Engine.Desktop.Window;

/// <summary>The window of one game: shows its picture and feeds it keyboard, mouse and pad.</summary>
public sealed class GameWindow : IDisposable
{
    private const int MinWidth = 640;
    private const int MinHeight = 360;

    /// <summary>Processor cores with which <see cref="Quality.Medium"/> runs smoothly without a graphics card.</summary>
    private const int MinCoresForMedium = 6;

    /// <summary>Seconds between two reports that the pad is in use. Players may let the display go dark after a minute.</summary>
    private const float ReportInterval = 30;

    /// <summary>Of the display's width and height. The rest is for the title bar and the desktop's panels.</summary>
    private static readonly Vector2 MaxShareOfDisplay = new(0.9f, 0.85f);

    private readonly GameHost _host;
    private readonly Renderer _renderer;
    private readonly UiPainter _painter;
    private readonly INativeInput? _nativeInput;
    private readonly FramePacer _pacer;
    private readonly Action _showWaitingFrame;
    private bool _isFullScreen;
    private float _nextReport;

    /// <summary>The last frame is drawn, but not yet shown.</summary>
    private bool _isFrameWaiting;

    public GameWindow(GameHost host, int width, int height, string title = "Slipline", bool hidden = false)
    {
        _host = host;
        NativeHeap.KeepFreedMemory();
        WindowLog.Listen();
        // Without AlwaysRunWindow the library would block every frame of a minimised window, and with it saving and leaving.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | (hidden ? ConfigFlags.HiddenWindow : 0));
        Raylib.InitWindow(width, height, title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(MinWidth, MinHeight);
        PadLayouts.AddMissing();
        _nativeInput = INativeInput.Open();
        _renderer = new Renderer();
        // A software driver has no time to wait for the display.
        _pacer = new FramePacer(isSynced: _renderer.HasGraphicsCard);
        _painter = new UiPainter(_renderer.Trash);
        _showWaitingFrame = ShowWaitingFrame;
        host.Draw = Draw;
    }

    /// <inheritdoc cref="Renderer.HasGraphicsCard"/>
    public bool HasGraphicsCard => _renderer.HasGraphicsCard;

    /// <summary>The picture quality for a player who has not chosen one.</summary>
    public Quality DefaultQuality => HasGraphicsCard || Environment.ProcessorCount >= MinCoresForMedium ? Quality.Medium : Quality.Low;

    /// <summary>The name and version of the graphics driver.</summary>
    public string Driver => _renderer.Driver;

    /// <summary>How much the last frame had to draw, shadows included.</summary>
    public (int Draws, int Triangles) CountDrawn() => _renderer.CountDrawn();

    /// <inheritdoc cref="Renderer.CountShaders"/>
    public int CountShaders() => _renderer.CountShaders();

    /// <summary>Duration of the last frame.</summary>
    public float FrameSeconds => _pacer.FrameSeconds;

    /// <summary>The player has asked to close the window.</summary>
    public bool WantsToClose => Raylib.WindowShouldClose();

    /// <summary>
    /// Enlarges the window by the scale that the player has set for the display, which a Mac does by itself, and shrinks it where there is
    /// no room.
    /// </summary>
    public void ScaleToDisplay()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var display = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var size = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var scale = ScaleFor(size, display, OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().X);
        if (scale == 1)
            return;
        size *= scale;
        var corner = Raylib.GetMonitorPosition(monitor) + (display - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>Sets the icon of the title bar and the task bar, which choose from its sizes. A Mac has none for windows.</summary>
    public unsafe void SetIcon(IReadOnlyList<Texture> sizes)
    {
        if (OperatingSystem.IsMacOS())
            return;
        var images = stackalloc Image[sizes.Count];
        var pins = new MemoryHandle[sizes.Count];
        for (var i = 0; i < sizes.Count; i++)
        {
            pins[i] = sizes[i].Pixels.AsMemory().Pin();
            images[i] = new Image
            {
                Data = pins[i].Pointer,
                Width = sizes[i].Width,
                Height = sizes[i].Height,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            };
        }
        Raylib.SetWindowIcons(images, sizes.Count);
        foreach (var pin in pins)
            pin.Dispose();
    }

    /// <summary>Plays and draws a single frame, no sooner than the frame rate allows.</summary>
    public void Frame()
    {
        _pacer.BeginFrame(_host.Clock.TargetFrameRate, isAway: !_host.Input.HasFocus);
        Raylib.PollInputEvents();
        DesktopInput.Read(_host.Input, _nativeInput);
        KeepAwake();
        if (IsFullScreenKey())
            _host.Display.IsFullScreen ^= true;
        if (_isFullScreen != _host.Display.IsFullScreen)
        {
            _isFullScreen ^= true;
            if (OperatingSystem.IsLinux())
                X11FullScreen.Set(_isFullScreen);
            else if (OperatingSystem.IsMacOS())
                MacFullScreen.Set(_isFullScreen);
            // The library ignores this while the display is being changed.
            if (Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) != _isFullScreen)
                Raylib.ToggleBorderlessWindowed();
            // The library would keep a full screen above the window to which the player changes.
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        }
        ShowPointer(!_host.Display.IsPointerHidden && !_host.Input.IsPointerIdle);
        _host.Frame(_pacer.FrameSeconds);
    }

    public void Dispose()
    {
        _host.Draw = null;
        Raylib.CloseWindow();
    }

    /// <summary>Renders any game off screen: RGBA, the top row first.</summary>
    public byte[] TakePicture(GameHost game, int width, int height) =>
        _renderer.TakePicture(game.Drawing, width, height, game.Clock.RealTime, target => _painter.Draw(game.Ui, width, height, target));

    /// <summary>The factor for a window's size: the display's scale, or less where there is no room for that.</summary>
    internal static float ScaleFor(Vector2 window, Vector2 display, float displayScale)
    {
        // A display of the window's own size, such as a virtual one, has no panels. An unknown display has no size.
        if (display == window || display == Vector2.Zero)
            return 1;
        var most = display * MaxShareOfDisplay / window;
        return MathF.Min(displayScale, MathF.Min(most.X, most.Y));
    }

    /// <summary>Otherwise the display would go dark during a race that is driven by pad.</summary>
    private void KeepAwake()
    {
        var now = _host.Clock.RealTimeSinceStartup;
        if (!_host.Input.IsPadInUse || now < _nextReport)
            return;
        _nextReport = now + ReportInterval;
        _nativeInput?.ReportActivity();
    }

    private static void ShowPointer(bool isShown)
    {
        if (isShown != Raylib.IsCursorHidden())
            return;
        if (isShown)
            Raylib.ShowCursor();
        else
            Raylib.HideCursor();
    }

    private bool IsFullScreenKey() =>
        _host.Input.WasPressed(Key.F11)
        || _host.Input.WasPressed(Key.Enter) && (_host.Input.IsDown(Key.LeftAlt) || _host.Input.IsDown(Key.RightAlt));

    private void Draw()
    {
        if (Raylib.IsWindowMinimized())
        {
            // The curtain does not wait for a picture that nobody sees.
            _host.Drawing.IsPreparing = false;
            return;
        }
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Raylib.BeginDrawing();
        _renderer.Draw(_host.Drawing, width, height, _host.Clock.RealTime, onMapsDrawn: _showWaitingFrame);
        _painter.Draw(_host.Ui, width, height);
        Rlgl.DrawRenderBatchActive();

        // Showing a frame waits until it is finished. A software driver still has work for milliseconds then, which the game uses
        // for the next frame's logic, for choosing what to draw and for its shadows, unless there is time to spare.
        _isFrameWaiting = !_renderer.HasGraphicsCard && !_pacer.IsEarly;
        if (_isFrameWaiting)
            _renderer.Flush();
        else
            Raylib.SwapScreenBuffer();
    }

    private void ShowWaitingFrame()
    {
        if (_isFrameWaiting)
            Raylib.SwapScreenBuffer();
    }
}
