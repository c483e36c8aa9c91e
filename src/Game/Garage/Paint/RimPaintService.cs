/*
 * Lets the rims of the selected car show a colour before it is saved. A try raises the event
 * without saving, a discard raises it again with the saved colour, and a save goes through the
 * saver and is reported to analytics. One flag records whether there is a try to undo.
 */
using Slipline.Game.Services;

namespace Slipline.Game.Garage;

/// <summary>The saved and the tried rim colour of the selected car.</summary>
public interface IRimPaintService
{
    /// <summary>Raised when a try changes the rims' colour.</summary>
    event Action<ColorMaterialInfo>? onColorChanged;

    ColorMaterialInfo GetDefaultRimColorForSelectedCar();
    ColorMaterialInfo GetSavedRimColorForSelectedCar();
    void TryColorForSelectedCar(ColorMaterialInfo color);
    void DiscardColorTryForSelectedCar();
    void SavePaintedColor(ColorMaterialInfo color);
}

public sealed class RimPaintService(IRimColorDataSaver saver, IPlayerCarSkinController cars, IDrevantAnalytics analytics) : IRimPaintService
{
    private bool _isTrying;

    public event Action<ColorMaterialInfo>? onColorChanged;

    public ColorMaterialInfo GetDefaultRimColorForSelectedCar() => cars.GetSelectedSkinSettings().Config.DefaultRimColor;

    public ColorMaterialInfo GetSavedRimColorForSelectedCar() => saver.GetRimColorForCar(cars.GetSelectedSkinHash());

    public void TryColorForSelectedCar(ColorMaterialInfo color)
    {
        _isTrying = true;
        onColorChanged?.Invoke(color);
    }

    public void DiscardColorTryForSelectedCar()
    {
        // Without a try there is nothing to restore, so listeners are not asked to repaint.
        if (!_isTrying)
            return;
        // Cleared before the event, so a handler that calls discard again returns at once.
        _isTrying = false;
        onColorChanged?.Invoke(GetSavedRimColorForSelectedCar());
    }

    public void SavePaintedColor(ColorMaterialInfo color)
    {
        var carHash = cars.GetSelectedSkinHash();
        // The colour is now the saved one, so a later discard must not raise the event. Listeners
        // keep what the last try showed.
        _isTrying = false;
        saver.SaveRimColorForCar(carHash, color);
        analytics.ReportCarRimPaint(carHash);
    }
}
