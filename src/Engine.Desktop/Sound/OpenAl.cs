using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.Core.Contexts;
using Silk.NET.OpenAL;

namespace Slipline.Engine.Desktop.Sound;

/// <summary>An open OpenAL device: the speakers, or a loopback device that records the mix.</summary>
internal sealed unsafe partial class OpenAl : IDisposable
{
    private const int OutputLimiter = 0x199A;
    private const int Frequency = 0x1007;
    private const int Channels = 0x1990;
    private const int SampleType = 0x1991;
    private const int Stereo = 0x1501;
    private const int Float = 0x1406;
    private const int FilterType = 0x8001;
    private const int LowpassFilter = 1;
    private const int HighGain = 2;
    private const int DirectFilter = 0x20005;
    private const int DirectChannels = 0x1033;
    private const int Radius = 0x1031;
    private const int Connected = 0x313;
    private const int StopSourcesOnDisconnect = 0x19AB;

    private readonly ALContext _devices;
    private readonly Device* _device;
    private readonly Context* _context;
    private readonly int[] _attributes;
    private readonly delegate* unmanaged[Cdecl]<int, uint*, void> _makeFilters;
    private readonly delegate* unmanaged[Cdecl]<uint, int, int, void> _setFilterInt;
    private readonly delegate* unmanaged[Cdecl]<uint, int, float, void> _setFilterFloat;
    private readonly delegate* unmanaged[Cdecl]<nint, void*, int, void> _render;
    private readonly delegate* unmanaged[Cdecl]<nint, byte*, int*, byte> _reopen;
    private DefaultDeviceWatch? _defaultDevice;
    private volatile bool _isConnected = true;

    private OpenAl(ALContext devices, Device* device, int[] attributes)
    {
        _devices = devices;
        _device = device;
        _attributes = attributes;
        fixed (int* list = attributes)
            _context = devices.CreateContext(device, list);
        if (_context == null || !devices.MakeContextCurrent(_context))
        {
            devices.CloseDevice(device);
            throw new InvalidOperationException("The sound library gives no context.");
        }
        Api = new AL(LoadLibrary());
        // Sources would end with a lost device: loops would stay silent after it, and streams would race ahead without one.
        Api.Disable((Capability)StopSourcesOnDisconnect);
        Api.DistanceModel(DistanceModel.None);
        _makeFilters = (delegate* unmanaged[Cdecl]<int, uint*, void>)Api.GetProcAddress("alGenFilters");
        _setFilterInt = (delegate* unmanaged[Cdecl]<uint, int, int, void>)Api.GetProcAddress("alFilteri");
        _setFilterFloat = (delegate* unmanaged[Cdecl]<uint, int, float, void>)Api.GetProcAddress("alFilterf");
        _reopen = (delegate* unmanaged[Cdecl]<nint, byte*, int*, byte>)devices.GetProcAddress(device, "alcReopenDeviceSOFT");
        _render = (delegate* unmanaged[Cdecl]<nint, void*, int, void>)devices.GetProcAddress(device, "alcRenderSamplesSOFT");
    }

    public AL Api { get; }

    /// <summary>Whether there was a device at the last look. Without one, the sources stay where they are and go on with the next one.</summary>
    public bool IsConnected => _isConnected;

    /// <summary>Returns null if the machine has no sound device.</summary>
    public static OpenAl? OpenSpeakers()
    {
        KeepDriverQuiet();
        var devices = new ALContext(LoadLibrary());
        var device = devices.OpenDevice("");
        if (device == null)
            return null;
        try
        {
            // On Linux, the sound server itself moves the game to a new default device.
            return new OpenAl(devices, device, [OutputLimiter, 1, 0])
            {
                _defaultDevice = OperatingSystem.IsLinux() ? null : new DefaultDeviceWatch(devices),
            };
        }
        catch (InvalidOperationException)
        {
            // The device was lost again.
            return null;
        }
    }

