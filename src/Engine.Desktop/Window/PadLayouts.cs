using Raylib_cs;

namespace Slipline.Engine.Desktop.Window;

/// <summary>
/// On Linux, the window library finds a pad's layout by its exact firmware version, and knows hardly any Xbox pad with a firmware 5.x.
/// </summary>
internal static class PadLayouts
{
    private const string Common = "a:b0,b:b1,leftx:a0,lefty:a1,dpup:h0.1,dpright:h0.2,dpdown:h0.4,dpleft:h0.8";
    private const string Cable =
        "x:b2,y:b3,leftshoulder:b4,rightshoulder:b5,back:b6,start:b7,leftstick:b9,rightstick:b10,"
        + "lefttrigger:a2,rightx:a3,righty:a4,righttrigger:a5";
    private const string Bluetooth =
        "x:b3,y:b4,leftshoulder:b6,rightshoulder:b7,back:b10,start:b11,leftstick:b13,rightstick:b14,"
        + "rightx:a2,righty:a3,righttrigger:a4,lefttrigger:a5";

    /// <summary>By bus, vendor and product, each with its low byte first.</summary>
    private static readonly (string Id, string Layout)[] Pads =
    [
        ("030000005e040000ea02", Cable), // Xbox One S
        ("030000005e040000000b", Cable), // Elite 2
        ("030000005e040000120b", Cable), // Series
        ("050000005e040000200b", Bluetooth), // Xbox One S
        ("050000005e040000130b", Bluetooth), // Series
    ];

    /// <summary>Adds the layouts for all firmwares 5.x.</summary>
    public static void AddMissing()
    {
        if (!OperatingSystem.IsLinux())
            return;
        var lines =
            from pad in Pads
            from minor in Enumerable.Range(0, 256)
            select $"{pad.Id}0000{minor:x2}050000,Xbox pad,{Common},{pad.Layout}";
        Raylib.SetGamepadMappings(string.Join('\n', lines));
    }
}
