namespace Slipline.Engine.Physics;

/// <summary>Defines which layers collide, and which ones sensors detect.</summary>
public sealed class LayerMatrix
{
    private readonly int[] _partners = new int[32];

    public LayerMatrix()
    {
        int[] solid = [Layers.Default, Layers.Ground, Layers.Wall, Layers.Scenery];
        int[] cars = [Layers.Player, Layers.Traffic, Layers.PvpBotPlayerInteraction, Layers.PvpBotNoPlayerInteraction];
        foreach (var one in solid)
        {
            foreach (var other in solid)
                Set(one, other, true);
            foreach (var car in cars)
                Set(one, car, true);
        }
        Set(Layers.Player, Layers.Player, true);
        Set(Layers.Player, Layers.Traffic, true);
        Set(Layers.Player, Layers.PvpBotPlayerInteraction, true);
        Set(Layers.PvpBotPlayerInteraction, Layers.PvpBotPlayerInteraction, true);
        Set(Layers.Traffic, Layers.Traffic, true);
        Set(Layers.Traffic, Layers.OnlyWithBackgroundCar, true);
    }

    public bool Collides(int layer, int otherLayer) => (_partners[layer] & 1 << otherLayer) != 0;

    /// <summary>The layers that a layer collides with, as a bit mask.</summary>
    public int PartnersOf(int layer) => _partners[layer];

    /// <summary>Call this before a race: pairs that already touch are separated only when they next move apart.</summary>
    public void Set(int layer, int otherLayer, bool collides)
    {
        if (collides)
        {
            _partners[layer] |= 1 << otherLayer;
            _partners[otherLayer] |= 1 << layer;
        }
        else
        {
            _partners[layer] &= ~(1 << otherLayer);
            _partners[otherLayer] &= ~(1 << layer);
        }
    }
}
