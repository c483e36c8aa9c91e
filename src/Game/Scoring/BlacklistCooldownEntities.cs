namespace Slipline.Game.Scoring;

/// <summary>A traffic car that may not score again yet, and for how many seconds.</summary>
public readonly record struct BlacklistCooldownEntity(int id, float cooldown);

/// <summary>Traffic cars that have scored or were hit a moment ago.</summary>
public sealed class BlacklistCooldownEntities(int capacity)
{
    private readonly List<BlacklistCooldownEntity> _entities = new(capacity);

    public void AddToBlacklist(int id, float blacklistCooldown) => _entities.Add(new(id, blacklistCooldown));

    public void DecreaseCooldown(float deltaTime)
    {
        for (var i = _entities.Count - 1; i >= 0; i--)
        {
            var left = _entities[i].cooldown - deltaTime;
            if (left <= 0)
                _entities.RemoveAt(i);
            else
                _entities[i] = _entities[i] with { cooldown = left };
        }
    }

    public bool IsBlacklisted(int id)
    {
        foreach (var entity in _entities)
            if (entity.id == id && entity.cooldown > 0)
                return true;
        return false;
    }
}
