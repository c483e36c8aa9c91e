using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenAL;

namespace Slipline.Engine.Desktop.Sound;

/// <summary>Notices when the system has a new default device, such as headphones that were plugged in.</summary>
internal sealed unsafe class DefaultDeviceWatch : IDisposable
{
    private const int DefaultDeviceChanged = 0x19D6;
    private const int PlaybackDevice = 0x19D4;

    private readonly delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<int, int, nint, int, byte*, int*, void>, int*, void> _listen;

    /// <summary>The system writes it, on a thread of its own.</summary>
    private readonly int[] _hasChanged = GC.AllocateArray<int>(1, pinned: true);

    public DefaultDeviceWatch(ALContext devices)
    {
        _listen = (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<int, int, nint, int, byte*, int*, void>, int*, void>)
            devices.GetProcAddress(null, "alcEventCallbackSOFT");
        _listen(&Note, (int*)Marshal.UnsafeAddrOfPinnedArrayElement(_hasChanged, 0));
        var enable = (delegate* unmanaged[Cdecl]<int, int*, byte, byte>)devices.GetProcAddress(null, "alcEventControlSOFT");
        var type = DefaultDeviceChanged;
        enable(1, &type, 1);
    }

    /// <summary>Returns true once after each change.</summary>
    public bool HasChanged() => Interlocked.Exchange(ref _hasChanged[0], 0) != 0;

    public void Dispose() => _listen(null, null);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Note(int type, int deviceType, nint device, int length, byte* message, int* hasChanged)
    {
        if (deviceType == PlaybackDevice)
            Interlocked.Exchange(ref *hasChanged, 1);
    }
}
