using Slipline.Engine.Data;

namespace Slipline.Game.Foundation;

/// <summary>The settings in developer.json in the data folder, for developing and testing the game.</summary>
public sealed record DeveloperSettings
{
    /// <summary>Hours added to the game's calendar, for example to see tomorrow's missions.</summary>
    [Between(-1_000_000, 1_000_000)]
    public double ClockOffsetHours { get; init; }

    /// <summary>The answer to the connection check. The game needs no network, so it counts as connected by default.</summary>
    public ConnectionAnswer Connection { get; init; }

    /// <summary>The seed of all random decisions in the game's rules.</summary>
    public long? RandomSeed { get; init; }

    /// <summary>The result of every pit stop, which is then not shown.</summary>
    public PitStopAnswer? PitStop { get; init; }

    /// <summary>Adds the two older race cameras after the three usual ones.</summary>
    public bool OlderCameras { get; init; }

    /// <summary>F1 opens the developer panel, with its log console and frame rate.</summary>
    public bool DevPanel { get; init; }

    /// <summary>Draws the data on which self-steering cars and traffic base their decisions.</summary>
    public bool Gizmos { get; init; }

    /// <summary>Shows the car's motion, tyre slip and position along the road in test play.</summary>
    public bool Telemetry { get; init; }

    /// <summary>A missing file gives the defaults, and so does one with a mistake, which is logged.</summary>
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
