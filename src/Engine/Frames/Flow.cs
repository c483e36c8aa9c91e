using System.Runtime.CompilerServices;

namespace Slipline.Engine.Frames;

public static class Flow
{
    /// <summary>Starts a flow without awaiting it. A failure is reported with the calling expression and its file.</summary>
    public static void Forget(this Task flow, [CallerArgumentExpression(nameof(flow))] string call = "", [CallerFilePath] string file = "")
    {
        // Report it now rather than in the next frame, which a test may never run.
        if (flow.Exception?.InnerException is { } failure and not OperationCanceledException)
            Report(Label(call, file), failure);
        else if (!flow.IsCompleted)
            Watch(flow, call, file);
    }

    /// <summary>Passes a failure to <see cref="GameHost.Report"/> of the running game, or to the log if none runs.</summary>
    public static void Report(string where, Exception failure) => (GameHost.Current?.Report ?? Log.Failure)(where, failure);

    private static async void Watch(Task flow, string call, string file)
    {
        try
        {
            await flow;
        }
        catch (OperationCanceledException) { }
        catch (Exception e)
        {
            Report(Label(call, file), e);
        }
    }

    private static string Label(string call, string file) => $"{call} in {Path.GetFileName(file)}";
}
