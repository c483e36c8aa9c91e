namespace Slipline;

public static class Allocations
{
    private const int Rounds = 5;

    /// <summary>
    /// Bytes that some work allocates every time. The minimum of a few rounds, since the first round fills pools, and a garbage
    /// collection that another test caused counts for the thread that runs just then.
    /// </summary>
    public static long Of(Action work)
    {
        var least = long.MaxValue;
        for (var round = 0; round < Rounds && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
