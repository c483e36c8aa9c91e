namespace Slipline.Engine.Diagnostics;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>The engine's console. It stays visible in every build, whatever the game's own logger does.</summary>
public static class Log
{
    private static readonly PerGame<Action<LogLevel, string>?> GameListeners = new();

    /// <summary>Receives every line of the process, as the console does. The program's log file uses it.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Receives only the lines of the running game. For the developer console, and for tests, which run in parallel.</summary>
    public static event Action<LogLevel, string>? WrittenInGame
    {
        add => GameListeners.Value += value;
        remove => GameListeners.Value -= value;
    }

    public static void Info(string message) => Write(LogLevel.Info, message);

    /// <summary>Writes a line to the log file, but not to the console.</summary>
    public static void Detail(string message) => Publish(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    /// <summary>
    /// Reports a failure that nobody else will handle, with the place where it happened. The console shows only the message of a failure
    /// that the player can mend.
    /// </summary>
    public static void Failure(string where, Exception exception)
    {
        if (UserFacingException.FindIn(exception) is { } problem)
        {
            Write(LogLevel.Error, problem.Message);
            Detail($"{where}: {exception}");
        }
        else
            Write(LogLevel.Error, $"{where}: {exception}");
    }

    private static void Write(LogLevel level, string message)
    {
        try
        {
            (level == LogLevel.Error ? Console.Error : Console.Out).WriteLine(level == LogLevel.Info ? message : $"{level}: {message}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The output is closed, or the disk behind it is full. The listeners still get the line.
        }
        Publish(level, message);
    }

    private static void Publish(LogLevel level, string message)
    {
        Written?.Invoke(level, message);
        GameListeners.Value?.Invoke(level, message);
    }
}
