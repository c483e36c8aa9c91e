using Slipline.Engine;
using Slipline.Engine.Entities;
using Slipline.Engine.Motion;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Presentation;

/// <summary>Lowers the music for a moment after a hard crash of the player's car, so that the crash is heard to its end.</summary>
public sealed class MusicDipSystem(GameContext game, GameHost host, ISoundService? sound = null) : IExecuteSystem
{
    /// <summary>The music's volume by real seconds.</summary>
    private static readonly Curve Dip = Curve.Lines(new(0, 0.25f), new(0.3f, 0.25f), new(0.8f, 1));

    private readonly Group<GameEntity> _hits = game.GetGroup(GameMatcher.AllOf(GameMatcher.PlayerCollisionCallback, GameMatcher.Crash));
    private readonly TweenSlot _dip = new();

    public void Execute()
    {
        foreach (var hit in _hits)
            if (hit.Crash.Severity > Crash.Notable)
                _dip.Replace(host.Tweens.Play(Tween.Between(0, Dip.Duration, Dip.Duration, SetVolume).Eased(Ease.Linear)));
    }

    private void SetVolume(float second) => sound?.HostAudioMixer?.SetVolume(GameMixer.MusicBesideCrashes, Dip.Evaluate(second));
}
