using System.Runtime;
using Slipline;
using Slipline.Engine.Desktop.Window;

MissingIcu.DoWithout();
CallersConsole.Attach();

if (args is [ShaderCache.Command, var quality])
    return ShaderCache.Compile(quality);

// 0: the player left. 1: something outside the program kept it from running. 2: the program itself failed.
CommandLine wishes;
try
{
    wishes = CommandLine.Parse(args);
}
catch (UserFacingException problem)
{
    FatalError.Report(problem.Message);
    return 1;
}
if (wishes.WantsHelp)
{
    Log.Info(CommandLine.Help);
    return 0;
}

LogFile? log = null;
try
{
    using var data = new SaveFolder(wishes.DataFolder);
    log = new LogFile(data.PathOf("log.txt"));
    // The runtime records the code that the start needs, and next time compiles it ahead on another core.
    ProfileOptimization.SetProfileRoot(wishes.DataFolder);
    ProfileOptimization.StartProfile("start.profile");
    MesaShaderCache.DisableOnFullDisk();
    using (var play = new Play(wishes, data))
    {
        play.Run();
        if (play.Host.Failure is { } shown)
            return UserFacingException.FindIn(shown) != null ? 1 : 2;
    }
    if (data.Flush())
        return 0;
    var hasWaited = FatalError.Report(
        $"The latest progress could not be saved to {data.Path}. Make room on the disk or check the folder's rights. The game will try again."
    );
    // A message box has waited for the player. Without one, the game itself has to wait.
    var secondsToTry = hasWaited ? 0 : 60;
    if (!hasWaited)
        Log.Info("The game goes on trying for a minute.");
    for (var second = 0; !data.Flush(); second++)
    {
        if (second == secondsToTry)
            throw new UserFacingException($"{data.Path} still cannot be written. The latest progress is lost.");
        Thread.Sleep(TimeSpan.FromSeconds(1));
    }
    return 0;
}
catch (Exception e) when (UserFacingException.FindIn(e) is { } problem)
{
    FatalError.Report(problem.Message);
    return 1;
}
catch (Exception e)
{
    log?.Write(LogLevel.Error, e.ToString());
    FatalError.Report(
        $"The game had to stop: {e.Message.ReplaceLineEndings(" ")} What led to it is in {Path.Combine(wishes.DataFolder, "log.txt")}."
    );
    return 2;
}
finally
{
    log?.Dispose();
}
