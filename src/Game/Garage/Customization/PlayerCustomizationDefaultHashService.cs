/*
 * Looks up a car's default rim and wheel hashes in its config, through the car controller.
 */
namespace Slipline.Game.Garage;

/// <summary>The rims and tyres that a car is delivered with.</summary>
public interface IPlayerCustomizationDefaultHashService
{
    int GetDefaultHash(int carHash, CustomizationType type);
}

public sealed class PlayerCustomizationDefaultHashService(IPlayerCarSkinController cars) : IPlayerCustomizationDefaultHashService
{
    /// <summary>
    /// Other types, such as Livery, give 0 without looking up the car; for rims and wheels an
    /// unknown car throws.
    /// </summary>
    public int GetDefaultHash(int carHash, CustomizationType type) =>
        type switch
        {
            CustomizationType.Rims => cars.FindSkinSettingsByHash(carHash).Config.DefaultRimSkinHash,
            CustomizationType.WheelSkin => cars.FindSkinSettingsByHash(carHash).Config.DefaultWheelSkinHash,
            _ => 0,
        };
}
