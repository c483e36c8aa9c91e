/*
 * Keeps opponents' car templates in one CachedAssetLoader keyed by asset key, and turns a missing
 * asset into an exception instead of a null.
 */
namespace Slipline.Game.Garage;

/// <summary>Loads the opponents' car templates by asset key and caches them until <see cref="UnloadCarTemplate"/>.</summary>
public interface ICarTemplateLoader
{
    bool IsCarTemplateLoaded(string key);

    Task<Template<EntityView>> LoadCarTemplateAsync(string key);
    void UnloadCarTemplate(string key);
}

public sealed class CarTemplateLoader(IAssetProvider assetProvider) : ICarTemplateLoader
{
    private readonly CachedAssetLoader<Template<EntityView>> _templates = new(assetProvider, capacity: 10);

    public bool IsCarTemplateLoaded(string key) => _templates.IsLoaded(key);

    /// <summary>
    /// A null result throws the exception built for this key, so callers need no null check.
    /// </summary>
    public async Task<Template<EntityView>> LoadCarTemplateAsync(string key) =>
        await _templates.LoadAsync(key) ?? throw RequiredAssets.Missing(key);

    public void UnloadCarTemplate(string key) => _templates.Unload(key);
}
