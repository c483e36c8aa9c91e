using Slipline.Engine.Physics;
using Slipline.Game.Garage;
using Slipline.Game.World;

namespace Slipline.Content.Effects;

/// <summary>Scrapes the paint and dents the body of a traffic car that was hit hard, until it returns to its pool.</summary>
internal sealed class TrafficWear(TrafficCarImpact impact, CarModel model) : Component
{
    private readonly DentedBody _body = new(model);

    protected override void OnWake()
    {
        DamagedPaint.Prepare();
        impact.Crashed += OnCrashed;
    }

    protected override void OnDestroyed() => impact.Crashed -= OnCrashed;

    protected override void OnDisabled()
    {
        model[CarSlot.Paint].BaseMap = null;
        _body.Repair();
    }

    private void OnCrashed(Collision collision, Vector3 push, float strength)
    {
        model[CarSlot.Paint].BaseMap = DamagedPaint.OfTraffic;
        _body.Add(collision, strength);
    }
}
