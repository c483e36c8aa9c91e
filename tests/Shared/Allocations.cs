namespace Slipline;

public static class Allocations
{
    private const int UndisturbedRounds = 5;
    private const int MaxRounds = 50;

    /// <summary>
    /// Bytes that some work allocates every time. The minimum of a few rounds, since the first round fills pools. Garbage
    /// collections that other tests cause add bytes to this thread's count, so the rounds they disturb are repeated.
    /// </summary>
    public static long Of(Action work)
    {
        var least = long.MaxValue;
        var undisturbed = 0;
        for (var round = 0; round < MaxRounds && undisturbed < UndisturbedRounds && least > 0; round++)
        {
            var collections = GC.CollectionCount(0);
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
            if (GC.CollectionCount(0) == collections)
                undisturbed++;
        }
        return least;
    }
}
