using Slipline.Engine.Saving;

// Earns and spends in every given folder at once, as fast as the disk allows, until the process is killed. Prints which
// state of which folder is saved.
await Task.WhenAll(args.Select(static path => Task.Factory.StartNew(() => SaveForEver(path), TaskCreationOptions.LongRunning)));

static void SaveForEver(string path)
{
    using var folder = new SaveFolder(path);
    var goods = folder.Open("settings");
    var money = folder.Open("progress");
    var random = new Random();
    for (var state = goods.Get("state", 0) + 1; ; state++)
    {
        foreach (var store in new[] { money, goods })
        {
            store.Set("state", state);
            store.Set("ballast", new string('x', state % 200 * 100));
            store.Set("check", state);
        }
        folder.SaveChanges();
        if (random.Next(3) > 0 && folder.Flush())
            Console.WriteLine($"{path} {state}");
    }
}
