/*
 * Keeps the wheels of the car model in step with the rim selector, the tyre selector and the paint
 * service. OnWake applies the saved look and then subscribes, so SetDependencies must have run by
 * then. After that each event carries the hash or colour to show, and the handlers pass it to
 * every CarRim.
 */
namespace Slipline.Game.Garage;

/// <summary>Shows the saved rims, rim colour and tyres on the player's car, and updates them with every try.</summary>
public sealed class PlayerCarRims : Component
{
    private IRimSkinDataProvider _rimData = null!;
    private IWheelSkinDataProvider _wheelData = null!;
    private IRimSkinSelector _rimSelector = null!;
    private IWheelSkinSelector _wheelSelector = null!;
    private IRimPaintService _paint = null!;

    public required IReadOnlyList<CarRim> Rims { get; init; }

    public void SetDependencies(
        IRimSkinDataProvider rimData,
        IRimSkinSelector rimSelector,
        IWheelSkinSelector wheelSelector,
        IWheelSkinDataProvider wheelData,
        IRimPaintService paint
    )
    {
        _rimData = rimData;
        _rimSelector = rimSelector;
        _wheelSelector = wheelSelector;
        _wheelData = wheelData;
        _paint = paint;
    }

    protected override void OnWake()
    {
        ApplyRims(_rimSelector.GetSavedSkinHashForSelectedCar());
        _rimSelector.onSkinForSelectedCarChanged += ApplyRims;
        _wheelSelector.onSkinForSelectedCarChanged += ApplyWheelSkin;
        _paint.onColorChanged += Paint;
    }

    protected override void OnDestroyed()
    {
        // The events hold references to these handlers, so without this a destroyed car would
        // still be called.
        _rimSelector.onSkinForSelectedCarChanged -= ApplyRims;
        _wheelSelector.onSkinForSelectedCarChanged -= ApplyWheelSkin;
        _paint.onColorChanged -= Paint;
    }

    private void ApplyRims(int hash)
    {
        // A rim must be found, because there is no model to spawn without its row.
        var row = _rimData.FindRimConfigEntity(hash) ?? throw new KeyNotFoundException($"No rim has the hash {hash}.");
        foreach (var rim in Rims)
            rim.SpawnView(row.RimTemplate);
        // The new models know nothing of the earlier paint and tyre, so the saved ones are applied
        // after the spawn.
        Paint(_paint.GetSavedRimColorForSelectedCar());
        ApplyWheelSkin(_wheelSelector.GetSavedSkinHashForSelectedCar());
    }

    private void ApplyWheelSkin(int hash)
    {
        // An unknown hash gives a null texture, with which CarRimView keeps the one it has.
        var texture = _wheelData.FindWheelConfigEntity(hash)?.Texture;
        foreach (var rim in Rims)
            rim.ApplyWheelSkin(texture);
    }

    private void Paint(ColorMaterialInfo color)
    {
        foreach (var rim in Rims)
            rim.Paint(color);
    }
}
