namespace Slipline.Game.Events;

// An event is added by binding these parts under its id. Only the data provider and the starter are required.

public interface IGameEventDataProvider
{
    int EventId { get; }
    bool IsEventEnabled { get; }

    Task LoadAsync();
    double GetEventDurationSeconds(int eventIndex);
}

/// <summary>A part of the event with this id.</summary>
public interface IGameEventPart
{
    int GameEventId { get; }
}

public interface IGameEventStarter : IGameEventPart
{
    /// <summary>Ends when the occurrence with this index may start.</summary>
    Task WaitForGameEventStartAsync(int eventIndex, CancellationToken cancellationToken);
}

/// <summary>Ends an occurrence before its time is over.</summary>
public interface IGameEventCompletion : IGameEventPart
{
    bool IsEventCompleted(int eventIndex);
    Task WaitForEventCompletionAsync(int eventIndex, CancellationToken cancellationToken);
}

/// <summary>Runs after an occurrence has ended, also if that happened while the game was closed. The next one waits for it.</summary>
public interface IGameEventFinishedCallback : IGameEventPart
{
    int LocalPriority { get; }

    Task OnEventFinishedAsync(int eventIndex);
}

/// <summary>Called when an occurrence starts or is resumed at launch, and when it ends while the game runs.</summary>
public interface IGameEventLifecycleController : IGameEventPart
{
    int LocalPriority { get; }

    Task OnEventStartedAsync(bool isEventIndexChanged, int eventIndex);
    Task OnEventFinishedAsync();
}

/// <summary>The date that is saved as an occurrence's start, in place of the moment at which the game noticed it.</summary>
public interface IGameEventCustomStartDate : IGameEventPart
{
    DateTime GetCustomStartDate();
}
