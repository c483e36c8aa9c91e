using Silk.NET.OpenGL;

namespace Slipline.Engine.Desktop.Rendering;

/// <summary>Optional features of the lit shader. The names are the #defines in lit.frag.</summary>
[Flags]
internal enum LitSwitches
{
    None = 0,
    Tone = 1,
    SoftShadows = 2,
    Lamps = 4,
    Studio = 8,
    AlphaTested = 16,
    Transparent = 32,
    Glow = 64,
    Flag = 128,
    Mirror = 256,

    /// <summary>Samples a texture.</summary>
    Map = 512,

    /// <summary>Receives shadows.</summary>
    Shadows = 1024,

    /// <summary>Too rough for reflections.</summary>
    Matt = 2048,

    /// <summary>Water.</summary>
    Waves = 4096,

    /// <summary>Alpha-tested against the texture.</summary>
    Foliage = 8192,

    /// <summary>Simple enough for matt.vert to light it per vertex.</summary>
    ByCorners = 16384,

    /// <summary>For the sky alone.</summary>
    Stars = 32768,

    /// <summary>Paint under a clear coat.</summary>
    Coat = 65536,

    /// <summary>The lighting is baked in.</summary>
    Prelit = 131072,

    /// <summary>Too rough to reflect single lamps.</summary>
    Dull = 262144,

    /// <summary>Inside a car.</summary>
    Cabin = 524288,

    /// <summary>The player's head lamps shine. Needs <see cref="Lamps"/>.</summary>
    Beam = 1048576,

    /// <summary>The glass of a car's mirror.</summary>
    RearView = 2097152,

    /// <summary>Foliage whose edges multisampling smooths.</summary>
    SoftLeaves = 4194304,
}

/// <summary>One shader for each combination of switches, made when it is first needed.</summary>
internal sealed class LitPrograms(GL gl)
{
    private static readonly (LitSwitches Switch, string Define)[] Defines =
    [
        (LitSwitches.Tone, "TONE"),
        (LitSwitches.SoftShadows, "SOFT_SHADOWS"),
        (LitSwitches.Lamps, "LAMPS"),
        (LitSwitches.Studio, "STUDIO"),
        (LitSwitches.AlphaTested, "ALPHA_TESTED"),
        (LitSwitches.Transparent, "TRANSPARENT"),
        (LitSwitches.Glow, "GLOW"),
        (LitSwitches.Flag, "FLAG"),
        (LitSwitches.Mirror, "MIRROR"),
        (LitSwitches.Map, "MAP"),
        (LitSwitches.Shadows, "SHADOWS"),
        (LitSwitches.Matt, "MATT"),
        (LitSwitches.Waves, "WAVES"),
        (LitSwitches.Foliage, "FOLIAGE"),
        (LitSwitches.Stars, "STARS"),
        (LitSwitches.Coat, "COAT"),
        (LitSwitches.Prelit, "PRELIT"),
        (LitSwitches.Dull, "DULL"),
        (LitSwitches.Cabin, "CABIN"),
        (LitSwitches.Beam, "BEAM"),
        (LitSwitches.RearView, "REAR_VIEW"),
        (LitSwitches.SoftLeaves, "SOFT_LEAVES"),
    ];

    private readonly Dictionary<LitSwitches, LitProgram> _programs = [];

    public int Count => _programs.Count;

    public LitProgram Get(LitSwitches switches, int place)
    {
        if (!_programs.TryGetValue(switches, out var program))
            _programs[switches] = program = Make(switches);
        program.LastPlace = place;
        return program;
    }

    /// <summary>Deletes what no later place has used. Each shader takes more than a megabyte with a software driver.</summary>
    public void DropUpTo(int place)
    {
        foreach (var (switches, program) in _programs)
        {
            if (program.LastPlace > place)
                continue;
            program.Delete();
            _programs.Remove(switches);
        }
    }

    public static string[] DefinesOf(LitSwitches switches) =>
        [.. Defines.Where(d => switches.HasFlag(d.Switch)).Select(static d => d.Define)];

    private LitProgram Make(LitSwitches switches)
    {
        var shader =
            !switches.HasFlag(LitSwitches.ByCorners) ? "lit"
            : switches.HasFlag(LitSwitches.Cabin) ? "cabin"
            : "matt";
        try
        {
            return new(gl, shader, DefinesOf(switches));
        }
        catch (InvalidOperationException e) when (switches.HasFlag(LitSwitches.SoftLeaves))
        {
            // The driver lacks the extension that they need.
            Log.Warning(e.Message);
            return new(gl, shader, DefinesOf(switches & ~LitSwitches.SoftLeaves));
        }
    }
}
