namespace Slipline.Game.Foundation;

/// <summary>Cleans up memory between menu and race, behind a curtain.</summary>
public interface IGarbageCollectorService
{
    Task CollectGarbageAsync();
}

public sealed class GarbageCollectorService(FrameTasks tasks) : IGarbageCollectorService
{
    public async Task CollectGarbageAsync()
    {
        await tasks.Frames();
        // The collector has a thread of its own, so that the curtain goes on moving.
        await tasks.InBackground(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false));
        await tasks.Frames();
    }
}
