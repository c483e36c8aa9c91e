/*
 * Makes the baked sounds available as assets and as shared clips. Register takes the names from
 * All and gives the registry a function for each, which calls Load when it is run. Load goes
 * through the Loaded cache, so the registry, RaceClips and direct callers such as FocusSound get
 * the same clip for a name.
 */
using System.Collections.Concurrent;
using Slipline.Content.Baking;
using Slipline.Engine.Assets;
using Slipline.Engine.Sound;
using Slipline.Game.Presentation;

namespace Slipline.Content.Sounds;

/// <summary>All sounds of the game. Each is an asset with its name as the key: "sounds/ui/click".</summary>
public static class GameSounds
{
    /// <summary>
    /// The key is the name without "sounds/". If two threads ask for a new name at once, Read may
    /// run twice, but both get the one clip that was stored.
    /// </summary>
    private static readonly ConcurrentDictionary<string, AudioClip> Loaded = [];

    public static IEnumerable<BakedSound> All =>
        [.. RoadSounds.All, .. CrashSounds.All, .. MachineSounds.All, .. RaceSounds.All, .. MenuSounds.All];

    public static void Register(AssetRegistry assets)
    {
        foreach (var sound in All)
            assets.Register($"sounds/{sound.Name}", () => Load(sound.Name));
        // Names here must match those in RaceSounds.All. Hit and LifeLost share one clip, and
        // DriftBanked uses race/gate.
        assets.Register(
            RaceClips.Key,
            static () =>
                new RaceClips
                {
                    Countdown = Load("race/countdown"),
                    Go = Load("race/go"),
                    CloseCalls = [.. Enumerable.Range(1, 3).Select(static i => Load($"race/near-miss-{i}"))],
                    Points = Load("race/points"),
                    Combo = Load("race/combo"),
                    LifeLost = Load("race/life-lost"),
                    LeadTaken = Load("race/lead-taken"),
                    LeadLost = Load("race/lead-lost"),
                    LastSeconds = Load("race/last-seconds"),
                    Elimination = Load("race/elimination"),
                    Won = Load("race/won"),
                    Lost = Load("race/lost"),
                    ComboLost = Load("race/combo-lost"),
                    DriftBanked = Load("race/gate"),
                    Hit = Load("race/life-lost"),
                    Warning = Load("race/warning"),
                }
        );
    }

    /// <summary>Loads a baked sound. It is read once and shared.</summary>
    public static AudioClip Load(string name) => Loaded.GetOrAdd(name, Read);

    private static AudioClip Read(string name)
    {
        using var file = BakedAssets.Open($"sounds/{name}.wav");
        return AudioClip.Read(name, file);
    }
}
