namespace Slipline.Game.Scoring;

/// <summary>A traffic car that cannot score, and the seconds until it can.</summary>
public readonly record struct BlacklistCooldownEntity(int id, float cooldown);

/// <summary>The traffic cars that cannot score, because they have just scored or been hit.</summary>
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
