namespace Slipline.Game.Foundation;

/// <summary>The logger for players: writes to the console and the log file. Loading steps go only to the file.</summary>
public class ReleaseGameLogger : IGameLogger
{
    public void Log(GameLogType type, string message)
    {
        if (type == GameLogType.GameLoad)
            Engine.Diagnostics.Log.Detail(Format(type, message));
        else
            Engine.Diagnostics.Log.Info(Format(type, message));
    }

    public void LogWarning(GameLogType type, string message) => Engine.Diagnostics.Log.Warning(Format(type, message));

    public void LogError(GameLogType type, string message) => Engine.Diagnostics.Log.Error(Format(type, message));

    public virtual void ThrowException(string message) => LogError(GameLogType.Game, message);

    private static string Format(GameLogType type, string message) => $"[{type}] {message}";
}

/// <summary>The logger for tests and development: a reported failure throws.</summary>
public sealed class DebugGameLogger : ReleaseGameLogger
{
    public override void ThrowException(string message) => throw new InvalidOperationException(message);
}
