namespace Slipline.Engine.Entities;

/// <summary>When an entity counts as changed for a group.</summary>
public enum GroupEvent
{
    /// <summary>It joined the group, or one of the components it is selected by was replaced.</summary>
    Added,

    /// <summary>It left the group.</summary>
    Removed,
}

/// <summary>Handles the entities that changed since its last turn, each once, unless they are gone by then.</summary>
public abstract class ReactiveSystem<TEntity> : IReactiveSystem
    where TEntity : Entity
{
    private readonly Collector _collector = new();
    private readonly List<TEntity> _collected = [];
    private readonly List<TEntity> _wanted = [];

    protected ReactiveSystem(Group<TEntity> group, GroupEvent trigger = GroupEvent.Added) => React(group, trigger);

    /// <summary>Reacts to one more group.</summary>
    protected void React(Group<TEntity> group, GroupEvent trigger) => group.Observe(new Trigger(_collector, trigger));

    /// <summary>Whether a changed entity is still worth handling.</summary>
    protected virtual bool Filter(TEntity entity) => true;

    protected abstract void Execute(List<TEntity> entities);

    public void Activate() => _collector.IsActive = true;

    public void Deactivate() => _collector.IsActive = false;

    public void Clear() => _collector.Clear();

    public void Execute()
    {
        if (_collector.Entities.Count == 0)
            return;
        foreach (var entity in _collector.Entities)
        {
            entity.Retain(this);
            _collected.Add(entity);
        }
        // What changes from here on is for the next turn.
        _collector.Clear();
        try
        {
            foreach (var entity in _collected)
                if (Filter(entity))
                    _wanted.Add(entity);
            if (_wanted.Count > 0)
                Execute(_wanted);
        }
        finally
        {
            foreach (var entity in _collected)
                entity.Release(this);
            _collected.Clear();
            _wanted.Clear();
        }
    }

    /// <summary>Holds on to changed entities, so that none is used again before its turn.</summary>
    private sealed class Collector
    {
        public bool IsActive { get; set; } = true;
        public EntitySet<TEntity> Entities { get; } = new();

        public void Collect(TEntity entity)
        {
            if (IsActive && Entities.Add(entity))
                entity.Retain(this);
        }

        public void Clear()
        {
            while (Entities.First is { } entity)
            {
                Entities.Remove(entity);
                entity.Release(this);
            }
        }
    }

    private sealed class Trigger(Collector collector, GroupEvent trigger) : IGroupObserver<TEntity>
    {
        public void Joined(TEntity entity)
        {
            if (trigger == GroupEvent.Added)
                collector.Collect(entity);
        }

        public void Updated(TEntity entity)
        {
            if (trigger == GroupEvent.Added)
                collector.Collect(entity);
        }

        public void Left(TEntity entity)
        {
            if (trigger == GroupEvent.Removed)
                collector.Collect(entity);
        }
    }
}
