namespace Slipline;

public static class Allocations
{
    private const int Rounds = 5;

    /// <summary>
    /// Bytes that some work allocates every time it is done. The least of a few rounds: the first fills pools, and a collection
    /// that another test has set off is charged to whoever runs just then.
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
