/*
 * Resolves a car hash to its config, then loads the template and, where the config names one, the
 * livery config through two caches keyed by address. A list of requested hashes lets a successful
 * load unload the cars that are no longer wanted. A caller can ask the cache first, which answers
 * at once, and otherwise await a load.
 */
namespace Slipline.Game.Garage;

/// <summary>A loaded car. The template is null if the load was cancelled.</summary>
public readonly record struct PlayerCarData(Template<EntityView>? Template, PlayerLiveryData[]? Liveries);

/// <summary>Loads the player's cars by their hash, each with its liveries.</summary>
public interface IPlayerCarLoader
{
    bool HasInCache(int carHash);
    bool TryGetPlayerDataFromCache(int carHash, out PlayerCarData data);
    Task<PlayerCarData> LoadAsync(int carHash, CancellationToken cancellationToken = default);
}

/// <summary>Caches the car loaded last, the selected one and the saved one. Each load releases the others.</summary>
public sealed class PlayerCarLoader(IAssetProvider assetProvider, IPlayerCarSkinController cars) : IPlayerCarLoader
{
    /// <summary>
    /// For the list of hashes this is only a starting size: three remain when the loaded, selected
    /// and saved cars differ.
    /// </summary>
    private const int UsualCount = 2;

    private readonly CachedAssetLoader<Template<EntityView>> _templates = new(assetProvider, UsualCount);
    private readonly CachedAssetLoader<PlayerLiveryConfig> _liveries = new(assetProvider, UsualCount);
    private readonly List<int> _loaded = new(UsualCount);

    public bool HasInCache(int carHash) => TryGetPlayerDataFromCache(carHash, out _);

    public bool TryGetPlayerDataFromCache(int carHash, out PlayerCarData data)
    {
        var car = Find(carHash);
        data = default;
        if (!_templates.TryGetLoadedAsset(car.GameCarAddress, out var template))
            return false;
        PlayerLiveryConfig? liveries = null;
        // A car with a livery config counts as cached only when that config is loaded too.
        if (car.HasLiveryConfigAddress && !_liveries.TryGetLoadedAsset(car.LiveryConfigAddress!, out liveries))
            return false;
        data = new(template, liveries?.GetLiveryData() ?? []);
        return true;
    }

    public async Task<PlayerCarData> LoadAsync(int carHash, CancellationToken cancellationToken = default)
    {
        var car = Find(carHash);
        // Recorded before the first await, so that a load which is cancelled or fails is still
        // released by a later successful one.
        if (!_loaded.Contains(carHash))
            _loaded.Add(carHash);
        var template = await _templates.LoadAsync(car.GameCarAddress, cancellationToken);
        var liveries = car.HasLiveryConfigAddress ? await _liveries.LoadAsync(car.LiveryConfigAddress!, cancellationToken) : null;
        // Comes before the null checks, because a null after a cancellation does not mean a
        // missing asset.
        if (cancellationToken.IsCancellationRequested)
            return default;
        if (template == null || car.HasLiveryConfigAddress && liveries == null)
            throw RequiredAssets.Missing(template == null ? car.GameCarAddress : car.LiveryConfigAddress!);
        ReleaseAllBut(carHash);
        return new(template, liveries?.GetLiveryData() ?? []);
    }

    private void ReleaseAllBut(int carHash)
    {
        var (selected, saved) = (cars.GetSelectedSkinHash(), cars.GetSavedSelectedSkinHash());
        // Runs backwards because RemoveAt shifts the later entries. With [5, 7, 9] recorded, 9
        // just loaded and 7 both selected and saved, only 5 goes, leaving [7, 9].
        for (var i = _loaded.Count - 1; i >= 0; i--)
        {
            var hash = _loaded[i];
            if (hash == carHash || hash == selected || hash == saved)
                continue;
            _loaded.RemoveAt(i);
            var car = Find(hash);
            _templates.Unload(car.GameCarAddress);
            if (car.HasLiveryConfigAddress)
                _liveries.Unload(car.LiveryConfigAddress!);
        }
    }

    private PlayerCarSkinConfig Find(int carHash) => cars.FindSkinSettingsByHash(carHash).Config;
}
