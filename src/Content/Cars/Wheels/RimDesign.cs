using Slipline.Game.Economy;

namespace Slipline.Content.Cars;

/// <summary>The look of a rim. Lengths are shares of the wheel's radius; the outer side faces +x.</summary>
/// <param name="Hash">Identifies it in saved games: never change it, never use it twice.</param>
public sealed record RimDesign(int Hash, int Spokes, PriceConfigEntity Price)
{
    /// <summary>Spokes in pairs: how many degrees the two are apart at the hub and at the edge.</summary>
    public (float Hub, float Edge)? Pair { get; init; }

    /// <summary>A spoke's width at the hub and at the edge.</summary>
    public (float Hub, float Edge) Width { get; init; } = (0.17f, 0.12f);

    /// <summary>How deep the hub lies behind the edge, and how far a spoke bulges outward half way.</summary>
    public float Dish { get; init; } = 0.1f;
    public float Bulge { get; init; } = 0.03f;

    /// <summary>How wide the edge is, and how deep the spokes end behind it.</summary>
    public float Lip { get; init; } = 0.05f;
    public float Step { get; init; } = 0.012f;

    /// <summary>Degrees by which a spoke leans on its way out: a turbine.</summary>
    public float Sweep { get; init; }

    public float Hub { get; init; } = 0.15f;

    /// <summary>As it leaves the factory.</summary>
    public Color Finish { get; init; } = Color.Hex(0xC4C8D0);

    /// <summary>Degrees around the hub at which each spoke begins and ends.</summary>
    public IEnumerable<(float Hub, float Edge)> SpokeAngles
    {
        get
        {
            for (var i = 0; i < Spokes; i++)
            {
                var angle = 360f * i / Spokes;
                var (hub, edge) = Pair ?? default;
                yield return (angle - hub / 2, angle - edge / 2);
                if (Pair != null)
                    yield return (angle + hub / 2, angle + edge / 2);
            }
        }
    }
}
