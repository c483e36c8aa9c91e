using System.Runtime.InteropServices;

namespace Slipline.Playthrough;

/// <summary>What a sound card would play. The sound library writes it into a WAV file in real time, on a machine without a card too.</summary>
internal sealed partial class SpeakerRecording : IDisposable
{
    private const int BytesPerSecond = 48000 * 2 * sizeof(short);

    /// <summary>In decibels below full scale. Music plays at about -20.</summary>
    private const double Silence = -45;

    private readonly string _folder = Directory.CreateTempSubdirectory("slipline-sound-").FullName;

    /// <summary>Has to come before the game looks for a sound card.</summary>
    public SpeakerRecording()
    {
        var settings = Path.Combine(_folder, "alsoft.conf");
        File.WriteAllText(
            settings,
            $"""
            drivers = wave
            channels = stereo
            sample-type = int16
            frequency = 48000
            [wave]
            file = {WavFile}
            """
        );
        // The library does not see what .NET changes in its own copy of the environment.
        SetEnvironment("ALSOFT_CONF", settings, overwrite: 1);
    }

    private string WavFile => Path.Combine(_folder, "speakers.wav");

    public void ExpectSound(string scene, float seconds)
    {
        using var file = new FileStream(WavFile, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var size = (int)(seconds * BytesPerSecond) & ~1;
        var bytes = new byte[size];
        file.Position = Math.Max(0, file.Length - size & ~1);
        file.ReadExactly(bytes);
        var samples = MemoryMarshal.Cast<byte, short>(bytes);
        var power = 0.0;
        foreach (var sample in samples)
            power += (double)sample * sample / samples.Length;
        var level = 20 * Math.Log10(Math.Sqrt(power) / short.MaxValue + 1e-9);
        Console.WriteLine($"Sound of {scene}: {level:0} dB.");
        Player.Expect(level > Silence, $"{scene} is silent: {level:0} dB.");
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetEnvironment(string name, string value, int overwrite);
}
