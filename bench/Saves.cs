/*
 * Compares SaveChanges with and without a new value, in a store that already holds 200 flushed
 * values of 100 characters each.
 */
using Slipline.Engine.Saving;

namespace Slipline.Bench;

/// <summary>Measures what saving adds to a frame: nothing without a change, and little after one.</summary>
[MemoryDiagnoser]
public class Saves
{
    private readonly TemporaryFolder _place = new();
    private readonly SaveFolder _folder;
    private readonly ValueStore _store;
    private int _coins;

    public Saves()
    {
        _folder = new SaveFolder(_place.Path);
        _store = _folder.Open("progress");
        for (var i = 0; i < 200; i++)
            _store.Set($"key{i}", new string('x', 100));
        // Without this, the first quiet frame would still find the 200 new values to save.
        _folder.Flush();
    }

    [GlobalCleanup]
    public void Remove()
    {
        _folder.Dispose();
        _place.Dispose();
    }

    [Benchmark]
    public void QuietFrame() => _folder.SaveChanges();

    [Benchmark]
    public void FrameWithAChange()
    {
        // Counts up, so that each call stores a different value.
        _store.Set("coins", ++_coins);
        _folder.SaveChanges();
    }
}
