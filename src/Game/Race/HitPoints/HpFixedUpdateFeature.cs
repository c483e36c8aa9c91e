/*
 * Registers three systems in order: damage from collisions, the hit stop, then the cleanup of the
 * damage callback.
 */
namespace Slipline.Game.Race;

/// <summary>Turns collisions into damage.</summary>
public sealed class HpFixedUpdateFeature : Feature
{
    public HpFixedUpdateFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<DecreaseHpOnCollisionSystem>();
        Add<HitStopSystem>();
        Add<CleanUpHpDamageCallbackSystem>();
    }
}
