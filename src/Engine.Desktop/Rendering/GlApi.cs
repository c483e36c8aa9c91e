using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Finds OpenGL's functions for the window that Raylib has opened.</summary>
internal static partial class GlApi
{
    private static readonly bool HasGlx = NativeLibrary.TryLoad("libGLX.so.0", out _);
    private static readonly string[] SoftwareDrivers = ["llvmpipe", "softpipe", "SwiftShader", "Software", "Basic Render"];

    public static GL Load() =>
        GL.GetApi(
            OperatingSystem.IsWindows() ? OnWindows
            : OperatingSystem.IsMacOS() ? OnMac
            : OnLinux
        );

    /// <summary>False with a software renderer.</summary>
    public static bool HasGraphicsCard(this GL gl)
    {
        var driver = gl.GetStringS(StringName.Renderer);
        return !SoftwareDrivers.Any(name => driver.Contains(name, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>
    /// Blends colours that are premultiplied by their alpha. The target's alpha is the mask of the speed blur, and is kept.
    /// </summary>
    public static void BlendOver(this GL gl) =>
        gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.Zero, BlendingFactor.One);

    /// <summary>Adds light. Its alpha takes what it covers out of the speed blur: the glow of the viewer's own lamps moves along.</summary>
    public static void BlendGlow(this GL gl) =>
        gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.OneMinusSrcAlpha);

    /// <summary>Adds a glow to a picture that is toned already: the brighter the picture, the less the glow shows.</summary>
    public static void BlendTonedGlow(this GL gl) =>
        gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.OneMinusSrcColor, BlendingFactor.Zero, BlendingFactor.One);

    /// <summary>Blends like <see cref="BlendOver"/>, and takes what it covers out of the speed blur: a shadow that moves with the viewer.</summary>
    public static void BlendSharp(this GL gl) =>
        gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.Zero, BlendingFactor.OneMinusSrcAlpha);

    /// <summary>Shows each frame for that many refreshes of the display. On a Mac, only one is possible.</summary>
    public static void ShowFramesFor(int refreshes)
    {
        if (OperatingSystem.IsWindows())
            ShowOnWindowsFor(refreshes);
        else if (OperatingSystem.IsLinux())
            ShowOnLinuxFor(refreshes);
    }

    private static unsafe void ShowOnWindowsFor(int refreshes)
    {
        if (WglAddress("wglSwapIntervalEXT") is not (> 3 and var address))
            return;
        var setInterval = (delegate* unmanaged[Stdcall]<int, int>)address;
        setInterval(refreshes);
        // Where the driver can, a late frame is shown at once. Otherwise a card that draws 50 frames a second would show 30.
        if (refreshes == 1)
            setInterval(-1);
    }

    private static unsafe void ShowOnLinuxFor(int refreshes)
    {
        var display = ((delegate* unmanaged<nint>)OnLinux("glXGetCurrentDisplay"))();
        var window = ((delegate* unmanaged<nint>)OnLinux("glXGetCurrentDrawable"))();
        var setInterval = (delegate* unmanaged<nint, nint, int, void>)OnLinux("glXSwapIntervalEXT");
        if (display != 0 && window != 0 && setInterval != null)
            setInterval(display, window, refreshes);
    }

    private static nint OnLinux(string name) => HasGlx ? GlxAddress(name) : OldGlxAddress(name);

    private static nint OnMac(string name) =>
        NativeLibrary.GetExport(NativeLibrary.Load("/System/Library/Frameworks/OpenGL.framework/OpenGL"), name);

    private static nint OnWindows(string name)
    {
        // The driver exports only the newer functions; the oldest come from the system's library.
        var address = WglAddress(name);
        return address is > 3 or < -1 ? address : NativeLibrary.GetExport(NativeLibrary.Load("opengl32"), name);
    }

    [LibraryImport("libGLX.so.0", EntryPoint = "glXGetProcAddressARB", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint GlxAddress(string name);

    /// <summary>From the library that held everything before OpenGL and GLX were parted. Newer systems may lack it.</summary>
    [LibraryImport("libGL.so.1", EntryPoint = "glXGetProcAddressARB", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OldGlxAddress(string name);

    [LibraryImport("opengl32", EntryPoint = "wglGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint WglAddress(string name);
}
