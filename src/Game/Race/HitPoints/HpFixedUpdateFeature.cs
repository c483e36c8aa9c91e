namespace Slipline.Game.Race;

/// <summary>What collisions cost.</summary>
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
