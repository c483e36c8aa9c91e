using Slipline.Engine.Drawing;
using Slipline.Game.World;

namespace Slipline.Content.Effects;

/// <summary>Scrapes the paint of a traffic car that was hit hard, until it returns to its pool.</summary>
internal sealed class TrafficWear(TrafficCarImpact impact, Material paint) : Component
{
    protected override void OnWake()
    {
        DamagedPaint.Prepare();
        impact.Crashed += OnCrashed;
    }

    protected override void OnDestroyed() => impact.Crashed -= OnCrashed;

    protected override void OnDisabled() => paint.BaseMap = null;

    private void OnCrashed(Vector3 push, float strength) => paint.BaseMap = DamagedPaint.OfTraffic;
}
