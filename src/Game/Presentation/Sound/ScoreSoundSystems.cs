using Slipline.Engine.Entities;
using Slipline.Game.Scoring;

namespace Slipline.Game.Presentation;

/// <summary>
/// Plays a whoosh from the side of each close pass, and a tone that rises with the combo. It falls when a hit breaks the
/// combo.
/// </summary>
public sealed class CloseCallSoundSystem(MetaContext meta, GameContext game, RaceSpeaker speaker) : IExecuteSystem, ITearDownSystem
{
    /// <summary>Seconds. A combo with less time left than this ended by itself, not by a hit.</summary>
    private const float RunningOutSeconds = 0.25f;

    private readonly Group<MetaEntity> _trackers = meta.GetGroup(
        MetaMatcher.AllOf(MetaMatcher.CloseCall, MetaMatcher.TotalCount, MetaMatcher.CountInRow)
    );
    private readonly ClosePassWatcher _passes = new(meta, game);
    private bool _hasRowToLose;

    public void Execute()
    {
        foreach (var tracker in _trackers)
        {
            if (_hasRowToLose && tracker is { CountInRow: 0, TotalCount: > 0 })
                speaker.Play(speaker.Clips.ComboLost, 0.7f);
            _hasRowToLose = tracker is { CountInRow: > 1, hasTimeLeft: true, TimeLeft: > RunningOutSeconds };
        }
        if (_passes.TakeNewPass() is not { } pass)
            return;
        speaker.PlayAnyFrom(pass.Position, speaker.Clips.CloseCalls, float.Lerp(0.8f, 1, pass.Strength01));
        speaker.Play(speaker.Clips.Points, 0.7f, RaceSpeaker.Climb(pass.Row - 1));
    }

    public void TearDown()
    {
        _hasRowToLose = false;
        _passes.Skip();
    }
}

public sealed class DriftComboSoundSystem(MetaContext meta, RaceSpeaker speaker) : IExecuteSystem, ITearDownSystem
{
    private readonly Group<MetaEntity> _trackers = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.CombosCount));
    private int _combos;

    public void Execute()
    {
        var combos = 0;
        foreach (var tracker in _trackers)
            combos = tracker.CombosCount;
        if (combos > _combos)
            speaker.Play(speaker.Clips.Combo, 0.7f, RaceSpeaker.Climb(combos - 1));
        _combos = combos;
    }

    public void TearDown() => _combos = 0;
}

/// <summary>Plays a sound when a drift's points are secured or a spin is complete.</summary>
public sealed class DriftPointsSoundSystem(MetaContext meta, RaceSpeaker speaker) : IExecuteSystem, ITearDownSystem
{
    private const int MinPoints = 40;

    private readonly Group<MetaEntity> _drifts = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftTracker, MetaMatcher.GainedPoints));
    private readonly Group<MetaEntity> _spins = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.DriftSpinTracker, MetaMatcher.TotalPoints));
    private int _safe;

    public void Execute()
    {
        var safe = 0;
        foreach (var drift in _drifts)
            safe += drift.GainedPoints;
        foreach (var spin in _spins)
            safe += spin.TotalPoints;
        if (safe >= _safe + MinPoints)
            speaker.Play(speaker.Clips.DriftBanked, 0.7f);
        _safe = safe;
    }

    public void TearDown() => _safe = 0;
}

/// <summary>Plays a thud with the strength of the damage, and a warning when the next hit may wreck the car.</summary>
public sealed class HitSoundSystem(GameContext game, RaceSpeaker speaker) : IExecuteSystem, ITearDownSystem
{
    private const float NearlyWrecked = 0.3f;

    private static readonly RemapValue VolumeFromLoss = new(0, 0.3f, 0.3f, 1);

    private readonly Group<GameEntity> _players = game.GetGroup(GameMatcher.AllOf(GameMatcher.Player, GameMatcher.Hp, GameMatcher.MaxHp));
    private float _left;

    public void Execute()
    {
        var before = _left;
        _left = 0;
        foreach (var player in _players)
        {
            _left = player.Hp / player.MaxHp;
            if (_left < before)
                speaker.Play(speaker.Clips.Hit, (before - _left).RemapClamped(VolumeFromLoss));
            if (_left is > 0 and <= NearlyWrecked && before > NearlyWrecked)
                speaker.Play(speaker.Clips.Warning, 0.6f);
        }
    }

    public void TearDown() => _left = 0;
}
