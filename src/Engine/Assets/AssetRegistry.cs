namespace Slipline.Engine.Assets;

/// <summary>Data, templates and scenes by key. Content registers how each is made; it is made when first asked for.</summary>
public sealed class AssetRegistry
{
    private readonly Dictionary<string, Func<object>> _makers = [];

    public void Register<T>(string key, Func<T> make) where T : class => _makers.Add(key, make);

    public bool Has(string key) => _makers.ContainsKey(key);
}
