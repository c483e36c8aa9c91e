/*
 * Contains the ways to choose body colours, finishes and rims for the opponents' looks. Strategies
 * with random results roll them in Recalculate and store them by car hash, so that repeated
 * lookups agree until the next roll. Recalculate has to run before the first lookup, except for
 * the original colours, which are read straight from the configuration. The rim strategy combines
 * the random colour and finish strategies with instances of its own, so its rolls are independent
 * of the body's.
 */
using Slipline.Game.Garage;

namespace Slipline.Game.Ai;

/// <summary>Gives every look a colour, which stays until the next recalculation.</summary>
public interface IPvpBotColorStrategy
{
    void Recalculate();
    Color GetColor(int carHash);
}

/// <summary>Uses the configured colours of each look in random order.</summary>
public sealed class PvpBotRandomFromConfigColorStrategy(IReadOnlyList<PvpBotVisualConfig> looks) : IPvpBotColorStrategy
{
    private readonly Dictionary<int, Color> _colors = [];
    /// <summary>
    /// The pickers outlive each recalculation, so a look carries on through its colours instead of
    /// starting over. Building the dictionary throws if two looks share a hash.
    /// </summary>
    private readonly Dictionary<int, ExclusiveRandom<Color>> _pickers = looks.ToDictionary(
        static look => look.CarHash,
        static look => new ExclusiveRandom<Color>(look.BodyColors) { Source = RandomSource.Looks }
    );

    public void Recalculate()
    {
        foreach (var (carHash, picker) in _pickers)
            _colors[carHash] = picker.GetNext();
    }

    public Color GetColor(int carHash) => _colors[carHash];
}

public sealed class PvpBotOriginalColorStrategy(IReadOnlyList<PvpBotVisualConfig> looks) : IPvpBotColorStrategy
{
    /// <summary>
    /// There is nothing to roll, as the colour is always the first in the look's list.
    /// </summary>
    public void Recalculate() { }

    public Color GetColor(int carHash) => looks.First(look => look.CarHash == carHash).BodyColors[0];
}

public sealed class PvpBotRandomColorStrategy(IReadOnlyList<PvpBotVisualConfig> looks) : IPvpBotColorStrategy
{
    private readonly Dictionary<int, Color> _colors = [];

    public void Recalculate()
    {
        var random = RandomSource.Looks;
        // Red, green and blue are drawn separately, and alpha stays 1 to keep the paint opaque.
        foreach (var look in looks)
            _colors[look.CarHash] = new Color(random.Value(), random.Value(), random.Value(), 1);
    }

    public Color GetColor(int carHash) => _colors[carHash];
}

public interface IPvpBotRandomSmoothnessStrategy
{
    void Recalculate();
    float GetSmoothness(int carHash);
    float GetMetallic(int carHash);
}

public sealed class PvpBotRandomSmoothnessStrategy(IReadOnlyList<PvpBotVisualConfig> looks) : IPvpBotRandomSmoothnessStrategy
{
    /// <summary>
    /// Lower bound for both smoothness and metallic, so a random finish is always fairly glossy and
    /// metallic.
    /// </summary>
    private const float Min = 0.6f;

    private readonly Dictionary<int, (float Smoothness, float Metallic)> _finishes = [];

    public void Recalculate()
    {
        foreach (var look in looks)
            _finishes[look.CarHash] = (RandomSource.Looks.Range(Min, 1), RandomSource.Looks.Range(Min, 1));
    }

    public float GetSmoothness(int carHash) => _finishes[carHash].Smoothness;

    public float GetMetallic(int carHash) => _finishes[carHash].Metallic;
}

public interface IPvpBotRimRandomColorMaterialInfoStrategy
{
    void Recalculate();
    ColorMaterialInfo GetColorMaterialInfo(int carHash);
}

/// <summary>Gives either every look rims of its own random colour, or all looks the same plain ones.</summary>
public sealed class PvpBotRimRandomColorMaterialInfoStrategy(IReadOnlyList<PvpBotVisualConfig> looks)
    : IPvpBotRimRandomColorMaterialInfoStrategy
{
    private const float RandomColorProbability = 0.4f;

    private static readonly ColorMaterialInfo[] PlainRims =
    [
        new(new Color(0.7358f, 0.7358f, 0.7358f, 1), Metallic: 0.95f, Smoothness: 1),
        new(Color.Black, Metallic: 0.95f, Smoothness: 1),
    ];

    private readonly PvpBotRandomColorStrategy _colors = new(looks);
    private readonly PvpBotRandomSmoothnessStrategy _finishes = new(looks);
    /// <summary>
    /// When set, it applies to every look; null means that each look has its own rolled rims.
    /// </summary>
    private ColorMaterialInfo? _plain;

    public void Recalculate()
    {
        // One draw decides for all looks together. A draw of 0.7 gives them the same plain rims,
        // and one of 0.25 gives each its own colour. In the plain case the stored colours stay as
        // they were, since they aren't read.
        if (RandomSource.Looks.Value() > RandomColorProbability)
        {
            _plain = PlainRims.GetRandomElement(RandomSource.Looks);
            return;
        }
        // Without this, plain rims from an earlier roll would go on hiding the new colours.
        _plain = null;
        _colors.Recalculate();
        _finishes.Recalculate();
    }

    public ColorMaterialInfo GetColorMaterialInfo(int carHash) =>
        _plain ?? new(_colors.GetColor(carHash), _finishes.GetMetallic(carHash), _finishes.GetSmoothness(carHash));
}
