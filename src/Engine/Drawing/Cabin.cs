namespace Slipline.Engine.Drawing;

/// <summary>
/// The cabin of a car, around its driver's eyes. While the viewer looks out of it, the sun falls in through its windows, its
/// instruments light it at night, and its mirrors show what is behind.
/// </summary>
/// <param name="middle">Metres from the driver's eyes to the middle of the car.</param>
/// <param name="halfWidth">Metres from there to the side windows.</param>
public sealed class Cabin(float middle, float halfWidth) : Component
{
    /// <summary>Metres from the driver's eyes within which the viewer is in the driver's seat.</summary>
    public const float Reach = 0.5f;

    public float Middle => middle;
    public float HalfWidth => halfWidth;

    /// <summary>The upper edge of the windscreen in the middle of the car.</summary>
    public Vector3 Header { get; init; }

    /// <summary>Metres from the windscreen to the rear end of the roof.</summary>
    public float RoofLength { get; init; }

    /// <summary>The ends of the windscreen's right pillar.</summary>
    public (Vector3 Foot, Vector3 Top) Pillar { get; init; }

    public Vector3 Instruments { get; init; }
    public Color InstrumentLight { get; init; }

    protected override void OnEnabled() => Host.Drawing.Cabins.Add(this);

    protected override void OnDisabled() => Host.Drawing.Cabins.Remove(this);
}
