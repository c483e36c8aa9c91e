/*
 * Separates trying a colour from saving it, for each body part of the selected car. A try is only
 * announced through the event and remembered by part index; saving writes the colour and forgets
 * the try. Discarding announces the saved colour again for the parts still marked as tried. The
 * selected car is looked up on each call, so discard a try before another car is selected.
 */
using System.Globalization;
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

/// <summary>The saved and the tried colour of each body part of the selected car.</summary>
public interface IPlayerCarBodyPaintService
{
    /// <summary>Raised when a try changes the colour of a part.</summary>
    event Action<int, ColorMaterialInfo>? onColorForSelectedCarChanged;

    int GetPartsCountForSelectedCar();
    ColorMaterialInfo GetDefaultColorForSelectedCar(int partIndex);
    ColorMaterialInfo GetSavedColorForSelectedCar(int partIndex);
    void TryColorForSelectedCar(int partIndex, ColorMaterialInfo color);
    void DiscardColorsTryForSelectedCar();

    /// <summary>Saves the colour.</summary>
    void PaintSelectedCar(int partIndex, ColorMaterialInfo color);
}

public sealed class PlayerCarBodyPaintService(ISaveLoad saveLoad, IPlayerCarSkinController cars, IDrevantAnalytics analytics)
    : IPlayerCarBodyPaintService
{
    private readonly HashSet<int> _triedParts = new(2);

    public event Action<int, ColorMaterialInfo>? onColorForSelectedCarChanged;

    public int GetPartsCountForSelectedCar() => cars.GetSelectedSkinSettings().Config.DefaultColorsCount;

    public ColorMaterialInfo GetDefaultColorForSelectedCar(int partIndex) =>
        cars.GetSelectedSkinSettings().Config.GetDefaultColorAt(partIndex);

    /// <summary>
    /// Falls back to the part's default colour when nothing is saved, and clamps the result in
    /// either case.
    /// </summary>
    public ColorMaterialInfo GetSavedColorForSelectedCar(int partIndex) =>
        saveLoad.Read(KeyOf(partIndex), GetDefaultColorForSelectedCar(partIndex)).Clamped();

    public void TryColorForSelectedCar(int partIndex, ColorMaterialInfo color)
    {
        _triedParts.Add(partIndex);
        onColorForSelectedCarChanged?.Invoke(partIndex, color);
    }

    public void DiscardColorsTryForSelectedCar()
    {
        for (var i = 0; i < GetPartsCountForSelectedCar(); i++)
            if (_triedParts.Remove(i))
                onColorForSelectedCarChanged?.Invoke(i, GetSavedColorForSelectedCar(i));
    }

    public void PaintSelectedCar(int partIndex, ColorMaterialInfo color)
    {
        // Without this, a later discard would announce a colour for a part that has nothing left
        // to undo. Saving raises no event itself.
        _triedParts.Remove(partIndex);
        saveLoad.Write(KeyOf(partIndex), color);
        analytics.ReportCarBodyPaint(cars.GetSelectedSkinHash());
    }

    /// <summary>
    /// Part 1 of car 42 gives "v2_bdclr_p1_42". Colours already saved are found only while this
    /// format stays the same.
    /// </summary>
    private string KeyOf(int partIndex) =>
        string.Create(CultureInfo.InvariantCulture, $"v2_bdclr_p{partIndex}_{cars.GetSelectedSkinHash()}");
}
