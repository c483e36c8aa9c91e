using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Damage;

/// <summary>Swaps a car's paint for a damaged copy, until it is repaired.</summary>
internal sealed class WornPaint(CarModel model)
{
    private PaintDamage _shown;
    private Material? _whole;

    /// <summary>The paint without its damage.</summary>
    public Material Whole => _whole ?? model[CarSlot.Paint];

    /// <summary>Painting takes more than a frame, so the crash goes on meanwhile.</summary>
    /// <param name="body">The car's mesh without damage.</param>
    public Task Show(PaintDamage damage, Mesh body)
    {
        if (damage == _shown)
            return Task.CompletedTask;
        _shown = damage;
        if (damage != default)
            return Paint(_whole ??= model[CarSlot.Paint], body, damage);
        model.Shell.Materials[(int)CarSlot.Paint] = Whole;
        _whole = null;
        return Task.CompletedTask;
    }

    private async Task Paint(Material whole, Mesh body, PaintDamage damage)
    {
        await model.Host.Tasks.Frames(DentedBody.FramesOfHit);
        if (damage != _shown || whole != _whole)
            return;
        var damaged = await model.Host.Tasks.InBackground(() => DamagedPaint.Of(whole, body, damage));
        if (damage == _shown && whole == _whole)
            model.Shell.Materials[(int)CarSlot.Paint] = damaged;
    }
}
