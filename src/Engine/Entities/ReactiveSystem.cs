namespace Slipline.Engine.Entities;

/// <summary>Which change of a group a reactive system reacts to.</summary>
public enum GroupEvent
{
    /// <summary>The entity joined the group, or one of the matcher's components was replaced.</summary>
    Added,

    /// <summary>The entity left the group.</summary>
    Removed,
}

/// <summary>Handles each entity that has changed since the last execution once, unless it has been destroyed meanwhile.</summary>
public abstract class ReactiveSystem<TEntity> : IReactiveSystem
    where TEntity : Entity
{
    private readonly Collector _collector = new();
    private readonly List<TEntity> _collected = [];
    private readonly List<TEntity> _wanted = [];

    protected ReactiveSystem(Group<TEntity> group, GroupEvent trigger = GroupEvent.Added) => React(group, trigger);

    /// <summary>Also reacts to this group.</summary>
    protected void React(Group<TEntity> group, GroupEvent trigger) => group.Observe(new Trigger(_collector, trigger));

    /// <summary>Whether a changed entity still needs handling.</summary>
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
        // Changes from here on belong to the next execution.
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

    /// <summary>Retains changed entities, so that none is reused before it is handled.</summary>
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
