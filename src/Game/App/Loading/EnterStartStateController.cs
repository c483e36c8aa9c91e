namespace Slipline.Game.App;

/// <summary>A state in which play can begin after loading.</summary>
public interface IEnterStartStateStrategy
{
    byte Priority { get; }
    bool IsEnterable { get; }
    Task PrewarmStateAsync();
    Task EnterStateAsync();
}

public interface IEnterStartStateController
{
    /// <summary>Chooses the state in which play begins and prewarms it.</summary>
    Task PrewarmStateAsync();

    Task EnterStateAsync();
}

/// <summary>Picks the enterable strategy of the highest priority; of equal ones, the one bound last.</summary>
public sealed class EnterStartStateController(IReadOnlyList<IEnterStartStateStrategy> enterStartStateStrategies)
    : IEnterStartStateController
{
    private IEnterStartStateStrategy? _enterStrategy;

    public Task PrewarmStateAsync()
    {
        _enterStrategy =
            enterStartStateStrategies.Where(static s => s.IsEnterable).OrderBy(static s => s.Priority).LastOrDefault()
            ?? throw new InvalidOperationException("There is no state in which the game could begin.");
        return _enterStrategy.PrewarmStateAsync();
    }

    public Task EnterStateAsync() => _enterStrategy!.EnterStateAsync();
}
