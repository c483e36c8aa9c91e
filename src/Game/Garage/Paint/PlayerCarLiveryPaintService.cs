/*
 * Translates the livery hash kept by the customization service into a material from the car
 * loader's cache. Customization changes are filtered to liveries and passed on as either a new
 * material or a removal. It loads nothing itself, so a car must be in the cache before its livery
 * can be found.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>The livery of the selected car, with a notification when it changes.</summary>
public interface IPlayerCarLiveryPaintService
{
    event Action<Material>? onLiveryChanged;
    event Action? onLiveryRemoved;

    bool HasLiveryOnSelectedCar { get; }
    Material? GetSelectedCarLiveryMaterial();
}

public sealed class PlayerCarLiveryPaintService : IPlayerCarLiveryPaintService
{
    private readonly IPlayerCarSkinController _cars;
    private readonly IPlayerCustomizationService _customization;
    private readonly IPlayerCarLoader _loader;

    public PlayerCarLiveryPaintService(
        IPlayerCarSkinController cars,
        IPlayerCustomizationService customization,
        IPlayerCustomizationDefaultHashService defaults,
        IPlayerCarLoader loader
    )
    {
        (_cars, _customization, _loader) = (cars, customization, loader);
        customization.onCustomizationChanged += (carHash, type, hash) =>
        {
            if (type != CustomizationType.Livery)
                return;
            // The default hash stands for no livery. Any other hash without a material in the
            // cache raises neither event.
            if (hash == defaults.GetDefaultHash(carHash, type))
                onLiveryRemoved?.Invoke();
            else if (FindMaterial(carHash, hash) is { } material)
                onLiveryChanged?.Invoke(material);
        };
    }

    public event Action<Material>? onLiveryChanged;
    public event Action? onLiveryRemoved;

    /// <summary>
    /// Also false while the selected car is not in the loader's cache.
    /// </summary>
    public bool HasLiveryOnSelectedCar => GetSelectedCarLiveryMaterial() != null;

    public Material? GetSelectedCarLiveryMaterial()
    {
        var carHash = _cars.GetSelectedSkinHash();
        return FindMaterial(carHash, _customization.GetSelectedCustomizationHash(carHash, CustomizationType.Livery));
    }

    /// <summary>
    /// Hashes count from 1: with three liveries, hash 3 gives index 2, while 0 and 4 give null. If
    /// the liveries are null the comparison is false, so the index is not reached.
    /// </summary>
    private Material? FindMaterial(int carHash, int hash) =>
        hash > 0 && _loader.TryGetPlayerDataFromCache(carHash, out var car) && hash <= car.Liveries?.Length
            ? car.Liveries[hash - 1].LiveryMaterial
            : null;
}
