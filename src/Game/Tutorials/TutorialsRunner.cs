namespace Slipline.Game.Tutorials;

/// <summary>An explanation that the player gets once.</summary>
public interface ITutorial
{
    /// <summary>The key of the flag in the plain store that marks the tutorial as completed.</summary>
    string SaveKey { get; }

    /// <summary>The player has read or skipped it.</summary>
    bool IsCompleted { get; }

    /// <summary>Waits for the tutorial's moment, over as many races as it takes, and ends once it is completed.</summary>
    Task RunAsync();
}

public interface ITutorialsRunner
{
    /// <summary>Starts every tutorial that is neither completed nor running.</summary>
    void RunPendingTutorials();
}

public sealed class TutorialsRunner(IReadOnlyList<ITutorial> tutorials) : ITutorialsRunner
{
    private readonly HashSet<ITutorial> _started = [];

    public void RunPendingTutorials()
    {
        foreach (var tutorial in tutorials)
            if (!tutorial.IsCompleted && _started.Add(tutorial))
                tutorial.RunAsync().Forget();
    }
}
