/*
 * Groups the clips for race events in one asset whose entries are all optional, so a race can run
 * with some or all of its sounds absent.
 */
using Slipline.Engine.Assets;
using Slipline.Engine.Sound;

namespace Slipline.Game.Presentation;

/// <summary>The sound effects of a race. A missing clip is silent.</summary>
public sealed record RaceClips
{
    public const string Key = "race_clips";

    public AudioClip? Countdown { get; init; }
    public AudioClip? Go { get; init; }
    public IReadOnlyList<AudioClip> CloseCalls { get; init; } = [];
    public AudioClip? Points { get; init; }
    public AudioClip? Combo { get; init; }
    public AudioClip? ComboLost { get; init; }
    public AudioClip? DriftBanked { get; init; }
    public AudioClip? Hit { get; init; }
    public AudioClip? Warning { get; init; }
    public AudioClip? LifeLost { get; init; }
    public AudioClip? LeadTaken { get; init; }
    public AudioClip? LeadLost { get; init; }
    public AudioClip? LastSeconds { get; init; }
    public AudioClip? Elimination { get; init; }
    public AudioClip? Won { get; init; }
    public AudioClip? Lost { get; init; }

    /// <summary>
    /// Falls back to an empty set both when the key isn't registered and when its asset is null.
    /// Callers therefore get an object in either case, but still have to expect null for a single
    /// clip.
    /// </summary>
    public static RaceClips Load(AssetRegistry assets) => assets.Has(Key) ? assets.Load<RaceClips>(Key).Asset ?? new() : new();
}
