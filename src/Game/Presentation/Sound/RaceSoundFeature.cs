using Slipline.Engine.Assets;
using Slipline.Engine.Entities;
using Slipline.Engine.Sound;
using Slipline.Game.Ecs;

namespace Slipline.Game.Presentation.Sound;

/// <summary>Lets the player hear what the race remembers: the countdown, close calls, combos, lost lives, and the end.</summary>
public sealed class RaceSoundFeature : Feature
{
    public RaceSoundFeature(ISystemFactory systems) : base(systems)
    {
        Add<RaceMusicSystem>();
        Add<CountdownSoundSystem>();
        Add<CloseCallSoundSystem>();
        Add<DriftComboSoundSystem>();
        Add<RaceEndSoundSystem>();
    }
}

/// <summary>Music to drive to, from the first frame of a race until it is left.</summary>
public sealed class RaceMusicSystem(IBackgroundMusicService? music = null) : IExecuteSystem, ITearDownSystem
{
    private const float FadeInSeconds = 1.5f, FadeOutSeconds = 0.4f;

    private bool _isWanted;

    public void Execute()
    {
        if (_isWanted || music == null) return;
        _isWanted = true;
        PlayAsync(music).Forget("The music of a race");
    }

    public void TearDown()
    {
        if (_isWanted && music is { IsLoaded: true }) music.StopRaceMusic(FadeOutSeconds);
        _isWanted = false;
    }

    private async Task PlayAsync(IBackgroundMusicService loading)
    {
        await loading.LoadIfNotLoadedAsync();
        if (_isWanted) loading.PlayRaceMusic(FadeInSeconds);
    }
}

public sealed class CountdownSoundSystem(MetaContext meta, RaceSpeaker speaker) : IExecuteSystem
{
    private readonly Group<MetaEntity> _callbacks = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CountdownCallback));

    public void Execute()
    {
        foreach (var callback in _callbacks)
        {
            if (callback.hasCountdownTik) speaker.Play(speaker.Clips.Countdown);
            else if (callback.isCountdownFinished) speaker.Play(speaker.Clips.Go);
        }
    }
}

/// <summary>A rush of air for each close call, and a tone that climbs with the row.</summary>
public sealed class CloseCallSoundSystem(MetaContext meta, RaceSpeaker speaker) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.TotalCount, MetaMatcher.CountInRow));
    private int _total;

    public void Execute()
    {
        var total = 0;
        foreach (var tracker in _trackers)
        {
            total += tracker.TotalCount;
            if (tracker.TotalCount <= _total) continue;
            speaker.PlayAny(speaker.Clips.CloseCalls, 0.8f);
            speaker.Play(speaker.Clips.Points, 0.7f, RaceSpeaker.Climb(tracker.CountInRow - 1));
        }
        _total = total;
    }
}

public sealed class DriftComboSoundSystem(MetaContext meta, RaceSpeaker speaker) : IExecuteSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.CombosCount));
    private int _combos;

    public void Execute()
    {
        var combos = 0;
        foreach (var tracker in _trackers) combos = tracker.CombosCount;
        if (combos > _combos) speaker.Play(speaker.Clips.Combo, 0.7f, RaceSpeaker.Climb(combos - 1));
        _combos = combos;
    }
}

public sealed class RaceEndSoundSystem(GameLifecycleContext gameLifecycle, RaceSpeaker speaker) : IExecuteSystem
{
    private readonly Group<GameLifecycleEntity> _wins = gameLifecycle.GetGroup(GameLifecycleMatcher.AllOf(GameLifecycleMatcher.ProcessGameWin));
    private readonly Group<GameLifecycleEntity> _losses = gameLifecycle.GetGroup(GameLifecycleMatcher.AllOf(GameLifecycleMatcher.ProcessGameLose));
    private readonly Group<GameLifecycleEntity> _lives = gameLifecycle.GetGroup(GameLifecycleMatcher.AllOf(GameLifecycleMatcher.LeftLifesCount));
    private int _left;

    public void Execute()
    {
        if (_wins.Count > 0) speaker.Play(speaker.Clips.Won);
        else if (_losses.Count > 0) speaker.Play(speaker.Clips.Lost);

        var left = 0;
        foreach (var lives in _lives) left = lives.LeftLifesCount;
        if (left < _left && _lives.Count > 0) speaker.Play(speaker.Clips.LifeLost);
        _left = left;
    }
}

/// <summary>Plays the race's clips through the bus of all sounds.</summary>
public sealed class RaceSpeaker(SoundWorld sound, AssetRegistry assets, ISoundService? soundService = null)
{
    /// <summary>Steps of a scale, so that a row of good moments makes a tune.</summary>
    private static readonly int[] Scale = [0, 3, 5, 7, 10, 12, 15, 17, 19, 22, 24];

    public RaceClips Clips => field ??= RaceClips.Load(assets);

    public static float Climb(int step) => MathF.Pow(2, Scale[Math.Clamp(step, 0, Scale.Length - 1)] / 12f);

    public void Play(AudioClip? clip, float volume = 1, float pitch = 1)
    {
        if (clip != null) sound.PlayOnce(clip, soundService?.SoundAudioMixer, volume, pitch);
    }

    public void PlayAny(IReadOnlyList<AudioClip> clips, float volume)
    {
        if (clips.Count > 0) Play(clips.GetRandomElement(RandomSource.Looks), volume, RandomSource.Looks.Range(0.92f, 1.08f));
    }
}
