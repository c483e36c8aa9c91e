namespace Slipline.Game.Foundation;

/// <summary>Collects garbage between menu and race, behind the loading curtain.</summary>
public interface IGarbageCollectorService
{
    Task CollectGarbageAsync();
}

public sealed class GarbageCollectorService(FrameTasks tasks) : IGarbageCollectorService
{
    public async Task CollectGarbageAsync()
    {
        await tasks.Frames();
        // Runs on a background thread, so that the curtain's animation continues.
        await tasks.InBackground(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false));
        await tasks.Frames();
    }
}
