/*
 * Sets up and refills the hit points of an entity through chained calls that each return the
 * entity.
 */
namespace Slipline.Game.Race;

public static class HpExtensions
{
    /// <summary>Reports hits without taking hit points.</summary>
    public static GameEntity InitializeDamageReceiver(this GameEntity entity)
    {
        entity.isHpReceiver = true;
        return entity;
    }

    public static GameEntity InitializeHp(this GameEntity entity, float hp) =>
        entity.InitializeDamageReceiver().ReplaceMaxHp(hp).ReplaceHp(hp);

    public static GameEntity ReviveHpToMax(this GameEntity entity)
    {
        entity.isHpBelowZero = false;
        // An entity without a maximum has nothing to refill to, so only its flag is cleared.
        return entity.hasMaxHp ? entity.ReplaceHp(entity.MaxHp) : entity;
    }
}
