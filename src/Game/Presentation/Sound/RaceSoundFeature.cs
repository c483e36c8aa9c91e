/*
 * Turns race events into sounds. Each system looks at groups of entities when it executes and
 * hands the matching clip to the shared speaker. The countdown and the end of the race are read
 * from entities that mark an event, while a lost life has no such mark here and is found by
 * comparing the count with that of the previous run.
 */
using Slipline.Engine.Entities;
using Slipline.Game.Race;

namespace Slipline.Game.Presentation;

/// <summary>Plays the sounds of race events: the countdown, close passes, combos, hits, and the end.</summary>
public sealed class RaceSoundFeature : Feature
{
    public RaceSoundFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<CountdownSoundSystem>();
        Add<CloseCallSoundSystem>();
        Add<TrafficWhooshSystem>();
        Add<DriftComboSoundSystem>();
        Add<DriftPointsSoundSystem>();
        Add<HitSoundSystem>();
        Add<MusicDipSystem>();
        Add<RaceEndSoundSystem>();
    }
}

public sealed class CountdownSoundSystem(MetaContext meta, RaceSpeaker speaker) : IExecuteSystem
{
    private readonly Group<MetaEntity> _callbacks = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.CountdownCallback));

    public void Execute()
    {
        foreach (var callback in _callbacks)
        {
            // The tick is tested first, so a callback that carries both marks plays only the
            // countdown clip.
            if (callback.hasCountdownTik)
                speaker.Play(speaker.Clips.Countdown);
            else if (callback.isCountdownFinished)
                speaker.Play(speaker.Clips.Go);
        }
    }
}

public sealed class RaceEndSoundSystem(GameLifecycleContext gameLifecycle, RaceSpeaker speaker) : IExecuteSystem, ITearDownSystem
{
    private readonly Group<GameLifecycleEntity> _wins = gameLifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.ProcessGameWin)
    );
    private readonly Group<GameLifecycleEntity> _losses = gameLifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.ProcessGameLose)
    );
    private readonly Group<GameLifecycleEntity> _lives = gameLifecycle.GetGroup(
        GameLifecycleMatcher.AllOf(GameLifecycleMatcher.LeftLifesCount)
    );
    /// <summary>
    /// Lives counted in the previous Execute, or 0 when there was no count.
    /// </summary>
    private int _left;

    public void Execute()
    {
        // A wreck in free ride pays like a win, but has to sound like a loss.
        foreach (var win in _wins)
            speaker.Play(win.hasGameWinReason && win.GameWinReason.IsWreck() ? speaker.Clips.Lost : speaker.Clips.Won);
        // Tests the count instead of looping, so several loss entities in one run still play the
        // clip once.
        if (_losses.Count > 0)
            speaker.Play(speaker.Clips.Lost);

        var left = 0;
        foreach (var lives in _lives)
            left = lives.LeftLifesCount;
        // Going from 3 lives to 2 plays the clip. The first count doesn't, as 3 is not below the
        // initial 0. When the entity disappears, the count falls to 0 as well, and the second
        // condition keeps that silent.
        if (left < _left && _lives.Count > 0)
            speaker.Play(speaker.Clips.LifeLost);
        _left = left;
    }

    /// <summary>
    /// Without this, a new race that starts with fewer lives than the last one had left would sound
    /// like a lost life.
    /// </summary>
    public void TearDown() => _left = 0;
}
