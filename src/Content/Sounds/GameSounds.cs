using Slipline.Content.Baking;
using Slipline.Engine.Assets;
using Slipline.Engine.Sound;

namespace Slipline.Content.Sounds;

/// <summary>All sounds of the game. Each is an asset with its name as the key: "sounds/ui/click".</summary>
public static class GameSounds
{
    public static IEnumerable<BakedSound> All => [.. RoadSounds.All, .. CrashSounds.All, .. MachineSounds.All, .. RaceSounds.All, .. MenuSounds.All];

    public static void Register(AssetRegistry assets)
    {
        foreach (var sound in All) assets.Register($"sounds/{sound.Name}", () => Load(sound.Name));
    }

    /// <summary>Reads a sound that the build has made.</summary>
    public static AudioClip Load(string name)
    {
        using var file = BakedAssets.Open($"sounds/{name}.wav");
        return AudioClip.Read(name, file);
    }
}