    /// <summary>Records the mix as it is before the limiter of the speakers.</summary>
    public static OpenAl OpenRecorder(int sampleRate)
    {
        var devices = new ALContext(LoadLibrary());
        var open = (delegate* unmanaged[Cdecl]<byte*, nint>)devices.GetProcAddress(null, "alcLoopbackOpenDeviceSOFT");
        return new OpenAl(devices, (Device*)open(null), [Frequency, sampleRate, Channels, Stereo, SampleType, Float, OutputLimiter, 0, 0]);
    }

    /// <summary>Sends the following calls to this device. The library knows one at a time.</summary>
    public void Select() => _devices.MakeContextCurrent(_context);

    /// <summary>Renders the next samples of a loopback device, as interleaved stereo.</summary>
    public void Render(Span<float> samples)
    {
        fixed (float* to = samples)
            _render((nint)_device, to, samples.Length / 2);
    }

    /// <summary>
    /// Follows the system's default device: to the headphones when they are plugged in, and back when they are pulled out. That may take
    /// longer than a frame.
    /// </summary>
    public void KeepConnected()
    {
        if (_defaultDevice?.HasChanged() == true || !IsDeviceThere())
            fixed (int* attributes = _attributes)
                _reopen((nint)_device, null, attributes);
        _isConnected = IsDeviceThere();
    }

    public bool IsPlaying(uint source)
    {
        Api.GetSourceProperty(source, GetSourceInteger.SourceState, out var state);
        return state == (int)SourceState.Playing;
    }

    public uint MakeSource()
    {
        var source = Api.GenSource();
        Api.SetSourceProperty(source, SourceBoolean.SourceRelative, true);
        Api.SetSourceProperty(source, SourceFloat.MaxGain, 8);
        Api.SetSourceProperty(source, (SourceInteger)DirectChannels, 1);
        return source;
    }

    public uint MakeLowpass()
    {
        uint filter;
        _makeFilters(1, &filter);
        _setFilterInt(filter, FilterType, LowpassFilter);
        return filter;
    }

    /// <summary>The source copies the filter: it has to be attached again after every change.</summary>
    public void SetLowpass(uint source, uint filter, float hertz)
    {
        // The library has a shelf at 5 kHz. With this gain it stays within 2 dB of a low-pass at the given frequency.
        var ratio = 5400 / MathF.Max(20, hertz);
        _setFilterFloat(filter, HighGain, MathF.Min(1, 1.06f / (1 + ratio * ratio)));
        Api.SetSourceProperty(source, (SourceInteger)DirectFilter, (int)filter);
    }

    /// <summary>A source's position relative to the listener. A source nearer than its own size is heard on both sides.</summary>
    public void Place(uint source, Vector3 place, float size)
    {
        // The library is right-handed.
        Api.SetSourceProperty(source, SourceVector3.Position, place.X, place.Y, -place.Z);
        Api.SetSourceProperty(source, (SourceFloat)Radius, size);
    }

    public void Dispose()
    {
        _defaultDevice?.Dispose();
        _devices.MakeContextCurrent(null);
        _devices.DestroyContext(_context);
        _devices.CloseDevice(_device);
    }

    private bool IsDeviceThere()
    {
        int isThere;
        _devices.GetContextProperty(_device, (GetContextInteger)Connected, 1, &isThere);
        return isThere != 0;
    }

    /// <summary>
    /// Loads the shipped OpenAL Soft. The binding's own loader looks for soft_oal.dll on Windows, but the package ships openal.dll.
    /// </summary>
    private static LamdaNativeContext LoadLibrary()
    {
        var library = NativeLibrary.Load("openal", typeof(OpenAl).Assembly, DllImportSearchPath.AssemblyDirectory);
        return new LamdaNativeContext(name => NativeLibrary.TryGetExport(library, name, out var address) ? address : 0);
    }

    /// <summary>
    /// Linux's sound drivers print pages of errors when there is no card. They are muted, and the game logs one line instead.
    /// </summary>
    private static void KeepDriverQuiet()
    {
        try
        {
            if (OperatingSystem.IsLinux())
                SetErrorHandler(&Ignore);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { } // Without that library there is nothing to mute.
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);
}
