namespace Slipline.Engine.Entities;

/// <summary>The entities of a context that match a matcher, kept up to date with every change.</summary>
public sealed class Group<TEntity> : EntitySet<TEntity>
    where TEntity : Entity
{
    private readonly List<IGroupObserver<TEntity>> _observers = [];

    internal Group(Matcher<TEntity> matcher) => Matcher = matcher;

    public Matcher<TEntity> Matcher { get; }

    public override string ToString() => $"{Count} with {Matcher}";

    internal void Observe(IGroupObserver<TEntity> observer) => _observers.Add(observer);

    internal void Refresh(TEntity entity)
    {
        if (Matcher.Matches(entity))
        {
            if (!Add(entity))
                return;
            foreach (var observer in _observers)
                observer.Joined(entity);
        }
        else
            Expel(entity);
    }

    internal void Expel(TEntity entity)
    {
        if (!Remove(entity))
            return;
        foreach (var observer in _observers)
            observer.Left(entity);
    }

    internal void Updated(TEntity entity)
    {
        if (_observers.Count == 0 || !Contains(entity))
            return;
        foreach (var observer in _observers)
            observer.Updated(entity);
    }
}

internal interface IGroupObserver<in TEntity>
{
    void Joined(TEntity entity);

    /// <summary>A component that the matcher names was replaced, possibly with an equal value.</summary>
    void Updated(TEntity entity);

    void Left(TEntity entity);
}
