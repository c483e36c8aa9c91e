/*
 * Links the paint and livery services to the strategies on one car object. On waking it applies
 * the saved colours and then the livery, and from then on it follows the services' events until it
 * is destroyed. Colours go to the batch of one part, while a livery goes on or comes off all
 * batches together.
 */
using Slipline.Engine.Drawing;

namespace Slipline.Game.Garage;

/// <summary>The paint strategies of one body part.</summary>
public sealed record BodyPaintBatch(params IPaintStrategy[] Painters);

/// <summary>Applies the saved paint and livery to the player's car, and then every tried one.</summary>
public sealed class PlayerCarBodyPainter : Component
{
    private IPlayerCarBodyPaintService _paint = null!;
    private IPlayerCarLiveryPaintService _liveries = null!;

    /// <summary>Indexed by body part.</summary>
    public required IReadOnlyList<BodyPaintBatch> Batches { get; init; }

    /// <summary>
    /// Must run before OnWake, which reads both services at once.
    /// </summary>
    public void SetDependencies(IPlayerCarBodyPaintService paint, IPlayerCarLiveryPaintService liveries) =>
        (_paint, _liveries) = (paint, liveries);

    protected override void OnWake()
    {
        for (var i = 0; i < _paint.GetPartsCountForSelectedCar(); i++)
            Paint(i, _paint.GetSavedColorForSelectedCar(i));
        if (_liveries.GetSelectedCarLiveryMaterial() is { } material)
            Apply(material);
        _paint.onColorForSelectedCarChanged += Paint;
        _liveries.onLiveryChanged += Apply;
        _liveries.onLiveryRemoved += Discard;
    }

    /// <summary>
    /// The services' events hold references to this painter, so without this they would go on
    /// painting a destroyed car.
    /// </summary>
    protected override void OnDestroyed()
    {
        _paint.onColorForSelectedCarChanged -= Paint;
        _liveries.onLiveryChanged -= Apply;
        _liveries.onLiveryRemoved -= Discard;
    }

    private void Paint(int partIndex, ColorMaterialInfo color)
    {
        // The number of parts comes from the car's config and may exceed the batches here. With
        // three parts and two batches, part 2 is skipped.
        if (partIndex >= Batches.Count)
            return;
        foreach (var painter in Batches[partIndex].Painters)
            painter.Paint(color);
    }

    private void Apply(Material material)
    {
        foreach (var batch in Batches)
        foreach (var painter in batch.Painters)
            painter.ApplyMaterialPaint(material);
    }

    private void Discard()
    {
        foreach (var batch in Batches)
        foreach (var painter in batch.Painters)
            painter.DiscardMaterialPaint();
    }
}
