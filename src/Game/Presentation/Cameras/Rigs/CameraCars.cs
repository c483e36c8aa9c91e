using Slipline.Game.Garage;

namespace Slipline.Game.Presentation;

internal static class CameraCars
{
    /// <summary>The selected car, or the first of the catalogue: cameras are created before the player owns a car.</summary>
    public static PlayerCarSkinConfigEntity CarOrFirst(this IPlayerCarSkinController cars, int carHash) =>
        cars.FindSkinSettingsByHash(cars.HasSkinWithHash(carHash) ? carHash : cars.FindSkinHashAtIndex(0));
}
