using Slipline.Game.Garage;

namespace Slipline.Game.Presentation;

internal static class CameraCars
{
    /// <summary>Cameras are made before the player has to own a car: until then they are shaped for the first of the catalogue.</summary>
    public static PlayerCarSkinConfigEntity CarOrFirst(this IPlayerCarSkinController cars, int carHash) =>
        cars.FindSkinSettingsByHash(cars.HasSkinWithHash(carHash) ? carHash : cars.FindSkinHashAtIndex(0));
}
