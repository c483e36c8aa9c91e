using Slipline.Engine.Data;

namespace Slipline.Game.Foundation;

/// <summary>What the file developer.json in the data folder can change for whoever builds or tests the game.</summary>
public sealed record DeveloperSettings
{
    /// <summary>By how many hours the game's calendar is ahead: tomorrow's missions today.</summary>
    [Between(-1_000_000, 1_000_000)]
    public double ClockOffsetHours { get; init; }

    /// <summary>The game needs no network, so it takes it for granted unless it is told otherwise.</summary>
    public ConnectionAnswer Connection { get; init; }

    /// <summary>Repeats all that chance decides in the rules.</summary>
    public long? RandomSeed { get; init; }

    /// <summary>Answers for every pit stop, without showing it.</summary>
    public PitStopAnswer? PitStop { get; init; }

    /// <summary>Adds the two older race cameras after the three usual ones.</summary>
    public bool OlderCameras { get; init; }

    /// <summary>F1 opens the developer panel, with its log console and frame rate.</summary>
    public bool DevPanel { get; init; }

    /// <summary>Draws what self-steering cars and the traffic base their decisions on.</summary>
    public bool Gizmos { get; init; }

    /// <summary>Shows the car's motion, its tyres' slip and its place along the road in test play.</summary>
    public bool Telemetry { get; init; }

    /// <summary>Without the file, or if it has mistakes, nothing is changed.</summary>
    public static DeveloperSettings Load(string path)
    {
        if (!File.Exists(path))
            return new DeveloperSettings();
        var problems = new List<DataProblem>();
        var settings = DataFiles.Read<DeveloperSettings>(path, problems);
        foreach (var problem in problems)
            Log.Warning(problem.ToString());
        return settings ?? new DeveloperSettings();
    }
}

public enum ConnectionAnswer
{
    Connected,
    Offline,
    AskTheSystem,
}

public enum PitStopAnswer
{
    NotReady,
    Failed,
    Watched,
    Skipped,
}
