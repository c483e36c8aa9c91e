/*
 * Plays each emitter when IStatInfoService reports an upgrade, whatever the stat or car.
 * SetDependencies must come before OnWake, which subscribes to the service, and the subscription
 * lasts until OnDestroyed.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>Plays sparks in the garage after every upgrade.</summary>
public sealed class StatUpgradedParticle : Component
{
    private IStatInfoService _stats = null!;

    public required IReadOnlyList<ParticleEmitter> Particles { get; init; }

    public void SetDependencies(IStatInfoService stats) => _stats = stats;

    protected override void OnWake() => _stats.onStatUpgraded += Play;

    protected override void OnDestroyed() => _stats.onStatUpgraded -= Play;

    private void Play(StatType statType, int carHash)
    {
        foreach (var emitter in Particles)
            emitter.Play();
    }
}
