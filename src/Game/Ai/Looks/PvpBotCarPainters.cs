/*
 * Applies the paint service's current choice to an opponent's body and rims. Each component does
 * its work once, on waking, by finding the look's hash through the marker above it and passing the
 * looked-up values to its painters. The service must therefore be set, and the marker be in place,
 * before the component wakes.
 */
using Slipline.Game.Garage;

namespace Slipline.Game.Ai;

/// <summary>Paints an opponent's body when the car is created.</summary>
public sealed class PvpBotCarBodyPainter : Component
{
    private IPvpBotCarBodyPaintService _paint = null!;

    public required IReadOnlyList<IPaintStrategy> Painters { get; init; }

    public void SetDependencies(IPvpBotCarBodyPaintService paint) => _paint = paint;

    protected override void OnWake()
    {
        var carHash = _paint.CalculatePvpBotCarHash(SceneObject);
        foreach (var painter in Painters)
        {
            painter.Paint(_paint.GetColorForCar(carHash));
            // Outside the random usage only the colour is painted, and smoothness and metallic are
            // not touched.
            if (!_paint.UseRandomSmoothness)
                continue;
            painter.PaintSmoothness(_paint.GetSmoothnessForCar(carHash));
            painter.PaintMetallic(_paint.GetMetallicForCar(carHash));
        }
    }
}

/// <summary>Paints an opponent's rims when the car is created, if random rim colours are in use.</summary>
public sealed class PvpBotCarRimPainter : Component
{
    private IPvpBotCarBodyPaintService _paint = null!;

    public required IReadOnlyList<IPaintStrategy> Painters { get; init; }

    public void SetDependencies(IPvpBotCarBodyPaintService paint) => _paint = paint;

    protected override void OnWake()
    {
        // Leaves before the hash is looked up, so the marker is only needed when random rims are
        // in use.
        if (!_paint.UseRandomRimColor)
            return;
        var color = _paint.GetRimColorForCar(_paint.CalculatePvpBotCarHash(SceneObject));
        foreach (var painter in Painters)
            painter.Paint(color);
    }
}
